namespace Global.PlayerSurvey;

/// <summary>One answer of a survey: the question's id, and the answer as the player saw it.</summary>
public abstract record ResponseData(string Key, string Data);

/// <summary>An answer that analytics may hear.</summary>
public sealed record QuestionResponseData(string Key, string Data) : ResponseData(Key, Data);

/// <summary>An answer that stays with the player's own data.</summary>
public sealed record ConfidentialQuestionResponseData(string Key, string Data) : ResponseData(Key, Data);
