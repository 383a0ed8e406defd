using System.Text.Json;
using BrastelApi;
using MorlenConnector;

/// <summary>The remote settings. Until the service has answered once, those that ship with the game hold.</summary>
public static class ClientProperties
{
    private static readonly Lazy<Dictionary<string, JsonElement>> Shipped = new(ReadShipped);

    /// <summary>The setting, or a default where it is missing or can't be read.</summary>
    public static T Get<T>(string key, T def)
    {
        if (Brastel.Instance?.Get<CommonMethods>()?.SettingsData is { HasProperties: true } settings)
        {
            return settings.GetClientProperty(key, def);
        }

        try
        {
            return Shipped.Value.TryGetValue(key, out var value) ? value.Deserialize<T>(WireJson.Options) ?? def : def;
        }
        catch (JsonException error)
        {
            Log.Error($"[ClientProperties] Can't use the setting '{key}': {error.Message}");
            return def;
        }
    }

    /// <summary>A setting as it ships with the game, whatever the service says.</summary>
    public static string? ShippedText(string key) => Shipped.Value.TryGetValue(key, out var value) ? JsonSerializer.Serialize(value) : null;

    private static Dictionary<string, JsonElement> ReadShipped()
    {
        var options = new JsonSerializerOptions { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        var settings = new Dictionary<string, JsonElement>();
        foreach (var file in Content.List("service/settings", "*.json"))
        {
            foreach (var (key, value) in Content.ReadJson<Dictionary<string, JsonElement>>(file, options) ?? [])
            {
                settings[key] = value;
            }
        }

        return settings;
    }
}
