namespace MorlenConnector;

/// <summary>Tells the service which copy of the reply the client holds.</summary>
public class CacheableRequest<T> : Request<T> where T : class, new()
{
    public string? status { get; set; }

    public string? cacheKey { get; set; }

    public string? cacheTimestamp { get; set; }

    public CacheableRequest<T> CopyCacheKeys(CachedResponse? copy)
    {
        if (copy != null)
        {
            cacheKey = copy.cacheKey;
            cacheTimestamp = copy.cacheTimestamp;
        }

        return this;
    }
}
