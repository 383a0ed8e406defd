/*
 * Shows the popups of leaderboards, collections and the global leaderboard. Where an event brings
 * its own look, the method gets a template name from the event's methods or kind and hands it to
 * ShowFrom, which does nothing on null. Before that, IsOffered looks through the popup in front
 * and those waiting, by type alone or also by happening or variant. The other popups go straight
 * to Show with a fixed type.
 */
using Backend;
using BrastelApi.Happenings;

namespace Global;

/// <summary>Several things may ask for an event's popup at once; it comes only once.</summary>
public sealed partial class PopupManager
{
    public void ShowLeaderboardFinishedPopup(
        HappeningData happening, QvHappeningsRoom? happeningRoom, LeaderboardEventConfiguration leaderboardConfig)
    {
        // The event type must have a known kind, as the result is used without a null check; its
        // Ending is the template's name below POPUP_RES_DIR.
        var look = EventKinds.Of(EventUtil.GetEventType(leaderboardConfig))!.Ending;
        // The happening's id is compared, so the popups of two finished leaderboards can wait
        // together, but one leaderboard can't queue twice.
        if (!IsOffered<LeaderboardFinishedPopup>(popup => popup.Happening?.Id == happening.Id))
        {
            ShowFrom<LeaderboardFinishedPopup>(
                POPUP_RES_DIR + look, PopupTypes.LeaderboardFinishedPopup,
                popup => popup.Initialise(happening, happeningRoom, leaderboardConfig));
        }
    }

    /// <summary>
    /// IsOffered isn't asked here, so each call requests a popup of its own with its own rewards.
    /// </summary>
    public void ShowLeaderboardRewardPopup(HappeningData happening, List<EventReward> rewards) =>
        Show<LeaderboardRewardPopup>(PopupTypes.LeaderboardRewardPopup, popup => popup.Initialise(happening, rewards), Priority.LEVEL_80);

    public void ShowCollectionRewardsPopup(EventReward reward, bool animateIn, bool animateOut) => Show<CollectionRewardPopup>(
        PopupTypes.CollectionRewardPopup, popup => popup.Initialise(reward, animateIn, animateOut, null, null), Priority.LEVEL_60);

    public void ShowCollectionIntroPopup(HappeningData activeHappening) =>
        ShowCollection(CollectionEventMethods.Get().LoadIntroPopupPrefab(activeHappening), activeHappening, CollectionPopup.Variant.Intro);

    public void ShowCollectionCompletedPopup(HappeningData activeHappening) =>
        ShowCollection(
            CollectionEventMethods.Get().LoadCompletedPopupPrefab(activeHappening), activeHappening,
            CollectionPopup.Variant.Completed);

    /// <summary>With the final ranking for a player who was in it. Whoever has won nothing hears only of the next one.</summary>
    public void ShowCollectionEndedPopup(HappeningData endedHappening)
    {
        var collection = CollectionEventMethods.Get();
        var content = collection.GetEventContent<CollectionEventContent>(endedHappening)!;
        var template = collection.LoadEndedPopupPrefab(endedHappening);
        // Null both when the content has no leaderboards and when the player has no room; the
        // branches below treat the two alike, except for the template.
        var room = content.LeaderboardsEnabled ? collection.GetHappeningRoom(endedHappening) : null;
        if (room == null && collection.HasWonPrizes)
        {
            // With leaderboards enabled, the event's template belongs to the ranking popup opened
            // further down, so a player without a room gets the plain ending. Without leaderboards
            // the same template is made for CollectionPopup.
            ShowCollection(
                content.LeaderboardsEnabled ? CollectionPopup.PlainEnding : template, endedHappening,
                CollectionPopup.Variant.Ended);
        }
        else if (room == null || HappeningRoomMethods.HasClaimedRoomRewards(room))
        {
            // Reached with no room and no prizes, or with a room whose rewards are already
            // claimed: nothing is left to show, so the event is finished without a popup.
            collection.FinishHappening(endedHappening);
        }
        else if (!IsOffered<CollectionLeaderboardEndedPopup>())
        {
            // Only a room with unclaimed rewards leads here. FinishHappening isn't called in this
            // branch.
            ShowFrom<CollectionLeaderboardEndedPopup>(
                template, PopupTypes.CollectionPopup, popup => popup.Initialise(endedHappening, content, room));
        }
    }

