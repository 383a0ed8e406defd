/*
 * Leads the player through the picture puzzles. Each round begins in BeginRound, deals its tiles
 * once TestReady finds all in place, and then takes moves. A move changes the model first, then
 * Await locks the input, lets the tiles fly and looks at the word when the last has landed. A
 * solved word runs PuzzleComplete, which starts the next round or ends the game. The round, the
 * lock and the places of the tiles live in the shared GTWModel.
 */
using MatchMain;
using static GuessTheWord.GTWModel;

namespace GuessTheWord;

/// <summary>Runs the picture puzzles: deals, carries out the player's moves, and leads on when a word is found.</summary>
public sealed class GTWController : SceneComponent
{
    /// <summary>
    /// Gives the tiles time to leave the rack before the hint appears.
    /// </summary>
    private const float BeforeHint = 0.33f;

    private bool isIntroFinished;
    /// <summary>
    /// How many waits started by Await are still running. Input is unlocked when it returns to 0.
    /// </summary>
    private int movesUnderWay;

    public required GTWMainCanvasScript Buttons { get; init; }

    public required GTWClueCanvasScript Clue { get; init; }

    public required GTWTileCanvasScript Tiles { get; init; }

    private static GTWModel Puzzle => GTWModel.getInstance();

    public static GTWController? getInstance() => InScene<GTWController>.Instance;

    /// <summary>
    /// A player who finished the tutorial goes home; for others the puzzles lead into the first
    /// game.
    /// </summary>
    public static void GTWFinishedPopupDismissed()
    {
        if (UserStateUtil.Data.CompletedGameTutorial)
        {
            Stage.Current.Scenes.Load(SceneNames.Home);
        }
        else
        {
            GameShell.getInstance().StartFirstPlayingExperience();
        }
    }

    /// <summary>
    /// The intro may end after the round was set up, so the test is made again here.
    /// </summary>
    public void IntroAnimComplete()
    {
        isIntroFinished = true;
        TestReady();
    }

