/*
 * Shows the place in which the player finished and hands out the prize for it. Initialise fills in
 * the event and the place, and the claim button and the escape key both lead to Continue. That
 * claims once through EventPrizes, and Claimed then reports the result and opens the popups that
 * follow. The flag claimingRewards guards the claim and also keeps the popup showable while it
 * runs.
 */
using Backend;
using BrastelApi.Happenings;
using Game.Analytics;
using Game.Events;

/// <summary>Tells the player's final place in a ranking event, and claims its prize.</summary>
public sealed class LeaderboardFinishedPopup : PopUp, IShowsEvent
{
    private HappeningData happening = null!;
    /// <summary>
    /// Never goes back to false, so one popup makes one claim. CanBeShown reads it first, because
    /// the room may count as claimed while the popup is still busy with it.
    /// </summary>
    private bool claimingRewards;

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    public required Picture Badge { get; init; }

    /// <summary>Stands for the badge from the fourth place on.</summary>
    public required SceneObject PlainBadge { get; init; }

    public required Text Place { get; init; }

    public required IReadOnlyList<SceneObject> Confetti { get; init; }

    public required Button ClaimButton { get; init; }

    public HappeningData? Happening => happening;

    public EventConfigurationBase? EventConfig { get; private set; }

    private static LeaderboardMatchEventMethods Events => LeaderboardMatchEventMethods.Get();

    /// <summary>
    /// Without a room the player is shown as first. Meant to be called once, as each call adds
    /// another handler to the button.
    /// </summary>
    public void Initialise(HappeningData ended, QvHappeningsRoom? room, LeaderboardEventConfiguration config)
    {
        (happening, EventConfig) = (ended, config);
        EventUtil.ShowName(Title, config);
        ShowPlace(room == null ? 1 : HappeningRoomMethods.GetMyPosition(room));
        ClaimButton.Clicked += Continue;
    }

    /// <summary>Another device may have claimed it while it waited. For a running event, only testers ask for it.</summary>
    public override bool CanBeShown() => claimingRewards || Events.GetActiveHappenings().Any(running => running.Id == happening.Id)
        || !HappeningRoomMethods.HasClaimedRoomRewards(Events.GetHappeningRoom(happening));

    public override void EscapeClicked() => Continue();

    internal void ShowPlace(int place)
    {
        // The suffix follows the number directly, and forLeaderboard chooses the form for running
        // text, unlike the rows of the list.
        Description.Translate("event_complete_position", place + EventUtil.GetNumberSuffix(place, forLeaderboard: false));
        (Place.Content, Badge.Name) = ($"{place}", RankingArt.Metal("place", place));
        // An empty picture name means that the place has no metal. Place 2 gets its picture, the
        // usual text colour and confetti; place 4 gets the plain badge, a white number and no
        // confetti.
        PlainBadge.Active = Badge.Name == "";
        Place.Colour = PlainBadge.Active ? SKColors.White : Colours.Text;
        foreach (var confetti in Confetti)
        {
            confetti.Active = !PlainBadge.Active;
        }
    }

    protected override void FirstShown()
    {
        AudioManager.instance?.PlaySound("ChallengeComplete");
        Badge.Object.PopIn(Motion.Dim);
    }

    private void Continue()
    {
        if (!claimingRewards)
        {
            // Set before the claim begins, so that escape can't start another while the button is
            // already off.
            claimingRewards = true;
            ClaimButton.Interactable = false;
            EventPrizes.Claim(this, () => Events.ClaimRewards(happening), Claimed);
        }
    }

    private void Claimed(List<EventReward> rewards)
    {
        AnalyticsInterface.Instance.OnCollectLeaderboardReward(
            happening, EventConfig!, happening.Id, rewards, AnalyticsInterface.GetNewLinkID());
        QvTrackingHelpers.TrackHappeningFinished(happening);
        var popups = PopupManager.Instance!;
        // A place without a prize brings no reward popup, but the claim is still tracked.
        if (rewards.Count > 0)
        {
            popups.ShowLeaderboardRewardPopup(happening, rewards);
        }

        if (RateGameController.Instance.CanRateGame() && !popups.HasPopupTypeActive(PopupTypes.RateGame))
        {
            popups.ShowRateGamePopup();
        }
    }
}
