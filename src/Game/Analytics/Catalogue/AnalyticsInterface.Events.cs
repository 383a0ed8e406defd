/*
 * Reports how players enter timed events, what they pay, and what they collect from events,
 * collections and leaderboards. Most methods pass Send a function that adds the event's values to
 * those of the action. The three kinds of paid entry share SendEntry, and the one for leaderboards
 * also feeds Milestones. Happening, which another part of this class reads from GameModel, fills
 * in where a method isn't given the happening it needs.
 */
using Backend;
using BrastelApi;
using BrastelApi.Happenings;
using Game.Analytics;

/// <summary>Timed events and their leaderboards.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>
    /// Needs a happening, since its Id is read, unlike the methods here that accept null and leave
    /// it to AddEventData.
    /// </summary>
    public void OnEventSlideOpen(HappeningData happening, EventConfigurationBase config, string? fromLocation) =>
        Send("EnteredEventPage", data => data
            .With("EventName", config.EventName)
            .With("Tagline", config.EventTagline)
            .With("GameType", config.EventGameType)
            .With("Location", fromLocation)
            .With("EventID", happening.Id));

    public void OnPurchaseLeaderboardEntry(
        HappeningData? happening, EventConfigurationBase eventConfig, string currencySpent, int amountSpent)
    {
        SendEntry("OnPurchaseLeaderboardEntry", happening, eventConfig, currencySpent, amountSpent);
        // The currency arrives as text, so it has to be parsed before it can be compared. Text
        // that names no CurrencyId fails the parse and counts nothing, but the entry itself has
        // been sent by then. Entries paid in Coin are the ones that Milestones counts as entries
        // with tickets.
        if (Enum.TryParse<BrastelConfig.CurrencyId>(currencySpent, out var currency) && currency == BrastelConfig.CurrencyId.Coin)
        {
            Reports.Safely("entry with tickets", Milestones.CountEntryWithTickets);
        }
    }

    public void OnPurchaseMiniGameEntry(
        HappeningData? happening, EventConfigurationBase eventConfig, string currencySpent, int amountSpent) =>
        SendEntry("OnPurchaseMiniGameEntry", happening, eventConfig, currencySpent, amountSpent);

    public void OnPurchaseJourneyReEntry(
        HappeningData? happening, EventConfigurationBase eventConfig, string currencySpent, int amountSpent) =>
        SendEntry("OnPurchaseJourneyReEntry", happening, eventConfig, currencySpent, amountSpent);

    public void OnUnlockJourney(HappeningData? happening, EventConfigurationBase eventConfig, bool skipVictoryWait, int gemsSpent)
    {
        // Other game types send nothing, and neither does a null config, because the pattern
        // doesn't match null.
        if (eventConfig is { EventGameType: EventGameType.Journey })
        {
            Send("UnlockJourney", data => data
                .With("GemsSpent", gemsSpent).With("SkippingAfterVictory", skipVictoryWait).AddEventData(happening, eventConfig, false));
        }
    }

    /// <summary>
    /// Passes true to AddEventData, as the leaderboard reward does, where entries and unlocks pass
    /// false. The rewards are listed with byItem set, unlike those of OnEventGameRewardsCollected.
    /// </summary>
    public void OnEventRewardsCollected(
        HappeningData? happening, EventConfigurationBase config, IReadOnlyList<EventReward> rewards, string? eventID, bool eventFinished) =>
        Send("EventRewardsCollected", data => data.AddEventData(happening, config, true).WithReceived(rewards, byItem: true));

    /// <summary>
    /// Describes the game rather than the event, so it uses AddGameData with the happening that is
    /// current when the data is built.
    /// </summary>
    public void OnEventGameRewardsCollected(EventConfigurationBase config, IReadOnlyList<EventReward> rewards, bool eventFinished) =>
        Send(
            "EventGameRewardsCollected",
            data => data.AddGameData(config, Happening).WithReceived(rewards, byItem: false));

    /// <summary>
    /// Besides the event, the callback posts the collection to attribution, using the method that
    /// is meant for repeated events and not the one for unique milestones.
    /// </summary>
    public void OnCollectLeaderboardReward(
        HappeningData? happening, EventConfigurationBase eventConfig, string? eventID,
        IReadOnlyList<EventReward> rewards, string? linkID) => Send(
        "CollectedLeaderboardReward",
        data => data.With("LinkID", linkID).WithSums(rewards).AddEventData(happening, eventConfig, true),
        () => Attribution.PostEventToAttributionAndAppEvents("Collected leaderboard rewards"));

    public void OnSubmittedLeaderboardScore(string? roomID, string? eventID, int score) =>
        Send("SubmittedLeaderboardScore", data => data.With("EventID", eventID).With("Score", score).WithMatch());

    public void OnCollectionRewardCollected(
        int collectibleCountRequired, IReadOnlyList<EventReward> rewards, int thisTier, int totalTiers) =>
        Send("CollectionRewardCollected", data => data
            .WithNumbered(rewards)
            .With("CollectibleCountRequired", collectibleCountRequired)
            .With("Tier", thisTier)
            .With("TotalTiers", totalTiers));

    public void OnCollectionCompleted(int totalTiers) => Send("CollectionCompleted", data => data.With("TotalTiers", totalTiers));

    /// <summary>
    /// Position and score are the player's own, looked up in the room, while LeaderboardCount
    /// counts all participants. LeaderboardCapacity is a constant and says nothing about the room.
    /// The reward may be null, and its keys end in 0 although there is only one.
    /// </summary>
    public void OnCollectionLeaderboardEnded(
        HappeningData? happening, QvHappeningsRoom room, EventReward? placementReward, QvPublicUserStateData publicData) =>
        Send("CollectionLeaderboardEnded", data => data
            .With("RoomID", room.GetRoomId())
            .With("Position", HappeningRoomMethods.GetMyPosition(room))
            .With("Score", HappeningRoomMethods.GetMyScore(room))
            .With("LeaderboardCapacity", -1)
            .With("LeaderboardCount", room.GetAllParticipants().Count)
            .WithReward(placementReward, "PlacementRewardCurrency0", "PlacementRewardAmount0", "PlacementRewardItemID0")
            .WithMedals(publicData)
            .With("EventID", room.GetEventId()));

    public void OnTapCollectionToast() => LogEvent("CollectionToastButton", new EventData());

    public void OnTapCollectionInfoButton() => LogEvent("CollectionInfoButton", new EventData());

    /// <summary>
    /// Both handlers go through the same helper, and the prefixes Global and Locale tell their
    /// values apart. OnGlobalLeaderboardRewardClaimed uses the same prefixes, so a change to one
    /// should be made in both.
    /// </summary>
    public void OnGlobalLeaderboardScoreSubmitted(
        GlobalLeaderboardHandler globalLeaderboardHandler, GlobalLeaderboardHandler localeLeaderboardHandler) =>
        Send("GlobalLeaderboardScoreSubmitted", data => data
            .WithEntry("Global", globalLeaderboardHandler).WithEntry("Locale", localeLeaderboardHandler));

    /// <summary>
    /// The two rewards are independent and either may be null. Each has its own three key names, so
    /// one can't overwrite the other.
    /// </summary>
    public void OnGlobalLeaderboardRewardClaimed(
        GlobalLeaderboardHandler globalLeaderboardHandler,
        GlobalLeaderboardHandler localeLeaderboardHandler,
        EventReward? globalReward,
        EventReward? localeReward,
        QvPublicUserStateData publicData) => Send("GlobalLeaderboardRewardClaimed", data => data
        .WithEntry("Global", globalLeaderboardHandler)
        .WithEntry("Locale", localeLeaderboardHandler)
        .WithReward(globalReward, "GlobalRewardCurrency", "GlobalRewardAmount", "GlobalRewardItemID")
        .WithReward(localeReward, "LocaleRewardCurrency", "LocaleRewardAmount", "LocaleRewardItemID")
        .WithMedals(publicData));

    public void OnGlobalLeaderboardSlideOpened() => LogEvent("GlobalLeaderboardSlideOpened", new EventData());

    public void OnGlobalLeaderboardSelectorClicked(GlobalLeaderboardHandler.Size selectorState) =>
        Send("GlobalLeaderboardSelectorClicked", data => data.With("SelectorState", selectorState));

    /// <summary>
    /// Gives the paid entries the same keys in the same order; a key changed here changes in all
    /// three events. The currency stays the text that the caller passed.
    /// </summary>
    private void SendEntry(string name, HappeningData? happening, EventConfigurationBase config, string currency, int amount) =>
        Send(name, data => data.AddEventData(happening, config, false).With("CurrencySpent", currency).With("AmountSpent", amount));
}
