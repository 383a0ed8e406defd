/*
 * Holds the last settings reply in a form that is stored as JSON. Set copies a reply into it,
 * GetSetting finds a single setting by its key, and that setting's GetValue turns its text into
 * the type the caller wants. The underscored JSON names are the stored format, so changing one
 * makes files already written lose that value.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The settings that the service gave last.</summary>
public sealed class SettingsData
{
    /// <summary>
    /// JsonInclude is needed because the serializer otherwise passes over a private property and
    /// would neither store nor restore the list.
    /// </summary>
    [JsonPropertyName("_properties"), JsonInclude]
    private List<SettingsPropertyData> Properties { get; set; } = [];

    /// <summary>The service's clock when it answered, in milliseconds since 1970.</summary>
    [JsonPropertyName("_timestamp"), JsonInclude]
    public long Timestamp { get; private set; }

    [JsonPropertyName("_mainRefreshTime"), JsonInclude]
    public double MainRefreshTime { get; private set; }

    [JsonPropertyName("_chatRefreshTime"), JsonInclude]
    public double ChatRefreshTime { get; private set; }

    [JsonPropertyName("_adConfig"), JsonInclude]
    public string? AdConfig { get; private set; }

    [JsonPropertyName("_bannerCampaigns"), JsonInclude]
    public List<BannerCampaignData> BannerCampaigns { get; private set; } = [];

    /// <summary>
    /// Worked out from Properties, so it is kept out of the stored JSON.
    /// </summary>
    [JsonIgnore]
    public IEnumerable<string> PropertyKeys => Properties.Select(property => property.Key);

    [JsonIgnore]
    public bool HasProperties => Properties.Count > 0;

    public SettingsPropertyData? GetSetting(string key) => Properties.Find(property => property.Key == key);

    /// <summary>Lists that the reply leaves out stay as they were.</summary>
    public void Set(Settings reply)
    {
        Timestamp = reply.timestamp;
        MainRefreshTime = reply.mainRefreshTime;
        ChatRefreshTime = reply.chatRefreshTime;
        AdConfig = reply.adConfig;
        if (reply.properties is { } properties)
        {
            // An empty list in the reply does clear the settings; only a null one is skipped. The
            // new records equal old ones with the same key and text, so a set of settings still
            // recognises them after a refetch.
            Properties = [.. properties.Select(property => new SettingsPropertyData(property.key ?? "", property.value))];
        }

        if (reply.bannerCampaigns is { } campaigns)
        {
            BannerCampaigns = [.. campaigns.Select(campaign =>
                new BannerCampaignData(campaign.foreignKey, campaign.name, campaign.frequency, campaign.config))];
        }
    }
}

/// <summary>One setting: a JSON text under a name.</summary>
public sealed record SettingsPropertyData(
    [property: JsonPropertyName("_key")] string Key,
    [property: JsonPropertyName("_value")] string? Value)
{
    /// <summary>A null in a record or a list counts as left out, so that it can't take the place of a default.</summary>
    public T? GetValue<T>() => Value!.Contains("null", StringComparison.Ordinal)
        ? WithoutNulls(JsonNode.Parse(Value)).Deserialize<T>(WireJson.Options)
        : JsonSerializer.Deserialize<T>(Value, WireJson.Options);

    /// <summary>
    /// Rebuilds the tree without its nulls: {"a":null,"b":[1,null]} becomes {"b":[1]}. GetValue
    /// comes here whenever the text contains "null", even inside a string, and such a string comes
    /// out unchanged. Plain values are cloned because a JsonNode that already has a parent can't be
    /// put into another one.
    /// </summary>
    private static JsonNode? WithoutNulls(JsonNode? node) => node switch
    {
        JsonArray list => new JsonArray([.. list.Where(entry => entry != null).Select(WithoutNulls)]),
        JsonObject record => new JsonObject(record.Where(member => member.Value != null)
            .Select(member => KeyValuePair.Create(member.Key, WithoutNulls(member.Value)))),
        _ => node?.DeepClone(),
    };
}

public sealed record BannerCampaignData(
    [property: JsonPropertyName("_foreignKey")] string? ForeignKey,
    [property: JsonPropertyName("_name")] string? Name,
    [property: JsonPropertyName("_frequency")] int Frequency,
    [property: JsonPropertyName("_config")] string? Config);
