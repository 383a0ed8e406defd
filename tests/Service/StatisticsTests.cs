/*
 * Sends statistic updates and reads them back, to check how the service folds changes into a
 * value, sorts them into time windows and ranks players. Update and Read build requests with a
 * single entry, which a test may adjust before it goes to Ask. Answers are nested: an entry per
 * question, in it a result per time window, in that an entry per statistic, hence the chains of
 * Single. Windows depend on Server.Clock, which the tests move on themselves.
 */
using MorlenConnector;

namespace Service.Tests;

public sealed class StatisticsTests : TwoPlayers
{
    /// <summary>
    /// The rule hangs on the name: 2 and 3 add up to 5, a level takes the last value even if lower,
    /// the best word keeps the highest, the place the lowest. Averages are rounded: 1 2 2 makes
    /// 1.67 and reads 2, while 2 3 makes 2.5 and reads 2 as well, so a half isn't rounded up here.
    /// </summary>
    [Theory]
    [InlineData("totalwins", "2 3", 5)]
    [InlineData("level", "7 3", 3)]
    [InlineData("bestword", "20 50 30", 50)]
    [InlineData("leaderboardhighestplace", "4 2 9", 2)]
    [InlineData("averagegamescore", "1 2 2", 2)]
    [InlineData("averagegamescore", "2 3", 2)]
    public async Task ChangesAddUpByTheStatisticsOwnRule(string name, string changes, long expected)
    {
        foreach (var change in changes.Split(' '))
        {
            await Anna.Ask(Update($"{name}:default", long.Parse(change)));
        }

        var entry = (await Anna.Ask(Read("all_time", 0, [$"{name}:default"]))).entries!.Single().result!.Single().entries!.Single();
        // Every change counts as an update, even one that leaves the value alone, such as the 30
        // after 50.
        Assert.Equal((expected, changes.Split(' ').Length), (entry.value, entry.updates));
    }

    [Fact]
    public async Task AnUpdateSentAgainCountsOnce()
    {
        var update = Update("totalwins:default", 1).CountOnce();
        await Anna.Ask(update);
        // The service must still know the update after 50 days and a tidy-up; if it forgot, the
        // value would be 2.
        Server.Clock.Advance(50 * 24 * 60 * 60);
        await Server.TidyUp();
        await Anna.Ask(update);
        Assert.Equal(1, (await Anna.Ask(Read("all_time", 0, ["totalwins:default"]))).entries!.Single().result!.Single().entries!.Single().value);
    }

    [Fact]
    public async Task AStreakThatWasCollapsedOnTheWayCountsAsItHappened()
    {
        await Change(1);
        // Two wins in one update go on top of the first: 1 + 2 = 3, and the highest streak rises
        // to 3 with it.
        await Change(2, ("max", "2"));
        Assert.Equal((3, "3"), await Streak());
        // With the mark "r" the value starts over at 1 instead of growing to 4. The highest stays
        // 3, since the 2 sent along is lower.
        await Change(1, ("r", "1"), ("max", "2"));
        Assert.Equal((1, "3"), await Streak());
        // A zero ends the streak but leaves the highest as it was.
        await Change(0);
        Assert.Equal((0, "3"), await Streak());

        // A rivalry statistic needs to say against whom; without a rival it is refused, as the
        // last test shows.
        async Task Change(long value, params (string Key, string Value)[] marks)
        {
            var request = Update("rival_currentwinstreak:default", value);
            request.statisticUpdates![0].rivalType = "user";
            request.statisticUpdates[0].rivalId = $"{Bert.Id}";
            request.statisticUpdates[0].metadata = [.. marks.Select(mark => new KeyValue(mark.Key, mark.Value))];
            await Anna.Ask(request);
        }

        async Task<(long, string?)> Streak()
        {
            // Ordinary names stay empty, because rivalry statistics are asked for and answered in
            // lists of their own.
            var request = Read("all_time", 0, []);
            request.entries![0].rivalryStatisticNames = ["rival_currentwinstreak:default"];
            request.entries[0].rivalType = "user";
            request.entries[0].rivalId = $"{Bert.Id}";
            var entry = (await Anna.Ask(request)).entries!.Single().result!.Single().rivalryEntries!.Single();
            return (entry.value, entry.metadata!.Find(mark => mark.key == "max")!.value);
        }
    }

