using System.Collections;
using Base;

namespace KOV.Core.Utils.Caching;

/// <summary>Serves one value from a cache while it is fresh, and fetches it otherwise, never twice at the same time.</summary>
public abstract class CacheManager<T>(float refreshInterval, string tag) : IDisposable where T : class, new()
{
    protected const float DefaultRefreshInterval = 10;

    private double lastRefresh = double.NegativeInfinity;
    private Promise<T>? refreshPromise;

    public float RefreshIntervalSeconds { get; set; } = refreshInterval;

    public bool IsTimeToRefresh => Clock.Current.RealTime - lastRefresh >= RefreshIntervalSeconds;

    /// <summary>Forgets the refresh under way, which goes on by itself.</summary>
    public void Dispose()
    {
        refreshPromise = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>Whoever asks while a refresh is under way gets the promise of that one. An empty answer is passed on, but not kept.</summary>
    protected Promise<T> Get(Func<Promise<T>>? refresh, Func<T?>? read, Action<T>? write, bool forceRefresh)
    {
        if (refreshPromise is { IsPending: true })
        {
            return refreshPromise;
        }

        var cached = read?.Invoke();
        if (IsValid(cached) && (refresh == null || !(forceRefresh || IsTimeToRefresh)))
        {
            return Promise<T>.Resolved(cached!);
        }

        if (refresh == null)
        {
            return Promise<T>.Rejected(new InvalidOperationException(tag + " - The refreshPromise is null and there's no cached data"));
        }

        lastRefresh = Clock.Current.RealTime;
        refreshPromise = refresh().Then(fresh =>
        {
            if (IsValid(fresh))
            {
                write?.Invoke(fresh);
            }
        });
        refreshPromise.Finally(() => Log.Info(tag + " - Finished refreshing"));
        return refreshPromise;
    }

    private static bool IsValid(T? value) => value is ICollection collection ? collection.Count > 0 : value != null;
}
