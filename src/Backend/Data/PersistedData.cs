using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>One value that is kept in memory and in a file of its own, and tells when it changes.</summary>
public class PersistedData<T>(IPersistence files, string fileName) where T : new()
{
    private T? data;
    private bool hasAttemptedFileRead;
    private bool isSetLocally;
    private bool fileWriteSucceed = true;

    /// <summary>Raised with the new value before it is taken.</summary>
    public event Action<T>? OnBeforeUpdate;

    public event Action<T>? OnUpdated;

    public T? Get()
    {
        // After a failed write the file may hold an older value than the memory.
        if (!hasAttemptedFileRead && fileWriteSucceed)
        {
            data = Load(files, fileName);
            hasAttemptedFileRead = true;
            isSetLocally |= !IsDefault(data);
        }

        return isSetLocally ? data : default;
    }

    public T Get(T def) => Get() is { } value && !IsDefault(value) ? value : def;

    public T GetOrCreateNew() => Get() is { } value && !IsDefault(value) ? value : new T();

    /// <summary>The stored JSON text, whatever the memory holds.</summary>
    public string? GetRaw() => files.GetRaw(fileName);

    public bool IsSet() => !IsDefault(Get()) && isSetLocally;

    public void Set(T newData)
    {
        OnBeforeUpdate.Raise("[PersistedData] before an update", newData);
        data = newData;
        fileWriteSucceed = files.Put(fileName, ToStore(newData));
        isSetLocally = true;
        OnUpdated.Raise("[PersistedData] update", newData);
    }

    public void UpdateData(Action<T> change)
    {
        var value = GetOrCreateNew();
        change(value);
        Set(value);
    }

    public void ClearMemory() => data = default;

    public void ClearFile() => files.Remove(fileName);

    public virtual void ClearMemoryAndFile()
    {
        ClearMemory();
        ClearFile();
    }

    protected virtual T? Load(IPersistence files, string fileName) => files.Get<T>(fileName);

    /// <summary>What goes to the file in place of the value.</summary>
    protected virtual object? ToStore(T value) => value;

    private static bool IsDefault(T? value) => EqualityComparer<T>.Default.Equals(value, default);
}
