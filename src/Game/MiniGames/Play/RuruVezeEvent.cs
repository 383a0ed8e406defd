using BoardEngine;

namespace RuruVeze;

public enum EventKey
{
    BoardUpdate = 0,
    TileTap = 1,
    TileSelected = 2,
    RackFull = 3,
    RackCleared = 4,
    TileRemoved = 5,
    RackOverflow = 6,
    TileUndo = 7,
    TileMatch = 8,
    LevelComplete = 10,
    LevelFailed = 11,
    BoosterClick = 12,
    BoosterUpdate = 13,
    BoosterActionStart = 14,
    BoosterActionEnd = 15,
}

/// <summary>Something that happened in a level.</summary>
public record RuruVezeEvent(EventKey Key);

public sealed record BoardUpdateEvent() : RuruVezeEvent(EventKey.BoardUpdate);

/// <summary>The pointer went down, on a tile or on none.</summary>
public sealed record TileTapEvent(TileView? Tile) : RuruVezeEvent(EventKey.TileTap);

/// <summary>The pointer came up on a tile.</summary>
public sealed record TileSelectedEvent(TileView Tile) : RuruVezeEvent(EventKey.TileSelected);

/// <param name="CanScore">Three of its tiles are about to vanish.</param>
public sealed record RackFullEvent(bool CanScore) : RuruVezeEvent(EventKey.RackFull);

/// <summary>The rack has closed its gaps, whatever made them.</summary>
public sealed record RackClearedEvent() : RuruVezeEvent(EventKey.RackCleared);

public sealed record TileRemovedEvent(TileModel TileModel, TileView Tile) : RuruVezeEvent(EventKey.TileRemoved);

public sealed record RackOverflowEvent(List<TileModel> TileModels, List<TileView> TileViews) : RuruVezeEvent(EventKey.RackOverflow);

public sealed record TileUndoEvent(TileUndoData Data) : RuruVezeEvent(EventKey.TileUndo);

public sealed record TileMatchEvent(List<TileModel> Tiles, List<TileView> TileViews) : RuruVezeEvent(EventKey.TileMatch);

public sealed record LevelCompleteEvent() : RuruVezeEvent(EventKey.LevelComplete);

public sealed record LevelFailedEvent() : RuruVezeEvent(EventKey.LevelFailed);

public sealed record BoosterClickEvent(BoosterModel Model) : RuruVezeEvent(EventKey.BoosterClick);

/// <param name="Data">Which boosters have something to do.</param>
public sealed record BoosterUpdateEvent(Dictionary<BoosterType, bool> Data) : RuruVezeEvent(EventKey.BoosterUpdate);

public sealed record BoosterActionStartEvent(BoosterType BoosterType) : RuruVezeEvent(EventKey.BoosterActionStart);

public sealed record BoosterActionEndEvent() : RuruVezeEvent(EventKey.BoosterActionEnd);