    [Fact]
    public async Task WhoNeverPlayedStillHasEveryStatisticAskedFor()
    {
        // The offset is how far back to go, the current week included: 3 gives the four windows 0
        // to 3.
        var request = Read("weekly", 3, ["totalwins:default", "xp:default"]);
        request.entries![0].rivalryStatisticNames = ["rival_wins:default"];
        request.entries[0].rivalType = "user";
        request.entries[0].rivalId = $"{Bert.Id}";
        request.entries[0].includeLeaderboard = true;
        var entry = (await Anna.Ask(request)).entries!.Single();
        // The answer repeats the request as it was sent, without filling in the owner that was
        // left out.
        Assert.Null(entry.request!.ownerId);
        Assert.Equal([0, 1, 2, 3], entry.result!.Select(window => window.offset));
        Assert.All(entry.result!, window =>
        {
            // A statistic without updates comes with zeros instead of being left out, so there is
            // one entry for each name in each window.
            Assert.Equal([0L, 0L], window.entries!.Select(statistic => statistic.updates));
            Assert.Equal("rival_wins:default", window.rivalryEntries!.Single().name);
            Assert.Equal(TimeSpan.FromDays(7).TotalMilliseconds, window.to - window.from);
        });
        Assert.Equal([false, false], entry.leaderboardEntries!.Select(board => board.exists));
    }

    [Fact]
    public async Task ADayEndsWhereThePlayerLives()
    {
        // Noon in UTC is one in the morning of the next day there.
        using var far = Server.Stranger("Pacific/Tongatapu");
        await far.Register();
        await far.Ask(Update("logins:default", 1));
        // From noon it is now 00:30 in UTC, a new day, but 13:30 on the same day in Tonga. The
        // login therefore counts for yesterday in UTC and for today by local time. The current day
        // comes first in the list.
        Server.Clock.Advance(12.5 * 60 * 60);
        Assert.Equal([0, 1], await Days("utc"));
        Assert.Equal([1, 0], await Days("sticky_local"));

        async Task<IEnumerable<long>> Days(string timeType)
        {
            var request = Read("daily", 1, ["logins:default"]);
            request.entries![0].timeType = timeType;
            return (await far.Ask(request)).entries!.Single().result!.Select(day => day.entries!.Single().value);
        }
    }

    [Fact]
    public async Task AnUpdateTellsThePlacesBeforeAndAfter()
    {
        await Bert.Ask(Update("totalscore:global", 200));
        await Anna.Ask(Update("totalscore:global", 150));
        var request = Update("totalscore:global", 80);
        // Asks for the values and places around the update to come back in its own answer.
        request.statisticUpdates![0].responseQuery = new UpdateStatisticsResponseQuery
        {
            timeType = "utc",
            aggregations = ["daily", "weekly", "monthly"],
            statisticChangesInResponse = true,
            leaderboardChangesInResponse = true,
        };
        var answer = await Anna.Ask(request);
        var window = answer.getUpdatedStatisticResponses!.Single(change => change.after!.retention == "monthly");
        // Anna's 80 lifts her from 150 to 230, past Bert's 200, so she moves from second place to
        // first.
        Assert.Equal((150, 230), (window.before!.entries!.Single().value, window.after!.entries!.Single().value));
        var places = answer.getUpdatedLeaderboardPositionResponses!.Single(change => change.leaderboardInfo!.retention == "monthly");
        Assert.Equal((2, 1, true), (places.before!.entry!.rank, places.after!.entry!.rank, places.changed));

        // Forty days are longer than any month, so a new one has begun. The id from the earlier
        // answer must still lead to the board of the old month, with its places unchanged.
        Server.Clock.Advance(40 * 24 * 60 * 60);
        var later = await Bert.Ask(new LeaderboardRequests.RequestGetLeaderboardPosition
        {
            fullLeaderboardId = places.leaderboardInfo!.fullLeaderboardId,
            ownerType = "user",
            ownerId = $"{Bert.Id}",
        });
        Assert.Equal((2, 200), (later.positions!.entry!.rank, later.positions.entry.value));
        Assert.Equal([Anna.Id, Bert.Id], later.positions.topList!.Select(entry => entry.ownerAsUser!.userId));
        Assert.Equal(Anna.Id, later.positions.aboveEntries!.Single().ownerAsUser!.userId);
    }

    /// <summary>
    /// A name whose first or second half is unknown counts as not found. A known one is a bad
    /// request if the change is too large or the rival is missing.
    /// </summary>
    [Theory]
    [InlineData("nonsense:default", 1, "entity not found")]
    [InlineData("totalscore:global", 10_001, "bad request")]
    [InlineData("totalscore:nowhere", 1, "entity not found")]
    [InlineData("rival_wins:default", 1, "bad request")]
    [InlineData("totalwins:default", long.MaxValue, "bad request")]
    public async Task WhatCantBeCountedIsRefused(string name, long value, string refusal) =>
        Assert.Equal(refusal, await Anna.RefusalOf(Update(name, value)));

    private static RequestUpdateStatistics Update(string name, long value) =>
        new() { statisticUpdates = [new UpdateStatisticEntry { name = name, value = value }] };

    /// <summary>
    /// With offset 0 there is exactly one window, which callers that use Single on the results rely
    /// on.
    /// </summary>
    private static RequestGetStatistics Read(string period, int offset, List<string> names) => new()
    {
        entries = [new GetStatisticsRequestEntry
        {
            aggregation = period, aggregationOffset = offset, timeType = "utc", statisticNames = names,
        }],
    };
}
