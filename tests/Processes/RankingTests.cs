/*
 * Lets two players score against one service and checks the places and values that each of them
 * reads. Service and players live in the test's own process here, so results can be compared as
 * objects and not as text. The test framework makes a new instance for each test, which gives each
 * its own folder, service and players. InitializeAsync starts the service, the test calls LogIn to
 * create the players, and DisposeAsync takes it all down.
 */
using BrastelApi;
using Service;

namespace Processes.Tests;

/// <summary>What two players see of each other's results.</summary>
public sealed class RankingTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("rankings").FullName;
    private ServiceHost service = null!;
    /// <summary>
    /// Set by LogIn, which each test has to call first, as DisposeAsync counts on both players.
    /// </summary>
    private Player ann = null!;
    private Player bob = null!;

    public async Task InitializeAsync() =>
        service = await ServiceHost.Start(new ServiceOptions(Path.Combine(folder, "service")));

    public async Task DisposeAsync()
    {
        // The players go before the service they talk to, and the folder last, since it holds the
        // data of all three.
        ann.Dispose();
        bob.Dispose();
        await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_player_without_a_match_has_results_that_say_so()
    {
        LogIn();

        var results = Read(bob, of: ann).Single();

        // Missing results are marked as such, so they can be told from a score of zero.
        Assert.True(results.Wins.Null && results.Score.Null && results.RivalWins.Null);
        Assert.Empty(bob.Errors);
    }

    [Fact]
    public void A_score_moves_its_player_up_for_everybody()
    {
        LogIn();

        var ahead = Score(ann, 200).After.Ranking;
        var behind = Score(bob, 100);
        // Ann has 200 points and Bob 100, so she is first and he second.
        Assert.Equal((1, 2), (RankIn(ahead), RankIn(behind.After.Ranking)));

        var passing = Score(bob, 150);

        Assert.Equal((2, 1), (RankIn(passing.Before.Ranking), RankIn(passing.After.Ranking)));
        // Scores of a week add up: 100 + 150 = 250, which takes Bob past Ann's 200.
        Assert.Equal((100, 250), (passing.Before.Score.Value, passing.After.Score.Value));
        Assert.Equal([250, 200], passing.After.Ranking.GetTopEntries().Select(entry => entry.Value));
        Assert.Equal(250, Read(ann, of: bob).Single().Score.Value);

        // The board's id comes from Ann's first answer, but the place is asked for anew: she was
        // first then and is second now.
        var place = ann.Await(ann.Get<StatisticMethods>().GetLeaderboardPosition(
            ahead.GetLeaderboardInfo()!.fullLeaderboardId!, IdOf(ann).Id!, "user"));
        Assert.Equal(2, place.positions!.entry!.rank);
    }

    private void LogIn()
    {
        ann = Join("ann");
        bob = Join("bob");
        bob.Until(() => ann.Client.Root.IsLoggedIn && bob.Client.Root.IsLoggedIn, ann);
    }

    private static UpdateGetResponse<Results> Score(Player player, int points)
    {
        var match = player.Get<StatisticMethods>().CreateNewStatisticTransaction<MatchEnd>(
            new UpdateStatisticsParameters { Suffix = StatisticSuffix.Create("global"), Rival = IdOf(player) });
        match.GetStatTransaction().Score += StatisticEntry.Create(points);
        // Subscribed before the commit, whose answer brings the state before and after this match.
        var weekly = match.OnWeeklyUpdated<Results>();
        match.Commit();
        return player.Await(weekly);
    }

    private static List<Results> Read(Player reader, Player of) =>
        reader.Await(reader.Get<StatisticMethods>().GetUserStatistics<Results>(new GetUserStatsParameters
        {
            StatisticOwner = IdOf(of),
            Rival = IdOf(reader),
            Suffix = StatisticSuffix.Create("global"),
            IncludeLeaderboard = true,
        }));

    /// <summary>
    /// Places start at 1, so 0 stands for a board that is offline or doesn't exist.
    /// </summary>
    private static long RankIn(LeaderboardView view) => view.IsOnline() && view.DoesExist() ? view.GetEntry()!.Rank : 0;

    private static StatisticOwner IdOf(Player player) => StatisticOwner.FromUserId(player.Get<UserMethods>().GetUserId());

    /// <summary>
    /// Each name gets a folder of its own, so the players share nothing but the service.
    /// </summary>
    private Player Join(string name) => new(Path.Combine(folder, name), service.Address, service.SecretsPath);

    private sealed class MatchEnd : StatTransaction
    {
        [Stat(Prefix = "totalscore")]
        [StatFetchOptions(true, true, StatisticTimeType.Utc, StatisticAggregationPeriod.Weekly)]
        public StatisticEntry Score { get; set; } = null!;
    }

    /// <summary>
    /// Reads the score under the same prefix that MatchEnd writes; the two must stay alike. Ranking
    /// uses it too, so points decide the places.
    /// </summary>
    private sealed class Results : Stats
    {
        [Stat(Prefix = "totalwins")]
        public StatisticEntry Wins { get; set; } = null!;

        [Stat(Prefix = "totalscore")]
        public StatisticEntry Score { get; set; } = null!;

        [Stat(Prefix = "rival_wins", Rivalry = true)]
        public StatisticEntry RivalWins { get; set; } = null!;

        [LeaderboardPos(Prefix = "totalscore")]
        public LeaderboardView Ranking { get; set; } = null!;
    }
}
