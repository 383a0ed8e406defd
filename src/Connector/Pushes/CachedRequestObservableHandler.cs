/*
 * Adds a cache to the request handler at two steps. Before a request goes out, the keys of the
 * held copy are put on it; when a reply comes in, only one that brings content is stored through
 * MorlenCache and passed to the receiver.
 */
namespace MorlenConnector;

/// <summary>Names the copy it holds when it asks, and passes on only what is new.</summary>
public sealed class CachedRequestObservableHandler<T, TR>(
    QueueExecutor queueExecutor,
    MorlenCache morlenCache,
    ClientPushHandler clientPushHandler,
    ObservablePath prefix,
    RequestObservableHandler<T, TR>.RequestGenerator? requestGenerator,
    RequestObservableHandler<T, TR>.ResponseReceiver? responseReceiver,
    CachedRequestObservableHandler<T, TR>.CacheReceiver? cacheReceiver,
    float? minimumNotifyInSec = null)
    : RequestObservableHandler<T, TR>(queueExecutor, clientPushHandler, prefix, requestGenerator, responseReceiver, minimumNotifyInSec)
    where T : CacheableRequest<TR>
    where TR : CachedResponse, new()
{
    private CacheReceiver? cacheReceiver = cacheReceiver;

    /// <summary>Brings the copy held for a path, if any.</summary>
    public delegate TR? CacheReceiver(ObservablePath path);

    /// <summary>
    /// Replaces the receiver given to the constructor; with null, no held copy is found.
    /// </summary>
    public CachedRequestObservableHandler<T, TR> SetCacheRecivier(CacheReceiver? receiver)
    {
        cacheReceiver = receiver;
        return this;
    }

    public TR? GetCachedEntry(ObservablePath path) => cacheReceiver?.Invoke(path);

    protected override T GenerateRequest(RequestGenerator generator, ObservablePath path)
    {
        var request = base.GenerateRequest(generator, path);
        // The argument is null when no copy is held for the path.
        request.CopyCacheKeys(GetCachedEntry(path));
        return request;
    }

    protected override void ReceiveResponse(ResponseReceiver receiver, ObservablePath path, TR? response)
    {
        // A null reply does not match this pattern either, so the receiver hears nothing of it,
        // just as with a confirmed copy.
        if (response is { IsCacheOk: false })
        {
            // As IsCacheOk is false here, DoCache returns this very response, after storing it if
            // its status is Fresh or empty.
            receiver(path, morlenCache.DoCache<TR>(response));
        }
    }
}
