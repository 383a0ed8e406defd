using BrastelApi.Singleton;

namespace KOV.Framework.Resources;

/// <summary>Keeps one pool of resources for each key.</summary>
public sealed class ResourceController : Singleton<ResourceController>
{
    private readonly Dictionary<string, ObjectCacheBase> _objectCache = [];

    /// <summary>The resource at a path, or null when there is none.</summary>
    public T? GetResource<T>(string key) where T : class => GetCache<ObjectCache<T>>(key).GetResource<T>(key);

    /// <summary>The pool of a key; the first request decides what it holds.</summary>
    public ObjectCacheBase GetCache<TCache>(string key) where TCache : ObjectCacheBase, new()
    {
        if (!_objectCache.TryGetValue(key, out var cache))
        {
            _objectCache[key] = cache = new TCache();
        }

        return cache;
    }
}
