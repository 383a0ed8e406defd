/*
 * Checks the numbers behind the statistics page and how the page behaves when it opens. Figures
 * and HeadToHead are called directly with small inputs, while the page tests open it with
 * SlidesScript.ShowStats and wait until a text can be read. Each test that needs a game makes and
 * disposes its own, and the last one uses a bare QuickTable because it stops and restarts the
 * service.
 */
using BrastelApi;
using Game.Statistics;
using Global;
using Journeys;

namespace Game.Tests.Statistics;

public sealed class StatisticsPageTests
{
    [Theory]
    [InlineData(3, 20, "15.0%")]
    [InlineData(0, 0, "0%")]
    [InlineData(2, 0, "0%")]
    public void TheRateOfQuintlesIsNeverInfinite(int quintles, int matches, string rate)
    {
        using var game = new TestGame();
        Assert.Equal(rate, Figures.QuintleRate(quintles, matches));
    }

    [Fact]
    public void AChartRunsFromOldToNewWithAirAroundIt()
    {
        // Entries arrive newest first and are turned round. Too few of them leave null at the old
        // end, and an entry marked Null leaves a gap in its own place.
        Assert.Equal([240, 260, 200], Figures.Points([new() { Value = 200 }, new() { Value = 260 }, new() { Value = 240 }], 3));
        Assert.Equal([null, 260, 200], Figures.Points([new() { Value = 200 }, new() { Value = 260 }], 3));
        Assert.Equal([240, null, 200], Figures.Points([new() { Value = 200 }, new() { Null = true }, new() { Value = 240 }], 3));
        // Taken as start and height, the view runs from 120 to 340, 80 below the lowest point and
        // 80 above the highest. Points that are all 0 still get a height of 100.
        Assert.Equal((120, 220), Figures.View([240, 260, 200]));
        Assert.Equal((0, 100), Figures.View([0, 0, 0]));
    }

    /// <summary>
    /// Where the service counts, its number wins even if it is lower than the stored 12. Where it
    /// doesn't, the stored record stays, and without one there is no record.
    /// </summary>
    [Theory]
    [InlineData(12, true, 11, 11)]
    [InlineData(12, true, 9, 9)]
    [InlineData(12, false, 0, 12)]
    [InlineData(null, true, 4, 4)]
    [InlineData(null, false, 4, null)]
    public void TheRecordFollowsTheServiceWhereThatCounts(int? stored, bool isCounted, int counted, int? wins)
    {
        using var game = new TestGame();
        var (me, kim) = (MatchController.getInstance().MyUserId, game.Table.Register("Kim"));
        game.Player.Enter();
        if (stored is { } known)
        {
            SaveDataManager.Instance.UserVersusInfos[kim] = new() { UserID = kim, YourWins = known, TheirWins = known };
        }

        var side = new RivalStats
        {
            MigratedStats = StatisticEntry.Create(isCounted ? 1 : 0),
            Wins = StatisticEntry.Create(counted),
            CurrentWinstreak = new(),
        };
        // The same side is passed twice, so both win counts must come out equal.
        var record = HeadToHead.Reconcile(new DisplayUser { ID = kim }, isFriend: false, side, side);
        Assert.Equal((wins, wins), (record?.YourWins, record?.TheirWins));

        // Stays null if the callback never runs, which fails the test even where 0 is expected.
        int? handedOver = null;
        game.Wait(0.5f);
        StatsManager.Instance.GetRivalStatsBundle(me, kim, StatisticAggregationPeriod.Weekly, bundle => handedOver = bundle.YourRivalStats[0].Wins.Value);
        game.Wait(0.5f);
        // The bundle carries the stored wins only where the service's don't count: 12 for (12,
        // false), and 0 in the other cases.
        Assert.Equal(isCounted ? 0 : stored ?? 0, handedOver);
    }

    [Fact]
    public void ThePageHasNumbersOnceAJourneyWasPlayed()
    {
        using var game = new TestGame();
        StatsManager.Instance.Send<MatchEndStatTransaction>(match =>
            (match.PointsScored, match.JourneyMatchesPlayed) = (StatisticEntry.Create(101), StatisticEntry.CreateOne()));
        SlidesScript.getInstance().ShowStats(LocalProfileManager.Instance.GetLocalDisplayUser(), "Profile");
        game.Player.Until("they are there", () => game.Player.Reads("Journeys"));
    }

    [Fact]
    public void APageThatGetsNoAnswerSaysSoAndCanBeTriedAgain()
    {
        using var table = new QuickTable();
        var robin = Duellist.Join(table, "Robin").Player;
        // Has to come before the service stops. This table, unlike the one in TestGame, isn't told
        // to let errors pass.
        robin.Tolerate("Error retrieving");
        table.StopService();
        SlidesScript.getInstance().ShowStats(LocalProfileManager.Instance.GetLocalDisplayUser(), "Profile");
        robin.Until("it says so", () => robin.Sees("Retry") != null, 10);

        table.StartService();
        robin.UntilConnected();
        // The button may already be gone once the connection is back; then there is nothing to
        // click and the page is simply awaited.
        robin.Sees("Retry")?.Get<Game.Widgets.Button>()!.Click();
        robin.Until("the page is there", () => robin.Reads("Your first win is waiting"), 60);
    }
}