    public void TrayTileClick(TileData tile)
    {
        // The model changes first, because the tutorial conditions below read the word with the
        // new tile in it.
        Puzzle.ChangeTileLoc(tile, TileData.Location.rack);
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_RACK_WORD, Puzzle.GetCurrentBuildWord());
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_RACK_CONTAINS, Puzzle.GetCurrentBuildWord());
        // Other tiles can still be tapped while this one flies, so a word can be typed quickly.
        Move("AddToRack", LockState.tileTapsOnly);
    }

    public void RackTileClick(TileData tile)
    {
        Puzzle.ChangeTileLoc(tile, TileData.Location.tray);
        Move("RemoveFromRack", LockState.tileTapsOnly);
    }

    /// <summary>A held tile was let go; the model knows already where it belongs.</summary>
    public void DragComplete(TileData tile) => Move(tile.location == TileData.Location.rack ? "AddToRack" : "RemoveFromRack");

    public void Shuffle()
    {
        AnalyticsInterface.Instance.OnShuffleButtonClick();
        // Only the tiles in the tray change places; the word on the rack stays.
        TileUtil.ShuffleTiles(Puzzle.GetTrayTiles());
        Move("Shuffle");
    }

    public void Clear()
    {
        SendBack(Puzzle.GetRackTiles());
        Move("Shuffle");
    }

    /// <summary>Shows the next letter of the word. The hint doesn't wait for its payment.</summary>
    public void BonusHintClick(int cost)
    {
        // CompleteHint raises the count later, so 1 is added here to report the first hint as 1.
        AnalyticsInterface.Instance.OnUseHint(
            Puzzle.currentRound, Puzzle.HintsUsedThisRound + 1, Puzzle.GetCurrentPuzzle().Letters.Length, isGTWHint: true);
        // A free hint spends nothing.
        if (cost > 0)
        {
            Purse.Gems.Spend(cost, "GTWBonusHint");
        }

        Run(CompleteHint());
        RewardManager.Instance.TriggerRewardUiUpdate();
    }

    protected override void Wake() => InScene<GTWController>.Instance = this;

    protected override void Start()
    {
        Log.Info("[GTW] Begin new match");
        // The model needs its puzzles before BeginRound asks it for the next round.
        Puzzle.SetPuzzle(GTWPuzzleData.Played);
        BeginRound();
    }

    private static void SendBack(List<TileData> tiles) => tiles.ForEach(tile => Puzzle.ChangeTileLoc(tile, TileData.Location.tray));

    private void BeginRound()
    {
        // Comes first, since the clue, the buttons and the rack slots are all set up from the
        // current round.
        Puzzle.NextRound();
        Clue.BeginNewRound();
        Buttons.UpdateButtons();
        Tiles.UpdateRackSlots();
        TestReady();
    }

    private void TestReady()
    {
        // The intro, the slots and the round can be ready in different order, so this is tried
        // from both places. Leaving the dealing stage keeps a second call from dealing twice.
        if (isIntroFinished && Tiles.HasSlots && Puzzle.roundStage == RoundStage.dealing)
        {
            Puzzle.roundStage = RoundStage.swapping;
            AudioManager.instance?.PlaySound("TilePopIn");
            Buttons.UpdateButtons();
            Await(Tiles.AnimateTilesOn(), LockState.locked);
        }
    }

    private void Move(string sound, LockState meanwhile = LockState.locked)
    {
        AudioManager.instance?.PlaySound(sound);
        Buttons.UpdateButtons();
        Await(Tiles.Arrange(), meanwhile);
    }

    /// <summary>Several tiles can be in the air; the word is looked at once, when the last has landed.</summary>
    private void Await(float seconds, LockState meanwhile)
    {
        // The latest move decides the lock for all that are still under way.
        Puzzle.lockState = meanwhile;
        movesUnderWay++;
        After(seconds + 0.01f, () =>
        {
            // With two tiles in the air, the first to land lowers the count from 2 to 1 and stops
            // here; the second brings it to 0, unlocks and tests the word.
            if (--movesUnderWay > 0)
            {
                return;
            }

            Puzzle.lockState = LockState.unlocked;
            if (Puzzle.IsSolved)
            {
                Run(PuzzleComplete());
            }
        });
    }

    private IEnumerable<Wait?> CompleteHint()
    {
        // Locked while tiles are cleared away, so that no tap changes the rack in between.
        Puzzle.lockState = LockState.locked;
        // Tiles on slots that earlier hints already showed may stay. After one hint the first tile
        // is kept and the rest go back to the tray.
        if (Puzzle.GetRackTiles().Skip(Puzzle.HintsUsedThisRound).ToList() is { Count: > 0 } inTheWay)
        {
            AudioManager.instance?.PlaySound("RemoveFromRack");
            SendBack(inTheWay);
            // Called without Await, as this routine keeps the lock itself and waits a fixed time.
            Tiles.Arrange();
            yield return Wait.Seconds(BeforeHint);
        }

        // The old count is the index of the slot: the first hint shows slot 0 and leaves the count
        // at 1.
        Tiles.ShowRackSlotHint(Puzzle.HintsUsedThisRound++);
        AudioManager.instance?.PlaySound("DailyChallengeHint");
        Puzzle.lockState = LockState.unlocked;
        Buttons.UpdateButtons();
    }

    /// <summary>
    /// Changes stage and lock at once, before anything else runs, so that no more moves are made
    /// during the show.
    /// </summary>
    private IEnumerable<Wait?> PuzzleComplete()
    {
        (Puzzle.roundStage, Puzzle.lockState) = (RoundStage.submitting, LockState.locked);
        AnalyticsInterface.Instance.OnGuessTheWordPuzzleComplete(
            Puzzle.GetCurrentBuildWord(), Puzzle.HintsUsedThisRound, Puzzle.currentRound, Puzzle.Rounds);
        // Added before BeginRound moves the model on, so that the total covers this round.
        Puzzle.TotalHintsUsed += Puzzle.HintsUsedThisRound;
        Buttons.UpdateButtons();
        Tiles.Celebrate();
        // ShowImage starts the show and returns its 2.4 seconds, so the tiles stay until the
        // reveal is over.
        yield return Wait.Seconds(Clue.ShowImage());

        Tiles.KillTileSprites();
        if (Puzzle.currentRound < Puzzle.Rounds)
        {
            BeginRound();
        }
        else
        {
            GameOver();
        }
    }

    /// <summary>
    /// Progress is written before the popup opens, so it is kept even if the game is closed while
    /// the popup is showing.
    /// </summary>
    private static void GameOver()
    {
        UserStateUtil.Data.GtwProgressUserState.IsCompleted = true;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data, force: true);
        AnalyticsInterface.Instance.OnGuessTheWordMatchComplete(Puzzle.TotalHintsUsed, Puzzle.currentRound);
        PopupManager.Instance?.ShowGTWFinishedPopup();
    }
}
