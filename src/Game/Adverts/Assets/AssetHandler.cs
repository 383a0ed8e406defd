/*
 * Turns the bytes of an image or a text into an asset's content, and new content back into bytes
 * for the disk. Download fetches the bytes and hands them to Read, which also serves bytes that
 * were stored. Read runs Decode and then ToStore in a task, while its coroutine waits and settles
 * the promise.
 */
using System.Text;
using MorlenConnector;

namespace Kov.Core.AssetManager;

/// <summary>Knows how one kind of file is fetched, read and written.</summary>
public abstract class AssetHandler
{
    public abstract Asset CreateAsset(AssetType type, string url, string fileExtension);

    /// <summary>
    /// Decode and ToStore cast without a test, so an asset must be of the class that this handler
    /// creates.
    /// </summary>
    public abstract bool ValidateType(Asset asset);

    /// <summary>Says whether the bytes became the asset's content.</summary>
    public abstract bool Decode(Asset asset, byte[] bytes);

    public IEnumerable<Wait?> Download(HttpExecutor http, Asset asset, Promise pending)
    {
        using var answer = http.Get(asset.Url, new Dictionary<string, string>());
        yield return Wait.Until(() => answer.Done);
        // Only a plain 200 counts; another status, even 206, rejects the promise.
        if (answer.Error || answer.Status != 200)
        {
            var reason = answer.ErrorMessage ?? $"HTTP {answer.Status}";
            pending.Reject(new AssetManagerException($" Failed to download asset at '{asset.Url}' - Error: '{reason}'"));
            yield break;
        }

        // Running Read inside this coroutine keeps the answer from being disposed until its body
        // has been decoded.
        foreach (var wait in Read(asset, answer.Body, pending, isNew: true))
        {
            yield return wait;
        }
    }

    /// <summary>Beside the game: a poster takes longer to read and write than a frame lasts.</summary>
    /// <param name="isNew">It also gets the bytes that go to the disk.</param>
    public IEnumerable<Wait?> Read(Asset asset, byte[] bytes, Promise pending, bool isNew)
    {
        var reading = Task.Run(() =>
        {
            if (!Decode(asset, bytes))
            {
                throw new AssetManagerException($"Could not get texture content image asset after download finished for url: '{asset.Url}'");
            }

            // Stored bytes leave this null, so that what came from the disk isn't written there
            // again.
            asset.Bytes = isNew ? ToStore(asset) : null;
        });
        yield return Wait.Until(() => reading.IsCompleted);
        // What the task threw, such as a failed Decode, arrives wrapped in an AggregateException;
        // the promise gets the inner error.
        if (reading.Exception?.InnerException is { } error)
        {
            pending.Reject(error);
        }
        else
        {
            pending.Resolve();
        }
    }

    /// <summary>Null for what stays in memory only.</summary>
    protected abstract byte[]? ToStore(Asset asset);
}

public sealed class ImageAssetHandler : AssetHandler
{
    /// <summary>
    /// A "jpg" is compressed anew at quality 75, so the disk doesn't hold the bytes that were
    /// fetched. A "tga" or "exr" gives null and stays in memory only.
    /// </summary>
    public static byte[]? Encode(string? fileExtension, PictureFile texture) => fileExtension switch
    {
        "jpg" or "jpeg" => texture.ToJpeg(75),
        "png" => texture.ToPng(),
        _ => null,
    };

    public override Asset CreateAsset(AssetType type, string url, string fileExtension) => new ImageAsset(type, url, fileExtension);

    public override bool ValidateType(Asset asset) => asset is ImageAsset;

    public override bool Decode(Asset asset, byte[] bytes) => (((ImageAsset)asset).Texture = PictureFile.TryDecode(bytes)) != null;

    protected override byte[]? ToStore(Asset asset) => Encode(asset.FileExtension, ((ImageAsset)asset).Texture!);
}

public sealed class TextAssetHandler : AssetHandler
{
    public override Asset CreateAsset(AssetType type, string url, string fileExtension) => new TextAsset(type, url, fileExtension);

    public override bool ValidateType(Asset asset) => asset is TextAsset;

    /// <summary>
    /// Can't fail on bad bytes: UTF-8 decoding puts a replacement character in their place.
    /// </summary>
    public override bool Decode(Asset asset, byte[] bytes)
    {
        ((TextAsset)asset).Text = Encoding.UTF8.GetString(bytes);
        return true;
    }

    protected override byte[] ToStore(Asset asset) => Encoding.UTF8.GetBytes(((TextAsset)asset).Text!);
}
