/*
 * Loads one level, hands its parts to the board, input, boosters, popups and tutorial, and steers
 * it to a win, a loss or an early exit. Control runs through State, which lives in the shared
 * MatchData: the rack events and popups change it, while the Play routine waits on it and plays
 * the matching ending. A loss can lead to PlayOn, which sets Playing again, and the same loop then
 * waits for the next ending. Leaving means Close, which stops the routine and disposes the parts,
 * and then BackToMap.
 */
using static RuruVeze.RuruVezeGameState;

namespace RuruVeze;

/// <summary>Runs one level, from the tiles dropping in to the way home.</summary>
public sealed class RuruVezeController : SceneComponent, ITakesEscape
{
    /// <summary>
    /// Counted from the start of OfferToPlayOn, so it includes LandsAfter: the rack shows as full
    /// at 0.3 s, and the popup follows 0.6 s later, at 0.9 s.
    /// </summary>
    private const float GameOverAfter = 0.9f;
    private const float LandsAfter = 0.3f;
    private const float CheerAfter = 1.25f;
    private const float CheerLasts = 2.5f;

    private readonly TileAnimationSystem animations = new();
    private readonly Dictionary<BoosterType, IBoosterController> boosters = [];
    private Routine? play;
    /// <summary>
    /// True from a successful load until the first Close, so that leaving by a button and then
    /// destroying the scene disposes the parts once.
    /// </summary>
    private bool isOpen;
    private bool isWon;

    public static RuruVezeController? Instance => InScene<RuruVezeController>.Instance;

    public required Text DebugLevelText { get; init; }

    public required InputController Input { get; init; }

    public required RuruVezePopupController Popups { get; init; }

    public required BoostersController Boosters { get; init; }

    public required RuruVezeTutorialController Tutorial { get; init; }

    public required RuruVezeCanvasScript Canvas { get; init; }

    public required BoardBuilder Boards { get; init; }

    public required Clickable MenuButton { get; init; }

    /// <summary>Null until a level is loaded.</summary>
    public RuruVezeMatchData? MatchData { get; private set; }

    /// <summary>What playing on costs now; null when it isn't offered.</summary>
    public int? RetryCost => GameData.Instance.RuruVezeConfiguration.GetLevelRetryCost(MatchData!.Retries);

    /// <summary>
    /// Without a loaded level this reads as null and a write is dropped, which lets BackToMap run
    /// after a failed load.
    /// </summary>
    private RuruVezeGameState? State
    {
        get => MatchData?.State;
        set => MatchData?.State = value!.Value;
    }

    /// <param name="levelIndex">How many levels the player has won.</param>
    /// <param name="ruruVezeLevelIndex">The level's number in the library.</param>
    public void Init(int levelIndex, int ruruVezeLevelIndex)
    {
        Log.Info($"Init called with level index {levelIndex} and tile core level index {ruruVezeLevelIndex}");
        var config = LevelProvider.GetLevelConfigForIndex(ruruVezeLevelIndex);
        // A level that doesn't load sends the player home before anything is initialised or
        // subscribed; isOpen is still false then, so a later Close does nothing.
        if (LevelProvider.LoadLevelFromConfig(config) is not { } level)
        {
            BackToMap();
            return;
        }

        (MatchData, isOpen) = (new RuruVezeMatchData(level), true);
        SetDebugText(config!, levelIndex);
        Input.Init(MatchData);
        Popups.Init();
        Canvas.Init();
        // The boards and the undo booster must share this one instance. Boards.Init comes before
        // InitBoosters and Tutorial.Init because both read from Boards.
        var undo = new UndoController();
        Boards.Init(animations, level, undo);
        InitBoosters(undo, levelIndex);
        Tutorial.Init(Input, Boards.RegularBoardController, Boards.RackBoardController);
        if (Tutorial.CheckStartOnboarding(levelIndex))
        {
            MatchData.IsLevelTutorial = true;
            Tutorial.RunTutorialSequence();
        }

        EventSystem.Subscribe(EventKey.BoardUpdate, OnBoardUpdate);
        EventSystem.Subscribe(EventKey.RackFull, OnRackFull);
        EventSystem.Subscribe(EventKey.RackCleared, OnRackCleared);
        play = Run(Play());
    }

