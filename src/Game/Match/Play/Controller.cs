using Backend;

namespace MatchMain;

/// <summary>
/// Runs the match on the screen. It keeps nothing of its own that must last: the match lives in the model and in its
/// report, which is saved after every change. So a match can be left at any moment and goes on from there.
/// <para>
/// A round: <see cref="BeginRound"/> and its announcement, the tiles are dealt, the player builds a word,
/// <see cref="SubmitOurWord"/> stores and sends it before it flies to the card, then a full chest or an advert. After each
/// of these, <see cref="GoOn"/> asks the match's standing what comes next: a word of either side, waiting for the
/// opponent's, another round or the end. Where the opponent begins, their word comes before the tiles.
/// </para>
/// </summary>
public sealed partial class Controller : MatchPiece<Controller>
{
    private MatchModel model = null!;
    private GameModel globalModel = null!;
    private MatchController matches = null!;
    private MainCanvasScript canvas = null!;
    private ScoreCardCanvasScript scoreCard = null!;
    private TileCanvasScript tileCanvas = null!;
    private TopCanvasScript topBar = null!;
    private MatchReport report = null!;
    private MatchRecord record = null!;
    private InputLock input = null!;
    private Dealer dealer = null!;
    private PlayedWords playedWords = null!;
    private HintWords hintWords = null!;
    private WildcardLetters wildcardLetters = null!;
    private IdleTips tips = null!;
    private MatchAnalytics analytics = null!;

    /// <summary>The word on the rack fits at least one line.</summary>
    public bool OurWordIsValid { get; set; }

    /// <summary>From the click for a video until its help has come; nobody leaves the match meanwhile.</summary>
    public bool WatchingVideo { get; set; }

    public bool IsIntroFinished { get; private set; }

    public bool SettingsMenuOpen => topBar.SettingsMenuOpen;

    protected override int Order => 100;

    /// <summary>This match's own: another one may have been opened, and its scene not be there yet.</summary>
    private QvRoom? Room => MatchController.RoomOf(report);

    private bool IsActive => model.matchState == MatchModel.MatchState.active;

    /// <summary>The player may build a word now.</summary>
    internal bool IsBuilding => model.IsRoundOpen && model.IsItMyGo;

    /// <summary>Nothing lies over the board that could take the player's time.</summary>
    internal bool IsInView =>
        !topBar.IsBoardCovered
        && !TutorialManager.Instance.TutorialRunning
        && !TutorialManager.Instance.IsHandyHintRunning
        && SlidesScript.getInstance().isEmpty
        && PopupManager.Instance is not { HasPopup: true };

    private bool IsTutorialCompleted => UserStateUtil.Data.CompletedGameTutorial;

    protected override void Start()
    {
        globalModel = GameModel.getInstance();
        matches = MatchController.getInstance();
        canvas = MainCanvasScript.getInstance();
        scoreCard = ScoreCardCanvasScript.getInstance();
        tileCanvas = TileCanvasScript.getInstance();
        topBar = TopCanvasScript.getInstance();
        if (globalModel.currentMatchReport is not { HasBoard: true } current)
        {
            Log.Warning("[Controller]: there is no match to play");
            return;
        }

        report = current;
        model = MatchModel.getInstance();
        record = new(model, report);
        input = new(model, this);
        dealer = new(model, report);
        playedWords = new(model, report);
        hintWords = new(model);
        wildcardLetters = new(model, report);
        tips = new(model, report, this);
        analytics = new(model, report);
        IsIntroFinished = !Find.All<IntroScreen>().Any();
        tileCanvas.ConfigureTrayTiles();
        tileCanvas.ConfigureRackTiles();
        Purse.Gems.Changed += WhileAlive(DiamondWalletUpdated);
        ConnectionManager.getInstance().AppReConnected += WhileAlive(AppReconnected);
        ServerTimeUtil.OnServerOffsetUpdated += WhileAlive(OnServerOffsetUpdated);
        if (!report.IsOfflineMatch)
        {
            QvBackend.getInstance()?.OnRefresh += WhileAlive(BackendRefreshed);
        }

        PlayerCounts.ValidateNeverpayerSettings();
        SetupColours();
        BeginNewMatch();
    }

    protected override void Frame()
    {
        record?.CountTime(Clock.Current.FrameTime);
        if (input != null && IsBuilding)
        {
            input.DoEarlyTaps();
        }
    }

    protected override void Paused(bool paused) => record?.EndVisit();

    protected override void Quitting() => record?.EndVisit();

    protected override void Destroyed()
    {
        MatchModel.destroyInstance();
        base.Destroyed();
    }

    private void SetupColours()
    {
        var settings = MatchGround.Settings;
        scoreCard.Sheet.Fill = settings.ScoreBackgroundColor;
        Find.All<Game.Match.Tiles.Mat>().FirstOrDefault()?.Wear(settings.RackColor);
        PvPChestMeter.getInstance()?.SetupColors(settings);
    }

    private static void PlaySound(string tag) => AudioManager.instance?.PlaySound(tag);
}
