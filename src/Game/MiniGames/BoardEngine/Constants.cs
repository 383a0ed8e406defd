namespace BoardEngine;

/// <summary>The size of tiles, and what lies in front of what in the tile-match game.</summary>
public static class Constants
{
    public const float Cell = 88;
    public const float Face = 84;

    public const int DefaultLayerId = 1;
    public const int MatLayerId = 2;
    public const int TutorialDimLayerId = 10;
    public const int TutorialTileLayerId = 11;

    /// <summary>Tiles in flight.</summary>
    public const int RackTileLayerId = 12;
    public const int EffectsLayerId = 13;
    public const int PopupLayerId = Levels.MatchOverlay;
}
