/*
 * Holds event settings as plain values, each with a default that stays when the document omits the
 * property. Nothing is checked or clamped here, so zero or negative numbers reach the readers as
 * they are.
 */
namespace Global;

/// <summary>The settings document "EventSettings".</summary>
public sealed class EventSettings
{
    public int GemCostPerHourToUnlockEvents { get; set; } = 10;

    public int UpcomingEventTimeLimitInHours { get; set; } = 24;

    public bool RandomizeNeverEnding { get; set; } = true;

    public int NeverEndingTimeDisplayLimitInHours { get; set; } = 24;

    public string TotaliserUnlockKey { get; set; } = "UnlockTotaliser";

    public string HighScoreUnlockKey { get; set; } = "UnlockHighScore";

    public string JourneysUnlockKey { get; set; } = "UnlockJourneys";

    public int TotaliserUnlockLevel { get; set; } = 5;

    public int HighScoreUnlockLevel { get; set; } = 5;

    public int JourneysUnlockLevel { get; set; } = 1;
}
