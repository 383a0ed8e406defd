using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A reply whose last copy the client keeps, so that the service can answer "still good".</summary>
public abstract class CachedResponse
{
    public const string Fresh = "OK";
    public const string StillGood = "CACHE_OK";

    /// <summary><see cref="Fresh"/> or empty: complete and worth keeping. Anything unknown is used but not kept.</summary>
    public string? status { get; set; } = "";

    public string? cacheKey { get; set; }

    public string? cacheTimestamp { get; set; }

    /// <summary>Tells this record from others of its type.</summary>
    [JsonIgnore]
    public abstract object CacheIdentifier { get; }

    [JsonIgnore]
    public bool IsCacheOk => status == StillGood;

    /// <summary>Runs before the record itself is kept, for those that hold other cached records.</summary>
    public virtual void ExtraCache(IResponseCache cache)
    {
    }
}

/// <summary>The client's store of last copies, as far as the records themselves need it.</summary>
public interface IResponseCache
{
    /// <summary>Keeps a fresh reply, or brings the stored copy when the reply says it is still good.</summary>
    T? DoCache<T>(CachedResponse response) where T : CachedResponse;
}