    /// <param name="siblingIndex">From 0 on: it takes over from the popup that stands there, ahead of what waits.</param>
    public void ShowCollectionProgressPopup(HappeningData activeEvent, int siblingIndex = -1)
    {
        if (!IsOffered<CollectionProgressPopup>())
        {
            // Only the sign of siblingIndex counts: 0 and 3 both give LEVEL_80, the default -1
            // gives LEVEL_50.
            ShowFrom<CollectionProgressPopup>(
                CollectionEventMethods.Get().LoadProgressPopupPrefab(activeEvent),
                PopupTypes.CollectionPopup,
                popup => popup.Initialise(activeEvent),
                siblingIndex >= 0 ? Priority.LEVEL_80 : Priority.LEVEL_50);
        }
    }

    public void ShowCollectionLeaderboardUnlockedPopup() =>
        Show<CollectionLeaderboardUnlockedPopup>(PopupTypes.CollectionLeaderboardUnlockedPopup, priority: Priority.LEVEL_80);

    public void ShowGlobalLeaderboardIntroPopup(HappeningData activeHappening)
    {
        if (!IsOffered<GlobalLeaderboardIntroPopup>())
        {
            ShowFrom<GlobalLeaderboardIntroPopup>(
                GlobalLeaderboardEventMethods.Get().LoadIntroPopupPrefab(activeHappening),
                PopupTypes.GlobalLeaderboardIntroPopup,
                popup => popup.Initialise(activeHappening),
                Priority.LEVEL_60);
        }
    }

    public void ShowGlobalLeaderboardEndedPopup(HappeningData endedHappening)
    {
        // Checked by type alone: while one such popup is in front or waits, a call for another
        // happening adds none.
        if (!IsOffered<GlobalLeaderboardEndedPopup>())
        {
            ShowFrom<GlobalLeaderboardEndedPopup>(
                GlobalLeaderboardEventMethods.Get().LoadEndedPopupPrefab(endedHappening),
                PopupTypes.GlobalLeaderboardEndedPopup,
                popup => popup.Initialise(endedHappening),
                Priority.LEVEL_80);
        }
    }

    public void ShowGlobalLeaderboardScoreAwardPopup() =>
        Show<GlobalLeaderboardScoreAwardPopup>(PopupTypes.GlobalLeaderboardScoreAwardPopup, priority: Priority.LEVEL_80);

    private void ShowCollection(string? template, HappeningData happening, CollectionPopup.Variant variant)
    {
        // The variant is compared but not the happening: an intro and an ending can wait together,
        // two intros can't.
        if (template != null && !IsOffered<CollectionPopup>(popup => popup.PopupVariant == variant))
        {
            Log($"Showing collection {variant} popup for event {happening.Type}");
            ShowFrom<CollectionPopup>(template, PopupTypes.CollectionPopup, popup => popup.Initialise(happening, variant));
        }
    }

    /// <summary>Nothing comes where an event's content names no template that the game has.</summary>
    private void ShowFrom<T>(string? template, PopupTypes kind, Action<T> initialise, Priority priority = Priority.LEVEL_50) where T : PopUp
    {
        if (template != null)
        {
            Show(kind, initialise, priority, template: new SceneTemplate(template));
        }
    }

    /// <summary>Whether such a popup is in front or waits.</summary>
    private bool IsOffered<T>(Func<T, bool>? isIt = null) where T : PopUp =>
        queue.Values.Append(current).Any(entry => entry?.Popup.Get<T>() is { } popup && popup.Alive() && isIt?.Invoke(popup) != false);
}
