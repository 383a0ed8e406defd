/*
 * Builds the rewards panel on its own, without a match, and checks its texts and the gems paid for
 * a watched video. Open makes the panel from its template and fills it, and payment is measured as
 * the difference in the purse.
 */
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Match.Overlays;

public sealed class MatchRewardsTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// After 16 seconds the video counts: 5 gems are paid and the icon goes from +3 to +8. Closed
    /// after 1 second it pays nothing and +3 stays.
    /// </summary>
    [Theory]
    [InlineData(16, 5, "+8")]
    [InlineData(1, 0, "+3")]
    public void A_video_that_was_watched_adds_its_gems_once(int seconds, int paid, string shown)
    {
        game.Wait(0.1f);
        var panel = Open(new EventReward(EventCurrencies.XP, 30), new EventReward(EventCurrencies.Gem, 3));
        var gems = Gems;
        // The second click must not start another video, which the single entry in Shown confirms.
        panel.WatchAdButton.Click();
        panel.WatchAdButton.Click();
        game.Wait(seconds);
        game.Player.CloseAdvert();
        game.Wait(3);

        Assert.Equal(paid, Gems - gems);
        Assert.Contains(shown, panel.Object.FindAll<IconRewardItem>().Select(icon => icon.Amount.Content));
        Assert.Single(AdNetwork.Current.Shown);
    }

    [Theory]
    [InlineData(false, OpponentType.Human, "game_over_no_rewards")]
    [InlineData(false, OpponentType.Bot, "practice_no_rewards")]
    [InlineData(true, OpponentType.Bot, "game_over_resigned_rewards")]
    public void Says_why_there_is_nothing(bool resigned, OpponentType opponent, string reason)
    {
        var panel = Open();
        // Initialize runs a second time on the same panel, now without alwaysShow, so the empty
        // list gives way to a reason. A resignation outranks the reason for bot matches.
        panel.Initialize([], false, resigned, opponent, MatchType.standAloneOffline);

        Assert.Equal((false, true, reason), (panel.RewardsParent.Active, panel.NoRewards.Active, panel.NoRewardsText.Key));
    }

    [Fact]
    public void A_tile_back_is_shown_by_its_name()
    {
        var panel = Open(new EventReward(EventCurrencies.TileBack, 0) { ItemId = RewardTerms.TILEBACK_DIPLOMA_ID });

        Assert.Equal("Diploma", panel.Object.FindAll<IconRewardItem>().Single().Amount.Content);
    }

    private static long Gems => Purse.Gems.Amount;

    private MatchRewards Open(params EventReward[] rewards)
    {
        var panel = Templates.Make("Rewards/MatchRewards", game.Stage.Root)!.Get<MatchRewards>()!;
        panel.Initialize(rewards, alwaysShow: true, false, OpponentType.Human, MatchType.standAloneOnline);
        return panel;
    }
}
