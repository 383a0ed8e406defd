using Dapper;
using Service.Store;

namespace Service.Tests;

public sealed class DatabaseTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store-").FullName;

    [Fact]
    public async Task ChangesThatGoTogetherFailAlone()
    {
        using var database = new Database(Path.Combine(folder, "test.db"));
        var player = await database.Change(tables => tables.Players.Add("somebody", 0));
        // ToList asks for all 300 changes before any is awaited, so that many are pending at once,
        // and keeps their tasks, as the list is gone through twice.
        var changes = Enumerable.Range(0, 300).Select(i => database.Change(tables =>
        {
            tables.Wallets.Add(player, 1, 1);
            // The throw comes after the coin was added, so the failed change must also take its
            // coin back. It hits 0, 3, up to 297, which is 100 changes, and leaves 200 coins.
            if (i % 3 == 0)
            {
                throw new InvalidOperationException();
            }
        })).ToList();
        await Task.WhenAll(changes.Where((_, i) => i % 3 != 0));
        foreach (var failed in changes.Where((_, i) => i % 3 == 0))
        {
            await Assert.ThrowsAsync<InvalidOperationException>(() => failed);
        }

        Assert.Equal(200, database.Read(tables => tables.Wallets.Of(player)[1]));
    }

    /// <summary>Else removing one row reads the whole of another table, while all changes wait.</summary>
    [Fact]
    public void EveryColumnThatNamesAnotherRowLeadsAnIndex()
    {
        using var database = new Database(Path.Combine(folder, "test.db"));
        Assert.Empty(database.Read(tables => tables.Connection.Query<string>(
            """
            select tables.name || '.' || reference."from" from sqlite_schema as tables, pragma_foreign_key_list(tables.name) as reference
            where tables.type = 'table' and reference.seq = 0
                and not exists (select 1 from pragma_table_info(tables.name) where name = reference."from" and pk = 1)
                and not exists (select 1 from pragma_index_list(tables.name) as indexes, pragma_index_info(indexes.name) as columns
                    where columns.seqno = 0 and columns.name = reference."from")
            """)));
    }

    /// <summary>Else the copy that a player asks for lacks it.</summary>
    [Fact]
    public void WhateverIsKeptAboutAPlayerIsInTheirCopy()
    {
        string[] keysAndTraces = ["accountTokens", "attempts", "chatMembers", "chatThreads", "devices", "gifts", "passwords", "pushes", "sessions"];
        using var database = new Database(Path.Combine(folder, "test.db"));
        var known = string.Join(" ", PersonalData.Queries.Values);
        // A table that refers to players counts as covered when its name occurs in the text of the
        // queries. A new one must therefore get a query or be added to the list above, at its
        // alphabetical place, since the result is sorted.
        Assert.Equal(keysAndTraces, database.Read(tables => tables.Connection.Query<string>(
            """
            select distinct tables.name from sqlite_schema as tables, pragma_foreign_key_list(tables.name) as reference
            where tables.type = 'table' and reference."table" = 'players' and @known not like '%' || tables.name || '%' order by tables.name
            """,
            new { known })));
    }

    [Fact]
    public async Task RanksAreRightWhilePlayersComeClimbAndLeave()
    {
        const int players = 3000;
        var window = new StatisticWindow("", "all_time", 0);
        // The fixed seed makes a failure repeatable.
        var random = new Random(1);
        var rows = new Dictionary<long, StatisticRow>();
        using var database = new Database(Path.Combine(folder, "test.db"));
        await database.Change(tables =>
        {
            for (var i = 0; i < players; i++)
            {
                // Five values and three update times make 15 combinations for 3000 players, so
                // ranks depend heavily on how ties are broken.
                Score(tables, tables.Players.Add($"{i}", 0), random.Next(5));
            }

            Check(tables);
            rows.Keys.Where(id => rows[id].Value != 2).ToList().ForEach(id => Score(tables, id, random.Next(-500, 500)));
            Check(tables);
            // InOrder returns a finished list, so removing rows in the loop doesn't disturb it.
            // Places 1000, 1020, up to 2980 stay: 100 players, enough for Check, which reaches up
            // to index 55.
            foreach (var id in InOrder().Where((_, place) => place < 1000 || place % 20 != 0))
            {
                tables.Players.Remove(id);
                rows.Remove(id);
            }

            Check(tables);
        });

        // The order that the store must match: higher value first, then the earlier update, then
        // the lower id.
        List<long> InOrder() => [.. rows.Keys.OrderByDescending(id => rows[id].Value).ThenBy(id => rows[id].LastUpdate).ThenBy(id => id)];

        // Writes the row to the store and to the model in one step, so that the two can't drift
        // apart.
        void Score(Tables tables, long id, int value) => tables.Statistics.Write(
            id, 0, window, [rows[id] = new StatisticRow { Name = "score", Value = value, LastUpdate = random.Next(3), Ranked = true }]);

        void Check(Tables tables)
        {
            var order = InOrder();
            Assert.Equal(order.Count, tables.Rankings.Count(window, "score"));
            Assert.Equal(Enumerable.Range(1, order.Count), order.Select(id => (int)tables.Rankings.Of(id, window, "score")!.Rank));
            var own = tables.Rankings.Of(order[50], window, "score")!;
            var around = tables.Rankings.Above(own, 5, window, "score").Concat(tables.Rankings.Below(own, 5, window, "score"));
            // Ranks count from 1, so order[50] has rank 51. Five above are ranks 46 to 50, five
            // below are 52 to 56, both from the top down and without the player.
            Assert.Equal([.. order[45..50], .. order[51..56]], around.Select(player => player.PlayerId));
            Assert.All(around, player => Assert.Equal(order[(int)player.Rank - 1], player.PlayerId));
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
