/*
 * Sends the tracking events for happenings and rewards. A match report leads to Join, which sends
 * the start event and notes the id in the save's joined events. TrackHappeningFinished sends the
 * end event and takes the id out again, and TrackLingeringHappeningsFinished does this for joined
 * happenings in their reward period. The saved list keeps a start from being sent twice.
 */
using BrastelApi.Happenings;
using Game.Analytics;
using Kov.Core.Tracking;

/// <summary>Tells once that the player has joined a happening and once that it is over, and names rewards.</summary>
public static class QvTrackingHelpers
{
    private static SaveDataManager Save => SaveDataManager.Instance;

    /// <summary>
    /// A lootbox that isn't found, or a shard without an item id, falls through to the name of the
    /// currency.
    /// </summary>
    public static string GetUnitType(EventReward reward) =>
        RewardUtil.IsRewardLootboxType(reward) && RewardUtil.GetLootboxAndSetFromEventReward(reward) is { } found ? found.LootBox.LootboxID
        : RewardUtil.IsRewardShardType(reward) && !string.IsNullOrEmpty(reward.ItemId) ? reward.ItemId
        : reward.Currency.ToString();

    /// <summary>Tells what the player got, and for what.</summary>
    public static void TrackRewards(
        string reason, IReadOnlyCollection<EventReward> rewards, string? spentAmount, string? spentUnit, string? linkID) =>
        TrackingApi.Trackeconomy_engagement(
            econ_fail_reason: null,
            reason,
            string.Join(',', rewards.Select(reward => reward.Amount)),
            string.Join(',', rewards.Select(GetUnitType)),
            spentAmount,
            spentUnit,
            linkID);

    /// <summary>A match of an event joins that event; any other against a person joins the collection that is on.</summary>
    public static void TrackHappeningStarted(HappeningData? happening, EventConfigurationBase? configuration, MatchReport report) =>
        Reports.Safely("happening_started", () =>
        {
            if (report.IsMatchTypeEvent)
            {
                Join(happening, isRecurring: true);
            }
            else if (report.MatchType == MatchType.standAloneOnline)
            {
                Join(CollectionEventMethods.Get().GetActiveHappening(), isRecurring: false);
            }
        });

    public static void TrackHappeningFinished(HappeningData happening) => Reports.Safely("happening_finished", () =>
    {
        // The end event has no happening parameter and reads it from TrackingParameters, so the
        // override must be set before the send and cleared after it, or later events would name
        // this happening too.
        TrackingParameters.OverrideActiveHappening(happening);
        TrackingApi.Trackhappening_finished();
        TrackingParameters.OverrideActiveHappening(null);
        Save.RemoveJoinedEvent(happening.Id ?? "");
    });

    /// <summary>Happenings end also while nobody looks.</summary>
    public static void TrackLingeringHappeningsFinished() => Reports.Safely("lingering happenings", () =>
    {
        if (QuintleHappeningsMethods.Get() is { Initialised: true } happenings)
        {
            // ToList takes a copy before the first send, since TrackHappeningFinished removes ids
            // from the joined events that are being read.
            Save.JoinedEvents.Select(happenings.GetHappeningWIthID).OfType<HappeningData>()
                .Where(HappeningsTimeUtil.IsInRewardPeriod).ToList().ForEach(TrackHappeningFinished);
        }
    });

    private static void Join(HappeningData? happening, bool isRecurring)
    {
        // A happening without an id couldn't be remembered as joined, so no start is sent for it.
        if (happening is { Id: { } id } && !Save.JoinedEvents.Contains(id))
        {
            TrackingApi.Trackhappening_started(TrackingParameters.GetTimeStamp(happening.EndTimeUtc), isRecurring);
            Save.SaveJoinedEvent(id);
        }
    }
}
