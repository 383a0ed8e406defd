/*
 * Checks what the daily challenge's outro shows of the streak: the ticked days and the tile back
 * it can earn. Finish books an achieved challenge and opens its outro through OutroTable's End,
 * after which the tests let time pass and look again. The streak lives in the shared user data, so
 * it is set before the match ends.
 */
using Global;
using static Game.Tests.Match.Overlays.OutroTable;

namespace Game.Tests.Match.Overlays;

public sealed class DailyOutroTests : IDisposable
{
    private readonly OutroTable table = new();

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_streaks_tile_back_is_the_players_and_is_shown_once_even_if_they_leave_at_once(bool leavesAtOnce)
    {
        // Another tile back is owned beforehand, so the reward must be found by its own key. A
        // streak of 10 brings HotStreak but not yet Diamond.
        Data.Unlockables["TileBack_DailyChallengeEarlyBird"] = true;
        var outro = Finish(streak: 10);
        Assert.True(Data.Unlockables["TileBack_DailyChallengeHotStreak"]);
        Assert.False(Data.Unlockables["TileBack_DailyChallengeDiamond"]);

        // One second is too short for the popup and six are enough. Whoever leaves early must get
        // it at home instead, and whoever has dismissed it must not see it again.
        table.Game.Wait(leavesAtOnce ? 1 : 6);
        if (!leavesAtOnce)
        {
            Assert.Equal(PopupTypes.DailyChallengeTileUnlockedPopup, PopupManager.Instance!.CurrentPopupType);
            PopupManager.Instance.DismissPopup();
        }

        // Leaving early holds back the interstitial, as the popup is still owed.
        Assert.Equal(leavesAtOnce, !outro.AllowForInterstitialOnHomeClick());
        outro.GoToDefaultScene();
        table.Game.Wait(6);
        Assert.Equal(leavesAtOnce, PopupManager.Instance!.HasPopupTypeActive(PopupTypes.DailyChallengeTileUnlockedPopup));
    }

    [Fact]
    public void Todays_day_is_ticked_last()
    {
        var outro = Finish(streak: 3);
        // With a streak of 3, days one and two are ticked at once, while the third waits for
        // TickAnimDelay.
        Assert.Equal([true, true, false], outro.TimelineDots.Take(3).Select(dot => dot.Tick.Active));

        table.Game.Wait(outro.TickAnimDelay + 0.1f);

        Assert.Equal([true, true, true, false], outro.TimelineDots.Take(4).Select(dot => dot.Tick.Active));
        Assert.Equal("3", outro.TimelineDots[2].Day.Content);
    }

    [Fact]
    public void A_challenge_that_was_given_up_ticks_nothing()
    {
        Data.DailyChallengeStreak = 2;
        var rules = new DailyChallengeEventConfiguration { EventGameType = EventGameType.DailyChallenge };
        var report = Report(rules, OpponentType.None);
        report.CompletionType = CompletionType.resignation;
        var outro = End<NewOutroScreenDailyChallenge>(report, rules, won: false);
        table.Game.Wait(6);

        Assert.Equal([true, true, false], outro.TimelineDots.Take(3).Select(dot => dot.Tick.Active));
        Assert.False(outro.RewardStrip.Object.Active);
    }

    private static NewOutroScreenDailyChallenge Finish(int streak)
    {
        // ChallengeAchieved adds today's day, so the stored streak starts one lower.
        Data.DailyChallengeStreak = streak - 1;
        DailyChallengeController.GetInstance().ChallengeAchieved();
        var rules = new DailyChallengeEventConfiguration { EventGameType = EventGameType.DailyChallenge };
        return End<NewOutroScreenDailyChallenge>(Report(rules, OpponentType.None), rules);
    }
}
