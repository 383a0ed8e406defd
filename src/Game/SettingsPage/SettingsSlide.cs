/*
 * Runs the settings page: it shows the stored preferences on the switches, changes them on a click
 * and opens the other pages. Wake connects the buttons, and Start fills in the current state. A
 * click on a switch goes through Switch, which first has the shell change the stored value and
 * then calls the same Set method that Start uses, so a switch shows what is stored. A change of
 * the chat permission is also remembered until the slide is destroyed, and is then written to the
 * server.
 */
using BrastelApi;
using Game.SettingsPage;
using KovCenterTool;

/// <summary>The player's switches and language, and the ways to help, privacy, other devices and blocked players.</summary>
public sealed class SettingsSlide : SlideBase
{
    /// <summary>
    /// The volume of the master group while muted; otherwise it gets 0.
    /// </summary>
    private const float Silent = -80;

    /// <summary>
    /// Set by a click on the chat switch and read in Destroyed, so that several clicks cost one
    /// write to the server from here.
    /// </summary>
    private bool savePublicDataToServerOnExit;

    public required SettingsRow Sound { get; init; }

    public required SettingsRow Challenges { get; init; }

    public required SettingsRow Chat { get; init; }

    public required Button DeviceSyncButton { get; init; }

    public required Button HelpCentreButton { get; init; }

    public required Button UnblockPlayersButton { get; init; }

    public required Button PrivacyControlsButton { get; init; }

    public required Button LicencesButton { get; init; }

    public required SceneObject AdFree { get; init; }

    public required Countdown AdFreeTimeLeft { get; init; }

    public required Text Version { get; init; }

    public required Text UserId { get; init; }

    private static GameShell Shell => GameShell.getInstance();

    private static LocalPreferences Preferences => UserStateUtil.Data.Preferences;

    public static void OpenKovCenter()
    {
        // Counted before the login check, so attempts that end in the popup are reported too.
        AnalyticsInterface.Instance.OnHelpCenterOpen();
        Log.Info("Try open kov center");
        // Stops only for a SupportChatApi that reports no login; with null or another type the
        // help centre is opened.
        if (KovCenter.Instance!.SupportChatApi is SupportChatApi { IsLoggedIn: false })
        {
            ConnectionManager.ShowPopup();
            return;
        }

        KovCenter.HelpCenter.Open(QVKovCenter.PlayerLanguage, null);
    }

    public static void OpenPrivacyControls()
    {
        Log.Info("Try open privacy controls");
        KovCenter.DataManagement.Open(QVKovCenter.PlayerLanguage);
    }

    public void SoundToggleClick() => Switch(Shell.SoundToggle, SetSoundToggleState);

    public void ChallengesToggleClick() => Switch(Shell.JFYChallengeToggle, SetChallengesToggleState);

    public void ChatToggleClick()
    {
        Switch(Shell.ToggleChat, SetChatToggleState);
        savePublicDataToServerOnExit = true;
    }

    protected override void Wake()
    {
        Sound.Toggle.Clicked += SoundToggleClick;
        Challenges.Toggle.Clicked += ChallengesToggleClick;
        Chat.Toggle.Clicked += ChatToggleClick;
        // The slides' instance is fetched now and bound to the handler, so it must exist when this
        // slide wakes. The licences' handler looks everything up at the click instead.
        DeviceSyncButton.Clicked += SlidesScript.getInstance().ShowLinkDeviceMain;
        UnblockPlayersButton.Clicked += SlidesScript.getInstance().ShowUnblockPlayers;
        HelpCentreButton.Clicked += OpenKovCenter;
        PrivacyControlsButton.Clicked += OpenPrivacyControls;
        LicencesButton.Clicked += () => KovCenter.Licenses.Open(QVKovCenter.PlayerLanguage);
    }

    protected override void Start()
    {
        SetSoundToggleState();
        SetChallengesToggleState();
        SetChatToggleState();
        Version.Translate("settings_version", App.Current.Version);
        UserId.Content = $"ID: {Shell.PlayerData.GetUserId()}";
        // The row shows only while a time-limited freedom from adverts runs; its end is set in
        // either case.
        AdFree.Active = AdManager.Instance.HasAdFreeTimeLimited();
        AdFreeTimeLeft.End = UserStateUtil.Data.AdFreeEndTime;
        AnalyticsInterface.Instance.OnSettingsOpen();
    }

    protected override void Destroyed()
    {
        if (savePublicDataToServerOnExit)
        {
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        }
    }

    private static void Switch(Action change, Action show)
    {
        // The order matters: show reads the stored value, so before the change it would show the
        // old one.
        change();
        show();
        AudioManager.instance?.PlaySound("UIClickForward");
    }

    private void SetSoundToggleState()
    {
        var isMuted = Preferences.MuteSound;
        Log.Info($"SetSoundToggleState(). isMuted: {isMuted}");
        // The preference says muted and the switch says sound on, hence the negation: MuteSound
        // true gives a switch that is off and a volume of -80.
        Sound.Toggle.SetQuietly(!isMuted);
        AudioManager.instance?.SetMixerGroupVolume(MixerGroup.Master, isMuted ? Silent : 0);
        AnalyticsInterface.Instance.OnChangeSound(isMuted);
    }

    private void SetChallengesToggleState()
    {
        // The whole row is hidden until matches are unlocked.
        Challenges.Object.Active = MatchController.IsUnlocked();
        Challenges.Toggle.SetQuietly(Preferences.ReceiveJFYChallenges);
    }

    private void SetChatToggleState()
    {
        var isAllowed = UserStateUtil.PublicData.ChatPermissionLevel > 0;
        Chat.Object.Active = ChatController.GetChatSettings().LocalChatSettingEnabled && MatchController.IsUnlocked();
        Chat.Toggle.SetQuietly(isAllowed);
        // A player who already has the permission keeps a working switch even below the unlock
        // level, and so can still turn chat off. Once the permission reads 0 there, the row is
        // locked, and nothing in this slide unlocks it again.
        if (!isAllowed && !ChatController.IsUnlocked())
        {
            Chat.Lock("chat_setting_requirement_description", ChatController.GetUnlockLevel());
        }
    }
}
