using System.Text.Json.Serialization;

/// <summary>Who may see a happening, and where its rules are.</summary>
public sealed class HappeningCustomData
{
    internal static readonly Version Earliest = new(0, 0);
    internal static readonly Version Latest = new(int.MaxValue, int.MaxValue);

    public int MinimumLevel { get; set; }

    /// <summary>On the progression road, the level that unlocks this takes the place of <see cref="MinimumLevel"/>.</summary>
    public string? RoadUnlockKey { get; set; }

    public string? MinimumVersion { get; set; }

    public string? MaximumVersion { get; set; }

    /// <summary>The name of the settings document that holds the event's content.</summary>
    public string? ApplicationSetting { get; set; }

    /// <summary>Mini-game events with the same one go on where the last left off.</summary>
    public string? ProgressId { get; set; }

    [JsonIgnore]
    public Version MinimumVersionParsed => field ??= Parse(MinimumVersion, "MinVersion") ?? Earliest;

    [JsonIgnore]
    public Version MaximumVersionParsed => field ??= Parse(MaximumVersion, "MaxVersion") ?? Latest;

    private static Version? Parse(string? text, string bound)
    {
        if (!Version.TryParse(text, out var version) && !string.IsNullOrEmpty(text))
        {
            Log.Error($"[{nameof(HappeningCustomData)}]: Unable to parse {bound} ({text}) from HappeningCustomData");
        }

        return version;
    }
}
