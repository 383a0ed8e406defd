/*
 * Connects the refresh rules of CacheManager to a PersistedData store by handing over the store's
 * Get and Set as the ways to read and write.
 */
using Base;
using BrastelApi;

namespace KOV.Core.Utils.Caching;

/// <summary>Its cache is a value stored on this machine.</summary>
public sealed class PersistenceCacheManager<T>(float refreshInterval, string tag) : CacheManager<T>(refreshInterval, tag)
    where T : class, new()
{
    public PersistenceCacheManager(string tag) : this(DefaultRefreshInterval, tag)
    {
    }

    /// <summary>
    /// The refresh time and the pending promise belong to this manager, not to the store, so each
    /// store needs its own manager.
    /// </summary>
    public Promise<T> Get(Func<Promise<T>>? refresh, PersistedData<T> cache, bool forceRefresh = false) =>
        Get(refresh, cache.Get, cache.Set, forceRefresh);
}
