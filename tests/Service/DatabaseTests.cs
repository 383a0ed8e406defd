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
        var changes = Enumerable.Range(0, 300).Select(i => database.Change(tables =>
        {
            tables.Wallets.Add(player, 1, 1);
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

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
