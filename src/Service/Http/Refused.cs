/*
 * Throwing one ends a request early: Gate.Reply catches it and seals its message and description
 * into an error reply with status 500.
 */
using MorlenConnector;

namespace Service.Http;

/// <summary>The answer "no", with a message that clients know how to read.</summary>
public sealed class Refused(string message, string description = "") : Exception(message)
{
    public const string Overdraft = "overdraft";
    public const string TooManyRequests = ServerError.TOO_MANY_REQUESTS;
    public const string Blocked = "blocked";
    public const string NotOffered = "not offered";
    public const string BadRequest = "bad request";

    public string Description => description;

    /// <summary>
    /// Only builds the refusal, so the caller must throw it; the text given here travels as the
    /// description.
    /// </summary>
    public static Refused NotFound(string what) => new(ServerError.ENTITY_NOT_FOUND, what);

    public static Refused Bad(string why) => new(BadRequest, why);
}
