/// <summary>One row of an event's ranking.</summary>
public sealed record LeaderboardPlayer(DisplayUser DisplayUser, long Score);
