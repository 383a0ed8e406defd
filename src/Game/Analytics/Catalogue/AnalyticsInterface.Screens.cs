/*
 * Reports navigation, settings, ratings, reminders, the player's holdings at the start of the
 * program, and technical trouble such as lost progress or slow startup. Handlers with values pass
 * Send a function that fills the EventData, and the others call LogEvent with a name alone.
 * Failures with a stack trace share SendTrace, which also writes to the error log, and startup
 * times share Tenths. Tab and page events build their names from the argument, so callers decide
 * which event names exist.
 */
using System.Globalization;
using Game.Analytics;

/// <summary>Where the player goes, the settings, and how the program fares.</summary>
public sealed partial class AnalyticsInterface
{
    public void FirstRunLocale(string ourLocale, string phoneLocale) =>
        Send("FirstRunLocale", data => data.With("OurLocale", ourLocale).With("PhoneLocale", phoneLocale));

    /// <summary>
    /// A snapshot passed in by the caller, apart from the player's own values, which are read from
    /// State and the public user data. Lists are joined into one text per key. Each themed set adds
    /// its own keys under the set's name, so the number of keys varies, and what follows, down to
    /// TotalFriends, moves back as sets are added.
    /// </summary>
    public void OnAppStart(
        long gemBalance,
        long ticketBalance,
        long dustBalance,
        int totalTilesAvailable,
        IReadOnlyList<string> tilesInProgressNames,
        IReadOnlyList<string> allTilesUnlockedNameList,
        IReadOnlyDictionary<string, List<string>> themedSetTilesUnlockedNames,
        IReadOnlyList<string> genericTilesUnlockedNameList,
        IReadOnlyList<string> independentTilesUnlockedNameList,
        IReadOnlyDictionary<string, int> matchCountBreakdown,
        int friendCount) => Send("OnAppStart", data => data
        .With("GemBalance", gemBalance)
        .With("TicketBalance", ticketBalance)
        .With("DustBalance", dustBalance)
        .With("TotalTilesAvailable", totalTilesAvailable)
        .WithTiles("Generic", genericTilesUnlockedNameList)
        .WithTiles("Independent", independentTilesUnlockedNameList)
        .With("AllTilesUnlocked", string.Join(", ", allTilesUnlockedNameList))
        .With("AllTilesUnlockedCount", allTilesUnlockedNameList.Count)
        .With("TilesInProgress", string.Join(", ", tilesInProgressNames))
        .Each(themedSetTilesUnlockedNames, (all, set, _) => all.WithTiles(set.Key, set.Value))
        .WithPlayer(State, UserStateUtil.PublicData)
        .WithOpenMatches(matchCountBreakdown)
        .With("TotalFriends", friendCount));

    /// <summary>
    /// The tab is part of the event name: "Shop" gives "ShopTabOpened". Renaming a tab in the
    /// caller therefore starts a new event.
    /// </summary>
    public void OnTabOpened(string tab) => Send(tab + "TabOpened", data => data.WithLevel());

    /// <summary>
    /// Works as for tabs but without the word Tab, so "Stats" gives "StatsOpened". The settings
    /// page has its own event, "SettingsPageOpen", in OnSettingsOpen.
    /// </summary>
    public void OnPageOpened(string page) => Send(page + "Opened", data => data.WithLevel());

    /// <summary>A popup was asked for; it may have to wait for its turn.</summary>
    public void OnOpenPopup(PopupTypes popupType) => Send("OnOpenPopup", data => data.WithLevel().With("PopupType", popupType));

    /// <summary>
    /// An empty name is turned into null so that With leaves the key out; an empty text would
    /// otherwise be sent as a value. The tag is not treated this way, so an empty tag stays.
    /// </summary>
    public void OnCarouselBannerClicked(int pos, string? sortOrderTag, string? name) => Send("BannerClicked", data => data
        .With("BannerPosition", pos).With("BannerTag", sortOrderTag).With("BannerName", name == "" ? null : name));

    public void OnNewPlayerCarouselSwipe(int delta) => Send("NewPlayerCarouselSwipe", data => data.With("Distance", delta));

    /// <summary>The player came back by a click on a reminder.</summary>
    public void OnOpenedFromNotification(string? notificationType) =>
        Send("OpenedFromNotification", data => data.With("NotificationType", notificationType == "" ? null : notificationType));

    public void OnKovBirthdaySocialMediaPopupDisplayed() => LogEvent("KovBirthdaySocialMediaPopupDisplayed");

