using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A player as others see them.</summary>
public class User : CachedResponse
{
    public long userId { get; set; }

    public string? username { get; set; }

    /// <summary>The chosen display name.</summary>
    public string? userNameForTag { get; set; }

    /// <summary>The digits shown after "#".</summary>
    public string? userNameDigitTag { get; set; }

    /// <summary>JSON text that the game reads only.</summary>
    public string? publicClientReadState { get; set; }

    /// <summary>JSON text that the player's game writes.</summary>
    public string? publicClientReadWriteState { get; set; }

    public List<int>? applications { get; set; }

    public int avatarId { get; set; }

    public string? facebookId { get; set; }

    public bool useFacebookImage { get; set; }

    public int avatarId2 { get; set; }

    /// <summary>Where the player's own picture lies.</summary>
    public string? applicationAvatarUrl { get; set; }

    public bool banned { get; set; }

    public string? usernameStripped => username?.Replace("\r", "").Replace("\n", "");

    [JsonIgnore]
    public override object CacheIdentifier => userId;

    public string GetTag() => userNameDigitTag == null ? "#0000" : "#" + userNameDigitTag;

    public T GetPublicClientReadState<T>() where T : new() => WireJson.ReadOrNew<T>(publicClientReadState);

    public T GetPublicClientReadWriteState<T>() where T : new() => WireJson.ReadOrNew<T>(publicClientReadWriteState);
}
