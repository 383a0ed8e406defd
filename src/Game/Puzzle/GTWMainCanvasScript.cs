/*
 * Shows the buttons that fit the state of the puzzle and passes their clicks to the controller.
 * Wake connects the clicks and makes the dots; UpdateButtons only reads the model, so it must be
 * called again when tiles, stage or used hints change. Free hints come first, and once they are
 * used up the gem hint and the video hint appear together.
 */
using static GuessTheWord.GTWModel;

namespace GuessTheWord;

/// <summary>The buttons below the tray: hints, free or paid, and shuffle or clear.</summary>
public sealed class GTWMainCanvasScript : SceneComponent
{
    private const float SecondsBetweenHints = 0.5f;
    /// <summary>
    /// With more free hints than this no dots are made, and the first child of HintDots stays
    /// visible instead.
    /// </summary>
    private const int MostDots = 4;

    private readonly List<SwapSlot> dots = [];
    private bool hasJustHinted;

    public required Button HintButton { get; init; }

    /// <summary>Counts the free hints where there are only a few.</summary>
    public required SceneObject HintDots { get; init; }

    public required Button GemHintButton { get; init; }

    public required Text HintPrice { get; init; }

    public required GTWDualSwapHintButton VideoHint { get; init; }

    public required Button ShuffleClearButton { get; init; }

    public required Picture ShuffleClearIcon { get; init; }

    public required Text ShuffleClearLabel { get; init; }

    private static GTWModel Puzzle => GTWModel.getInstance();

    private static GTWController Screen => GTWController.getInstance()!;

    private static GuessTheWordSettings Settings => GameModel.getInstance().GuessTheWordSettings;

    /// <summary>
    /// Free hints move the index on too: with 2 free hints and costs of 10, 20 and 30, the first
    /// paid hint costs 30. The index stops at the last entry, and the list is never empty, so it
    /// can't fall below 0.
    /// </summary>
    private static int Price => Settings.PaidHintCost[Math.Min(Puzzle.HintsUsedThisRound, Settings.PaidHintCost.Count - 1)];

    /// <summary>
    /// One button does both jobs: it clears while a tile lies in the rack and shuffles when the
    /// rack is empty.
    /// </summary>
    private static bool Clears => Puzzle.GetRackTiles().Count > 0;

    /// <summary>The last letter is never given away.</summary>
    internal static bool HasHint => Puzzle.roundStage == RoundStage.swapping && Puzzle.HintsUsedThisRound < Puzzle.tiles.Count - 1;

    public void UpdateButtons()
    {
        // Paid hints count as used too, so the difference can fall below zero: 3 free and 5 used
        // gives 0, not -2.
        var free = Math.Max(0, Settings.FreeHintCount - Puzzle.HintsUsedThisRound);
        // A hint needs a tile left in the tray. Once the free ones are gone, a price of 0 hides
        // the video hint along with the gem hint.
        var offersHint = HasHint && Puzzle.GetTrayTiles().Count > 0 && (free > 0 || Price > 0);
        HintButton.Object.Active = offersHint && free > 0;
        GemHintButton.Object.Active = VideoHint.Object.Active = offersHint && free == 0;
        HintPrice.Content = $"{Price}";
        foreach (var (index, dot) in dots.Index())
        {
            (dot.ActiveContainer.Active, dot.InactiveContainer.Active) = (index < free, index >= free);
        }

        ShuffleClearButton.Object.Active = Puzzle.roundStage == RoundStage.swapping;
        ShuffleClearIcon.Name = Clears ? "signs/arrow-fat-lines-down-fill" : "signs/shuffle-bold";
        ShuffleClearLabel.Key = Clears ? "match_clear" : "match_shuffle";
        ShuffleClearButton.Box.CopyFrom(Game.Puzzle.PuzzleButtonsLook.ShuffleClearPlace(isBesideTwo: free == 0));
    }

    protected override void Wake()
    {
        HintButton.Clicked += () => Hint(0);
        // The price is read at the click, not here, since it changes with the hints used.
        GemHintButton.Clicked += () => Hint(Price);
        ShuffleClearButton.Clicked += ShuffleOrClear;
        if (Settings.FreeHintCount is > 0 and <= MostDots)
        {
            HintDots.Children[0].Active = false;
            for (var number = 1; number <= Settings.FreeHintCount; number++)
            {
                dots.Add(Templates.Make("Match/SwapSlot", HintDots)!.Get<SwapSlot>()!);
                dots[^1].Init(number);
            }
        }
    }

    private static void ShuffleOrClear()
    {
        // The state tileTapsOnly also stops this button, as it does the hints.
        if (Puzzle.lockState == LockState.unlocked)
        {
            (Clears ? Screen.Clear : (Action)Screen.Shuffle)();
        }
    }

    private void Hint(int price)
    {
        if (Puzzle.lockState != LockState.unlocked || hasJustHinted)
        {
            return;
        }

        // Checked before hasJustHinted is set, so a player who can't pay isn't held up afterwards.
        // The price itself is only handed on to the controller.
        if (!Purse.Gems.CanPay(price))
        {
            GTWClueCanvasScript.AddGemsClick();
            return;
        }

        hasJustHinted = true;
        After(SecondsBetweenHints, () => hasJustHinted = false);
        Screen.BonusHintClick(price);
    }
}
