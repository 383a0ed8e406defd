using BrastelApi;
using Kov.Core.Utils;

namespace Kov.Core.AssetManager;

public interface IAssetDownloader
{
    Promise Download(Asset asset, AssetHandler handler);

    /// <summary>Takes the content from bytes that were stored.</summary>
    Promise Read(Asset asset, AssetHandler handler, byte[] stored);
}

/// <summary>Fetches over the line that the game has to its service, whatever scene comes and goes meanwhile.</summary>
public sealed class AssetDownloader : IAssetDownloader
{
    public Promise Download(Asset asset, AssetHandler handler)
    {
        var pending = new Promise(asset.Url);
        if (!handler.ValidateType(asset) || Brastel.Instance is not { } client)
        {
            return Promise.Rejected(new AssetManagerException($"'{asset.Url}' can't be fetched by {handler.GetType().Name}."));
        }

        CoroutineRunner.Run(handler.Download(client.QueueExecutor.Executor, asset, pending));
        return pending;
    }

    public Promise Read(Asset asset, AssetHandler handler, byte[] stored)
    {
        var pending = new Promise(asset.Url);
        CoroutineRunner.Run(handler.Read(asset, stored, pending, isNew: false));
        return pending;
    }
}
