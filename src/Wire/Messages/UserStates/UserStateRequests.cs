/*
 * Reads and writes players' documents, one at a time or up to eight in a batch. All four requests
 * name the queue "userstate", so they go out one after the other and a read does not overtake a
 * write queued before it. The public constructors validate through UserStateValidator and throw
 * before anything is queued; the private ones exist for deserialization and check nothing.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

[API("userstate/readUserStateBatched", queueId = "userstate",
    description = "Reads the user state data from the server, max 8 user states")]
public sealed class RequestReadUserStateBatched : Request<UserStateBatchResponse>
{
    /// <summary>
    /// Null, an empty list or more than eight elements throw ArgumentException: 8 pass, 9 do not.
    /// The request holds the caller's list itself, not a copy.
    /// </summary>
    public RequestReadUserStateBatched(List<UserStateRequestElement>? requestBatch) =>
        this.requestBatch = UserStateValidator.ValidateBatchSize(requestBatch);

    [JsonConstructor]
    private RequestReadUserStateBatched()
    {
    }

    public List<UserStateRequestElement>? requestBatch { get; set; }
}

[API("userstate/writeUserStateBatched", queueId = "userstate",
    description = "Writes the user state data to the server, max 8 user states")]
public sealed class RequestWriteUserStateBatched : Request<UserStateBatchResponse>
{
    /// <summary>
    /// Same bounds as for reading. Each element must already carry its document as JSON text, since
    /// nothing is serialized here.
    /// </summary>
    public RequestWriteUserStateBatched(List<UserStateRequestElement>? requestBatch) =>
        this.requestBatch = UserStateValidator.ValidateBatchSize(requestBatch);

    [JsonConstructor]
    private RequestWriteUserStateBatched()
    {
    }

    public List<UserStateRequestElement>? requestBatch { get; set; }
}

[API("userstate/readUserState2", queueId = "userstate",
    description = "Reads the user state data from the server, user state type required")]
public sealed class RequestReadUserState2 : Request<UserStateResponse>
{
    /// <summary>
    /// A null type throws, while a null namespace is allowed and is sent as none.
    /// </summary>
    public RequestReadUserState2(string? userStateType, string? userStateNamespace)
    {
        this.userStateType = UserStateValidator.ValidateType(userStateType);
        this.userStateNamespace = UserStateValidator.ValidateNamespace(userStateNamespace);
    }

    [JsonConstructor]
    private RequestReadUserState2()
    {
    }

    /// <summary>Always null.</summary>
    public string? userStateData { get; set; }

    public string? userStateType { get; set; }

    public string? userStateNamespace { get; set; }
}

[API("userstate/writeUserState2", queueId = "userstate",
    description = "Writes the user state data from the server, user state type required")]
public sealed class RequestWriteUserState2 : Request<UserStateResponse>
{
    /// <summary>
    /// With two arguments the second is the document, even if it is a string; a namespace needs the
    /// overload with three.
    /// </summary>
    public RequestWriteUserState2(string? userStateType, object? state) : this(userStateType, null, state)
    {
    }

    public RequestWriteUserState2(string? userStateType, string? userStateNamespace, object? state)
    {
        this.userStateType = UserStateValidator.ValidateType(userStateType);
        this.userStateNamespace = UserStateValidator.ValidateNamespace(userStateNamespace);
        // Serialized right here, so changes made to the object after construction are not sent.
        userStateData = WireJson.Write(state);
    }

    [JsonConstructor]
    private RequestWriteUserState2()
    {
    }

    /// <summary>The document as JSON text.</summary>
    public string? userStateData { get; set; }

    public string? userStateType { get; set; }

    public string? userStateNamespace { get; set; }
}
