/*
 * Classifies a match by setting, opponent and ending; unset values read as standAloneOnline, None
 * and incomplete, the members numbered 0.
 */
namespace Global;

public enum MatchType
{
    standAloneOnline = 0,
    standAloneOffline = 1,
    eventOffline = 2,
    eventOnline = 3,
}

public enum OpponentType
{
    None = 0,
    Bot = 1,
    Human = 2,
}

/// <summary>How a match ended.</summary>
public enum CompletionType
{
    incomplete = 0,
    declined = 1,
    resignation = 2,
    serverTimeOut = 3,
    pointsVictory = 4,
    tiebreakerVictory = 5,
}
