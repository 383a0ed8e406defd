/*
 * Models a clan as it travels in JSON: a Clan holds its members, its chat and three dictionaries,
 * and the chat holds messages with their reactions. The attributes fix the wire names, so a
 * property can be renamed in C# without changing the message, but an attribute's text can't. The
 * dictionaries are JSON inside a string, so a reader has to parse them a second time.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A named group of players.</summary>
public sealed class Clan
{
    /// <summary>
    /// Deserializing goes through this constructor. With just the one below, the serializer would
    /// have to match a ClanId parameter to the long Id and fail.
    /// </summary>
    public Clan()
    {
    }

    /// <summary>
    /// Unwraps the id and leaves the rest at its defaults: new ClanId(7) gives Id 7, no name and an
    /// empty chat.
    /// </summary>
    public Clan(ClanId id) => Id = id.clanId;

    [JsonPropertyName("clanId")]
    public long Id { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    [JsonPropertyName("members")]
    public List<ClanMember>? Members { get; set; }

    [JsonPropertyName("leader")]
    public long Leader { get; set; }

    /// <summary>A JSON object that everybody may see.</summary>
    [JsonPropertyName("publicDictionary")]
    public string? PublicDictionary { get; set; }

    /// <summary>A JSON object for the members.</summary>
    [JsonPropertyName("clanDictionary")]
    public string? ClanDictionary { get; set; }

    /// <summary>A JSON object that the template fixes.</summary>
    [JsonPropertyName("staticDictionary")]
    public string? StaticDictionary { get; set; }

    /// <summary>
    /// Set on its own, not computed from Members, so code that changes the list has to set this as
    /// well.
    /// </summary>
    [JsonPropertyName("memberCount")]
    public int MemberCount { get; set; }

    [JsonPropertyName("maxMembers")]
    public int MaxMembers { get; set; }

    [JsonPropertyName("chat")]
    public ClanChat Chat { get; set; } = new();

    [JsonPropertyName("moderators")]
    public List<long>? Moderators { get; set; }

    /// <summary>What players who aren't members have asked for, each a JSON object.</summary>
    [JsonPropertyName("nonMemberActionList")]
    public List<string>? NonMemberActionList { get; set; }

    [JsonPropertyName("updated")]
    public long Updated { get; set; }

    [JsonPropertyName("created")]
    public long Created { get; set; }
}

/// <summary>0 means no clan.</summary>
public sealed record ClanId([property: JsonPropertyName("id")] long clanId = 0);

/// <summary>
/// Records compare by value, so Members.Contains(new ClanMember(7)) finds player 7.
/// </summary>
public sealed record ClanMember([property: JsonPropertyName("userId")] long UserId);

public sealed class ClanChat
{
    [JsonPropertyName("lastUpdate")]
    public long LastUpdateOfChat { get; set; }

    [JsonPropertyName("messages")]
    public List<ClanMessage> Messages { get; set; } = [];
}

public sealed record ClanMessage(
    [property: JsonPropertyName("senderUserId")] long SenderUserId,
    [property: JsonPropertyName("timestamp")] long Timestamp,
    [property: JsonPropertyName("message")] string? Message,
    [property: JsonPropertyName("reactions")] List<ClanMessageReaction>? Reactions);

/// <summary>
/// The wire spells the name "emojieId"; correcting it in the attribute would lose the value.
/// </summary>
public sealed record ClanMessageReaction(
    [property: JsonPropertyName("emojieId")] string? EmojiId,
    [property: JsonPropertyName("userId")] long UserId);
