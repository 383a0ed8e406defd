/*
 * Stores a player's message together with a ready-made reply, then mails the message to the
 * address in the settings. Write checks the request, changes the database, calls HandOn only if
 * something was stored, and answers with the whole conversation, as the plain request for it does.
 * The settings come from a ContentFile, so address and replies can change while the service runs.
 */
using Base;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Help;

/// <param name="Address">Whom players' messages are addressed to.</param>
/// <param name="Replies">What every message is answered with, by language.</param>
public sealed record SupportSettings(string Address, Dictionary<string, string> Replies)
{
    /// <summary>
    /// ReplyIn falls back to the "en" entry without a check, so a file that lacks it must not get
    /// through.
    /// </summary>
    public static SupportSettings Read(string text) => ContentJson.Read<SupportSettings>(text) is { } read && read.Replies.ContainsKey("en")
        ? read
        : throw ContentJson.Bad(text, "replies", "There must be an English one.");

    public string ReplyIn(string? language) => Replies.GetValueOrDefault(language ?? "") ?? Replies["en"];
}

/// <summary>Keeps what players write to support, hands it to whoever runs the service, and says so.</summary>
public sealed class Support(Database database, Outbox outbox, ContentFile<SupportSettings> settings)
{
    public void Map(Routes routes)
    {
        routes.Add<SupportConversationRequest, SupportConversationResponse>((_, caller) => Conversation(caller));
        routes.Add<SupportMessageRequest, SupportConversationResponse>(Write).Costs(Limits.CostOfAMail);
    }

    private SupportConversationResponse Conversation(Caller caller) =>
        new() { status = CachedResponse.Fresh, messages = database.Read(tables => tables.Support.Of(caller.Id)) };

    private async Task<SupportConversationResponse> Write(SupportMessageRequest request, Caller caller)
    {
        // The length counts after trimming, so a message of nothing but spaces is refused.
        var text = request.text?.Trim() is { Length: > 0 and <= Limits.MessageLength } written
            ? written
            : throw Refused.Bad($"A message has 1 to {Limits.MessageLength} characters.");
        // About refuses lists that are too long, so it has to run before anything is stored.
        var (about, reply, now) = (About(request), settings.Current.ReplyIn(request.language), Utils.GetEpochTimestamp());
        var writer = await database.Change(tables =>
        {
            // A repeated request stores and mails nothing, but still gets the conversation as its
            // answer.
            if (!tables.Attempts.IsFirst(caller.Id, request))
            {
                return null;
            }

            // The day is the last 24 hours up to now, not a calendar day, and the automatic
            // replies don't count towards the limit.
            var today = tables.Support.Of(caller.Id).Count(message => message.fromPlayer && message.time > now - TimeSpan.MillisecondsPerDay);
            if (today >= Limits.SupportMessagesADay)
            {
                throw new Refused(Refused.TooManyRequests);
            }

            tables.Support.Add(caller.Id, fromPlayer: true, text, now);
            tables.Support.Add(caller.Id, fromPlayer: false, reply, now);
            return tables.Players.Find(caller.Id);
        });
        if (writer != null)
        {
            HandOn(writer, about, text);
        }

        return Conversation(caller);
    }

    private static string About(SupportMessageRequest request)
    {
        string[] lines =
        [
            $"language: {request.language}",
            $"game: {request.version} on {request.platform}",
            $"tags: {string.Join(", ", request.tags.AtMost(Limits.SupportFields))}",
            .. request.fields.AtMost(Limits.SupportFields).Select(field => $"{field.key}: {field.value}"),
        ];
        // Each line is cut to length, then its line breaks become spaces and it is indented. A
        // value that holds a line break thus stays on its own line and can't pass for another
        // entry or for the message below.
        return string.Join('\n', lines.Select(line => "  " + line[..Math.Min(line.Length, Limits.ProfileText)].ReplaceLineEndings(" ")));
    }

    private void HandOn(Player writer, string about, string text)
    {
        // The message is already stored by now, so a failure to send is logged and the player
        // still gets the normal answer.
        try
        {
            outbox.Send(
                writer.Id,
                settings.Current.Address,
                $"Support: player {writer.Id}",
                $"From {writer.Username}, {writer.Email ?? "no address"}. Their game says:\n{about}\n\n{text}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Service] A message of player {writer.Id} to support is in the store only: {error.Message}");
        }
    }
}