    /// <summary>Counts once, however often the empty rack is heard of.</summary>
    public void LevelComplete()
    {
        if (!isWon)
        {
            // Set before Finish, which reports isWon to MiniGamesController, and before Play wakes
            // and picks the ending by it.
            isWon = true;
            Finish(RuruVezeGameState.LevelComplete, new LevelCompleteEvent());
        }
    }

    public void ForceLevelComplete() => LevelComplete();

    public void LevelFailed() => Finish(RuruVezeGameState.LevelFailed, new LevelFailedEvent());

    /// <summary>
    /// Makes room in the rack, then sets Playing so that tiles count again. Raising Retries moves
    /// RetryCost on: with costs of 5 and 10, the first retry costs 5, the second 10 and the third
    /// 10 again. The event at the end recounts the tiles and refreshes the boosters.
    /// </summary>
    public void PlayOn()
    {
        Boards.RackBoardController.Rack.ShowFull(false);
        Boards.RackBoardController.OnLevelRetry();
        State = Playing;
        MatchData!.Retries++;
        EventSystem.TriggerEvent(new BoardUpdateEvent());
    }

    /// <summary>
    /// Spends nothing when the gems fall short. The shop popup opened instead calls this again on
    /// closing if the cost can be paid by then, and leaves the level otherwise.
    /// </summary>
    public void RetryClicked(int levelRetryCost)
    {
        if (!Purse.Gems.CanPay(levelRetryCost))
        {
            ShowShop(RuruVezePopupType.MiniShopLevelRetry);
            return;
        }

        Purse.Gems.Spend(levelRetryCost, "ruruveze_replay");
        PlayOn();
    }

    /// <summary>Asks first, unless it is to go straight back.</summary>
    public void ResignClicked(bool backToMap)
    {
        // The confirmation popup's button comes back here with true.
        if (!backToMap)
        {
            Popups.ShowPopup(RuruVezePopupType.Confirmation);
            return;
        }

        // Close needs to come first: it stops Play and disposes the parts while the scene still
        // stands.
        Close();
        BackToMap();
    }

    /// <summary>
    /// Overwrites whatever state there was, LevelFinished included, so closing the game-over popup
    /// leads to Playing.
    /// </summary>
    public void Pause() => State = RuruVezeGameState.Paused;

    /// <summary>A level that has ended meanwhile stays so.</summary>
    public void Resume() => State = State == RuruVezeGameState.Paused ? Playing : State;

    public void ShowShop(RuruVezePopupType miniShop) => Popups.ShowPopup(miniShop);

    public void Close()
    {
        if (!isOpen)
        {
            return;
        }

        isOpen = false;
        // The routine stops before the parts it uses are disposed.
        play?.Stop();
        Input.Dispose();
        Boosters.Dispose();
        Canvas.Dispose();
        Tutorial.Dispose();
        Boards.Dispose();
        animations.Dispose();
        EventSystem.Dispose();
    }

    public void BackToMap()
    {
        State = Quit;
        Stage.Scenes.Load(SceneNames.Home);
    }

    bool ITakesEscape.Escaped()
    {
        // The answer is true even when the menu stays shut, as it does before Playing or during a
        // lesson.
        OpenMenu();
        return true;
    }

    protected override void Wake()
    {
        // The popups fetch this instance in their Init, so it has to be set before Init of this
        // class reaches Popups.Init.
        InScene<RuruVezeController>.Instance = this;
        MenuButton.Clicked += OpenMenu;
    }

    protected override void Quitting() => Close();

    protected override void Destroyed() => Close();

    private void SetDebugText(RuruVezeLevelConfig config, int levelIndex)
    {
        var progress = MiniGamesController.Instance?.Progress;
        // Both counts start at zero, so 0 rounds completed shows as round 1. Without progress the
        // sum is null and prints as nothing.
        DebugLevelText.Content = $"Level name: {config.Name}. Round number: {progress?.RoundsCompleted + 1}"
            + $". Chapter number: {progress?.Chapter + 1}. Level index: {levelIndex}";
        DebugLevelText.Object.Active = SuperUser.IS_SUPER_USER;
    }

