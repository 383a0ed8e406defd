/*
 * Runs AssetManagerApi over a real temporary folder, with the test class itself as the downloader.
 * Download only hands out an open promise, so a test decides when a fetch succeeds or fails. Every
 * call of Open builds a new cache over the same folder, which plays the part of the next run of
 * the game. The manual clock makes the time stamps in the file names predictable.
 */
using Base;
using Kov.Core.AssetManager;
using Kov.Core.Utils;

namespace Game.Tests.Adverts;

public sealed class AssetCacheTests : IAssetDownloader, IDisposable
{
    private readonly World world = new World().Enter();
    private readonly ManualClock clock = new(new DateTime(2020, 1, 1, 0, 1, 0, DateTimeKind.Utc));
    private readonly string folder = Directory.CreateTempSubdirectory("quintle-test-").FullName;
    private readonly List<Promise> downloads = [];

    public AssetCacheTests()
    {
        world.Set<Clock>(clock);
        App.Current.DataFolder = folder;
    }

    private IEnumerable<string> Files =>
        Directory.GetFiles(Path.Combine(folder, "Assets", "Test")).Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal);

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    Promise IAssetDownloader.Download(Asset asset, AssetHandler handler)
    {
        // The bytes are in place before the promise resolves, so resolving it is all a test needs
        // to do to complete a fetch.
        asset.Bytes = [1, 2, 3];
        downloads.Add(new Promise());
        return downloads[^1];
    }

    Promise IAssetDownloader.Read(Asset asset, AssetHandler handler, byte[] stored) =>
        handler.Decode(asset, stored) ? Promise.Resolved() : Promise.Rejected(new AssetManagerException("damaged"));

    /// <summary>
    /// The name comes from the path alone: the query is dropped, a leading id is joined with a
    /// dash, escaped slashes cannot lead out of the folder, and é is written as %c3%a9.
    /// </summary>
    [Theory]
    [InlineData("https://a.example/6f9619ff-8b86-4d01-b42d-00cf4fc964ff/Notes.TXT?alt=media", "6f9619ff-8b86-4d01-b42d-00cf4fc964ff-Notes.TXT@60")]
    [InlineData("https://www.txts.example/notes.txt", "notes.txt@60")]
    [InlineData("https://a.example/..%2F..%2Fcafé.txt", "caf%c3%a9.txt@60")]
    public void What_was_fetched_is_found_again_by_the_next_run(string url, string file)
    {
        Open().WarmupAssets([url]);
        downloads.Single().Resolve();

        Assert.Equal([file], Files);
        // The new cache has seen no download, so Ready can only come from the file on disk.
        Assert.Equal(AssetStatus.Ready, Open().GetAssets([url]).Single().Status);
        Assert.Single(downloads);
    }

    [Fact]
    public void One_download_serves_all_and_a_failed_one_is_tried_again()
    {
        const string Url = "https://a.example/a.txt";
        var (cache, heard) = (Open(), new List<AssetStatus>());
        cache.GetAssets([Url, Url, "file:///a.txt", "https://a.example/a.exe"], asset => heard.Add(asset.Status));
        cache.GetAssets([Url], asset => heard.Add(asset.Status));
        // Single also proves that three requests for Url share one download, while the file
        // address and the .exe start none.
        downloads.Single().Reject(new AssetManagerException("gone"));
        Assert.Equal([AssetStatus.Error, AssetStatus.Error, AssetStatus.Error], heard);

        cache.WarmupAssets([Url]);
        Assert.Equal(2, downloads.Count);
    }

    [Fact]
    public void The_oldest_files_make_room_and_a_damaged_picture_is_fetched_anew()
    {
        var cache = Open();
        foreach (var name in new[] { "c", "a", "b" })
        {
            cache.WarmupAssets([$"https://a.example/{name}.png"]);
            downloads[^1].Resolve();
            clock.Advance(1);
        }

        // With room for two files, c@60 goes although its name sorts last: age decides, not the
        // alphabet.
        Assert.Equal(["a.png@61", "b.png@62"], Files);
        // The stored bytes 1, 2, 3 are no picture, so Read rejects them; the file is deleted and a
        // new download starts.
        Assert.Equal(AssetStatus.Downloading, Open().GetAssets(["https://a.example/a.png"]).Single().Status);
        Assert.Equal(["b.png@62"], Files);
    }

    private AssetManagerApi Open()
    {
        var cache = new AssetManagerApi(this, new DiskPersistence(new FileSystem(), new DateTimeCore()));
        cache.Init(new AssetManagerConfig("Test", FileType.Any, MaxFiles: 2));
        return cache;
    }
}
