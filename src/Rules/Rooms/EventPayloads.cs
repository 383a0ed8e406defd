namespace MorlenMultiplayer;

/// <summary>The times of an event's room, in milliseconds since 1970.</summary>
/// <param name="WillEndEventAtUtc">When playing stops.</param>
/// <param name="WillFinishAtUtc">When it is over altogether.</param>
public sealed record EventDictionaryState(long WillEndEventAtUtc, long WillFinishAtUtc, long StartedEventAtUtc);

/// <summary>What a player of a league reports.</summary>
public sealed record LeagueScoreUpdate(long AddScore, long TotalScore);

/// <summary>What a league keeps of a player's reports.</summary>
[GenericPayload(NameFormatting.CamelCase)]
public sealed record LeagueScoreReport(long Score);
