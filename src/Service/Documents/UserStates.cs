using System.Text.Json;
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Documents;

/// <summary>
/// The documents that a game keeps for its player: private ones for the player alone, public ones for everybody to read.
/// Only the player's own game writes.
/// </summary>
public sealed class UserStates(Database database)
{
    public const string PublicRead = "public_client_read_type";
    public const string PublicReadWrite = "public_client_read_write_type";

    private static readonly string[] Private = ["private_client_read_write_type", "private_client_only_read_write_type"];

    public void Map(Routes routes)
    {
        routes.Add<RequestReadUserStateBatched, UserStateBatchResponse>(ReadBatch);
        routes.Add<RequestWriteUserStateBatched, UserStateBatchResponse>(WriteBatch).Takes(Limits.DocumentsText);
        routes.Add<RequestReadUserState2, UserStateResponse>(ReadOne);
        routes.Add<RequestWriteUserState2, UserStateResponse>(WriteOne).Takes(Limits.DocumentsText);
    }

    private UserStateBatchResponse ReadBatch(RequestReadUserStateBatched request, Caller caller)
    {
        var batch = Check(request.requestBatch);
        return database.Read(tables => new UserStateBatchResponse
        {
            status = CachedResponse.Fresh,
            BatchedResponse = [.. batch.Select(asked => Read(tables, caller, asked))],
        });
    }

    private Task<UserStateBatchResponse> WriteBatch(RequestWriteUserStateBatched request, Caller caller)
    {
        var batch = Check(request.requestBatch);
        return database.Change(tables => new UserStateBatchResponse
        {
            status = CachedResponse.Fresh,
            BatchedResponse = [.. batch.Select(sent => Write(tables, caller, sent))],
        });
    }

    private UserStateResponse ReadOne(RequestReadUserState2 request, Caller caller) => Alone(database.Read(tables =>
        Read(tables, caller, Own(caller, request.userStateType, request.userStateNamespace, null))));

    private async Task<UserStateResponse> WriteOne(RequestWriteUserState2 request, Caller caller) => Alone(await database.Change(tables =>
        Write(tables, caller, Own(caller, request.userStateType, request.userStateNamespace, request.userStateData))));

    private static UserStateResponseElement Read(Tables tables, Caller caller, UserStateRequestElement asked)
    {
        var type = CheckName(asked);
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

        if (!IsObject(sent.userStateData))
        {
            throw Refused.Bad("A document must be a JSON object.");
        }

        if (sent.userStateData!.Length > (type == PublicReadWrite ? Limits.PublicDocument : Limits.PrivateDocument))
        {
            throw Refused.Bad("The document is too long.");
        }

        tables.UserStates.Write(caller.Id, type, sent.userStateNamespace, sent.userStateData!);
        return tables.UserStates.Count(caller.Id) <= Limits.Documents
            ? Element(sent, sent.userStateData)
            : throw Refused.Bad("Those are too many documents.");
    }

    private static List<UserStateRequestElement> Check(List<UserStateRequestElement>? batch) =>
        Checked(() => UserStateValidator.ValidateBatchSize(batch.AtMost(UserStateValidator.MaxUserStateBatchSize)));

    private static string CheckName(UserStateRequestElement document)
    {
        Checked(() => UserStateValidator.ValidateNamespace(document.userStateNamespace));
        return document.userStateType is { } type && (type is PublicRead or PublicReadWrite || Private.Contains(type))
            ? type
            : throw Refused.Bad("No such document type is known.");
    }

    /// <summary>One text that isn't an object would keep a game from reading all its other documents.</summary>
    private static bool IsObject(string? text)
    {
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

    private static UserStateResponse Alone(UserStateResponseElement document) => new()
    {
        status = CachedResponse.Fresh,
        RequestedUserId = document.RequestedUserId,
        Type = document.Type,
        Namespace = document.Namespace,
        userStateData = document.Data,
    };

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
