/*
 * Starts the service as a process of its own on a temporary folder and measures it in two ways.
 * CompareRoads has 32 lanes ask as fast as they can, in turns with a bare server that exchanges
 * bodies of the same size, and gives the ratio of the rates. PlayTogether lets 1000 players ask at
 * a player's pace and collects how long each answer takes. Start is also what RoomsBench uses to
 * get its service.
 */
using System.Diagnostics;
using System.Globalization;
using Base;
using MorlenConnector;

namespace Bench;

/// <summary>How much the way through the service costs beyond the bare server, and how long players wait for it.</summary>
public static class ServiceBench
{
    private const int Lanes = 32;
    private const int Players = 1000;
    private const int Turns = 8;
    /// <summary>
    /// Milliseconds; waits are printed as shares of it, so a wait of 5 ms appears as 0.10.
    /// </summary>
    private const double Noticed = 50;

    private static readonly TimeSpan Turn = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan PlayingTime = TimeSpan.FromSeconds(20);

    /// <summary>
    /// What a game asks in a minute: rooms and friends every half minute, who is online every minute, and now and then a
    /// document, a purchase, statistics and its events.
    /// </summary>
    private static readonly Func<Request>[] MinuteOfPlay =
    [
        () => new RequestMultiplayerRefresh(),
        () => new RequestListFriends(),
        () => new RequestWriteUserState2("private_client_read_write_type", new { level = Random.Shared.Next(), words = new int[200] }),
        () => new RequestMultiplayerRefresh(),
        () => new RequestListFriends(),
        () => new RequestCheckOnlineStatusForUsers { friendsToCheck = [1, 2, 3] },
        () => new RequestPurchase2
        {
            product = new CommerceProduct { name = "product_dust_1" }, numberOfProducts = 1, currencies = [30],
        },
        () => new RequestUpdateStatistics
        {
            statisticUpdates = [new() { name = "totalwins:default", value = 1 }, new() { name = "totalscore:en", value = 200 }],
        },
        () => new RequestRegisterBatchedCustomEvent { batchedEvents = [new("word", []), new("word", [])] },
    ];

