using System.Text.Json;
using Base;
using MorlenConnector;

/// <summary>One value of the local save: read when first asked for, then kept in memory.</summary>
internal sealed class SavedValue<T>(string key, T initial)
{
    private bool isLoaded;
    private T? value;

    public T Value
    {
        get
        {
            if (!isLoaded)
            {
                Hold(LocalStore.Current.Get(key, initial) ?? initial);
            }

            return value!;
        }
    }

    /// <summary>Keeps the value in memory even if it can't be written.</summary>
    public void Save(T newValue)
    {
        Hold(newValue);
        LocalStore.Current.Put(key, newValue);
    }

    /// <summary>Changes the value in memory only.</summary>
    public void Hold(T newValue)
    {
        isLoaded = true;
        value = newValue;
    }
}

/// <summary>A record or list of the local save, stored as a JSON text.</summary>
internal class SavedJson<T>(string key) where T : class, new()
{
    private T? value;

    public T Value => value ??= LocalStore.Current.Get<string>(key) is { Length: > 0 } text ? Read(text) : new T();

    public void Save(T newValue)
    {
        value = newValue;
        LocalStore.Current.Put(key, WireJson.Write(newValue));
    }

    protected virtual T Read(string text)
    {
        try
        {
            return WireJson.Read<T>(text) ?? new T();
        }
        catch (JsonException error)
        {
            SetAside(text, $"'{key}'", error);
            return new T();
        }
    }

    /// <summary>Keeps what can't be read under another name, because the next save replaces it.</summary>
    protected void SetAside(string text, string what, JsonException error)
    {
        Log.Error($"[SaveDataManager]: The saved {what} can't be read and was set aside: {error.Message}");
        LocalStore.Current.Put(key + ".damaged", text);
    }
}

/// <summary>Records by their ids. One that can't be read takes no other with it.</summary>
internal sealed class SavedRecords<TId, T>(string key) : SavedJson<Dictionary<TId, T>>(key) where TId : notnull
{
    protected override Dictionary<TId, T> Read(string text)
    {
        var records = new Dictionary<TId, T>();
        Dictionary<TId, JsonElement> stored;
        try
        {
            stored = WireJson.Read<Dictionary<TId, JsonElement>>(text) ?? [];
        }
        catch (JsonException error)
        {
            SetAside(text, "records", error);
            return records;
        }

        foreach (var (id, record) in stored)
        {
            try
            {
                if (record.Deserialize<T>(WireJson.Options) is { } read)
                {
                    records[id] = read;
                }
            }
            catch (JsonException error)
            {
                SetAside(text, $"record '{id}'", error);
            }
        }

        return records;
    }
}
