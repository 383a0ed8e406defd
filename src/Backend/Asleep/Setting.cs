namespace BrastelApi;

/// <summary>One of the service's settings, read when it is first there and the same from then on.</summary>
public sealed class Setting<T>(string key, SettingsPersistedData settingsData) where T : class
{
    private T? setting;

    public T? Get() => setting ??= settingsData.Get()?.GetSetting(key)?.GetValue<T>();

    public T Get(T def) => Get() ?? def;
}
