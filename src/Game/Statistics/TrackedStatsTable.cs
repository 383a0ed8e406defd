using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Serialization;
using MorlenConnector;

/// <summary>The statistics that have goals: achievements, and those from which the goals of the day are drawn.</summary>
public sealed class TrackedStatsTable
{
    internal static readonly JsonSerializerOptions Indented = new(WireJson.Options) { WriteIndented = true };

    /// <summary>Reaching a goal in a match is shown after it.</summary>
    public bool CompletedNotificationsEnabled { get; set; }

    public Dictionary<string, TrackedStatInfo> TrackedStats { get; } = [];

    /// <summary>The document that was taken over last.</summary>
    [JsonIgnore]
    public string ImportData { get; private set; } = "";

    /// <summary>The whole table as a document.</summary>
    [JsonIgnore]
    public string ExportData => JsonSerializer.Serialize(this, Indented);

    /// <summary>Lays a settings document over the table: what it doesn't name stays, and so does all if it can't be read.</summary>
    public void Import(string? serverTrackedStatsTableJson)
    {
        ImportData = serverTrackedStatsTableJson ?? "";
        try
        {
            ImportSettings();
        }
        catch (JsonException error)
        {
            TableCheck.Report($"[TrackedStatsTable] Can't use the setting: {error.Message}");
        }
    }

    public TrackedStatInfo? GetTrackedStatInfo(string? statName) => TrackedStats.GetValueOrDefault(statName ?? "");

    public bool HasTrackedStatInfo(string? statName, [NotNullWhen(true)] out TrackedStatInfo? trackedStatInfo) =>
        (trackedStatInfo = GetTrackedStatInfo(statName)) != null;

    private void ImportSettings()
    {
        if (ImportData.Length == 0 || WireJson.Read<Document>(ImportData) is not { } document)
        {
            return;
        }

        CompletedNotificationsEnabled = document.CompletedNotificationsEnabled ?? CompletedNotificationsEnabled;
        foreach (var (name, info) in document.TrackedStats ?? [])
        {
            if (info is { Levels.Length: > 0 })
            {
                TrackedStats[name] = info;
            }
            else
            {
                TableCheck.Report($"[TrackedStatsTable] '{name}' has no levels and is left out.");
            }
        }
    }

    private sealed record Document(bool? CompletedNotificationsEnabled, Dictionary<string, TrackedStatInfo?>? TrackedStats);
}
