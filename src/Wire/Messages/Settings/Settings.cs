namespace MorlenConnector;

/// <summary>The documents by which the service steers the game: one JSON text a key.</summary>
public sealed class Settings : Response
{
    public List<SettingProperty>? properties { get; set; }

    /// <summary>The service's clock at this answer, in milliseconds since 1970.</summary>
    public long timestamp { get; set; }

    public double mainRefreshTime { get; set; }

    public double chatRefreshTime { get; set; }

    public string? adConfig { get; set; }

    public List<BannerCampaign>? bannerCampaigns { get; set; }

    public SettingProperty? GetProperty(string key) => properties?.Find(property => property.key == key);

    public sealed class SettingProperty
    {
        public string? key { get; set; }

        /// <summary>JSON text.</summary>
        public string? value { get; set; }

        public bool ToBool() => value != null && bool.Parse(value);

        public T? GetValue<T>() => value == null ? default : WireJson.Read<T>(value);
    }

    public sealed class BannerCampaign
    {
        public string? foreignKey { get; set; }

        public string? name { get; set; }

        public int frequency { get; set; }

        public string? config { get; set; }
    }
}
