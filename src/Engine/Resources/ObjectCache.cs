/*
 * Pools objects so that one given back is reused before another is made. HandOut takes the oldest
 * entry of the inactive queue, or calls a maker when the queue is empty, and lists the result as
 * active; ReturnInstance moves it back. The base class hands out nothing and ignores returns,
 * leaving both to the generic pool.
 */
using Engine;

namespace KOV.Framework.Resources;

/// <summary>Remembers which resources are out and which came back.</summary>
public class ObjectCacheBase
{
    protected Queue<object> InactivePool { get; } = new();

    protected List<object?> ActivePool { get; } = [];

    public int NumActive => ActivePool.Count;

    public int NumInactive => InactivePool.Count;

    public bool HasInactive => InactivePool.Count > 0;

    public bool IsInActivePool(object instance) => ActivePool.Contains(instance);

    public bool IsInInActivePool(object instance) => InactivePool.Contains(instance);

    public virtual void ReturnInstance<T>(T instance) where T : class { }

    public virtual T? GetResource<T>() where T : class => null;

    public virtual T? GetResource<T>(string path) where T : class => null;
}

/// <summary>A pool of one kind: returned instances are handed out again, the oldest first.</summary>
public sealed class ObjectCache<TPooled> : ObjectCacheBase where TPooled : class
{
    public override void ReturnInstance<T>(T instance)
    {
        // What matches no active entry is ignored, so an instance listed once isn't queued again
        // by a second return.
        if (ActivePool.Remove(instance))
        {
            InactivePool.Enqueue(instance);
        }
    }

    public override T? GetResource<T>() where T : class => HandOut(Activator.CreateInstance<TPooled>) as T;

    /// <summary>
    /// The path matters only when nothing is waiting; otherwise a returned instance goes out,
    /// whatever path it was loaded from.
    /// </summary>
    public override T? GetResource<T>(string path) where T : class => HandOut(() => Shipped.Load<TPooled>(path)) as T;

    private object? HandOut(Func<object?> make)
    {
        var instance = InactivePool.TryDequeue(out var returned) ? returned : make();
        ActivePool.Add(instance);
        return instance;
    }
}
