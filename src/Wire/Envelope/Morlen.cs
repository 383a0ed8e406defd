/*
 * Turns a typed request into an encrypted body and an encrypted answer back into an object. The
 * order is CreateRawRequest, SignRequest, SerializeRequest: the ticket lies inside the body, so
 * signing after sealing would have no effect on what is sent. The answer is opened with the key
 * and vector kept in the SerializedRequest. Tracking values and type replacements are held in
 * World.Current, not in static fields.
 */
using System.Globalization;
using System.Text;
using Base;

namespace MorlenConnector;

/// <summary>Makes the bodies of requests and reads those of answers, for the client.</summary>
public static class Morlen
{
    /// <summary>Lets every later request of this game carry a value.</summary>
    public static void AddGlobalTrackVar(GlobalTrackVar variable) => World.Current.Get<GlobalTrackVars>()[variable.Key] = variable;

    /// <summary>Notes that a class has been replaced by another.</summary>
    public static void AddTypeTransition<TFrom, TTo>() => World.Current.Get<TypeTransitions>()[typeof(TFrom)] = typeof(TTo);

    public static bool HasTypeTransition(Type type) => World.Current.Get<TypeTransitions>().ContainsKey(type);

    /// <summary>What has replaced the class, else the class itself.</summary>
    public static Type TypeTransition(Type type) => World.Current.Get<TypeTransitions>().GetValueOrDefault(type, type);

    public static RawRequest CreateRawRequest<T>(Request<T> request) where T : class, new()
    {
        foreach (var variable in World.Current.Get<GlobalTrackVars>().Values)
        {
            // Changes the caller's request, and has to come before SetRequestData, which turns the
            // message into JSON; a value added later would not be in the raw request.
            request.AddGlobalTrackVar(variable);
        }

        var api = request.GetAttribute();
        var raw = new RawRequest
        {
            URI = api.uri,
            Description = api.description,
            Persisted = api.persisted,
            RequiresLogin = api.requiresLogin,
            QueueId = api.queueId,
            AllowDuplicate = api.allowDuplicate,
            RequestType = request.GetType(),
        };
        raw.SetRequestData(request);
        return raw;
    }

    /// <summary>Signs for this moment; every attempt is signed anew.</summary>
    public static void SignRequest(RawRequest request, string signingConstant)
    {
        var timestamp = Utils.GetEpochTimestamp().ToString(CultureInfo.InvariantCulture);
        // Session and version must already be in the data, since reading a missing one throws. For
        // "clan/refresh" the signed command is "refresh".
        request.ticket = Envelope.Ticket(signingConstant, request.version, request.URI, request.session, timestamp);
        // The same text that was hashed, because Envelope.IsSigned recomputes the ticket from it.
        request.timestamp = timestamp;
    }

    public static SerializedRequest SerializeRequest(RawRequest request, byte[] key)
    {
        // A fresh vector for each call, so sealing the same request twice gives different bodies.
        var vector = Encryption.SecuredRandom(Envelope.VectorLength);
        return new SerializedRequest
        {
            URI = request.URI,
            Description = request.Description,
            Persisted = request.Persisted,
            EncryptionKey = key,
            EncryptionSalt = vector,
            EncryptedBody = Envelope.Seal(key, vector, request.RequestData),
        };
    }

    /// <summary>Fails with a <see cref="BadEnvelopeException"/> when the body can't be read.</summary>
    public static T DeserializeResponse<T>(byte[] key, byte[] vector, byte[] body) => Envelope.Open<T>(key, vector, body);

    /// <summary>
    /// A byte-order mark stays as the first character of the string.
    /// </summary>
    public static string DeserializeResponseToString(byte[] key, byte[] vector, byte[] body) =>
        Encoding.UTF8.GetString(Envelope.Unpack(key, vector, body));

    public static ServerError DeserializeErrorResponse(byte[] key, byte[] vector, byte[] body) =>
        new(Envelope.Open<ServerError.ServerErrorResponse>(key, vector, body));

    /// <summary>
    /// Drops that mark, which the JSON parser would reject; the text "null" gives an empty error
    /// response.
    /// </summary>
    public static ServerError DeserializeErrorResponse(string text) =>
        new(WireJson.Read<ServerError.ServerErrorResponse>(text.TrimStart('\uFEFF')) ?? new ServerError.ServerErrorResponse());

    public static ServerError CreateInternalServerError(string description) => new(ServerError.INTERNAL_ERROR, description);

    /// <summary>
    /// Ordered, so variables are added in the order of their first registration; setting a key
    /// again replaces the value in its place.
    /// </summary>
    private sealed class GlobalTrackVars : OrderedDictionary<string, GlobalTrackVar>;

    /// <summary>
    /// Looked up one step deep: with A to B and B to C noted, TypeTransition gives B for A.
    /// </summary>
    private sealed class TypeTransitions : Dictionary<Type, Type>;
}
