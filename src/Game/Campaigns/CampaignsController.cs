/*
 * Reads the campaigns from the settings, keeps their counters up to date and picks what the player
 * sees. Join ties it to the game's events: new settings replace CampaignsCollection, a new day
 * resets periods, and a scene change clears the toast state. ReadyForPopups chooses toasts first
 * and popups second, because popups are filtered by the visible toasts, and then shows both. The
 * choosing methods start from the active campaigns, filter them and sort by priority.
 * toastsByTrack and VisibleToastCampaigns hold the latest choice for later questions.
 */
using BrastelApi;
using Game.Campaigns;
using ServiceWrappers;
using static CampaignAnalyticsParameters;
using static CampaignConfig;
using ToastTracks = System.Collections.Generic.Dictionary<int, System.Collections.Generic.List<CampaignConfig>>;

/// <summary>Keeps the campaigns, and chooses which of them pop up, get a toast, or stand in a shop.</summary>
public sealed class CampaignsController
{
    private const string Tag = $"[{nameof(CampaignsController)}]";

    /// <summary>
    /// The toast campaigns of each track, highest priority first, as they stood at the last choice.
    /// IsOnlyActiveToastOnTrack answers from this and doesn't choose again.
    /// </summary>
    private ToastTracks toastsByTrack = [];

    /// <summary>The document's date is today's by the time that the campaigns arrive.</summary>
    private DateTime? launchBefore;

    public event Action? OnCampaignSettingsLoaded;

    public event Action<CampaignConfig>? OnCampaignPreAward;

    public event Action<CampaignConfig>? OnCampaignPostAward;

    public static CampaignsController Instance => World.Current.Get<CampaignsController>();

    /// <summary>Takes the campaigns that ship with the game, whatever the service says.</summary>
    public bool UseLocalData { get; set; }

    /// <summary>None pops up by itself; for tests of other things.</summary>
    public bool WithholdsPopups { get; set; }

    /// <summary>
    /// Turns true with the first settings and stays so, as nothing sets it back.
    /// </summary>
    public bool ReceivedSettings { get; private set; }

    /// <summary>In this scene, with campaigns to choose from.</summary>
    public bool ReadyForPopupsTriggered { get; set; }

    public CampaignsCollection CampaignsCollection { get; private set; } = new();

    public CampaignAnalytics? CurrentCampaignAnalytics { get; set; }

    public List<CampaignConfig> VisibleToastCampaigns { get; private set; } = [];

    private static CampaignToastsManager? Toasts => ToastsContainer.Instance?.GetToastManager<CampaignToastsManager>();

    /// <summary>
    /// Adds its handlers on each call and removes none, so it should run once for a game; a second
    /// call would handle every event twice. It must also run before the first settings arrive, or
    /// they are missed.
    /// </summary>
    internal static void Join(GameEvents game)
    {
        var campaigns = Instance;
        campaigns.launchBefore = UserStateUtil.Data.LastLaunchDate;
        game.SettingsChanged += campaigns.GetCampaignSettings;
        game.DayTurned += campaigns.BeginDay;
        Stage.Current.Scenes.ActiveChanged += (_, _) => campaigns.ResetVolatileVariables();
    }

    /// <summary>Counts one occasion; true when the popup is due.</summary>
    public static bool AttemptToShowPopup(CampaignConfig campaign)
    {
        // With an interval of 3 and no attempts so far, the first two occasions give 1 and 2,
        // which are counted and refused; the third gives 2 + 1 >= 3 and is due. A due occasion
        // isn't counted here, so the campaign stays due until its counter is changed elsewhere.
        var item = campaign.GetCampaignUserStateItem();
        var interval = campaign.IsStale() ? campaign.StalePopupTriggerInterval : item.NextAttemptToShowOn;
        // A fresh start skips the count for campaigns that ask to pop up at app start.
        if ((GameModel.getInstance().FreshStart && campaign.PopupTriggerOnAppStart) || item.AttemptsToShow + 1 >= interval)
        {
            return true;
        }

        campaign.Change(counted => counted.AttemptsToShow++);
        return false;
    }

