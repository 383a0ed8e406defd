/*
 * Holds the state that the puzzle's scripts share through the current World: series, round, stage,
 * lock and tiles. NextRound must run before GetCurrentPuzzle or IsSolved is used, since the round
 * starts at 0 and the puzzle is looked up at one less. The built word isn't stored but read from
 * the rack tiles, whose order ChangeTileLoc keeps.
 */
using MatchMain;

namespace GuessTheWord;

/// <summary>A series of picture puzzles: which one is on, and where its tiles lie.</summary>
public sealed class GTWModel
{
    /// <summary>
    /// Creating the model reads the puzzle file, which works only when GTWPuzzleData.CanBePlayed is
    /// true.
    /// </summary>
    private GTWPuzzleSet set = GTWPuzzleData.Played;

    public enum RoundStage { dealing, swapping, submitting }

    /// <summary>
    /// Dragging and the buttons need unlocked; a tap on a tile also works with tileTapsOnly.
    /// </summary>
    public enum LockState { unlocked, locked, tileTapsOnly }

    public List<TileData> tiles { get; private set; } = [];

    /// <summary>From 1.</summary>
    public int currentRound { get; private set; }

    public RoundStage roundStage { get; set; }

    public LockState lockState { get; set; } = LockState.locked;

    public int HintsUsedThisRound { get; set; }

    public int TotalHintsUsed { get; set; }

    public int Rounds => set.Puzzles.Length;

    public bool IsSolved => string.Equals(GetCurrentBuildWord(), GetCurrentPuzzle().Letters, StringComparison.OrdinalIgnoreCase);

    public static GTWModel getInstance() => World.Current.Get<GTWModel>();

    /// <summary>Begins a series.</summary>
    public void SetPuzzle(GTWPuzzleSet puzzles) => (set, currentRound, TotalHintsUsed) = (puzzles, 0, 0);

    public void NextRound()
    {
        // Must not be called in the last round: past Rounds, GetCurrentPuzzle finds no puzzle and
        // throws.
        currentRound++;
        (roundStage, lockState, HintsUsedThisRound) = (RoundStage.dealing, LockState.locked, 0);
        var puzzle = GetCurrentPuzzle();
        var back = UserStateUtil.PublicData.CurrentTileback;
        var dealt = puzzle.LettersShuffled[..puzzle.Letters.Length].ToUpperInvariant();
        tiles = [.. dealt.Select((letter, slot) => new TileData(slot, $"{letter}", 0, back))];
    }

    public GTWPuzzle GetCurrentPuzzle() => set.Puzzles[currentRound - 1];

    public List<TileData> GetRackTiles() => [.. tiles.Where(tile => tile.location == TileData.Location.rack).OrderBy(tile => tile.rackPos)];

    public List<TileData> GetTrayTiles() => tiles.FindAll(tile => tile.location == TileData.Location.tray);

    public string GetCurrentBuildWord() => string.Concat(GetRackTiles().Select(tile => tile.letter));

    /// <summary>The rack makes room for the tile, by default at its end, or closes the gap that it leaves.</summary>
    public void ChangeTileLoc(TileData tile, TileData.Location location, int rackPos = int.MaxValue)
    {
        var rack = GetRackTiles();
        // Taken out first, so that a move within the rack works like a new arrival: C moved to 0
        // in ABC leaves AB, then gives CAB, numbered 0 to 2.
        rack.Remove(tile);
        tile.location = location;
        if (location == TileData.Location.rack)
        {
            // The clamp turns the default of int.MaxValue into the end of the rack.
            rack.Insert(Math.Clamp(rackPos, 0, rack.Count), tile);
        }

        for (var i = 0; i < rack.Count; i++)
        {
            rack[i].rackPos = i;
        }
    }
}
