/*
 * Checks two promises of the data folder, each in a fresh temporary directory: saved secrets can
 * be put back, and the database files are closed to other users.
 */
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("data-").FullName;

    [Fact]
    public void AFriendsCopyReplacesLostSecrets()
    {
        var path = Path.Combine(folder, LocalService.SecretsFile);
        var copy = Certificate.NameInSecrets(folder);
        File.Delete(path);
        Assert.NotEqual(copy.SharedKey, Certificate.NameInSecrets(folder).SharedKey);
        copy.Save(path);
        // Nothing is asserted here: the test passes if Load accepts the restored secrets without
        // throwing.
        Certificate.Load(folder, Certificate.NameInSecrets(folder)).Dispose();
    }

    [Fact]
    public async Task TheStoreIsPrivateAlsoInAnOpenFolder()
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        using var database = new Database(Path.Combine(folder, "service.db"));
        // The change makes sure that there is something on disk, and the database stays open so
        // that files SQLite keeps beside it are checked too.
        await database.Change(tables => tables.Players.Add("somebody", 0));
        foreach (var file in Directory.GetFiles(folder))
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