    public void GetCampaignSettings()
    {
        const string key = "Campaigns";
        var settings = Brastel.Instance!.Get<CommonMethods>()!.SettingsData;
        // The new collection has to be in place before the counters below are reset, since they
        // work on it.
        DeserializeCampaignJson(UseLocalData ? ClientProperties.ShippedText(key) : settings.TryGetClientPropertyRaw(key));
        ReceivedSettings = true;
        UserStateUtil.InOneWrite(() =>
        {
            CampaignCounters.ClearDeprecatedUserStateData(CampaignsCollection);
            CampaignCounters.ResetIntervalCampaigns(CampaignsCollection);
            // Only the first load after Join has the earlier launch date; later loads find null
            // and use the server's time.
            CampaignCounters.ResetStaleCampaigns(CampaignsCollection, launchBefore ?? ServerTimeUtil.GetServerTime());
        });
        launchBefore = null;
        // Raised last, so listeners meet the new campaigns with their counters already reset.
        OnCampaignSettingsLoaded.Raise(Tag + " loaded");
    }

    public void DeserializeCampaignJson(string? text) => CampaignsCollection = CampaignDocument.Read(text);

    /// <summary>
    /// Clearing ReadyForPopupsTriggered also keeps BeginDay from choosing toasts until the next
    /// ReadyForPopups.
    /// </summary>
    public void ResetVolatileVariables()
    {
        Log.Info($"{Tag}: Resetting volatile variables");
        (toastsByTrack, VisibleToastCampaigns, ReadyForPopupsTriggered) = ([], [], false);
    }

    /// <summary>One arrival at home.</summary>
    public void ReadyForPopups()
    {
        List<CampaignConfig> popups = [];
        UserStateUtil.InOneWrite(() =>
        {
            // The order matters: the popups are filtered by the toasts chosen here, and
            // DisplayToasts then needs the popups to decide which toasts may stay.
            VisibleToastCampaigns = GetVisibleToastCampaigns(out toastsByTrack);
            popups = WithholdsPopups ? [] : GetCampaignPopupsToShow(CampaignPopupLocation.Home, VisibleToastCampaigns);
            DisplayToasts(popups);
        });
        // Shown after the write has been closed, so the counters are changed before any popup is
        // built.
        DisplayPopupsForCampaigns(popups);
        // An arrival before the settings leaves this false, as there were no campaigns to choose
        // from.
        ReadyForPopupsTriggered = ReceivedSettings;
    }

    public List<CampaignConfig> GetAvailableCampaigns(bool log = false) => CampaignsCollection.AvailableCampaigns(log);

    public List<CampaignConfig> GetActiveCampaigns(bool log = false) => CampaignsCollection.ActiveCampaigns(log);

    public List<CampaignConfig> GetAvailableSubCampaigns(CampaignConfig campaign) =>
        ChildrenAmong(GetAvailableCampaigns(), campaign);

    public List<CampaignConfig> GetActiveSubCampaigns(CampaignConfig campaign) => ChildrenAmong(GetActiveCampaigns(), campaign);

    /// <summary>It is active, and has something to offer.</summary>
    public bool IsOnOffer(CampaignConfig campaign) =>
        GetActiveCampaigns().Exists(active => active.Id == campaign.Id) && campaign.HasActiveSubCampaigns();

    /// <summary>
    /// Filters and sorts without counting an occasion, unlike GetCampaignPopupsToShow, so it can be
    /// asked at any time. The names beside the filters label the steps for the log, which is off
    /// when the title is null.
    /// </summary>
    public List<CampaignConfig> GetActivePopupCampaigns(CampaignPopupLocation location, bool log = false) =>
    [
        .. GetActiveCampaigns().Passing(
            log ? $"{Tag}: ActivePopupCampaigns" : null,
            ("verifyPopupSettings", CampaignConfigHelper.VerifyPopupSettings),
            ("hasActiveSubCampaigns", CampaignConfigHelper.HasActiveSubCampaigns),
            ("canShowPopupAtLocation", campaign => campaign.CanShowPopupAtLocation(location)),
            ("withinTriggerCount", CampaignConfigHelper.WithinTriggerCount)).OrderByDescending(campaign => campaign.PopupPriority),
    ];

    /// <summary>Counts an occasion for each campaign that it looks at; it stops looking when it has enough.</summary>
    public List<CampaignConfig> GetCampaignPopupsToShow(
        CampaignPopupLocation location, List<CampaignConfig>? visibleToastCampaigns) =>
        OrNothing(() => GetActivePopupCampaigns(location)
            .OrderBy(campaign => campaign.HasPopupBeenSeen(allTime: true))
            .ThenBy(campaign => campaign.FlowType)
            .Where(campaign => AttemptToShowPopup(campaign) && campaign.IsToastVisible(visibleToastCampaigns))
            .Take(CampaignsCollection.MaxPopupsPerTrigger)
            .ToList());

