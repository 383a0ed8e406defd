using MorlenConnector;

namespace BrastelApi;

/// <summary>What the game reads its remote configuration from; each setting is the JSON of a record.</summary>
public sealed class SettingsPersistedData(IPersistence files) : PersistedData<SettingsData>(files, "settings")
{
    /// <summary>Some settings are read at every turn, and the log needs to hear of each only once.</summary>
    private readonly HashSet<SettingsPropertyData> damaged = [];

    public IEnumerable<string> PropertyKeys => Get()?.PropertyKeys ?? [];

    public bool HasProperties => Get() is { HasProperties: true };

    /// <summary>The type's default when the setting is missing or can't be read.</summary>
    public T? GetClientProperty<T>(string key)
    {
        if (Get()?.GetSetting(key) is not { } setting)
        {
            return default;
        }

        try
        {
            return setting.GetValue<T>();
        }
        catch (Exception error)
        {
            if (damaged.Add(setting))
            {
                Base.Log.Error($"[Settings] Can't use the setting '{key}': {error.Message}");
            }

            return default;
        }
    }

    /// <summary>A stored false or 0 counts as missing too.</summary>
    public T GetClientProperty<T>(string key, T def) =>
        GetClientProperty<T>(key) is { } value && !EqualityComparer<T>.Default.Equals(value, default) ? value : def;

    public bool HasClientProperty(string key) => Get()?.GetSetting(key) != null;

    public string? TryGetClientPropertyRaw(string key) => Get()?.GetSetting(key)?.Value is { Length: > 0 } text ? text : null;

    public void Set(Settings reply) => UpdateData(data => data.Set(reply));
}