    public static IEnumerable<string> Run()
    {
        using var world = new World().Enter();
        var folder = Directory.CreateTempSubdirectory("bench-").FullName;
        using var service = Start(folder, out var address);
        try
        {
            // Read after Start has returned, when the service has already announced its address.
            var secrets = WireSecrets.Load(Path.Combine(folder, LocalService.SecretsFile));
            yield return CompareRoads(address, secrets).Result;
            yield return PlayTogether(service, address, secrets).Result;
        }
        finally
        {
            // Killed and waited for before the folder goes, since the process works in it.
            service.Kill();
            service.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static async Task<string> CompareRoads(string address, WireSecrets secrets)
    {
        await using var bare = await BareServer.Start();
        var player = await BenchClient.Join(address, secrets);
        var reads = await Compare(player, () => new RequestGetMultipleBalances(), bare.Address);
        // Entry 2 is the request that writes a user state; reordering MinuteOfPlay would change
        // what is measured here.
        var writes = await Compare(player, MinuteOfPlay[2], bare.Address);
        return $"requests a second: reading {reads}, writing {writes} against an empty endpoint with bodies of the same size";
    }

    private static async Task<string> Compare(BenchClient player, Func<Request> request, string bareAddress)
    {
        // One real exchange gives the body sizes that the bare server then has to match.
        var (sent, answered) = await player.Sizes(request());
        var bare = new BenchClient(bareAddress, player);
        var (empty, real) = (0.0, 0.0);
        for (var turn = 0; turn < Turns; turn++)
        {
            // Each turn adds an eighth of its rate, so the sums end as means. Taking turns spreads
            // disturbances over both sides.
            empty += await Rate(() => bare.Exchange(sent, answered)) / Turns;
            real += await Rate(() => player.Ask(request())) / Turns;
        }

        // 4000 requests a second against 10,000 print as 0.40 (4000 to 10000).
        return string.Create(CultureInfo.InvariantCulture, $"{real / empty:0.00} ({real:0} to {empty:0})");
    }

    private static async Task<double> Rate(Func<Task> exchange)
    {
        var done = 0;
        var watch = Stopwatch.StartNew();
        await Task.WhenAll(Enumerable.Range(0, Lanes).Select(_ => Task.Run(async () =>
        {
            // The time is checked only before an exchange, so the last ones run past the half
            // second.
            while (watch.Elapsed < Turn)
            {
                await exchange();
                // The lanes run in parallel, and a plain increment could lose counts.
                Interlocked.Increment(ref done);
            }
        })));
        // Divides by the time really passed, which includes the exchanges that ran over.
        return done / watch.Elapsed.TotalSeconds;
    }

    /// <summary>Everybody plays at their own pace; the service does nothing else.</summary>
    private static async Task<string> PlayTogether(Process service, string address, WireSecrets secrets)
    {
        var players = new List<BenchClient>();
        // Players join in groups of 32, each group waiting for the one before; the last has 8.
        foreach (var group in Enumerable.Range(0, Players).Chunk(Lanes))
        {
            players.AddRange(await Task.WhenAll(group.Select(_ => BenchClient.Join(address, secrets))));
        }

        // A service that has just been started still has to compile what it answers with.
        foreach (var request in MinuteOfPlay)
        {
            await players[0].Ask(request());
        }

        // Nine requests a minute make a pause of about 6.7 s. A player thus asks about three times
        // in 20 s, and all together come to some 150 requests a second.
        var pause = TimeSpan.FromMinutes(1) / MinuteOfPlay.Length;
        var waits = await Task.WhenAll(players.Select((player, i) => Play(player, i)));
        var all = waits.SelectMany(wait => wait).Order().ToList();
        // Drops the values that Process has cached, so that the memory is that after the play.
        service.Refresh();
        var memory = service.WorkingSet64 >> 20;
        return string.Create(
            CultureInfo.InvariantCulture,
            $"""
            waits of {Players} players {all[all.Count / 2] / Noticed:0.00} (median) and {all[all.Count * 99 / 100] / Noticed:0.00} (99 of 100)
            against the {Noticed} ms that somebody notices; {all.Count / PlayingTime.TotalSeconds:0} requests a second, {memory} MB
            """).ReplaceLineEndings(" ");

        async Task<List<double>> Play(BenchClient player, int place)
        {
            var times = new List<double>();
            // Spreads the starts evenly over one pause: player 500 begins after 3.3 s, and the
            // players don't ask in step.
            await Task.Delay(pause * place / Players);
            var watch = Stopwatch.StartNew();
            // Starting at the player's own place mixes the kinds of request: player 0 begins with
            // entry 0, player 10 with entry 1.
            for (var i = place; watch.Elapsed < PlayingTime; i++)
            {
                var asked = Stopwatch.GetTimestamp();
                // The list holds functions, so each turn sends a newly built request.
                await player.Ask(MinuteOfPlay[i % MinuteOfPlay.Length]());
                times.Add(Stopwatch.GetElapsedTime(asked).TotalMilliseconds);
                // The pause begins after the answer, so slow answers also lower the number of
                // requests.
                await Task.Delay(pause);
            }

            return times;
        }
    }

    /// <summary>
    /// Reading the first line of output blocks until the service has printed its address, so
    /// callers can connect at once. The caller owns the process and has to kill it before deleting
    /// the folder.
    /// </summary>
    internal static Process Start(string folder, out string address)
    {
        var service = Process.Start(new ProcessStartInfo(LocalService.ProgramPath, ["--data", folder, "--unlimited"]) { RedirectStandardOutput = true })!;
        address = service.StandardOutput.ReadLine()!;
        return service;
    }
}
