/*
 * Reads and writes players' documents, in batches or one at a time. The single routes wrap their
 * request into a batch of one, so both kinds pass through the same Read and Write and the same
 * checks. Which game may write hangs on the state of its session: one that has Arrived moves on
 * with Play once it reads a document of its own player, or writes while none are stored. One that
 * has Left can't write any more. Refusals are thrown as exceptions from wherever a check fails.
 */
using System.Text.Json;
using MorlenConnector;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Documents;

/// <summary>
/// The documents that a game keeps for its player: private ones for the player alone, public ones for everybody to read.
/// Only the player's own game writes, and only the one that logged in last, once it has read what the others left.
/// </summary>
public sealed class UserStates(Database database)
{
    /// <summary>
    /// Any player can read a document of this type, but a write is refused here even for its owner.
    /// </summary>
    public const string PublicRead = "public_client_read_type";
    public const string PublicReadWrite = "public_client_read_write_type";

    /// <summary>
    /// Types that only the owner can read. CheckName accepts these two and the two public ones.
    /// </summary>
    private static readonly string[] Private = ["private_client_read_write_type", "private_client_only_read_write_type"];

    public void Map(Routes routes)
    {
        routes.Add<RequestReadUserStateBatched, UserStateBatchResponse>(ReadBatch);
        routes.Add<RequestWriteUserStateBatched, UserStateBatchResponse>(WriteBatch).Takes(Limits.DocumentsText);
        routes.Add<RequestReadUserState2, UserStateResponse>(ReadOne);
        routes.Add<RequestWriteUserState2, UserStateResponse>(WriteOne).Takes(Limits.DocumentsText);
    }

    private async Task<UserStateBatchResponse> ReadBatch(RequestReadUserStateBatched request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        BatchedResponse = await Read(caller, Check(request.requestBatch)),
    };

    private async Task<UserStateBatchResponse> WriteBatch(RequestWriteUserStateBatched request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        BatchedResponse = await Write(caller, Check(request.requestBatch)),
    };

    /// <summary>
    /// Own puts in the caller's id, so this route reaches no other player's documents.
    /// </summary>
    private async Task<UserStateResponse> ReadOne(RequestReadUserState2 request, Caller caller) =>
        Alone(await Read(caller, [Own(caller, request.userStateType, request.userStateNamespace, null)]));

    private async Task<UserStateResponse> WriteOne(RequestWriteUserState2 request, Caller caller) =>
        Alone(await Write(caller, [Own(caller, request.userStateType, request.userStateNamespace, request.userStateData)]));

    private async Task<List<UserStateResponseElement>> Read(Caller caller, List<UserStateRequestElement> batch)
    {
        // The documents and the session's state come from the same read, so the state belongs to
        // what was found.
        var (found, state) = database.Read(tables =>
            (batch.ConvertAll(asked => Read(tables, caller, asked)), tables.Sessions.Find(caller.SessionKey)?.State));
        // Only asking for the player's own documents counts as having read them; looking at
        // somebody else's public one doesn't allow writing. The change is made just for a session
        // that still needs it.
        if (state == SessionState.Arrived && batch.Exists(asked => asked.requestedUserId == caller.Id))
        {
            await database.Change(tables => tables.Sessions.Play(caller.SessionKey));
        }

        return found;
    }

    private async Task<List<UserStateResponseElement>> Write(Caller caller, List<UserStateRequestElement> batch)
    {
        // The right to write is checked in the same change as the writing, so no other login can
        // come between. Null means that the player has left this game for another, and nothing was
        // written.
        var written = await database.Change(tables => MayWrite(tables, caller) ? batch.ConvertAll(sent => Write(tables, caller, sent)) : null);
        if (written == null && caller.Protocol < Envelope.StandsAside)
        {
            // It logs in again as soon as its session has ended, and then reads. What is refused with the session it would
            // send again before that.
            await database.Change(tables => tables.Sessions.End(caller.SessionKey));
            throw new Refused(ServerError.PLAYED_ELSEWHERE);
        }

        // Games with a newer protocol are told by this refusal and keep their session.
        return written ?? throw Sessions.Elsewhere();
    }

