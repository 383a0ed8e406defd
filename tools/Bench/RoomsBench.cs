/*
 * Compares refresh times in a small and a crowded store, then lets 5000 duels play against a
 * service in a process of its own. For the first part Settle gives one player ten real rooms and
 * fills the store up by SQL. For the second, pairs meet, both sides listen, and the duels play in
 * staggered turns while the listeners collect times in shared bags. An empty server is timed
 * alongside, to show how much of the waiting comes from the busy machine itself.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Base;
using Dapper;
using MorlenConnector;
using Service.Store;

namespace Bench;

/// <summary>How long a round takes to reach the opponent while thousands play, and what a full store costs a refresh.</summary>
public static class RoomsBench
{
    private const int Duels = 5000;
    private const int Lanes = 32;
    private const int Rounds = 2;
    private const int FewRooms = 100;
    private const int ManyRooms = 100_000;
    private const int OwnRooms = 10;

    private const string OthersRooms =
        """
        insert into rooms
            with recursive numbers (n) as (select 1 union all select n + 1 from numbers where n < @count)
            select lower(hex(randomblob(16))), template, gameType, finished, created, updated, changed, latestCommand, due, null, 'other', state
            from numbers, (select * from rooms limit 1);
        insert into seats select id, 1000000 + (rooms.rowid + value) % 20000, value, 0, @ForNow, null
            from (select rowid, id from rooms where seed = 'other') as rooms, (select 0 as value union select 1)
        """;

    /// <summary>How long a player thinks about a word.</summary>
    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(30);

    public static IEnumerable<string> Run()
    {
        using var world = new World().Enter();
        // An iterator over IEnumerable cannot await, so it blocks on the result.
        yield return CompareStores().Result;

        var folder = Directory.CreateTempSubdirectory("bench-").FullName;
        using var service = ServiceBench.Start(folder, out var address);
        try
        {
            yield return PlayTogether(service, address, WireSecrets.Load(Path.Combine(folder, LocalService.SecretsFile))).Result;
        }
        finally
        {
            // The process must be gone before its data folder is deleted, and the finally block
            // sees to that even if the measurement throws.
            service.Kill();
            service.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static async Task<string> CompareStores()
    {
        await using var small = await Town.Found(10);
        await using var large = await Town.Found(10);
        var (one, other) = (await Settle(small, FewRooms), await Settle(large, ManyRooms));
        List<double> few = [], many = [];
        for (var turn = 0; turn < 500; turn++)
        {
            // Both stores are asked in turns, so that a passing disturbance hits both medians
            // alike.
            few.Add(await GrowthBench.Time(() => one.Ask(new RequestMultiplayerRefresh())));
            many.Add(await GrowthBench.Time(() => other.Ask(new RequestMultiplayerRefresh())));
        }

        var (amongFew, amongMany) = (GrowthBench.Median(few), GrowthBench.Median(many));
        return string.Create(
            CultureInfo.InvariantCulture,
            $"a refresh of {OwnRooms} rooms among {ManyRooms} against {FewRooms}: {amongMany / amongFew:0.00} ({amongMany:0.00} ms to {amongFew:0.00})");
    }

    private static async Task<BenchClient> Settle(Town town, int rooms)
    {
        var player = await town.Join();
        for (var i = 0; i < OwnRooms; i++)
        {
            // These rooms also serve as the pattern that OthersRooms copies, so they have to come
            // first.
            await BenchDuellist.Meet(player, await town.Join());
        }

        using var store = new Database(town.StorePath);
        // The real rooms count towards the total: 90 copies are added for 100 rooms.
        await store.Change(tables => tables.Connection.Execute(OthersRooms, new { count = rooms - OwnRooms, Seat.ForNow }));
        return player;
    }

    private static async Task<string> PlayTogether(Process service, string address, WireSecrets secrets)
    {
        using var over = new CancellationTokenSource();
        ConcurrentBag<double> told = [], seen = [];
        ConcurrentBag<(BenchDuellist One, BenchDuellist Other)> duels = [];
        // At most 32 pairs join at a time. Both players listen from here until over is cancelled.
        await Parallel.ForAsync(0, Duels, new ParallelOptions { MaxDegreeOfParallelism = Lanes }, async (_, _) =>
        {
            var (one, other) = (await BenchClient.Join(address, secrets), await BenchClient.Join(address, secrets));
            var room = await BenchDuellist.Meet(one, other);
            duels.Add((await Seat(one), await Seat(other)));

            Task<BenchDuellist> Seat(BenchClient player) => BenchDuellist.Listening(player, room, told, seen, over.Token);
        });

        // What the meeting itself has stirred up must be over first.
        await Task.Delay(TimeSpan.FromSeconds(5));
        await using var bare = await BareServer.Start();
        // Taken only now, so that joining and meeting don't count towards the cores.
        var (begun, worked) = (Stopwatch.GetTimestamp(), service.TotalProcessorTime);
        // The starts are spread over half a pace, 3 ms apart: duel 2500 begins after 7.5 s. So
        // 5000 duels with a round every 15 s make an even 333 rounds a second.
        var playing = Task.WhenAll(duels.Select((duel, place) => Play(duel.One, duel.Other, Pace / 2 * place / Duels)));
        var beside = new BenchClient(bare.Address, duels.First().One.Client);
        ConcurrentBag<double> empty = [];
        while (!playing.IsCompleted)
        {
            // The numbers are the sizes of what is sent and answered, as in ServiceBench.Compare.
            empty.Add(await GrowthBench.Time(() => beside.Exchange(700, 1200)));
            await Task.Delay(20);
        }

        // The task is complete already; awaiting it brings up the exception of a duel that failed.
        await playing;
        // Process keeps the values it has read until Refresh, which must therefore come before
        // memory and processor time are taken.
        service.Refresh();
        // Bytes become megabytes by the shift; 120 s of processor time within 60 s are 2.0 cores.
        var (memory, cores) = (service.WorkingSet64 >> 20, (service.TotalProcessorTime - worked) / Stopwatch.GetElapsedTime(begun));
        await over.CancelAsync();
        return string.Create(
            CultureInfo.InvariantCulture,
            $"""
            {Duels} duels, {2 * Duels / Pace.TotalSeconds:0} rounds a second, {told.Count} of {2 * Duels * Rounds} told, {memory} MB, {cores:0.0} cores; median and 99 of 100:
              from a round sent to the opponent told {Spread(told)}
              to the opponent's refresh answered {Spread(seen)}
              an empty endpoint meanwhile {Spread(empty)}
            """);
    }

    /// <summary>In turns, so that every push can be told from the echo of a player's own round.</summary>
    private static async Task Play(BenchDuellist one, BenchDuellist other, TimeSpan start)
    {
        await Task.Delay(start);
        for (var move = 0; move < 2 * Rounds; move++)
        {
            // The clock starts before the round is sent, so a round that takes 2 s leaves 13 s of
            // waiting and the rhythm holds.
            var thinking = Task.Delay(Pace / 2);
            // Moves 0 to 3 are round 0 of one, round 0 of other, round 1 of one and round 1 of
            // other.
            await (move % 2 == 0 ? one.Play(move / 2, other) : other.Play(move / 2, one));
            await thinking;
        }
    }

    private static string Spread(IEnumerable<double> times)
    {
        // Needs at least one time. Of 20,000 sorted times, entries 10,000 and 19,800 are given.
        var all = times.Order().ToList();
        return string.Create(CultureInfo.InvariantCulture, $"{all[all.Count / 2]:0.0} and {all[all.Count * 99 / 100]:0.0} ms");
    }
}