    private void InitBoosters(UndoController undo, int levelIndex)
    {
        boosters[BoosterType.Undo] = undo;
        boosters[BoosterType.Shuffle] = new ShuffleController(Boards.TakingBoards);
        boosters[BoosterType.Match] = new MatchController(Boards.TakingBoards);
        var settings = GameData.Instance.RuruVezeConfiguration.GetBoosterSettings();
        foreach (var booster in settings)
        {
            // LevelUnlock counts from one and levelIndex from zero: an unlock at 5 opens at index
            // 4. The &= keeps a booster off that the settings have switched off.
            booster.Enabled &= levelIndex >= booster.LevelUnlock - 1;
            booster.Receiver = booster.Enabled ? boosters.GetValueOrDefault(booster.BoosterType) : null;
        }

        Boosters.Init(settings, MatchData!);
    }

    private IEnumerable<Wait?> Play()
    {
        // The tiles go in by rising layer, and within a layer by rising Y.
        yield return animations.AnimateTilesIn(
            [.. Boards.TileElementViews.OrderBy(element => element.Object.FindAbove<BoardEngine.TileView>()!.LayerId)
                .ThenBy(element => element.Box.CanvasPosition.Y)]);
        State = Playing;
        // Called directly, to fill the tile count and the boosters' state before the first move.
        OnBoardUpdate(new BoardUpdateEvent());
        while (State != Quit)
        {
            yield return Wait.Until(() => State is RuruVezeGameState.LevelFailed or RuruVezeGameState.LevelComplete);
            // Leaving the awaited states keeps one ending from being played twice. After PlayOn
            // the loop waits here for the next one.
            State = LevelFinished;
            foreach (var wait in isWon ? Cheer() : OfferToPlayOn())
            {
                yield return wait;
            }
        }
    }

    private IEnumerable<Wait?> OfferToPlayOn()
    {
        yield return Wait.Seconds(LandsAfter);
        Boards.RackBoardController.Rack.ShowFull(true);
        yield return Wait.Seconds(GameOverAfter - LandsAfter);
        Popups.ShowPopup(RuruVezePopupType.GameOver);
    }

    private IEnumerable<Wait?> Cheer()
    {
        // The menu may have been opened while the last tile flew.
        Popups.HideAll();
        yield return Wait.Seconds(CheerAfter);
        Popups.ShowPopup(RuruVezePopupType.LevelFinished);
        yield return Wait.Seconds(CheerLasts);
        // Comes 1.25 + 2.5 = 3.75 s after the cheer began. Close stops this very routine on the
        // way.
        ResignClicked(backToMap: true);
    }

    private void Finish(RuruVezeGameState end, RuruVezeEvent news)
    {
        // The state is set before the event goes out, so that subscribers find the level already
        // ended.
        State = end;
        MiniGamesController.Instance?.SetNextLevelComplete(isWon);
        EventSystem.TriggerEvent(news);
    }

    private void OpenMenu()
    {
        if (State == Playing && Tutorial.CurrentStep == null)
        {
            Popups.ShowPopup(RuruVezePopupType.Options);
        }
    }

    private void OnBoardUpdate(RuruVezeEvent news)
    {
        EventSystem.TriggerEvent(new BoosterUpdateEvent(boosters.ToDictionary(booster => booster.Key, booster => booster.Value.CanUse())));
        // NoTilesLeft sums this count and rebuilds it by itself only when it is empty, so it has
        // to be renewed whenever the board changes.
        MatchData!.BuildTileDictionary();
    }

    private void OnRackFull(RuruVezeEvent news)
    {
        // A full rack that can score is about to get room again, so only one without a match loses
        // the level.
        if (news is RackFullEvent { CanScore: false })
        {
            LevelFailed();
        }
    }

    private void OnRackCleared(RuruVezeEvent news)
    {
        // An empty rack isn't enough: the regular and stacked boards and the overflow must hold no
        // tiles either.
        if (MatchData!.NoTilesLeft())
        {
            LevelComplete();
        }
    }
}
