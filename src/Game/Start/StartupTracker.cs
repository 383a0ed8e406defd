/*
 * Measures how long the start of the game takes. Wake subscribes to the events that mark
 * milestones, while Frame polls for the friends list and the products. Reach logs each milestone
 * and returns the time to store. Once refresh, friends, events and products have their times,
 * Frame sends a single report and destroys the object.
 */
using System.Globalization;
using Backend;
using BrastelApi;

namespace Global;

/// <summary>Notes when each milestone of the start was reached, and reports them once when all are.</summary>
public sealed class StartupTracker : SceneComponent
{
    /// <summary>
    /// These four don't hold up the report, which gets 0 for one that hasn't come. A repeated event
    /// overwrites the earlier time.
    /// </summary>
    private double loginTime;
    private double loadingTime;
    private double settingsTime;
    private double userStateTime;
    /// <summary>
    /// Null means not reached yet. These four are what the report waits for, and each keeps its
    /// first time.
    /// </summary>
    private double? refreshTime;
    private double? friendsTime;
    private double? eventsTime;
    private double? productsTime;

    /// <summary>A message with the seconds since the game was started.</summary>
    public static string Timed(string message) => string.Create(CultureInfo.InvariantCulture, $"{message} @ {Clock.Current.RealTime:0.0}s");

    /// <summary>
    /// Base is spelled out because inside this class Log means this method.
    /// </summary>
    public static void Log(string message) => Base.Log.Info($"<color=#99f>StartupTracker: {Timed(message)}</color>");

    protected override void Wake()
    {
        var (root, scenes) = (Brastel.Instance!, Stage.Scenes);
        var user = root.Get<UserMethods>()!;
        user.OnLoginSuccess += WhileAlive<LoginResult>(_ => loginTime = Reach("OnLoginSuccess"));
        user.OnLoginError += WhileAlive<Exception>(_ => Log("OnLoginFailed"));
        root.Get<CommonMethods>()!.OnSettingsUpdated += WhileAlive<SettingsData>(_ => settingsTime = Reach("SettingsReceived"));
        root.Get<QvUserStateModule>()!.UserstatesMergedAndValidated += WhileAlive(
            () => userStateTime = Reach("UserStatesMergedAndValidated"));
        scenes.Loaded += WhileAlive<string>(OnSceneLoaded);
        scenes.ActiveChanged += WhileAlive<string, string>(
            (old, next) => Log($"OnActiveSceneChanged={(old == "" ? "(none)" : old)}=>{next}"));
        QvBackend.getInstance()!.OnRefresh += WhileAlive(() => refreshTime ??= Reach("QvBackend Refreshed"));
        QuintleHappeningsMethods.Get()!.OnUpdated += WhileAlive(() => eventsTime ??= Reach("EventController EventsRefreshed"));
        scenes.Keep(Object);
    }

    protected override void Frame()
    {
        // Once the time is set the right side is no longer evaluated, so the milestone is logged
        // once.
        friendsTime ??= FriendsListController.Instance.ReceivedFriendsList ? Reach("FriendsListReceived") : null;
        productsTime ??= Brastel.Instance!.Get<CommerceMethods>()!.CommerceData.HasProducts ? Reach("ProductListReceived") : null;
        if ((refreshTime, friendsTime, eventsTime, productsTime) is ({ } refresh, { } friends, { } events, { } products))
        {
            AnalyticsInterface.Instance.OnStartupSequenceDone(
                Reach("Startup Completed!"), loginTime, loadingTime, refresh, settingsTime, userStateTime, friends, events, products);
            Object.Destroy();
        }
    }

    private static double Reach(string milestone)
    {
        Log(milestone);
        return Clock.Current.RealTime;
    }

    private void OnSceneLoaded(string scene)
    {
        var now = Reach("OnSceneLoaded=" + scene);
        // The loading screen doesn't count: with Start at 1.2, Loading at 1.5 and Home at 4.0, the
        // result is 4.0.
        loadingTime = scene == SceneNames.Loading ? loadingTime : now;
    }
}
