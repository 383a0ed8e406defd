using System.Text.Json;
using MorlenConnector;

/// <summary>A record or list of the local save, stored as a JSON text. A damaged one is set aside and begins anew.</summary>
internal class SavedJson<T>(string key) where T : class, new()
{
    private T? value;
    private string? written;

    public T Value => value ??= Load();

    /// <summary>False before the first save, and after a damaged one was set aside.</summary>
    public bool IsStored => Value != null && LocalStore.Current.Contains(key);

    protected string Key => key;

    /// <summary>Writes only what has changed, so that callers may save whenever they like.</summary>
    public void Save(T newValue)
    {
        value = newValue;
        var text = WireJson.Write(newValue);
        if (text != written)
        {
            written = LocalStore.Current.Put(key, text) ? text : null;
        }
    }

    protected virtual T Read(string text) => WireJson.ReadOrNew<T>(text);

    private T Load()
    {
        if (LocalStore.Current.Get<string>(key) is not { Length: > 0 } text)
        {
            LocalStore.SetAsideUnreadable(key);
            return new T();
        }

        try
        {
            return Read(text);
        }
        catch (JsonException error)
        {
            LocalStore.SetAside(key, error.Message);
            return new T();
        }
    }
}

/// <summary>Records by their ids. A damaged one takes no other with it.</summary>
internal sealed class SavedRecords<TId, T>(string key) : SavedJson<Dictionary<TId, T>>(key) where TId : notnull
{
    protected override Dictionary<TId, T> Read(string text)
    {
        var records = new Dictionary<TId, T>();
        var damage = new List<string>();
        foreach (var (id, record) in WireJson.Read<Dictionary<TId, JsonElement>>(text) ?? [])
        {
            try
            {
                records[id] = record.Deserialize<T>(WireJson.Options) ?? throw new JsonException("It is empty.");
            }
            catch (JsonException error)
            {
                damage.Add($"'{id}': {error.Message}");
            }
        }

        if (damage.Count > 0)
        {
            LocalStore.SetAside(Key, $"Kept {records.Count}, lost {string.Join(", ", damage)}");
            Save(records);
        }

        return records;
    }
}