    /// <summary>False for a game that the player has left for another.</summary>
    private static bool MayWrite(Tables tables, Caller caller)
    {
        var state = tables.Sessions.Find(caller.SessionKey)?.State;
        if (state == SessionState.Arrived)
        {
            // With no documents stored there is nothing to miss, so a new player's game may write
            // without reading first.
            if (tables.UserStates.Count(caller.Id) > 0)
            {
                throw Refused.Bad("Another game may have changed the documents. They must be read first.");
            }

            tables.Sessions.Play(caller.SessionKey);
        }

        // The state is the one from before Play, so a session that has just been moved on passes
        // too.
        return state != SessionState.Left;
    }

    private static UserStateResponseElement Read(Tables tables, Caller caller, UserStateRequestElement asked)
    {
        var type = CheckName(asked);
        // Another player's documents can be read only if their type is public.
        if (asked.requestedUserId != caller.Id && Private.Contains(type))
        {
            throw new Refused(ServerError.WRONG_USER);
        }

        return Element(asked, tables.UserStates.Read(asked.requestedUserId, type, asked.userStateNamespace));
    }

    private static UserStateResponseElement Write(Tables tables, Caller caller, UserStateRequestElement sent)
    {
        var type = CheckName(sent);
        if (sent.requestedUserId != caller.Id || type == PublicRead)
        {
            throw new Refused(ServerError.WRONG_USER);
        }

        // This check comes before the length because it also turns away null, which the lines
        // below rule out with "!".
        if (!IsObject(sent.userStateData))
        {
            throw Refused.Bad("A document must be a JSON object.");
        }

        if (sent.userStateData!.Length > (type == PublicReadWrite ? Limits.PublicDocument : Limits.PrivateDocument))
        {
            throw Refused.Bad("The document is too long.");
        }

        tables.UserStates.Write(caller.Id, type, sent.userStateNamespace, sent.userStateData!);
        // Counting after the write lets a player at the limit replace a document, while a new one
        // beyond it is refused.
        return tables.UserStates.Count(caller.Id) <= Limits.Documents
            ? Element(sent, sent.userStateData)
            : throw Refused.Bad("Those are too many documents.");
    }

    /// <summary>
    /// An unfit batch is refused here, before the database is touched.
    /// </summary>
    private static List<UserStateRequestElement> Check(List<UserStateRequestElement>? batch) =>
        Checked(() => UserStateValidator.ValidateBatchSize(batch.AtMost(UserStateValidator.MaxUserStateBatchSize)));

    private static string CheckName(UserStateRequestElement document)
    {
        Checked(() => UserStateValidator.ValidateNamespace(document.userStateNamespace));
        // A missing type is refused like an unknown one.
        return document.userStateType is { } type && (type is PublicRead or PublicReadWrite || Private.Contains(type))
            ? type
            : throw Refused.Bad("No such document type is known.");
    }

    /// <summary>One text that isn't an object would keep a game from reading all its other documents.</summary>
    private static bool IsObject(string? text)
    {
        // Null is parsed as empty text, which isn't valid JSON, so it ends as false like any
        // broken text. Valid JSON such as [] or 5 is false as well.
        try
        {
            using var document = JsonDocument.Parse(text ?? "");
            return document.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static UserStateRequestElement Own(Caller caller, string? type, string? name, string? data) =>
        Checked(() => new UserStateRequestElement(caller.Id, type, name, data));

    private static UserStateResponseElement Element(UserStateRequestElement asked, string? data) => new()
    {
        RequestedUserId = asked.requestedUserId,
        Type = asked.userStateType,
        Namespace = asked.userStateNamespace,
        Data = data,
    };

    /// <summary>
    /// Expects the one element that a batch of one gives; an empty list would throw.
    /// </summary>
    private static UserStateResponse Alone(List<UserStateResponseElement> documents) => new()
    {
        status = CachedResponse.Fresh,
        RequestedUserId = documents[0].RequestedUserId,
        Type = documents[0].Type,
        Namespace = documents[0].Namespace,
        userStateData = documents[0].Data,
    };

    /// <summary>
    /// Turns the ArgumentException of a validator or constructor into a refusal that carries its
    /// message. Other exceptions pass through unchanged.
    /// </summary>
    private static T Checked<T>(Func<T> check)
    {
        try
        {
            return check();
        }
        catch (ArgumentException wrong)
        {
            throw Refused.Bad(wrong.Message);
        }
    }
}
