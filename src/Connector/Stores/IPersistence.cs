namespace MorlenConnector;

/// <summary>A place for named values.</summary>
public interface IPersistence
{
    /// <summary>The value, or <paramref name="def"/> when there is none that can be read.</summary>
    T? Get<T>(string key, T? def = default);

    /// <summary>The value's JSON text as it was stored, or null.</summary>
    string? GetRaw(string key);

    /// <summary>Says whether the value was kept; a failure leaves the old one in place.</summary>
    bool Put(string key, object? value, bool memoryOnly = false);

    void PutWithException(string key, object? value);

    bool Remove(string key);

    bool Contains(string key);

    List<string> Keys();
}
