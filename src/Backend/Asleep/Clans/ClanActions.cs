/*
 * Describes what can be done to a clan as small objects, which ClanMethods collects in lists and
 * hands to ClanRequests. Each class only picks its argument; NamedClanAction.Convert turns class
 * name and argument into the ClanApiInvocation. The records at the end fix the JSON shape of
 * arguments that have several fields or a bare id.
 */
using System.Text.Json.Serialization;
using MorlenConnector;
using static MorlenConnector.ClanRequests;

namespace BrastelApi.Clans;

/// <summary>Something that a player does to a clan.</summary>
public interface IActionInvocationConvertable
{
    ClanApiInvocation Convert();
}

/// <summary>The service knows an action by the name of its class. A text travels as it is, all else as JSON.</summary>
public abstract class NamedClanAction(object argument) : IActionInvocationConvertable
{
    /// <summary>
    /// The runtime class name is part of the protocol, so renaming a subclass changes what is sent.
    /// For example, MembershipKickout(42) becomes the action "MembershipKickout" with the argument
    /// {"id":42}, while a chat message goes out without JSON quotes.
    /// </summary>
    public ClanApiInvocation Convert() => new(new ClanAction(GetType().Name), argument as string ?? WireJson.Write(argument));
}

public sealed class ChatMessageSend(string message) : NamedClanAction(message);

public sealed class ChatMessageClientControlled(string message) : NamedClanAction(message);

/// <summary>
/// Time stamp and author together point out the message; messageUserId is the author of that
/// message, sent as senderUserId, not the one who reacts.
/// </summary>
public sealed class ChatMessageReaction(long messageTimeStamp, long messageUserId, string emojiId)
    : NamedClanAction(new MessageReaction(messageTimeStamp, messageUserId, emojiId));

public sealed class ChatMessageReactionRemove(long messageTimeStamp, long messageUserId, string emojiId)
    : NamedClanAction(new MessageReaction(messageTimeStamp, messageUserId, emojiId));

public sealed class ChatMessageRemove(long timeStamp, long sendingUserId) : NamedClanAction(new MessageToRemove(timeStamp, sendingUserId));

/// <summary>
/// The four dictionary updates carry the same kind of argument, so the class alone tells the
/// service which dictionary is meant and whether the update is additive.
/// </summary>
public sealed class ClanDictionaryUpdate(Dictionary<string, object?> update) : NamedClanAction(update);

public sealed class ClanDictionaryUpdateAdditive(Dictionary<string, object?> update) : NamedClanAction(update);

public sealed class PublicDictionaryUpdate(Dictionary<string, object?> update) : NamedClanAction(update);

public sealed class PublicDictionaryUpdateAdditive(Dictionary<string, object?> update) : NamedClanAction(update);

public sealed class LeadershipHandover(long newLeader) : NamedClanAction(new MemberUserId(newLeader));

public sealed class MembershipKickout(long memberToKick) : NamedClanAction(new MemberUserId(memberToKick));

public sealed class ModeratorPromote(long moderatorUserId) : NamedClanAction(new MemberUserId(moderatorUserId));

public sealed class ModeratorDemote(long moderatorUserId) : NamedClanAction(new MemberUserId(moderatorUserId));

public sealed class MembershipLeave() : NamedClanAction("");

/// <summary>Joins at once, where a seat is free.</summary>
public sealed class MembershipMaxMembersLimit() : NamedClanAction("");

/// <summary>Asks the leader for a seat.</summary>
public sealed class MembershipRequest(string? optionalArgument = null) : NamedClanAction(optionalArgument ?? "");

public sealed class MembershipRequestApprove(NonClanMemberRequest requestToApprove) : NamedClanAction(requestToApprove.request);

public sealed class MembershipRequestDeny(NonClanMemberRequest requestToDeny) : NamedClanAction(requestToDeny.request);

public sealed class MembershipRequestCancel(NonClanMemberRequest requestToCancel) : NamedClanAction(requestToCancel.request);

/// <summary>
/// The attributes hold the names on the wire, so the C# properties can be renamed without changing
/// the JSON.
/// </summary>
internal sealed record MessageReaction(
    [property: JsonPropertyName("messageTimeStamp")] long MessageTimeStamp,
    [property: JsonPropertyName("senderUserId")] long SenderUserId,
    [property: JsonPropertyName("emojiId")] string EmojiId);

internal sealed record MessageToRemove(
    [property: JsonPropertyName("messageTimeStamp")] long MessageTimeStamp,
    [property: JsonPropertyName("senderUserId")] long SenderUserId);

internal sealed record MemberUserId([property: JsonPropertyName("id")] long Id);
