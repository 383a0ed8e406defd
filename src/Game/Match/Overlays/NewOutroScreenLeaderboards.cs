/// <summary>Closes a match that counts for an event's leaderboard.</summary>
public sealed class NewOutroScreenLeaderboards : NewOutroScreenBase;
