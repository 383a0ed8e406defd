/// <summary>Closes the daily challenge with the streak and its next reward.</summary>
public sealed class NewOutroScreenDailyChallenge : NewOutroScreenBase;
