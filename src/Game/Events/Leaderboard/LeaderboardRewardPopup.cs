/*
 * Pays out a ranking's prizes and shows them coming out of a chest. Initialise pays the rewards
 * first, then fills the tray and reports the collection, so nothing the player does in the popup
 * changes what they own. FirstShown fades the popup in, opens the chest and starts laying the
 * tray. The claim button runs EscapeClicked, so it takes the same two steps as leaving does.
 */
using BrastelApi.Happenings;

/// <summary>The chest of a ranking's prize. What flies out of it is the player's before it opens.</summary>
public sealed class LeaderboardRewardPopup : PopUp
{
    public required OpeningChest Chest { get; init; }

    public required PrizeTray Tray { get; init; }

    public required Button ClaimButton { get; init; }

    /// <param name="rewards">They lie among the unclaimed ones.</param>
    public void Initialise(HappeningData happening, List<EventReward> rewards)
    {
        // One ID for the whole chest, so its payments can be linked with each other.
        var linkID = AnalyticsInterface.GetNewLinkID();
        // The payments are gathered in one write of the user state instead of one per reward.
        UserStateUtil.InOneWrite(() => rewards.ForEach(reward => RewardManager.Instance.PayUnclaimed(reward, "LeaderboardChest", linkID)));
        Tray.Fill(rewards);
        // Wired here and not in Make, so the button has no effect until the tray is filled.
        ClaimButton.Clicked += EscapeClicked;
        var config = LeaderboardMatchEventMethods.Get().GetEventContent<LeaderboardEventConfiguration>(happening)!;
        AnalyticsInterface.Instance.OnEventRewardsCollected(happening, config, rewards, happening.Id, eventFinished: true);
    }

    /// <summary>The first time it lands all prizes, the second time it closes.</summary>
    public override void EscapeClicked()
    {
        if (Tray.IsLaid)
        {
            DismissPopup();
        }
        else
        {
            Tray.LayAtOnce();
        }
    }

    protected override void FirstShown()
    {
        Object.Opacity = 0;
        Object.FadeTo(1, Motion.Dim);
        Chest.Open();
        Tray.Lay();
    }

    [Template("Prefabs/Popups/LeaderboardRewardPopup")]
    private static SceneObject Make()
    {
        var popup = new LeaderboardRewardPopup
        {
            Chest = OpeningChest.Make(),
            Tray = new PrizeTray(),
            ClaimButton = Buttons.Primary("chest_collect"),
        };
        popup.Chest.Show("own/chest-gold-closed", "own/chest-gold-open");
        var title = House.Headline("event_prize_title", Fonts.BigNumber);
        return PopupBuilder.Bare(
            popup,
            ChestStage.Ground(),
            popup.Chest.Object,
            new SceneObject("Title", Box.At(55, 36, 640, 150)) { title },
            ChestStage.Mat(),
            ChestStage.Button(popup.ClaimButton, "Collect"),
            new SceneObject("Prizes") { popup.Tray });
    }
}
