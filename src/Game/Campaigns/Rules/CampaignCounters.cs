/*
 * Keeps the per-campaign counters and dates in UserStateUtil.Data.CampaignData, through extension
 * methods on CampaignConfig. A change to a campaign's item goes through Change, which fetches the
 * item, applies a lambda, stores the item by campaign id and writes the document to disk. Rolling
 * offer items work differently: the caller alters the stored object and saves it. The methods that
 * take a CampaignsCollection go over many campaigns at once, to drop items, begin new periods or
 * forget old dismissals.
 */
using static CampaignConfig;
using static CampaignsUserState;

/// <summary>What the player's document remembers of each campaign. Every change is written at once.</summary>
public static class CampaignCounters
{
    /// <summary>
    /// Looked up on each access, so it follows UserStateUtil.Data if that is replaced. A missing
    /// CampaignData is created in memory and reaches the disk only with the next write.
    /// </summary>
    private static CampaignsUserState State => UserStateUtil.Data.CampaignData ??= new();

    /// <summary>A new item joins the document only when it is set.</summary>
    public static CampaignUserStateItem GetCampaignUserStateItem(this CampaignConfig campaign) =>
        State.CampaignItems.Find(item => item.Id == campaign.Id) ?? new(campaign.Id);

    /// <summary>
    /// FindIndex gives -1 for an unknown id, which fails the pattern and leads to Add. Replacing in
    /// place otherwise keeps an id from being stored twice, where Find would see only the first.
    /// </summary>
    public static void SetCampaignUserStateItem(this CampaignConfig campaign, CampaignUserStateItem item)
    {
        if (State.CampaignItems.FindIndex(stored => stored.Id == campaign.Id) is >= 0 and var place)
        {
            State.CampaignItems[place] = item;
        }
        else
        {
            State.CampaignItems.Add(item);
        }

        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
    }

    /// <summary>Whoever changes it writes the document.</summary>
    public static RollingOfferUserStateItem GetRollingOfferUserStateItem(this CampaignConfig campaign)
    {
        // Added on the first read, so the caller holds the stored object itself and its changes
        // belong to the document before any write.
        if (State.RollingOfferItems.Find(item => item.Id == campaign.Id) is not { } found)
        {
            State.RollingOfferItems.Add(found = new(campaign.Id));
        }

        return found;
    }

    public static void PopupShown(this CampaignConfig campaign) => campaign.Change(item =>
    {
        var least = campaign.PopupTriggerIntervalMin;
        item.TimesShownGlobally++;
        item.TimesShownCurrentPeriod++;
        item.AttemptsToShow = 0;
        // NextInt64 excludes its upper bound, so 1 is added to make the maximum reachable: 2 and 4
        // draw from 2, 3 and 4. Math.Max keeps the range valid when the maximum is below the
        // minimum: 5 and 3 give 5. The long 1L keeps int.MaxValue from overflowing.
        item.NextAttemptToShowOn = (int)Luck.Current.Random.NextInt64(least, Math.Max(least, campaign.PopupTriggerIntervalMax) + 1L);
    });

    public static void LogPurchase(this CampaignConfig campaign) => campaign.Change(item =>
    {
        item.PurchasesCurrentPeriod++;
        item.DismissCounter = 0;
        item.LastPurchaseDateTime = new() { Date = ServerTimeUtil.GetServerTime() };

        // By the next start a new period may have begun. What was bought knows no more of its campaign than the id.
        var known = CampaignsController.Instance.CampaignsCollection.GetCampaignById(campaign.Id);
        // A date already stored stays, so further purchases don't move the end of a running
        // period.
        if (item.NextResetDateTime?.Date == null && known?.HasPeriods() == true)
        {
            item.NextResetDateTime = new() { Date = known.GetNextResetDateTime() };
        }
    });

    public static void LogDismissWithoutPurchase(this CampaignConfig campaign) => campaign.Change(item => item.DismissCounter++);

    public static void ResetCurrentPeriodPurchases(this CampaignConfig campaign) =>
        campaign.Change(item => item.PurchasesCurrentPeriod = 0);

    public static void ResetCurrentPeriodTimesShown(this CampaignConfig campaign) =>
        campaign.Change(item => item.TimesShownCurrentPeriod = 0);

    public static void UpdateNextResetDateTime(this CampaignConfig campaign) =>
        campaign.Change(item => item.NextResetDateTime = new() { Date = campaign.GetNextResetDateTime() });

