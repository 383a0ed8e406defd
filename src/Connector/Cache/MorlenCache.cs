namespace MorlenConnector;

/// <summary>The last copies of replies that the service can confirm as still good.</summary>
public sealed class MorlenCache(IPersistence persistence) : IResponseCache
{
    private readonly Dictionary<Type, CacheSerializer> cacheSerializers = [];
    private readonly Dictionary<Type, TypeProxyCacheSerializerV2> cacheSerializersV2 = [];

    public static string GenerateCacheKey(Type type, object identifier) => $"cache_{type.Name}_{identifier}";

    public static string GenerateCacheKey(CachedResponse response) => GenerateCacheKey(response.GetType(), response.CacheIdentifier);

    public T? DoCache<T>(CachedResponse response) where T : CachedResponse
    {
        if (response.IsCacheOk)
        {
            return GetCacheEntry<T>(response.CacheIdentifier);
        }

        if (response.status is CachedResponse.Fresh or "")
        {
            response.ExtraCache(this);
            PutCacheEntry(response);
        }

        return (T)response;
    }

    /// <summary>As <see cref="DoCache"/>, and fails when the copy that the service confirms is no longer held.</summary>
    public T DoCacheOrFail<T>(CachedResponse response) where T : CachedResponse =>
        DoCache<T>(response)
        ?? throw new InvalidOperationException($"The service confirmed '{GenerateCacheKey(response)}', which is no longer held.");

    public void PutCacheEntry(CachedResponse response)
    {
        if (cacheSerializers.TryGetValue(response.GetType(), out var plain))
        {
            // As it would come back from its file, so that it reads the same before and after a restart.
            var fields = WireJson.Read<Dictionary<string, object?>>(WireJson.Write(plain.Serialize(response, this)));
            persistence.Put(GenerateCacheKey(response), fields);
        }
        else if (cacheSerializersV2.TryGetValue(response.GetType(), out var serializer))
        {
            serializer.PutEntry(response.CacheIdentifier, response);
        }
        else
        {
            persistence.Put(GenerateCacheKey(response), response);
        }
    }

    public T? GetCacheEntry<T>(object identifier) where T : class
    {
        var key = GenerateCacheKey(typeof(T), identifier);
        if (cacheSerializers.TryGetValue(typeof(T), out var plain))
        {
            return persistence.Get<Dictionary<string, object?>>(key) is { } fields ? (T?)(object?)plain.DeSerialize(fields, this) : null;
        }

        return cacheSerializersV2.TryGetValue(typeof(T), out var serializer) ? (T?)serializer.GetEntry(identifier) : persistence.Get<T>(key);
    }

    public void ClearCacheEntry<T>(object identifier) => persistence.Remove(GenerateCacheKey(typeof(T), identifier));

    /// <summary>Stores replies of one type as plain fields. It comes before a serializer of the second form.</summary>
    public void RegisterCacheSerializer(Type type, CacheSerializer serializer) => cacheSerializers[type] = serializer;

    /// <summary>Stores replies of one type in a form of their own.</summary>
    public void RegisterCacheSerializerV2<TSerialized, TDeserialized>(ICacheSerializerV2<TSerialized, TDeserialized> serializer)
        where TDeserialized : CachedResponse =>
        cacheSerializersV2[typeof(TDeserialized)] = new TypeProxyCacheSerializerV2(
            identifier => serializer.Deserialize(persistence.Get<TSerialized>(GenerateCacheKey(typeof(TDeserialized), identifier)), this),
            (identifier, response) => persistence.Put(
                GenerateCacheKey(typeof(TDeserialized), identifier), serializer.Serialize((TDeserialized)response, this)));

    public void Clear()
    {
        foreach (var key in persistence.Keys())
        {
            persistence.Remove(key);
        }
    }

    private sealed record TypeProxyCacheSerializerV2(Func<object, object?> GetEntry, Action<object, CachedResponse> PutEntry);
}

/// <summary>Turns a reply into any object, and that object's fields back into the reply.</summary>
public interface CacheSerializer
{
    object Serialize(CachedResponse response, MorlenCache cache);

    CachedResponse? DeSerialize(Dictionary<string, object?> fields, MorlenCache cache);
}

/// <summary>Turns a reply into what is stored of it, and back.</summary>
public interface ICacheSerializerV2<TSerialized, TDeserialized>
{
    TSerialized Serialize(TDeserialized response, MorlenCache cache);

    /// <summary>Also asked when nothing is stored.</summary>
    TDeserialized? Deserialize(TSerialized? stored, MorlenCache cache);
}
