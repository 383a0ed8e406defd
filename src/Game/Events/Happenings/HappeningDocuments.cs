using System.Text.Json;
using System.Text.Json.Nodes;
using BrastelApi.Happenings;
using MorlenConnector;

/// <summary>The custom data and the contents of one kind's happenings. A broken one is left out, and told of once.</summary>
internal sealed class HappeningDocuments(string owner, Type contentType)
{
    private readonly Dictionary<string, HappeningCustomData> customDatas = [];
    private readonly Dictionary<string, object> contents = [];
    private readonly HashSet<string> complaints = [];

    public HappeningCustomData? CustomDataOf(HappeningData happening) => customDatas.GetValueOrDefault(happening.Id ?? "");

    /// <summary>Stays what it was when first read, so that no rule changes under a running match.</summary>
    public object? ContentOf(HappeningData happening) => contents.GetValueOrDefault(happening.Id ?? "");

    /// <summary>Reads the documents of a new list, and gives back the happenings that can be played.</summary>
    public List<HappeningData> Read(IEnumerable<HappeningData> happenings)
    {
        var ids = new HashSet<string>();
        var sound = new List<HappeningData>();
        foreach (var happening in happenings)
        {
            var fault = happening.Id is { Length: > 0 } id && ids.Add(id) ? Read(id, happening.CustomJson) : "It has no id of its own.";
            if (fault == null)
            {
                sound.Add(happening);
            }
            else if (complaints.Add(happening.Id + fault))
            {
                Log.Error($"[{owner}]: The happening '{happening.Name}' ({happening.Id}) is left out. {fault}");
            }
        }

        return sound;
    }

    private string? Read(string id, string? customJson)
    {
        try
        {
            if (WireJson.Read<HappeningCustomData>(customJson ?? "null") is not { ApplicationSetting: { } setting } customData)
            {
                return "Its custom data names no content.";
            }

            customDatas[id] = customData;
            if (contents.ContainsKey(id))
            {
                return null;
            }

            if (ClientProperties.Get<JsonNode?>(setting, null)?.Deserialize(contentType, WireJson.Options) is not { } content)
            {
                return $"Unable to find matching content under the setting name '{setting}'.";
            }

            var fault = EventContentFaults.Find(content, customData);
            if (fault == null)
            {
                contents[id] = content;
            }

            return fault;
        }
        catch (JsonException error)
        {
            return error.Message;
        }
    }
}
