/*
 * Shows which requests get slower as the number of players grows. Measure founds a small and a
 * large town, joins one player to each and sends both the same requests through Compare, which
 * reports the medians and their ratio. Then it times writes while the service tidies up, and last
 * the removal of players directly in each town's store. Save, Time and Median also serve
 * GreedBench.
 */
using System.Diagnostics;
using System.Globalization;
using Base;
using MorlenConnector;
using Service.Store;

namespace Bench;

/// <summary>What the requests of a visit cost among 100,000 players, against the same among 1,000.</summary>
public static class GrowthBench
{
    private const int Few = 1000;
    private const int Many = 100_000;
    private const int Turns = 200;
    private const string Score = "totalscore:global";

    /// <summary>
    /// Holds functions instead of finished requests: BenchClient writes its session and ticket into
    /// a request, and some need new random values at each turn.
    /// </summary>
    private static readonly (string Name, Func<Request> Make)[] Visit =
    [
        ("settings", () => new RequestSettings()),
        ("balances", () => new RequestGetMultipleBalances()),
        ("reading a document", () => new RequestReadUserState2("private_client_read_write_type", null)),
        ("writing a document", Save),
        ("rooms", () => new RequestMultiplayerRefresh()),
        ("finding a friend", () => new RequestFindFriend { user = new SessionUser { username = "P500" } }),
        ("following", () => new RequestAddFriend { user = new SessionUser { userId = Random.Shared.Next(1, 20) } }),
        ("friend list", () => new RequestListFriends()),
        ("a message", () => new ChatRequests.RequestStartNewChatThread { recipientUserIds = [7], message = "hello" }),
        ("chats", () => new ChatRequests.RequestAllMyChatThreads()),
        ("a purchase", () => new RequestPurchase2 { product = new CommerceProduct { name = "product_dust_1" }, numberOfProducts = 1 }),
        ("events", () => new RequestRegisterBatchedCustomEvent { batchedEvents = [new("word", [])] }),
        ("a score with its places", AddScore),
        ("a leaderboard position", () => new LeaderboardRequests.RequestGetLeaderboardPosition { fullLeaderboardId = $"{Score}/all_time/0" }),
    ];

    public static IEnumerable<string> Run()
    {
        using var world = new World().Enter();
        return Measure().Result;
    }

    /// <summary>
    /// The random level makes it very unlikely that a write repeats what is already stored.
    /// </summary>
    internal static Request Save() => new RequestWriteUserState2("private_client_read_write_type", new { level = Random.Shared.Next() });

    internal static async Task<double> Time(Func<Task> work)
    {
        var begun = Stopwatch.GetTimestamp();
        await work();
        return Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
    }

    /// <summary>
    /// Of an even count it takes the upper of the two middle ones: of 200 times, the one at
    /// position 100. An empty list throws.
    /// </summary>
    internal static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);

    private static async Task<List<string>> Measure()
    {
        // Both towns stay up until the end, because Compare switches between them at every turn.
        await using var small = await Town.Found(Few);
        await using var large = await Town.Found(Many);
        var (one, other) = (await small.Join(), await large.Join());
        List<string> lines = [$"cost among {Many} players against {Few}:", await Compare("joining", small.Join, large.Join)];
        foreach (var (name, make) in Visit)
        {
            lines.Add(await Compare(name, () => one.Ask(make()), () => other.Ask(make())));
        }

        lines.Add(Line("a write during housekeeping", await WhileTidying(small, one), await WhileTidying(large, other)));
        using var smallStore = new Database(small.StorePath);
        using var largeStore = new Database(large.StorePath);
        // Each turn must remove another player, so the counters move on inside the timed work: 200
        // turns take the ids 100 to 299 in both stores.
        var (first, second) = (100, 100);
        lines.Add(await Compare(
            "removing a player",
            () => smallStore.Change(tables => tables.Players.Remove(first++)),
            () => largeStore.Change(tables => tables.Players.Remove(second++))));
        return lines;
    }

    /// <summary>In turns, so that whatever else the machine does falls on both.</summary>
    private static async Task<string> Compare(string name, Func<Task> amongFew, Func<Task> amongMany)
    {
        List<double> few = [], many = [];
        for (var turn = 0; turn < Turns; turn++)
        {
            few.Add(await Time(amongFew));
            many.Add(await Time(amongMany));
        }

        return Line(name, Median(few), Median(many));
    }

    /// <summary>
    /// The loop checks at its end, so there is at least one time even when the tidying is over at
    /// once. The mean lets a single long wait show, where a median would hide it.
    /// </summary>
    private static async Task<double> WhileTidying(Town town, BenchClient player)
    {
        var tidying = Task.Run(town.Service.TidyUp);
        var times = new List<double>();
        do
        {
            times.Add(await Time(() => player.Ask(Save())));
        }
        while (!tidying.IsCompleted);
        return times.Average();
    }

    /// <summary>
    /// The ratio is many to few: 3 ms against 2 ms gives 1.5, and a value near 1 means that the
    /// number of players doesn't matter.
    /// </summary>
    private static string Line(string name, double few, double many) =>
        string.Create(CultureInfo.InvariantCulture, $"  {name} {many / few:0.0} ({many:0.00} ms to {few:0.00})");

    /// <summary>
    /// Asks for the changed statistics and leaderboards in the response, so the time includes
    /// finding the places and not just adding the score.
    /// </summary>
    private static Request AddScore() => new RequestUpdateStatistics
    {
        statisticUpdates =
        [
            new()
            {
                name = Score,
                value = 2,
                responseQuery = new() { aggregations = ["weekly"], timeType = "utc", statisticChangesInResponse = true, leaderboardChangesInResponse = true },
            },
        ],
    };
}
