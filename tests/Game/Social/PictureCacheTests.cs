/*
 * Checks how RemoteImageCache fetches pictures, keeps them in memory and on disk, and hands them
 * to the faces that show them. GetImage returns a picture it has at once. Otherwise it returns
 * null and calls back when the download is done, so the tests run some Steps between asking and
 * looking. Upload puts a real picture on the service first, and KillAndRestart leaves just the
 * files in ImgCache.
 */
using Base;
using BrastelApi;
using Engine;
using Game.Widgets;
using Global;

namespace Game.Tests.Social;

public sealed class PictureCacheTests : IDisposable
{
    private readonly TestGame game = new();

    private static RemoteImageCache Cache => RemoteImageCache.Instance;

    private string[] Files => Directory.GetFiles(Path.Combine(game.DataFolder, "ImgCache"));

    /// <summary>
    /// Counts by the exact text in the log, so a change to that message breaks the tests that use
    /// it.
    /// </summary>
    private static int Downloads => World.Current.Get<Log>().Recent.Count(line => line.Text == "Starting download");

    [Fact]
    public void APictureIsFetchedOnceADayAndOutlivesTheProgram()
    {
        var url = Upload();
        List<PictureFile> got = [];
        Assert.Null(Cache.GetImage(url, got.Add));
        // Asked again while the first download is still due: both callbacks must be served by that
        // one.
        Assert.Null(Cache.GetImage(url, got.Add));
        game.Steps(2);
        Assert.Equal([Cache.GetImage(url, null)!, got[0]], got);
        Assert.Equal(1, Downloads);

        game.Table.Skip(TimeSpan.FromDays(1));
        game.Steps();
        var yesterday = Assert.Single(Files);
        // A day later the old picture is no longer handed out. The new download replaces its file,
        // which is why one file remains under another name.
        Assert.Null(Cache.GetImage(url, null));
        game.Steps(2);
        Assert.NotEqual(yesterday, Assert.Single(Files));

        game.KillAndRestart();
        // There were no steps since the restart, so this picture can only come from the disk.
        Assert.Equal(64, Cache.GetImage(url, null)!.Size.Width);
    }

    [Fact]
    public void AGiantThatNoGameWouldSendIsNotRead()
    {
        var url = Upload();
        Cache.GetImage(url, null);
        game.Steps(2);
        // Puts a picture 1100 wide in place of the stored one. The restart empties the memory, so
        // the cache has to look at the file, reject it and fetch the picture again.
        File.WriteAllBytes(Assert.Single(Files), PictureFile.Of("objects/fox").Cut(1100, 64).ToJpeg());
        game.KillAndRestart();
        Assert.Null(Cache.GetImage(url, null));
        game.Steps(2);
        Assert.Equal(64, Cache.GetImage(url, null)!.Size.Width);
    }

    [Fact]
    public void TheOwnPictureStaysInMemoryHoweverOftenOthersAreFetched()
    {
        Cache.MemoryCacheSize = 2;
        var url = Upload();
        Cache.GetImage(url, null, isMe: true);
        game.Steps(2);
        var mine = Cache.GetImage(url, null);
        List<PictureFile> others = [];
        // "?a" is fetched three times and must keep one file. The last address has path steps and
        // 300 letters, which would not do as a file name as they stand.
        foreach (var other in new[] { "?a", "?a", "?a", "?b\\..\\" + new string('x', 300) })
        {
            Cache.GetImage(url + other, others.Add, forceUpdate: true);
            game.Steps(2);
        }

        Assert.Same(mine, Cache.GetImage(url, null));
        // Memory holds two pictures, the player's own and the latest. "?a" had to make room and
        // comes back from its file as a new object.
        Assert.NotSame(others[2], Assert.IsType<PictureFile>(Cache.GetImage(url + "?a", null)));
        Assert.Equal(3, Files.Length);
    }

    [Fact]
    public void NothingIsFetchedFromElsewhereAndWhatIsNoPictureIsNotHandedOn()
    {
        var service = Brastel.Instance!.QueueExecutor.ApiUrl;
        // The first four do not lie beneath the service's address and start no download. The last
        // two do, but bring no picture, so the callback must stay silent for them as well.
        foreach (var url in new[] { "file:///etc/passwd", "http://127.0.0.1:9/api/x", service + "../x", "no address", service, service + "pictures/none" })
        {
            Assert.Null(Cache.GetImage(url, _ => Assert.Fail(url)));
        }

        game.Steps(2);
        Assert.Equal(2, Downloads);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void APictureThatArrivesLateGoesOnlyToWhoStillShowsItsOwner()
    {
        var kim = new DisplayUser { ID = 99, DisplayName = "Kim", ImageURL = Upload() };
        var (waiting, reused, avatar) = (new Portrait(), new Portrait(), new Avatar());
        game.Stage.Root.Add(new SceneObject("Faces") { new SceneObject("A") { waiting }, new SceneObject("B") { reused }, new SceneObject("C") { avatar } });
        waiting.Show(kim);
        reused.Show(kim);
        // This portrait is given to somebody else before Kim's picture arrives. It must end with
        // the guest's face, while the other two get Kim's.
        reused.Show(new DisplayUser { ID = 98 });
        avatar.TrySetProfileImageFromDisplayUser(kim);
        game.Steps(2);

        var picture = Assert.IsType<PictureFile>(Cache.GetImage(kim.ImageURL, null));
        Assert.Equal([picture, Faces.Guest, picture], [waiting.File, reused.File, avatar.Object.Find<Portrait>()!.File]);
    }

    public void Dispose() => game.Dispose();

    private string Upload()
    {
        var upload = Brastel.Instance!.Get<PictureMethods>()!.Upload(PictureFile.Of("objects/fox").Cut(64, 64).ToJpeg());
        // The address exists only once the upload has been answered.
        game.Player.Until("the picture is taken", () => !upload.IsPending);
        return upload.Value;
    }
}
