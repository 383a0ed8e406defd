using BoardEngine;

namespace RuruVeze;

/// <summary>Names a tile by its place.</summary>
public sealed record TutorialTileParameters(int X, int Y, int LayerId = 0, int BoardId = Level.RegularBoard)
{
    public bool Names(TileView tile) => tile.BoardId == BoardId && tile.Cell == new BoardCell(X, Y, LayerId);
}

public enum RuruVezeTutorialTextPosition
{
    Top = 0,
    Default = 1,
    Bottom = 2,
}

/// <param name="LevelIndex">How many levels the player has won when it comes.</param>
public sealed record RuruVezeTutorialLevelConfig(int LevelIndex, IReadOnlyList<RuruVezeTutorialStep> TutorialSteps);

public abstract record RuruVezeTutorialStep;

/// <summary>Lifts tiles, and on request the rack, above the dim.</summary>
public sealed record HighlightTilesStep(IReadOnlyList<TutorialTileParameters> HighlightedTiles, bool HighlightRack) : RuruVezeTutorialStep;

/// <summary>Waits until this tile is taken; no other can be.</summary>
public sealed record ForcedTileTapStep(TutorialTileParameters ForcedTile, bool ShowHand) : RuruVezeTutorialStep;

/// <summary>Waits until one of these tiles is taken; no other can be. The hand shows the first that still lies there.</summary>
public sealed record ForcedAnyTilesTapStep(IReadOnlyList<TutorialTileParameters> ForcedTiles) : RuruVezeTutorialStep;

public sealed record ToggleUIElementsStep(bool CurrencyBarOn, bool MenuBtnOn, bool BoostersOn) : RuruVezeTutorialStep;

/// <param name="TextKey">Null shows no message.</param>
/// <param name="ShowContinueBtn">Nothing but that button can be pressed until the overlays are hidden.</param>
public sealed record ShowOverlayStep(
    string? TextKey,
    RuruVezeTutorialTextPosition TextPosition = RuruVezeTutorialTextPosition.Top,
    bool DimBackground = true,
    bool ShowContinueBtn = false) : RuruVezeTutorialStep;

/// <summary>It also always frees the screen, and lowers what was lifted.</summary>
public sealed record HideOverlaysStep(bool HideOverlay = true, bool HideHand = true, bool HideText = true) : RuruVezeTutorialStep;

public sealed record BlockInputWithDelayStep(float DelayTime) : RuruVezeTutorialStep;

/// <summary>Lets the player go on meanwhile.</summary>
public sealed record WaitStep(float Seconds) : RuruVezeTutorialStep;

public sealed record ClickContinueStep : RuruVezeTutorialStep;

public sealed record HighlightBoosterStep(BoosterType BoosterType) : RuruVezeTutorialStep;
