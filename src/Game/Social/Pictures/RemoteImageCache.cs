using System.Globalization;
using BrastelApi;
using Kov.Core.Utils;
using MorlenConnector;

/// <summary>
/// Players' own pictures: the most recent ones in memory, the others in files, each fetched at most once a day. An
/// address comes from another player's account, so only the service is ever asked.
/// </summary>
public sealed class RemoteImageCache
{
    private const int LargestFile = 2 << 20;

    /// <summary>The one that was used longest ago comes first.</summary>
    private readonly OrderedDictionary<string, PictureFile> memory = [];
    private readonly Dictionary<string, Action<PictureFile>?> downloads = [];
    private readonly PictureFolder files = new(Path.Combine(App.Current.DataFolder, "ImgCache"));
    private Task<PictureFile?> reading = Task.FromResult<PictureFile?>(null);
    private string? myKey;

    public static RemoteImageCache Instance => World.Current.Get<RemoteImageCache>();

    /// <summary>Enough for a list of friends to be drawn again without the disk.</summary>
    public int MemoryCacheSize { get; set; } = 100;

    public int FileCacheSize { get => files.Size; set => files.Size = value; }

    /// <summary>Whether a picture that has arrived will be there in a moment.</summary>
    public bool IsReading => !reading.IsCompleted;

    private static string DateKey => ServerTimeUtil.GetServerTime().Date.ToString(PictureFolder.DateForm, CultureInfo.InvariantCulture);

    public static string EncodeURL(string url, string dateKey) => $"{url.Replace(" ", "").Replace('/', '_')}?{dateKey}";

    /// <summary>A drawing, so one serves for both sizes.</summary>
    public static PictureFile GetDefaultImage(bool smallImage) => Faces.Guest;

    /// <summary>The picture if it is at hand. Otherwise null, and the callback gets it later, if it comes.</summary>
    /// <param name="isMe">The player's own is never thrown out.</param>
    public PictureFile? GetImage(string url, Action<PictureFile>? callback, bool forceUpdate = false, bool isMe = false)
    {
        var key = EncodeURL(url, DateKey);
        myKey = isMe ? key : myKey;
        if (forceUpdate)
        {
            RemoveImage(url);
        }
        else if ((memory.GetValueOrDefault(key) ?? LoadImageFromFile(url, key)) is { } held)
        {
            AddToMemCache(key, held);
            return held;
        }

        DownLoadImage(url, callback, key);
        return null;
    }

    public void RemoveImage(string url)
    {
        var key = EncodeURL(url, DateKey);
        memory.Remove(key);
        DeleteImageFromFile(key);
    }

    /// <summary>Photos only, and none that a game wouldn't have sent: it could ask for any amount of memory.</summary>
    private static PictureFile? Decode(byte[]? bytes) =>
        bytes is { Length: <= LargestFile } and ([0xFF, 0xD8, ..] or [0x89, (byte)'P', ..])
            ? PictureFile.TryDecode(bytes, UserImageUpload.LargestSide)
            : null;

    private static bool IsAtTheService(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address)
        && Uri.TryCreate(Brastel.Instance?.QueueExecutor.ApiUrl, UriKind.Absolute, out var service)
        && address.AbsoluteUri.StartsWith(service.AbsoluteUri, StringComparison.Ordinal);

    private PictureFile? LoadImageFromFile(string url, string key)
    {
        RemoveOldCachedImages(url, key);
        return Decode(files.Read(key));
    }

    private void RemoveOldCachedImages(string url, string key)
    {
        var anyDay = EncodeURL(url, "");
        foreach (var old in memory.Keys.Where(other => other.StartsWith(anyDay, StringComparison.Ordinal) && other != key).ToList())
        {
            memory.Remove(old);
            DeleteImageFromFile(old);
        }
    }

    private void DeleteImageFromFile(string key)
    {
        if (key != myKey)
        {
            files.Delete(key);
        }
    }

    private void AddToMemCache(string key, PictureFile picture)
    {
        memory.Remove(key);
        memory.Add(key, picture);
        while (memory.Count > MemoryCacheSize && memory.Keys.FirstOrDefault(other => other != myKey) is { } oldest)
        {
            memory.Remove(oldest);
        }
    }

    private void DownLoadImage(string url, Action<PictureFile>? callback, string key)
    {
        if (!IsAtTheService(url))
        {
            Log.Info("[RemoteImageCache] A picture that doesn't lie at the service is left out.");
        }
        else if (!downloads.TryAdd(key, callback))
        {
            downloads[key] += callback;
        }
        else
        {
            Log.Info("Starting download");
            Brastel.Instance!.Get<PictureMethods>()!.Download(url).Then(result => { CoroutineRunner.Run(Read(url, key, result)); });
        }
    }

    /// <summary>Beside the game, one after the other: a list of strangers may bring many at once.</summary>
    private IEnumerable<Wait?> Read(string url, string key, UserImageGetResult result)
    {
        var mine = reading = reading.ContinueWith(_ => Decode(result.ProfileImage), TaskScheduler.Default);
        yield return Wait.Until(() => mine.IsCompleted);
        downloads.Remove(key, out var waiting);
        if (mine is { IsCompletedSuccessfully: true, Result: { } picture })
        {
            AddToMemCache(key, picture);
            files.Write(key, result.ProfileImage!, spared: myKey);
            waiting.Raise("[RemoteImageCache] picture", picture);
        }
        else
        {
            Log.Info(result.ProfileImage == null ? $"Downloader error: {result.ErrorMessage}" : "Couldn't load image");
            RemoveImage(url);
        }
    }
}