    public void DisplayPopupsForCampaigns(
        List<CampaignConfig>? campaigns, Dictionary<CampaignConfig, Action<CampaignOfferBase>>? callbacks = null)
    {
        if (campaigns is not [_, ..])
        {
            return;
        }

        var ids = string.Join(", ", campaigns.Select(campaign => campaign.Id));
        Log.Info($"<color=yellow>CampaignController: </color>Showing Campaign Popups ({ids})");
        // The reason is taken once for the whole batch, so all its popups report the same one.
        var reason = GameModel.getInstance().FreshStart ? ShowReason.AppStart : ShowReason.Interval;
        foreach (var campaign in campaigns)
        {
            // Each campaign has its own try, so one that fails is reported and the next ones still
            // show.
            try
            {
                var popup = PopupManager.Instance!.ShowCampaignPopup(campaign, campaign.GetWeightedRandomVariant(), reason);
                // A campaign without an entry in callbacks is simply shown.
                callbacks?.GetValueOrDefault(campaign)?.Invoke(popup);
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
    }

    public void ShowCampaignPopupAfterLastPopup(CampaignConfig campaign, Action<CampaignOfferBase> callback) =>
        PopupManager.Instance!.AfterLastPopup(() => DisplayPopupsForCampaigns([campaign], new() { [campaign] = callback }));

    /// <summary>
    /// Sorting comes before grouping because GroupBy keeps the order of its source, which leaves
    /// each track's list with the highest priority first. GetVisibleToastCampaigns relies on that
    /// when it takes the first match.
    /// </summary>
    public ToastTracks GetActiveToastCampaignsByTrack(bool log = false) => OrNothing(() => GetActiveCampaigns()
        .Passing(
            log ? $"{Tag}: ActiveToastCampaignsByTrack" : null,
            ("verifyToasterSettings", CampaignConfigHelper.VerifyToasterSettings),
            ("hasActiveSubCampaigns", CampaignConfigHelper.HasActiveSubCampaigns))
        .OrderByDescending(campaign => campaign.ToasterPriority)
        .GroupBy(campaign => campaign.ToastTrack)
        .ToDictionary(track => track.Key, track => track.ToList()));

    /// <summary>When all toasts of a track have had their turn, the round begins again.</summary>
    public void UpdateToastExpirationDateTimes()
    {
        var now = ServerTimeUtil.GetServerTime();
        foreach (var track in GetActiveToastCampaignsByTrack().Values)
        {
            // Toasts that had the track to themselves are looked for only where there is
            // competition now; a track with one campaign has none.
            var lone = track.Count > 1 ? track.FindAll(HadTrackToItself) : [];
            // A lone toast counts as used up even though its time hasn't run out. With A expired
            // and C lone, the whole track is reset; with A still running and C lone, only C is
            // reset and A keeps its turn.
            var isUsedUp = track.TrueForAll(campaign => campaign.ToastExpiration() <= now || lone.Contains(campaign));
            (isUsedUp ? track : lone).ForEach(CampaignCounters.ResetToastExpirationDateTime);
        }

        // An expiry beyond the end of the active toast period marks a toast that was let run on
        // without rivals.
        static bool HadTrackToItself(CampaignConfig campaign) =>
            campaign.ToastExpiration() > campaign.ActiveToastPeriodEndDateTime();
    }

    public List<CampaignConfig> GetVisibleToastCampaigns(out ToastTracks byTrack)
    {
        // A local stands in because a lambda can't capture an out parameter. If choosing fails
        // after the grouping, the caller gets an empty list but still the grouped tracks.
        ToastTracks tracks = [];
        var visible = OrNothing(() =>
        {
            // Expiries are renewed first, so that a track whose round has just ended has a toast
            // to offer again.
            UpdateToastExpirationDateTimes();
            var now = ServerTimeUtil.GetServerTime();
            tracks = GetActiveToastCampaignsByTrack();
            // Each track gives its first unexpired toast, in ascending order of track number. With
            // track 0 holding an expired A and a running B, and track 1 holding C, the result is
            // B, C; a limit of 1 leaves B.
            return tracks.OrderBy(track => track.Key)
                .Select(track => track.Value.Find(campaign => !(campaign.ToastExpiration() < now)))
                .OfType<CampaignConfig>()
                .Take(CampaignsCollection.MaxToastersInList)
                .ToList();
        });
        byTrack = tracks;
        return visible;
    }

    /// <summary>
    /// Campaigns that aren't sticky pass at once. A sticky one passes when its track is unknown or
    /// holds exactly one campaign.
    /// </summary>
    public bool IsOnlyActiveToastOnTrack(CampaignConfig campaign) =>
        campaign.FlowType != CampaignFlowType.Sticky || toastsByTrack.GetValueOrDefault(campaign.ToastTrack) is null or [_];

    /// <summary>
    /// Changes only the remembered choice; the next call of GetVisibleToastCampaigns builds both
    /// lists anew from the active campaigns.
    /// </summary>
    public void RemoveCampaignFromCache(CampaignConfig campaign)
    {
        VisibleToastCampaigns.Remove(campaign);
        toastsByTrack.GetValueOrDefault(campaign.ToastTrack)?.RemoveAll(known => known.Id == campaign.Id);
    }

    /// <summary>One at most.</summary>
    public void RemoveInactiveToasts()
    {
        if (VisibleToastCampaigns.Find(campaign => !IsOnOffer(campaign)) is { } ended)
        {
            Toasts?.RemoveToast(ToastsContainer.Instance!.GetToastWithID(ended.Id));
        }
    }

    /// <summary>
    /// The limit comes after the filters and the sorting, so offers for other places don't use up
    /// room.
    /// </summary>
    public List<CampaignConfig> GetActiveShopCampaigns(CampaignShopLocation location, bool log = false) =>
    [
        .. GetActiveCampaigns(log).Passing(
                log ? $"{Tag}: ActiveShopCampaigns" : null,
                ("verifyShopSettings", CampaignConfigHelper.VerifyShopSettings),
                ("hasActiveSubCampaigns", CampaignConfigHelper.HasActiveSubCampaigns),
                ("canShowShopOfferAtLocation", campaign => campaign.CanShowShopOfferAtLocation(location)))
            .OrderByDescending(campaign => campaign.ShopPriority)
            .Take(CampaignsCollection.MaxShopOffersVisible),
    ];

    internal void RaisePreAward(CampaignConfig campaign) => OnCampaignPreAward.Raise(Tag + " before an award", campaign);

    internal void RaisePostAward(CampaignConfig campaign) => OnCampaignPostAward.Raise(Tag + " after an award", campaign);

    /// <summary>
    /// The result follows the order of the parent's ids, and an id without a match in the list is
    /// left out.
    /// </summary>
    private static List<CampaignConfig> ChildrenAmong(List<CampaignConfig> campaigns, CampaignConfig parent) =>
        [.. parent.SubCampaignIds.Select(id => campaigns.Find(campaign => campaign.Id == id)).OfType<CampaignConfig>()];

    /// <summary>No offer is worth a broken home screen.</summary>
    private static T OrNothing<T>(Func<T> choose) where T : new()
    {
        try
        {
            // Only what runs inside choose is caught, so callers must end their queries with
            // ToList or ToDictionary; a lazy one would throw later, outside this try. After a
            // failure the result is an empty collection.
            return choose();
        }
        catch (Exception error)
        {
            Report(error);
            return new();
        }
    }

    private static void Report(Exception error)
    {
        Log.Exception(Tag, error);
        CrashReportWrapper.LogException(error);
    }

    /// <summary>All periods end at midnight, also in a window that stays open.</summary>
    private void BeginDay() => UserStateUtil.InOneWrite(() =>
    {
        CampaignCounters.ResetIntervalCampaigns(CampaignsCollection);
        // Without an arrival in this scene there are no toasts to refresh, so only the periods are
        // reset.
        if (ReadyForPopupsTriggered)
        {
            VisibleToastCampaigns = GetVisibleToastCampaigns(out toastsByTrack);
            // No popups accompany this refresh, so only toasts whose popup was seen before remain.
            DisplayToasts([]);
        }
    });

    /// <summary>A toast only reminds of an offer that the player has seen.</summary>
    private void DisplayToasts(List<CampaignConfig> popups)
    {
        // Removes in place, so VisibleToastCampaigns afterwards holds exactly what is passed on
        // for display. A toast whose popup is about to show counts as seen.
        VisibleToastCampaigns.RemoveAll(campaign => !popups.Contains(campaign) && !campaign.HasPopupBeenSeen(allTime: true));
        Toasts?.DisplayToastsForCampaigns(VisibleToastCampaigns);
    }
}
