/*
 * Takes the game from its opening to the start scene, one wait after another. Wake registers the
 * login handler and the help centre before Start runs Load, a coroutine that goes from analytics
 * and social login over consent, settings and user data to products and the merged user state.
 * Only the analytics step has a time limit, and only the wait for validated user data can be cut
 * short by GoesOnAlone; the others hold until their condition is met.
 */
using BrastelApi;
using Game.Start;
using KOV.Quintle.Controllers;
using KOV.Quintle.Init;
using KovCenterTool;
using MorlenConnector;
using ServiceWrappers;

/// <summary>
/// Waits, in a fixed order, until the game holds all that it needs. A player who has played before goes on with what was
/// stored when the service is away.
/// </summary>
public sealed class KOVLoadController : SceneComponent
{
    private const float SecondsForAnalytics = 5;
    /// <summary>
    /// Counted from the start of Load, so time spent on the earlier steps uses it up as well.
    /// </summary>
    private const double SecondsForASilentService = 8;

    private double began;

    public required LoadingScreen Screen { get; init; }

    public required QVKovCenter Consent { get; init; }

    // After the help centre.
    protected override int Order => 1;

    private static Brastel Root => Brastel.Instance!;

    private static UserMethods User => Root.Get<UserMethods>()!;

    private static bool IsBanned => Root.QueueExecutor.Login.State == LoginState.Banned;

    /// <summary>
    /// Needs a finished tutorial or at least one game, stored user data and no ban. Then a lost
    /// connection suffices at once, and a silent service after the eight seconds: with began at 10,
    /// from just after 18.
    /// </summary>
    private bool GoesOnAlone =>
        UserStateUtil.Data is { CompletedGameTutorial: true } or { TotalGamesPlayed: > 0 } && User.HasLocalUserData && !IsBanned
        && (!ConnectionManager.HasConnection || Clock.Current.RealTime > began + SecondsForASilentService);

    public static KOVLoadController? getInstance() => InScene<KOVLoadController>.Instance;

    public static void LogTiming(string message) => Log.Info($"[KOVLoadController]: <color=#99f>{StartupTracker.Timed(message)}</color>");

    public void OnLoginFailed(Exception error)
    {
        // An error that is no BrastelRequestException becomes null here. Once the login state
        // itself says Banned, this handler shows no popup.
        if (!IsBanned && MorlenConnector.Utils.IsServerError((error as BrastelRequestException)?.Error, ServerError.PLAYER_BANNED))
        {
            var player = User.CorePlayerData;
            PopupManager.Instance?.ShowUnDismissablePopup(
                $"{Texts.Get("error_account_banned")}\n\n{player.GetUsername()} ({player.GetUserId()})", showError: true);
        }
    }

    protected override void Wake()
    {
        LogTiming("KOVLoadController AWAKE");
        InScene<KOVLoadController>.Instance = this;
        DebuggerController.CheckSuperUser();

        // It stays: a login that comes after a start without the service can be refused too.
        User.OnLoginError += OnLoginFailed;

        // Before the first request, so that it misses no reply of a quick service.
        KovCenter.Init(Root.QueueExecutor, User.SegmentationData, User.CorePlayerData);
    }

    protected override void Start() => Run(Load());

    private static void RepairWhenMerged()
    {
        if (UserStateUtil.AreUserStatesMergedAndValidated)
        {
            ProgressRepair.Run();
            return;
        }

        // A start without the service can get here before the merge. The repair then waits for the
        // first DocumentsMerged and unsubscribes, so that later merges do not run it again.
        GameEvents.Current.DocumentsMerged += Once;

        static void Once()
        {
            GameEvents.Current.DocumentsMerged -= Once;
            ProgressRepair.Run();
        }
    }

    private IEnumerable<Wait?> Load()
    {
        LogTiming("KOVLoadController Start()");
        began = Clock.Current.RealTime;
        ConnectionManager.getInstance().CoreDataLoadingStart(hasCoreData: false);
        // Screen and consent must outlive this scene, since Load ends by opening another one.
        Stage.Scenes.Keep(Screen.Object);
        Stage.Scenes.Keep(Consent.Object);

        Log.Info($"[{nameof(KOVLoadController)}]: Analytics start");
        yield return Wait.Until(new InitAnalyticsModule(SecondsForAnalytics).WaitForDoneProcess);
        Log.Info($"[{nameof(KOVLoadController)}]: Analytics started");
        yield return Wait.Until(new InitSocialLoginModule().WaitForDoneProcess);
        Screen.Advance();

        LogTiming("KOVLoadController Load - Initialising KOV ToS");
        Consent.DoTermsOfService();
        yield return Wait.Until(() => Consent.KOVCenterHasAcceptedToS);
        Screen.Advance();

        LogTiming("KOVLoadController Load - SettingsData setting");
        yield return Wait.Until(() => GameData.Instance.HasCachedSettings);
        LogTiming("KOVLoadController Load - IDFA check");
        Consent.DoIDFAOptInCheck();
        yield return Wait.Until(() => Consent.KOVCenterHasCompletedIDFA);
        Screen.Advance();

        LogTiming("KOVLoadController Load - Waiting on userstate");
        yield return Wait.Until(() => UserStateUtil.UserStatesSet);
        LogTiming("KOVLoadController Load - Waiting on user data");
        yield return Wait.Until(() => User.HasLocalUserData);
        // The ID is read only now, after the wait for local user data.
        CrashReportWrapper.SetUserId(User.GetUserId());
        AnalyticsServiceWrapper.SetUserId(User.GetUserId());
        Screen.Advance();

        LogTiming("KOVLoadController Load - Waiting on product data");
        yield return Wait.Until(() => Root.Get<CommerceMethods>()!.CommerceData.HasProducts);
        LogTiming("KOVLoadController Load - Waiting on user data validation");
        // Both sides are looked at anew while waiting, so a connection lost in the middle of it
        // can end the wait too.
        yield return Wait.Until(() => (UserStateUtil.AreUserStatesMergedAndValidated && GameData.Instance.DataImported) || GoesOnAlone);

        // The service may have taken the acceptance back meanwhile.
        yield return Wait.While(() => KovCenter.IsOpen);
        RepairWhenMerged();
        Screen.Advance();

        ConnectionManager.getInstance().CoreDataLoadingComplete();
        LogTiming($"KOVLoadController Load - DONE. Load Time (sec): {Clock.Current.RealTime - began:0.0}");
        Stage.Scenes.Load(SceneNames.Start);
    }
}
