/*
 * Serves both batch requests: a read needs only the user, type and namespace, a write also the
 * text.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Names one document of a player; brings its text when it is to be written.</summary>
public sealed class UserStateRequestElement
{
    public UserStateRequestElement(
        long requestedUserId, string? userStateType, string? userStateNamespace, string? userStateData)
    {
        this.requestedUserId = requestedUserId;
        // A null type throws ArgumentException; a null namespace passes, any other must be 1 to 25
        // letters, digits, underscores or hyphens.
        this.userStateType = UserStateValidator.ValidateType(userStateType);
        this.userStateNamespace = UserStateValidator.ValidateNamespace(userStateNamespace);
        this.userStateData = userStateData;
    }

    /// <summary>
    /// For the JSON reader, which then fills the setters without these checks.
    /// </summary>
    [JsonConstructor]
    private UserStateRequestElement()
    {
    }

    public long requestedUserId { get; set; }

    public string? userStateType { get; set; }

    public string? userStateNamespace { get; set; }

    public string? userStateData { get; set; }
}