    /// <summary>
    /// MinValue is the stored mark for no turn, which ToastExpiration reads back as null, just like
    /// a missing date.
    /// </summary>
    public static void ResetToastExpirationDateTime(this CampaignConfig campaign) =>
        campaign.SetToastExpiration(DateTime.MinValue);

    public static void ResetNonInteractionsCounter(this CampaignConfig campaign) =>
        campaign.Change(item => item.DismissCounter = 0);

    internal static void SetToastExpiration(this CampaignConfig campaign, DateTime end) =>
        campaign.Change(item => item.ToastExpirationDateTime = new() { Date = end });

    /// <summary>Null while its toast has no turn.</summary>
    internal static DateTime? ToastExpiration(this CampaignConfig campaign) =>
        campaign.GetCampaignUserStateItem().ToastExpirationDateTime.Date is { } end && end != DateTime.MinValue ? end : null;

    /// <summary>
    /// GetNextResetDateTime answers DateTime.MaxValue for a campaign that has no periods.
    /// </summary>
    private static bool HasPeriods(this CampaignConfig campaign) => campaign.GetNextResetDateTime() != DateTime.MaxValue;

    /// <summary>
    /// A fresh item joins the document only in the last step, so a lambda that throws leaves no new
    /// entry behind. An item already stored is changed in place.
    /// </summary>
    internal static void Change(this CampaignConfig campaign, Action<CampaignUserStateItem> change)
    {
        var item = campaign.GetCampaignUserStateItem();
        change(item);
        campaign.SetCampaignUserStateItem(item);
    }

    /// <summary>A campaign that only couldn't be read keeps its counters, or its limits would begin anew.</summary>
    internal static void ClearDeprecatedUserStateData(CampaignsCollection campaigns)
    {
        var available = campaigns.AvailableCampaignIds();
        // IsWhole comes first because RemoveAll deletes while it counts. Being listed isn't enough
        // to be kept: a campaign that is disabled or fails the player's level or version test also
        // loses its item.
        if (campaigns.IsWhole && State.CampaignItems.RemoveAll(item => !available.Contains(item.Id)) > 0)
        {
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }

    internal static void ResetIntervalCampaigns(CampaignsCollection campaigns)
    {
        var now = ServerTimeUtil.GetServerTime();
        // Walks a copy, because the resets below store items through the list's indexer, which
        // would invalidate its enumerator.
        foreach (var item in State.CampaignItems.ToList())
        {
            if (campaigns.GetCampaignById(item.Id) is not { } campaign)
            {
                Log.Warning($"Userstate campaign item {item.Id} is not a valid campaign.");
                continue;
            }

            var hasPeriods = campaign.HasPeriods();
            // Without a stored date a campaign with periods isn't over. One without periods is
            // over on every call if it resets by session, and otherwise never.
            var isOver = hasPeriods
                ? item.NextResetDateTime?.Date is { } next && !now.IsBefore(next, campaign.GetNextResetDateTime() - now)
                : campaign.ResetInterval == CampaignResetInterval.Session;
            if (isOver && campaign.ResetPurchases)
            {
                campaign.ResetCurrentPeriodPurchases();
            }

            if (isOver && campaign.ResetTimesShown)
            {
                campaign.ResetCurrentPeriodTimesShown();
            }

            // An item that had no date gets its first one here and keeps its counters, since
            // isOver was false for it.
            if (hasPeriods && (isOver || item.NextResetDateTime?.Date == null))
            {
                campaign.UpdateNextResetDateTime();
            }
        }
    }

    internal static void ResetStaleCampaigns(CampaignsCollection campaigns, DateTime lastLaunch)
    {
        var days = (float)(ServerTimeUtil.GetServerTime() - lastLaunch).TotalDays;
        var dismissed = campaigns.CampaignList.FindAll(campaign => campaign.GetCampaignUserStateItem().DismissCounter > 0);
        // Reaching the limit is enough: with a limit of 7, an absence of 7.0 days clears the
        // dismissals and 6.9 doesn't.
        if (campaigns.ResetStaleStateAfterDays <= days && dismissed.Count > 0)
        {
            Log.Info($"[{nameof(CampaignsController)}]: It's been {days} days since the last launch, resetting stale campaigns");
            dismissed.ForEach(ResetNonInteractionsCounter);
        }
    }
}
