/*
 * Keeps values in a dictionary by reference, without copying or serializing them, so whoever gets
 * an object shares it with the store. Derived stores can use it as their cache.
 */
namespace MorlenConnector;

/// <summary>Values that last as long as the program.</summary>
public class MemoryPersistence : IPersistence
{
    private Dictionary<string, object?> memcache = [];

    /// <summary>
    /// The default stands in for a missing key only. A value asked for as a type that it can't be
    /// cast to throws.
    /// </summary>
    public virtual T? Get<T>(string key, T? def = default) => memcache.TryGetValue(key, out var value) ? (T?)value : def;

    public virtual string? GetRaw(string key) => throw new NotImplementedException("TODO: add method to memory cache");

    public virtual bool Put(string key, object? value, bool memoryOnly = false)
    {
        memcache[key] = value;
        return true;
    }

    public virtual void PutWithException(string key, object? value) => Put(key, value);

    public virtual bool Remove(string key) => memcache.Remove(key);

    public virtual bool Contains(string key) => memcache.ContainsKey(key);

    public virtual List<string> Keys() => [.. memcache.Keys];

    public void ClearMemory() => memcache = [];
}
