using System.Collections;
using Base;
using BrastelApi;

namespace KOV.Core.Utils.Caching;

/// <summary>
/// Serves a value from this machine while it is fresh, and fetches it otherwise, never twice at the same time.
/// </summary>
public sealed class PersistenceCacheManager<T>(float refreshInterval, string tag) where T : class, new()
{
    private DateTime lastRefreshTime = DateTime.MinValue;
    private Promise<T>? refreshPromise;

    public float RefreshIntervalSeconds { get; set; } = refreshInterval;

    public bool IsTimeToRefresh => (Clock.Current.UtcNow - lastRefreshTime).Duration().TotalSeconds >= RefreshIntervalSeconds;

    /// <summary>Whoever asks while a refresh is under way gets the promise of that one. An empty answer is passed on, but not kept.</summary>
    public Promise<T> Get(Func<Promise<T>> refresh, PersistedData<T> cache, bool forceRefresh = false)
    {
        if (refreshPromise is { IsPending: true })
        {
            return refreshPromise;
        }

        var cached = cache.Get();
        if (IsValid(cached) && !forceRefresh && !IsTimeToRefresh)
        {
            return Promise<T>.Resolved(cached!);
        }

        lastRefreshTime = Clock.Current.UtcNow;
        refreshPromise = refresh().Then(fresh =>
        {
            if (IsValid(fresh))
            {
                cache.Set(fresh);
            }
        });
        refreshPromise.Finally(() => Log.Info(tag + " - Finished refreshing"));
        return refreshPromise;
    }

    private static bool IsValid(T? value) => value is ICollection collection ? collection.Count > 0 : value != null;
}
