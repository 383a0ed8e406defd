using System.Globalization;
using LuneroCommon;
using MatchMain;

/// <summary>
/// What only this machine needs to know and must outlive the game. Each value is read once and written as a whole; a
/// damaged one is set aside and begins anew.
/// </summary>
public sealed partial class SaveDataManager
{
    private const int MostInvites = 20;

    private readonly SavedRecords<string, MatchReport> activeMatches = new("ActiveMatches");
    private readonly SavedRecords<long, UserVersusInfo> userVersusInfos = new("UserVersusInfosByID");
    private readonly SavedRecords<string, UserVersusInfo> oldUserVersusInfos = new("UserVersusInfos");
    private readonly SavedRecords<long, long> messageCountCache = new("ChatReadMessageCount");
    private readonly SavedJson<List<RewardedAdUsage>> rewardedAdWatches = new("AdUsage");
    private readonly SavedJson<List<RewardedAdUsage>> rewardedAdOffers = new("AdOffered");
    private readonly SavedJson<List<LocalNotification>> scheduledNotifications = new("ScheduledLocalNotifications");
    private readonly SavedJson<IOSPermissionChecks> iosPermissionChecks = new("IOSPermissionChecks");
    private readonly SavedJson<RateGameData> rateGameData = new("RateGameData");
    private readonly SavedJson<SerializableDateTime> birthdayPopupDate = new("KovBirthdaySocialPopupAvailableDate");
    private readonly SavedJson<List<string>> appLinks = new("AppLinks");
    private readonly SavedJson<List<string>> openInvites = new("OpenInvites");
    private readonly SavedJson<List<FinishedDuel>> unbookedDuels = new("UnbookedDuels");
    private readonly SavedJson<List<string>> joinedEvents = new("JoinedEvents");
    private readonly SavedValue<byte[]?> chosenPortrait = new("ChosenPortrait", null);
    private readonly SavedValue<string?> rateGameOffered = new("RateGameOffered", null);
    private bool hasToldOfLoss;

    public static SaveDataManager Instance => World.Current.Get<SaveDataManager>();

    /// <summary>Every match that is still played or has just ended, by its id.</summary>
    public Dictionary<string, MatchReport> ActiveMatches => activeMatches.Value;

    /// <summary>What there was between the player and each opponent, by the opponent's user id.</summary>
    public Dictionary<long, UserVersusInfo> UserVersusInfos => userVersusInfos.Value;

    /// <summary>The same by user name, as older versions kept it.</summary>
    public Dictionary<string, UserVersusInfo> VersusInfo => oldUserVersusInfos.Value;

    /// <summary>Messages read, by chat.</summary>
    public Dictionary<long, long> MessageCountCache => messageCountCache.Value;

    public List<RewardedAdUsage> RewardedAdWatches => rewardedAdWatches.Value;

    public List<RewardedAdUsage> RewardedAdOffers => rewardedAdOffers.Value;

    public List<LocalNotification> ScheduledNotifications => scheduledNotifications.Value;

    public IOSPermissionChecks IosPermissionChecks => iosPermissionChecks.Value;

    /// <summary>Null until the player was asked once.</summary>
    public RateGameData? RateGameData => rateGameData.IsStored ? rateGameData.Value : null;

    public SerializableDateTime NextKovBirthdaySocialPopupAvailableDate => birthdayPopupDate.Value;

    public List<string> AppLinks => appLinks.Value;

    /// <summary>The links of invitations that the player has followed, until they have made a friend.</summary>
    public IReadOnlyList<string> OpenInvites => openInvites.Value;

    /// <summary>The picture that is on its way to the player's account.</summary>
    public byte[]? ChosenPortrait => chosenPortrait.Value;

    public List<string> JoinedEvents => joinedEvents.Value;

    /// <summary>When older versions first asked for a rating.</summary>
    public DateTime? RateGameOffered =>
        DateTime.TryParse(rateGameOffered.Value, CultureInfo.GetCultureInfo("en-GB"), out var date) ? date : null;

    public void SaveActiveMatches(Dictionary<string, MatchReport> matches) => activeMatches.Save(matches);

    public void SaveUserVersusInfos(Dictionary<long, UserVersusInfo> infos) => userVersusInfos.Save(infos);

    public void SaveOldUserVersusInfos(Dictionary<string, UserVersusInfo> infos) => oldUserVersusInfos.Save(infos);

    public void SaveMessageCountCache(Dictionary<long, long> counts) => messageCountCache.Save(counts);

    public void SaveRewardedAdWatched(List<RewardedAdUsage> usages) => rewardedAdWatches.Save(usages);

    public void SaveRewardedAdOffered(List<RewardedAdUsage> usages) => rewardedAdOffers.Save(usages);

    public void SaveScheduledLocalNotifications(List<LocalNotification> notifications) => scheduledNotifications.Save(notifications);

    public void SaveIOSPermissionChecks(IOSPermissionChecks checks) => iosPermissionChecks.Save(checks);

    public void SaveRateGameData(RateGameData data) => rateGameData.Save(data);

    public void SaveOfferedRatedGame(DateTime when) =>
        rateGameOffered.Save(when.ToString("dd'/'MM'/'yyyy HH':'mm':'ss", CultureInfo.InvariantCulture));

    public void SaveKovBirthdaySocialPopupAvailableDate(SerializableDateTime date) => birthdayPopupDate.Save(date);

    /// <summary>Once in a run: what the player does isn't kept.</summary>
    public bool IsNewsThatNothingIsKept()
    {
        var isNews = !hasToldOfLoss && !App.Current.KeepsFiles;
        hasToldOfLoss |= isNews;
        return isNews;
    }

    /// <summary>What older versions have noted about finished events.</summary>
    public Dictionary<string, string> LoadCompleteEvents() => new SavedJson<Dictionary<string, string>>("EventCompletion").Value;

    public void SaveAppLinks(List<string> links) => appLinks.Save(links);

    public void OpenInvite(string link) => openInvites.Save([.. OpenInvites.Union([link]).TakeLast(MostInvites)]);

    public void CloseInvite(string link) => openInvites.Save([.. OpenInvites.Where(other => other != link)]);

    public void SaveChosenPortrait(byte[]? jpeg) => chosenPortrait.Save(jpeg);

    public void SaveJoinedEvent(string eventId)
    {
        JoinedEvents.Add(eventId);
        joinedEvents.Save(JoinedEvents);
    }

    public void RemoveJoinedEvent(string eventId)
    {
        JoinedEvents.Remove(eventId);
        joinedEvents.Save(JoinedEvents);
    }

    /// <summary>Forgets the matches, opponents, adverts and notifications of whoever played here before.</summary>
    public void WipeAllData()
    {
        // The model holds these very reports, and would save them again.
        ActiveMatches.Clear();
        activeMatches.Save(ActiveMatches);
        rewardedAdWatches.Save([]);
        rewardedAdOffers.Save([]);
        userVersusInfos.Save([]);
        oldUserVersusInfos.Save([]);
        messageCountCache.Save([]);
        unbookedDuels.Save([]);
        chosenPortrait.Save(null);
        scheduledNotifications.Save([]);
    }
}
