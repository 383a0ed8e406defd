/*
 * Checks how statistics are changed, read and ranked through StatisticMethods against scripted
 * replies. The small classes at the end declare statistics by attributes, and the tests compare
 * the requests built from them and the objects filled from the answers. Most replies are given by
 * hand: a request is started, Sent shows its body, and Answer replies to the latest call and runs
 * the frames that deliver it. Window, Entry and Place build the pieces of those replies.
 */
using System.Text.Json.Nodes;
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class StatisticTests : BackendTest
{
    private static readonly UpdateStatisticsParameters AgainstEight = new() { Rival = StatisticOwner.FromUserId(8) };

    private readonly StatisticMethods statistics;

    /// <summary>
    /// The test framework makes a new instance for each test, so each one starts with a fresh
    /// login.
    /// </summary>
    public StatisticTests() => statistics = LogIn(new StatisticMethods());

    [Fact]
    public void Changes_of_one_statistic_leave_as_one()
    {
        var transaction = statistics.CreateNewStatisticTransaction<MatchEnd>(new() { Suffix = StatisticSuffix.Create("global") });
        // The run goes 1, 2, 0, 1. The loss sets "r", and the longest run of 2 survives as "max"
        // beside the final value 1.
        foreach (var won in new[] { 1, 1, 0, 1 })
        {
            transaction.GetStatTransaction().Run += StatisticEntry.Create(won);
            Clock.Advance(1);
        }

        transaction.Commit();

        // One update leaves for four changes, and Wins, which was never touched, is not sent at
        // all.
        Assert.Equal(
            """
            [{"name":"run:global","value":1,"rivalType":null,"rivalId":null,
            "metadata":[{"key":"r","value":"1"},{"key":"max","value":"2"}],"responseQuery":null}]
            """.ReplaceLineEndings(""),
            Sent("statistic/updateStatistics")["statisticUpdates"]!.ToJsonString());
    }

    [Fact]
    public void Statistics_between_two_players_need_the_other_one()
    {
        // Both declare a rivalry statistic but name no rival, so they are refused before a request
        // is made.
        Assert.Throws<InvalidOperationException>(() => statistics.CreateNewStatisticTransaction<RivalMatchEnd>().Commit());
        Assert.Throws<InvalidOperationException>(() => { statistics.GetUserStatistics<Totals>([new()]); });
        Assert.DoesNotContain(Paths, path => path.StartsWith("statistic/"));

        var transaction = statistics.CreateNewStatisticTransaction<RivalMatchEnd>(AgainstEight);
        transaction.GetStatTransaction().Wins += StatisticEntry.CreateOne();
        transaction.Commit();

        var update = Sent("statistic/updateStatistics")["statisticUpdates"]!.AsArray().Single()!;
        // The rival's id travels as text, with its kind beside it.
        Assert.Equal(("rival_wins:default", "user", "8"), ((string?)update["name"], (string?)update["rivalType"], (string?)update["rivalId"]));
    }

    [Fact]
    public void A_read_fills_the_declared_properties_from_their_own_query()
    {
        var global = new GetUserStatsParameters { StatisticOwner = StatisticOwner.FromUserId(7), Rival = StatisticOwner.FromUserId(8), Suffix = new("global") };
        var plain = new GetUserStatsParameters { StatisticOwner = StatisticOwner.FromUserId(7), Rival = StatisticOwner.FromUserId(8), AggregationOffset = 2 };

        // The promise is still open here; it is filled by the Answer below, which needs the
        // queries that were sent.
        var read = statistics.GetUserStatistics<Totals>([global, plain]);
        var queries = Sent("statistic/getStatistics")["entries"]!.AsArray();
        Answer(new GetStatisticsResponse
        {
            entries =
            [
                Echo(queries[0]!, Window(Entry("score:global", 1L << 32 | 5), Entry("best:fixed", 9))),
                Echo(queries[1]!, Window(Entry("score:default", 6, updates: 0), Entry("best:fixed", 9))),
            ],
        });

        // Score takes the suffix of its query, while Best has a fixed one that the query's
        // "global" doesn't change. Rivalry statistics go in a list of their own.
        Assert.Equal("""["score:global","best:fixed"]""", queries[0]!["statisticNames"]!.ToJsonString());
        Assert.Equal("""["rival_wins:global"]""", queries[0]!["rivalryStatisticNames"]!.ToJsonString());
        var (first, second) = (read.Value[0][0], read.Value[1][0]);
        // The value on the wire is 4294967301, or 1 << 32 plus 5; its lower 32 bits give the 5
        // read here.
        Assert.Equal((5, false, 9), (first.Score.Value, first.Score.Null, first.Best.Value));
        // An entry with 0 updates keeps its value 6 but counts as Null. Wins isn't in the answer
        // and still gets an entry, with value 0 and Null set, so callers needn't expect a missing
        // object.
        Assert.Equal((6, true, 0, true), (second.Score.Value, second.Score.Null, second.Wins.Value, second.Wins.Null));
        // The window's from is 1000, counted in milliseconds since 1970.
        Assert.Equal(new DateTime(1970, 1, 1, 0, 0, 1), first.From);
    }

    [Fact]
    public void An_update_tells_the_places_before_and_after()
    {
        var transaction = statistics.CreateNewStatisticTransaction<Scored>();
        transaction.GetStatTransaction().Score += StatisticEntry.Create(100);
        transaction.GetStatTransaction().Score += StatisticEntry.Create(200);
        var order = new List<string>();
        // Scored declares daily and weekly alone, so asking for yearly is refused at once, before
        // the commit.
        Assert.Throws<ArgumentException>(() => transaction.OnYearlyUpdated<Ranked>());
        // These listeners are attached before Commit, because the answer to the commit is what
        // resolves them.
        var weekly = transaction.OnWeeklyUpdated<Ranked>().Then(_ => order.Add("weekly"));
        var daily = transaction.OnDailyUpdated<Ranked>();
        transaction.Commit().Then(() => order.Add("committed"));

        var update = Sent("statistic/updateStatistics")["statisticUpdates"]![0]!;
        // The answer holds a weekly window and a weekly place but nothing daily, so the daily
        // promise has to fail.
        Answer(new UpdateStatisticsResponse
        {
            getUpdatedStatisticResponses =
            [
                new() { before = Window(Entry("score:default", 50)), after = Window(Entry("score:default", 350)) },
            ],
            getUpdatedLeaderboardPositionResponses =
            [
                new()
                {
                    online = true,
                    exists = true,
                    changed = true,
                    leaderboardInfo = new() { name = "score:default", retention = "weekly", fullLeaderboardId = "id" },
                    before = Place(-1),
                    after = Place(3),
                },
            ],
        });

        // The additions of 100 and 200 leave as one change of 300.
        Assert.Equal(300, (int)update["value"]!);
        Assert.Equal(
            """{"timeType":"utc","aggregations":["daily","weekly"],"statisticChangesInResponse":true,"leaderboardChangesInResponse":true}""",
            update["responseQuery"]!.ToJsonString());
        // The update is delivered before the commit reports its end, so code waiting for the
        // commit can rely on it.
        Assert.Equal(["weekly", "committed"], order);
        Assert.NotNull(daily.Error);
        Assert.Equal((50, 350), (weekly.Value.Before.Score.Value, weekly.Value.After.Score.Value));
        var view = weekly.Value.After.Place;
        // The view refuses its entry until its state has been asked for. The checks on the next
        // line are therefore part of the use and not just assertions; since they all hold, && runs
        // every one.
        Assert.Throws<InvalidOperationException>(() => view.GetEntry());
        Assert.True(view.IsOnline() && view.DoesExist() && view.IsChanged());
        Assert.Equal((3, "id"), (view.GetEntry()!.Rank, view.GetLeaderboardInfo()!.fullLeaderboardId));
        // Place puts the player's own entry into the top list, which makes this true.
        Assert.True(view.IsInTopList());
    }

    [Theory]
    [InlineData(false, true, "leaderboard offline")]
    [InlineData(true, false, "leaderboard does not exist")]
    public void A_leaderboard_that_isnt_there_cant_be_read(bool online, bool exists, string problem)
    {
        var view = new LeaderboardView(online, exists);
        // Asked first, because an unchecked view throws too and the messages compared here are
        // about the state itself.
        _ = (view.IsOnline(), view.DoesExist());

        Assert.Equal(problem, Assert.Throws<InvalidOperationException>(() => view.GetTopEntries()).Message);
        // Unlike GetTopEntries, this answers false instead of throwing.
        Assert.False(view.IsInTopList());
    }

    [Fact]
    public void Every_query_of_a_batch_gets_its_answer_or_the_reason_for_none()
    {
        // Collects the promise that each query hands to its ResultAction, in the order of the
        // queries: 0 and 1 belong to the first batch, 2 and 3 to the second.
        var own = new List<Base.Promise<List<StatisticGetResponse>>>();
        UserStatisticsParametersInBatch Query(long userId) =>
            new() { UserId = userId, StatisticNames = [StatisticName.Of("score", null)], ResultAction = own.Add };
        var window = Window(Entry("score:default", 5));

        statistics.GetUserStatisticsBatch(Query(7), Query(8));
        // Lets the batch go out, since Answer replies to the latest call and needs it to be there.
        Run(2);
        Answer(new GetStatisticsResponse { entries = [new() { result = [window] }, new()] });
        Assert.Equal(5, own[0].Value[0].Entries[StatisticName.Of("score", "default")].Value);
        // An entry without a result is an empty list for that query and not an error.
        Assert.Empty(own[1].Value);

        var tooFew = statistics.GetUserStatisticsBatch(Query(7), Query(8));
        Run(2);
        // One entry for two queries can't be matched up, so the batch and both of its queries
        // fail, the first one too.
        Answer(new GetStatisticsResponse { entries = [new()] });
        Assert.Equal("promises and result list does not match, server error?", tooFew.Error?.Message);
        Assert.All(own[2..], promise => Assert.NotNull(promise.Error));

        var unreadable = statistics.GetUserStatistics(Query(7));
        Run(2);
        // A window without contents can't be read, and the promise must fail rather than stay
        // open.
        Answer(new GetStatisticsResponse { entries = [new() { result = [new()] }] });
        Assert.NotNull(unreadable.Error);
    }

    [Fact]
    public void Players_who_are_online_come_with_their_statistics()
    {
        Answers["user/findOnlineUsers"] = new FindOnlineUsersResponse
        {
            users = [new() { user = new User { userId = 9 }, statisticEntries = [Entry("score:default", 5)] }],
        };

        var found = User.RequestFindUsersOnline("en", 1500, [new() { StatisticAggregationPeriod = StatisticAggregationPeriod.Weekly }], 3);

        Assert.Equal("""[{"statisticNames":[],"aggregation":"weekly"}]""", Sent("user/findOnlineUsers")["statisticsRequests"]!.ToJsonString());
        Run();
        // The null suffix finds the entry sent as "score:default".
        Assert.Equal((9, 5), (found.Value[0].User!.userId, found.Value[0].EntryForName(StatisticName.Of("score", null))!.Value));
    }

    /// <summary>
    /// Must follow a request that has already left, as the last call in the list is the one
    /// answered.
    /// </summary>
    private void Answer(object reply)
    {
        Service.Calls[^1].Answer(reply);
        Run(2);
    }

    /// <summary>
    /// Turns the sent query back into an object and returns it with the result, so that the answer
    /// names the query it belongs to.
    /// </summary>
    private static GetStatisticsResponseEntry Echo(JsonNode query, GetStatisticsAggregation window) =>
        new() { request = WireJson.Read<GetStatisticsRequestEntry>(query.ToJsonString()), result = [window] };

    private static GetStatisticsAggregation Window(params List<GetStatisticsEntry> entries) =>
        new() { retention = "weekly", from = 1000, entries = entries, rivalryEntries = [] };

    /// <summary>
    /// Passing 0 updates makes an entry that has a value but counts as Null.
    /// </summary>
    private static GetStatisticsEntry Entry(string name, long value, long updates = 1) => new() { name = name, value = value, updates = updates };

    private static LeaderboardPositionResponse Place(long rank)
    {
        var own = new LeaderboardEntryResponse { ownerType = "user", ownerId = "7", rank = rank };
        return new LeaderboardPositionResponse { entry = own, topList = [own] };
    }

    private sealed class MatchEnd : StatTransaction
    {
        [Stat(Prefix = "wins")]
        public StatisticEntry Wins { get; set; } = null!;

        [Stat(Prefix = "run", AggregateType = StatisticAggregateType.Streak)]
        public StatisticEntry Run { get; set; } = null!;
    }

    private sealed class RivalMatchEnd : StatTransaction
    {
        [Stat(Prefix = "rival_wins", Rivalry = true)]
        public StatisticEntry Wins { get; set; } = null!;
    }

    private sealed class Scored : StatTransaction
    {
        /// <summary>
        /// The two periods become the aggregations of the response query, and the two flags ask for
        /// the statistic and leaderboard changes in the response.
        /// </summary>
        [Stat(Prefix = "score")]
        [StatFetchOptions(true, true, StatisticTimeType.Utc, StatisticAggregationPeriod.Daily, StatisticAggregationPeriod.Weekly)]
        public StatisticEntry Score { get; set; } = null!;
    }

    /// <summary>
    /// What the update listeners receive: the same "score" that Scored changes, together with its
    /// place on the leaderboard.
    /// </summary>
    private sealed class Ranked : Stats
    {
        [Stat(Prefix = "score")]
        public StatisticEntry Score { get; set; } = null!;

        [LeaderboardPos(Prefix = "score")]
        public LeaderboardView Place { get; set; } = null!;
    }

    /// <summary>
    /// Covers three cases at once: a suffix taken from the query, a fixed suffix, and a statistic
    /// that needs a rival.
    /// </summary>
    private sealed class Totals : Stats
    {
        [Stat(Prefix = "score")]
        public StatisticEntry Score { get; set; } = null!;

        [Stat(Prefix = "best", Suffix = "fixed", AggregateType = StatisticAggregateType.Max)]
        public StatisticEntry Best { get; set; } = null!;

        [Stat(Prefix = "rival_wins", Rivalry = true)]
        public StatisticEntry Wins { get; set; } = null!;
    }
}
