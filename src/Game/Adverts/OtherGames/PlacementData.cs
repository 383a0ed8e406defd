namespace Kov.Core.CrossPromo;

public enum UnitType
{
    Interstitial = 0,
    Banner = 1,
    Grid = 2,
}

public enum PlacementStatus
{
    Unknown = 0,
    NotActive = 1,
    Capped = 2,
    Paced = 3,
    Ready = 4,
}

public enum CappingTimeUnit
{
    Hour = 0,
    Day = 1,
}

/// <summary>No more than so many, until none has come for an hour or a day.</summary>
public sealed record CappingData(bool IsActive, ushort Impressions, CappingTimeUnit TimeUnit);

/// <summary>The pause after each.</summary>
public sealed record PacingData(bool IsActive, ushort Minutes);

/// <summary>A spot in the game where another game may be shown, and how often.</summary>
public sealed record PlacementData(UnitType UnitType, string PlacementId, bool IsActive, CappingData Capping, PacingData Pacing);
