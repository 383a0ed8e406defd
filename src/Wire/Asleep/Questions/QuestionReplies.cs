/*
 * Holds the answer to a QuestionsWithDifficultyRequest: a list of categories, each with its
 * questions, and with each question its texts, picture and statistics. The wrong answers are
 * numbered, and the same numbers return in QuestionStats and in the QuestionStatistic that is
 * reported back.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class QuestionsWithDifficultyResponse : Response
{
    [JsonPropertyName("categories")]
    public List<QuestionResponse>? Categories { get; set; }
}

public sealed class QuestionResponse
{
    public int categoryId { get; set; }

    [JsonPropertyName("questions")]
    public List<QuestionWithDifficulty>? Questions { get; set; }
}

public sealed class QuestionWithDifficulty
{
    public int id { get; set; }

    /// <summary>Names this wording of the question, in blacklists and reports.</summary>
    [JsonPropertyName("revisionId")]
    public int RevisionId { get; set; }

    [JsonPropertyName("type")]
    public string? Type { get; set; }

    [JsonPropertyName("question")]
    public string? Question { get; set; }

    [JsonPropertyName("correct")]
    public string? Correct { get; set; }

    /// <summary>
    /// The number is part of the meaning: wrong1 is counted in Wrong1Count and reported as Wrong1.
    /// Code that shuffles answers for display has to remember which was which.
    /// </summary>
    [JsonPropertyName("wrong1")]
    public string? Wrong1 { get; set; }

    [JsonPropertyName("wrong2")]
    public string? Wrong2 { get; set; }

    [JsonPropertyName("wrong3")]
    public string? Wrong3 { get; set; }

    [JsonPropertyName("image")]
    public QuestionImage? Image { get; set; }

    [JsonPropertyName("stats")]
    public QuestionStats? Stats { get; set; }
}

/// <summary>How all players have answered.</summary>
public sealed class QuestionStats
{
    [JsonPropertyName("correctCount")]
    public long CorrectCount { get; set; }

    [JsonPropertyName("wrong1Count")]
    public long Wrong1Count { get; set; }

    [JsonPropertyName("wrong2Count")]
    public long Wrong2Count { get; set; }

    [JsonPropertyName("wrong3Count")]
    public long Wrong3Count { get; set; }

    /// <summary>
    /// A plain stored value, not computed from the four counts above, so changing them leaves it as
    /// it was.
    /// </summary>
    public int PercentCorrect { get; set; }
}