    public void OnKovBirthdaySocialMediaFollowClicked() => LogEvent("KovBirthdaySocialMediaFollowClicked");

    public void OnSettingsOpen() => LogEvent("SettingsPageOpen");

    public void OnChangeLanguage(string oldLanguage, string newLanguage) =>
        Send("LanguageChanged", data => data.With("OldLanguage", oldLanguage).With("NewLanguage", newLanguage));

    public void OnChangeJFYSetting(bool isEnabled) => Send("JFYSettingChanged", data => data.With("IsEnabled", isEnabled));

    public void OnSnoozeJFYSetting() => LogEvent("JFYSnooze");

    public void OnChangeSound(bool muted) => Send("SoundChanged", data => data.With("Muted", muted));

    public void OnHelpCenterOpen() => LogEvent("HelpCenterOpen");

    public void OnShownRateGame() => LogEvent("ShownRateGame");

    public void OnDismissRateGame() => LogEvent("DismissedRateGame");

    public void OnRatedGame(int stars) => Send("RatedGame", data => data.With("StarRating", stars));

    /// <summary>
    /// Uses the same key as OnRatedGame under another event name. What counts as too low is decided
    /// by the caller, as there is no threshold here.
    /// </summary>
    public void OnRatedGameTooLow(int stars) => Send("RatedGameTooLow", data => data.With("StarRating", stars));

    /// <summary>Hears that the question about reminders was closed, once. There is no event for the answer.</summary>
    public void OnEnableNotifications(PopupTypes popupType) => PopupManager.Instance?.OnPopupDismissed -= OnEnableNotifications;

    public void OnConnectionStatusChanged(bool online) => Send("ConnectionStatusChanged", data => data.With("PlayerOnline", online));

    /// <summary>
    /// Adds the match or timed event in view, if there is one, and a null userName is left out
    /// while HasUserName stays.
    /// </summary>
    public void OnFreshUserDetectFail(bool hasUserName, string? userName) => Send("FreshUserDetectFail", data => data
        .With("HasUserName", hasUserName).With("UserName", userName).GetEventAndAddGameData());

    /// <summary>Somebody who played a lot stands at the first level again.</summary>
    public void OnPlayerResetCatchDisk(string stackTrace) => SendTrace("PlayerResetCatchDisk", stackTrace);

    /// <summary>
    /// The counterpart of OnPlayerResetCatchDisk, under its own name so that the two cases can be
    /// told apart.
    /// </summary>
    public void OnPlayerResetCatchServer(string stackTrace) => SendTrace("PlayerResetCatchServer", stackTrace);

    public void OnLocalNotificationLoadFail(string stackTrace) => SendTrace("LocalNotificationLoadFail", stackTrace);

    /// <summary>All in seconds since the start.</summary>
    public void OnStartupSequenceDone(
        double totalTime,
        double loginTime,
        double loadingTime,
        double refreshTime,
        double settingsTime,
        double userStateTime,
        double friendsTime,
        double eventsTime,
        double productsTime,
        double storeTime = 0) => Send("StartupSequenceDone", data => data
        .With("TotalTime", Tenths(totalTime))
        .With("LoginTime", Tenths(loginTime))
        .With("LoadingTime", Tenths(loadingTime))
        .With("RefreshTime", Tenths(refreshTime))
        .With("SettingsTime", Tenths(settingsTime))
        .With("UserStateTime", Tenths(userStateTime))
        .With("FriendsTime", Tenths(friendsTime))
        .With("EventsTime", Tenths(eventsTime))
        .With("ProductsTime", Tenths(productsTime))
        .With("StoreInitTime", Tenths(storeTime)));

    /// <summary>
    /// One decimal with a point in any language: 12.34 gives "12.3", and the default storeTime of 0
    /// gives "0.0". The result is text, so the event carries the times as strings and not as
    /// numbers.
    /// </summary>
    private static string Tenths(double seconds) => seconds.ToString("F1", CultureInfo.InvariantCulture);

    /// <summary>
    /// Writes the trace to the error log before sending it, so the log has it whatever becomes of
    /// the event. The log line puts "On" before the name, which gives the handler's name:
    /// "PlayerResetCatchDisk" is logged as "OnPlayerResetCatchDisk".
    /// </summary>
    private void SendTrace(string name, string stackTrace)
    {
        Log.Error($"On{name}. StackTrace: {stackTrace}");
        Send(name, data => data.With("StackTrace", stackTrace));
    }
}
