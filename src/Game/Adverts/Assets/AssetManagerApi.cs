/*
 * Hands out one shared Asset per address and brings its content in from the disk or the net.
 * GetAssets needs a successful Init, and passes each address to GetAsset, which looks in memory
 * first and starts Fetch for a new one. Fetch tries the stored bytes, then a download, and ends in
 * Arrived or Failed. The asset's Status steers all this: Undefined starts a fetch, Downloading
 * prevents a second one, Ready and Error are answered at once.
 */
using Kov.Core.Utils;

namespace Kov.Core.AssetManager;

public interface IAssetManagerApi
{
    bool HasInitializeError { get; }

    bool IsInitialized { get; }

    void Init(AssetManagerConfig config);

    /// <summary>Fetches now what will be wanted later.</summary>
    void WarmupAssets(IEnumerable<string> urls);

    /// <param name="callback">Hears of each that is ready or has failed, but not of one that was on its way already.</param>
    List<Asset> GetAssets(IEnumerable<string> urls, Action<Asset>? callback = null);
}

/// <summary>Files from the net: from memory, else from the disk, else fetched, and never twice at once.</summary>
public sealed class AssetManagerApi(IAssetDownloader downloader, IDiskPersistence disk) : IAssetManagerApi
{
    private readonly Dictionary<string, Asset> memory = [];
    private readonly Dictionary<AssetType, AssetHandler> handlers = new()
    {
        [AssetType.Image] = new ImageAssetHandler(),
        [AssetType.Text] = new TextAssetHandler(),
    };

    private FileType fileType;

    public AssetManagerApi() : this(new AssetDownloader(), new DiskPersistence(new FileSystem(), new DateTimeCore()))
    {
    }

    public AssetManagerException? InitializeError { get; private set; }

    public bool HasInitializeError => InitializeError != null;

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// After a success further calls are ignored, even with another config. A failure is kept in
    /// InitializeError and leaves IsInitialized false, so Init can be tried again.
    /// </summary>
    public void Init(AssetManagerConfig config)
    {
        if (IsInitialized)
        {
            return;
        }

        try
        {
            (InitializeError, fileType) = (null, config.FileType);
            disk.Init(config.AssetManagerPath, config.MaxFiles, AssetManagerUtils.GetFileNameSearchRegex(fileType));
            IsInitialized = true;
        }
        catch (AssetManagerException error)
        {
            InitializeError = error;
        }
    }

    public void WarmupAssets(IEnumerable<string> urls) => GetAssets(urls);

    /// <summary>
    /// Repeated addresses give one asset and one callback. Before Init the list is empty and the
    /// callback hears nothing.
    /// </summary>
    public List<Asset> GetAssets(IEnumerable<string> urls, Action<Asset>? callback = null) =>
        IsInitialized ? [.. urls.Distinct().Select(url => GetAsset(url, callback))] : [];

    private Asset GetAsset(string url, Action<Asset>? callback)
    {
        // A refused address comes back with the status Error and isn't remembered, so it is
        // examined anew at each request.
        var asset = memory.GetValueOrDefault(url) ?? AssetManagerUtils.CreateAsset(url, fileType, handlers);
        if (asset.Status == AssetStatus.Undefined)
        {
            asset.Status = AssetStatus.Downloading;
            // Must precede Fetch, which may fail before it returns: Failed would then find nothing
            // to remove, and the failed asset would stay in memory.
            memory[url] = asset;
            Fetch(asset, () => callback?.Invoke(asset));
        }
        else if (asset.Status != AssetStatus.Downloading)
        {
            callback?.Invoke(asset);
        }

        return asset;
    }

    private void Fetch(Asset asset, Action done)
    {
        var handler = handlers[asset.Type];
        if (disk.GetBytesFromFile(asset.Url) is { } stored)
        {
            // Stored bytes that can't be decoded are deleted and fetched anew; meanwhile the
            // status stays Downloading, so nobody hears of the first failure.
            downloader.Read(asset, handler, stored).Then(Arrived, _ =>
            {
                disk.DeleteFile(asset.Url);
                Download();
            });
        }
        else
        {
            Download();
        }

        void Download() => downloader.Download(asset, handler).Then(Arrived, Failed);

        void Arrived()
        {
            // Set before Arrival resolves, so that those who waited find the asset ready.
            asset.Status = AssetStatus.Ready;
            if (asset.Bytes is { Length: > 0 } bytes)
            {
                disk.SaveBytesToFile(asset.Url, bytes);
            }

            asset.Arrival.Resolve();
            done();
        }

        void Failed(Exception error)
        {
            asset.ErrorMessage = error is AssetManagerException
                ? error.Message
                : "Unexpected error in internal promise within AssetManager";
            asset.Status = AssetStatus.Error;
            // Forgetting the asset lets the next request for this address try again with a fresh
            // one.
            memory.Remove(asset.Url);
            asset.Arrival.Reject(error);
            done();
        }
    }
}
