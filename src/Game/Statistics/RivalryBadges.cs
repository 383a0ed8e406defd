/*
 * Works out how far a player has come with the three rivalry badges. Import takes the thresholds
 * from the settings, and All turns wins, quintles and points into one RivalryBadgeInfo each by way
 * of GetCurrentRivalryBadgeInfo. Until an import succeeds the lists are empty and every level is
 * 0.
 */
using System.Text.Json;

public enum RivalryBadgeType
{
    /// <summary>For wins.</summary>
    Wintle = 0,

    Quintle = 1,

    /// <summary>For points.</summary>
    Scorintle = 2,
}

/// <summary>The settings document "RivalryBadgeSettings": where each level of a badge begins, ascending.</summary>
public sealed class RivalryBadgeThresholds
{
    /// <summary>
    /// The setter turns null into an empty list, so a null in the settings can't break the counting
    /// later.
    /// </summary>
    public List<int> WintleBadgeThresholds { get; set => field = value ?? []; } = [];

    public List<int> QuintleBadgeThresholds { get; set => field = value ?? []; } = [];

    public List<int> ScorintleBadgeThresholds { get; set => field = value ?? []; } = [];
}

/// <summary>Badges for a player's history with one opponent.</summary>
public sealed class RivalryBadges
{
    /// <summary>
    /// The highest number used in a picture's name; levels above it share that picture.
    /// </summary>
    private const int FinestPicture = 5;

    /// <summary>The settings are ignored.</summary>
    public bool UseLocalData { get; set; }

    public RivalryBadgeThresholds Thresholds { get; private set; } = new();

    public string ExportData => JsonSerializer.Serialize(Thresholds, TrackedStatsTable.Indented);

    /// <summary>
    /// Missing data leaves the present thresholds in place.
    /// </summary>
    public void Import(RivalryBadgeThresholds? data)
    {
        if (!UseLocalData && data != null)
        {
            Thresholds = data;
        }
    }

    /// <summary>The three badges of one side.</summary>
    public RivalryBadgeInfo[] All(int wins, int quintles, int totalScore) =>
    [
        GetCurrentRivalryBadgeInfo(RivalryBadgeType.Wintle, wins),
        GetCurrentRivalryBadgeInfo(RivalryBadgeType.Quintle, quintles),
        GetCurrentRivalryBadgeInfo(RivalryBadgeType.Scorintle, totalScore),
    ];

    public RivalryBadgeInfo GetCurrentRivalryBadgeInfo(RivalryBadgeType badgeType, int currentValue)
    {
        // An unknown type gets no thresholds, and its null kind later leaves out pictures and
        // name.
        var (kind, thresholds) = badgeType switch
        {
            RivalryBadgeType.Wintle => ("wintle", Thresholds.WintleBadgeThresholds),
            RivalryBadgeType.Quintle => ("quintle", Thresholds.QuintleBadgeThresholds),
            RivalryBadgeType.Scorintle => ("scorintle", Thresholds.ScorintleBadgeThresholds),
            _ => ((string?)null, new List<int>()),
        };
        // Counting stops at the first threshold not reached, hence the ascending order. With 5, 20
        // and 50, a value of 20 gives level 2, MaxLevel 2 and a next threshold of 50; at 50 the
        // level is 3 and the threshold stays 50.
        var level = thresholds.TakeWhile(threshold => currentValue >= threshold).Count();
        var picture = $"own/badge-{kind}-{Math.Min(level, FinestPicture)}";
        return new RivalryBadgeInfo
        {
            CurrentLevel = level,
            MaxLevel = thresholds.Count - 1,
            CurrentValue = currentValue,
            CurrentThreshold = level < thresholds.Count ? thresholds[level] : thresholds.LastOrDefault(),
            Sprites = kind == null ? null : new RivalryBadgeSprites(picture, picture),
            BadgeName = kind == null ? "" : Texts.Get($"stats_rivalry_{kind}_badge_title"),
        };
    }
}
