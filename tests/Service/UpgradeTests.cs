/*
 * Checks that a store is brought up to date without loss, or refused untouched. Upgrade.Run
 * applies a list of migrations to the file at StorePath, and Database opens such a file; the tests
 * prepare it with Execute, run one of the two and look at the file afterwards. The first test goes
 * through a whole service instead and reads an old store's content over the wire.
 */
using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;
using Service.Documents;
using Service.Store;

namespace Service.Tests;

public sealed class UpgradeTests : IDisposable
{
    /// <summary>
    /// A step that Migration.All lacks; its name also ends the name of the copy, StorePath plus
    /// ".before-999-next".
    /// </summary>
    private static readonly Migration Next = new("999-next", "alter table players add column motto text");

    private readonly string folder = Directory.CreateTempSubdirectory("store-").FullName;

    private string StorePath => Path.Combine(folder, "service.db");

    [Fact]
    public async Task TheVeryFirstStoreOpensWithAllItsPlayers()
    {
        await using var service = await TestService.Start();
        // Restart runs this between stopping and starting, so the file is swapped while the
        // service doesn't hold it.
        await service.Restart(() =>
        {
            File.Delete(service.StorePath);
            Execute(service.StorePath, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "first-store.sql")));
        });
        using var asa = new TestClient(service.Address, service.Secrets) { DeviceId = "device of Åsa" };
        await asa.Register();

        Assert.Equal(1, asa.Id);
        Assert.Equal(50, await asa.Balance(10));
        Assert.Equal("Bert", (await asa.Ask(new RequestListFriends())).users!.Single().userNameForTag);
        var chat = await asa.Ask(new ChatRequests.RequestGetChatThread { chatThreadId = 1 });
        Assert.Equal(("hello", 2), (chat.MessagesList!.Single().Message, chat.MessagesList!.Single().SenderUserId));
        var documents = await asa.Ask(new RequestReadUserStateBatched([new(asa.Id, UserStates.PublicReadWrite, null, null)]));
        Assert.Equal("{\"level\":7}", documents.BatchedResponse!.Single().Data);
        var board = await asa.Ask(
            new LeaderboardRequests.RequestGetLeaderboardPosition { fullLeaderboardId = "totalscore:default/all_time/0" });
        Assert.Equal((2, 2), (board.positions!.entry!.rank, board.leaderboardInfo!.size));
    }

    [Fact]
    public void AStepIsTakenOnceAfterACopyAndWholeOrNotAtAll()
    {
        Upgrade.Run(StorePath, Migration.All);
        Execute(StorePath, "insert into players (username, searchName, created) values ('a', 'a', 0)");
        // The first statement is sound and the second fails. Had the new column stayed, the next
        // run would fail on adding it again.
        Assert.Throws<SqliteException>(() => Upgrade.Run(StorePath, [.. Migration.All, Next with { Sql = Next.Sql + "; nonsense" }]));

        Upgrade.Run(StorePath, [.. Migration.All, Next]);
        Upgrade.Run(StorePath, [.. Migration.All, Next]);
        Assert.Equal(1, Execute(StorePath, "update players set motto = 'here'"));
        // The copy must still hold the player inserted above, so the update touches one row.
        Upgrade.Run(StorePath + ".before-999-next", Migration.All);
        Assert.Equal(1, Execute(StorePath + ".before-999-next", "update players set created = 1"));
    }

    [Theory]
    [InlineData("insert into migrations values ('999-next')", "newer version")]
    [InlineData("alter table players drop column locale", "players.locale")]
    [InlineData(null, "emptied")]
    public void AStoreThatCantBeServedIsRefusedAndLeftAlone(string? damage, string reason)
    {
        Upgrade.Run(StorePath, Migration.All);
        if (damage == null)
        {
            // SQLite takes a file of zero bytes for a new, empty database, so the loss has to be
            // noticed before it is opened as one.
            File.WriteAllBytes(StorePath, []);
        }
        else
        {
            Execute(StorePath, damage);
        }

        var before = File.ReadAllBytes(StorePath);
        Assert.Contains(reason, Record.Exception(() => new Database(StorePath))!.Message);
        Assert.Equal(before, File.ReadAllBytes(StorePath));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static int Execute(string path, string sql)
    {
        // Without pooling the file is closed with the connection, so it can be read or deleted
        // right after.
        using var store = new SqliteConnection($"Data Source={path};Pooling=False");
        return store.Execute(sql);
    }
}
