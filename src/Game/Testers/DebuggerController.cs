/*
 * Gives testers a way into the debug panel and sets how much is logged for them. Wake registers
 * the component as the scene's instance, listens for unused keys and sets the logging; after that
 * Frame watches for a long press and CheckKey for F12. Both end in ToggleDebugPanel, which fills
 * the information page before it shows the panel. CheckSuperUser is to be called when the stored
 * settings change, as everything here depends on SuperUser.IS_SUPER_USER.
 */
using BrastelApi;
using Game.Testers;
using KovCenterTool;

namespace KOV.Quintle.Controllers;

/// <summary>Opens and closes the testers' panel: by F12, or by a press that is held where there is nothing to press.</summary>
public sealed class DebuggerController : SceneComponent
{
    private const float MIN_TOUCH_TIME = 3;

    /// <summary>
    /// How long the present press has lasted, as a sum of frame times.
    /// </summary>
    private float touchTime;
    /// <summary>
    /// Whether the present press may still open the panel. Once false, it stays so until a new
    /// press begins.
    /// </summary>
    private bool pressCounts;
    /// <summary>
    /// Keeps the information entries from being added twice.
    /// </summary>
    private bool isInited;

    /// <summary>Takes effect with <see cref="CheckHttpLogging"/>.</summary>
    public bool EnableHttpLogging { get; set; } = true;

    // The loading screen asks for it as it wakes.
    protected override int Order => -1;

    private static DebugPanel Panel => DebugPanel.Current;

    public static DebuggerController? getInstance() => InScene<DebuggerController>.Instance;

    /// <summary>Follows the stored settings in who is a tester.</summary>
    public static void CheckSuperUser()
    {
        // The status has to be set first, because the logging and the check below both read it.
        SuperUser.SetSuperUserStatus();
        getInstance()?.CheckHttpLogging();
        if (!SuperUser.IS_SUPER_USER)
        {
            Panel.Hide();
        }
    }

    public void CheckHttpLogging()
    {
        var isTester = SuperUser.IS_SUPER_USER;
        // Set before the early return, so that switching the logging off also stops the bodies
        // from being logged.
        Brastel.Instance?.QueueExecutor.LogHTTPBodies = EnableHttpLogging && isTester;
        if (!EnableHttpLogging)
        {
            return;
        }

        // For a tester the message goes out as a warning, which gets through even while only
        // warnings and worse are printed; the level is lowered only afterwards.
        Action<string> say = isTester ? Log.Warning : Log.Info;
        say($"Runtime logging enabled: {isTester}");
        if (!App.BatchMode)
        {
            World.Current.Get<Log>().PrintFrom = isTester ? LogLevel.Information : LogLevel.Warning;
        }
    }

    public void InitDebuggerInfoPane()
    {
        // A call that comes too early, before the user methods exist or the player is a tester,
        // leaves isInited false, so the next opening of the panel tries again.
        if (isInited || !SuperUser.IS_SUPER_USER || Brastel.Instance?.Get<UserMethods>() is not { } user)
        {
            return;
        }

        isInited = true;
        // Each value is a function, so it is worked out when it is asked for and not when the
        // entry is added.
        Add("Build Number", () => BuildMetadata.Instance.JenkinsBuildNumber);
        Add("User ID", () => user.GetUserId());
        Add("Push Token", () => user.GetFirebaseToken() ?? "none");
        Add("Player Rank", () => UserStateUtil.Data.CurrentLevel);
        // The privacy manager is looked for among inactive objects too. Without one, the entries
        // fall back on stored preferences, where a missing number counts as 0 and so as off.
        if (KovCenter.Instance?.Object.Find<PrivacyManager>(inactive: true) is { } privacy)
        {
            Add("IDFA Opt-In", () => privacy.HasIdfaOptInPopupEnabled);
            Add("IDFA Opt-In Only For New Users", () => privacy.IdfaOnlyEnableForNewUsers);
            Add("IDFA Opt-In Only Native Popup", () => privacy.IdfaOnlyOpenNativePopup);
            Add("IDFA Tracking Status", () => privacy.GetTrackingStatus());
        }
        else
        {
            Add("IDFA Opt-In", () => Preferences.Current.Get("CoreIdfaOptInConfig", 0) == 1);
            Add("IDFA Opt-In Enable For New Users", () => Preferences.Current.Get("CoreIdfaOptInConfig_OnlyEnableForNewUsers", 0) == 1);
        }

        static void Add(string label, Func<object> value) => Panel.Information.Add(new("Default", label, value));
    }

    public void ToggleDebugPanel()
    {
        if (Panel.IsVisible)
        {
            Panel.Hide();
        }
        else
        {
            // This runs at each opening, but adds entries only the first time its conditions are
            // met.
            InitDebuggerInfoPane();
            Panel.Show();
        }
    }

    protected override void Wake()
    {
        Journal.Current.Begin();
        Log.Info($"[{nameof(DebuggerController)}]: Debugger Awake");
        InScene<DebuggerController>.Instance = this;
        Stage.Keys.Unused += WhileAlive<Key, KeyModifiers>(CheckKey);
        CheckHttpLogging();
    }

    /// <summary>
    /// Keeps the object when scenes change, so that the panel can be reached from all of them.
    /// </summary>
    protected override void Start() => Stage.Scenes.Keep(Object);

    protected override void Frame()
    {
        if (SuperUser.IS_SUPER_USER)
        {
            CheckTapAndHold(Stage.Input);
        }
    }

    /// <summary>Grounds and dims hear presses too, but reach across the screen.</summary>
    private static bool IsControl(SceneObject? pressed) =>
        pressed?.FindAbove<ITakesPress>() is SceneComponent { Box.Width: < Stage.Width };

    /// <summary>
    /// Hears only keys that nothing else has used, and F12 only without modifiers.
    /// </summary>
    private void CheckKey(Key key, KeyModifiers modifiers)
    {
        if (key == Key.F12 && modifiers == KeyModifiers.None && SuperUser.IS_SUPER_USER)
        {
            ToggleDebugPanel();
        }
    }

    private void CheckTapAndHold(PointerInput pointer)
    {
        if (pointer.PressedNow)
        {
            touchTime = 0;
            // Only the topmost thing under the pointer is judged. Where there is nothing at all,
            // the press counts.
            pressCounts = !IsControl(pointer.Under(pointer.Place).FirstOrDefault());
        }

        // Lifting or dragging spoils the press for good: moving back to the same spot does not
        // revive it.
        pressCounts &= pointer.IsDown && !pointer.IsDragging;
        // The time grows only while the press counts. With frames of 0.5, the sixth one reaches 3
        // and toggles the panel.
        if (pressCounts && (touchTime += Clock.Current.FrameTime) >= MIN_TOUCH_TIME)
        {
            // Without this the panel would be toggled again in each frame for as long as the
            // finger stays down.
            pressCounts = false;
            ToggleDebugPanel();
        }
    }
}
