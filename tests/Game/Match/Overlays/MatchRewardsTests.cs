using Engine;
using Global;

namespace Game.Tests.Match.Overlays;

public sealed class MatchRewardsTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(AdOutcome.Watched, 5, "+8")]
    [InlineData(AdOutcome.ClosedEarly, 0, "+3")]
    public void A_video_that_was_watched_adds_its_gems_once(AdOutcome outcome, int paid, string shown)
    {
        AdNetwork.Current.NextOutcome = outcome;
        var panel = Open(new EventReward(EventCurrencies.XP, 30), new EventReward(EventCurrencies.Gem, 3));
        var gems = Gems;
        panel.WatchAdButton.Click();
        panel.WatchAdButton.Click();
        game.Wait(6);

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
        panel.Initialize([], false, resigned, opponent, MatchType.standAloneOffline);

        Assert.Equal((false, true, reason), (panel.RewardsParent.Active, panel.NoRewards.Active, panel.NoRewardsText.Key));
    }

    private static long Gems => Purse.Gems.Amount;

    private MatchRewards Open(params EventReward[] rewards)
    {
        var panel = Templates.Make("Rewards/MatchRewards", game.Stage.Root)!.Get<MatchRewards>()!;
        panel.Initialize(rewards, alwaysShow: true, false, OpponentType.Human, MatchType.standAloneOnline);
        return panel;
    }
}
