/*
 * Builds event configurations in code, without reading any settings. Each call returns a new
 * object, so changing one result doesn't affect the next.
 */
using static Global.TileType;

namespace Global;

/// <summary>Rules with which the game stays playable when its settings are missing or damaged.</summary>
internal static class BuiltInEvents
{
    /// <summary>
    /// Differs from Pvp only in its name and opponent type; whatever isn't set here keeps the
    /// configuration's own defaults.
    /// </summary>
    public static StandardEventConfiguration Bot() =>
        new() { EventName = "StandardBot", EventGameType = EventGameType.Standard, OpponentType = OpponentType.Bot };

    public static StandardEventConfiguration Pvp() =>
        new() { EventName = "StandardPvp", EventGameType = EventGameType.Standard, OpponentType = OpponentType.Human };

    /// <summary>
    /// Range(3, 5) starts at 3 and counts five numbers, so the rows have 3, 4, 5, 6 and 7 tiles,
    /// the same shape as the tutorial's board. A new array holds the enum's zero value throughout,
    /// so no tile differs from another.
    /// </summary>
    public static DailyChallengeEventConfiguration DailyChallenge() => new()
    {
        EventName = "DailyChallenge",
        EventGameType = EventGameType.DailyChallenge,
        SwapType = SwapTypes.Hint,
        SwapCost = [5],
        TileOrderSettings = new() { OrderType = TileOrderTypes.SetLettersDynamic },
        BoardRows = [.. Enumerable.Range(3, 5).Select(length => new BoardRow { TileTypes = [.. new TileType[length]] })],
    };

    /// <summary>The first match; no setting changes it.</summary>
    public static StandardEventConfiguration Tutorial() => new()
    {
        EventName = "Tutorial",
        EventGameType = EventGameType.Standard,
        OpponentType = OpponentType.None,
        SwapCost = [0, 0, 0],
        TileOrderSettings = new() { OrderType = TileOrderTypes.SetLetters, SpecificTileOrder = "tutorial_letters" },
        BoardRows =
        [
            new() { TileTypes = [NB, TL, NB] },
            new() { TileTypes = [NB, NB, NB, DL] },
            new() { TileTypes = [NB, NB, DL, NB, NB] },
            new() { TileTypes = [NB, TL, NB, NB, NB, DW] },
            new() { TileTypes = [NB, NB, NB, NB, DL, NB, TW] },
        ],
    };
}
