using System.Text.Json.Serialization;

namespace Global;

/// <summary>A player, a bot or a guide as screens show them.</summary>
public sealed class DisplayUser
{
    public string DisplayName { get; set; } = "";

    /// <summary>With the tag, as in "Anna#0042".</summary>
    public string Username { get; set; } = "";

    public string? Tag { get; set; }

    /// <summary>What stands before the tag, and friends have to look for: a guest keeps the word of the first start's language.</summary>
    [JsonIgnore]
    public string NameBeforeTag => Tag == null ? DisplayName : Username.Split('#')[0];

    public long ID { get; set; }

    /// <summary>A shipped portrait, for those who have no picture of their own.</summary>
    public string? ImageSprite { get; set; }

    public string? ImageURL { get; set; }

    public QvPublicUserStateData? PublicWriteData { get; set; }
}
