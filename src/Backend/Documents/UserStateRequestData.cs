namespace BrastelApi.UserState;

/// <summary>Names one document of one player.</summary>
public record UserStateRequestData(long RequestedUserId, UserStateType Type, string? Namespace)
{
    public bool HasNamespace => !string.IsNullOrWhiteSpace(Namespace);
}

/// <summary>A document as the service holds it; no text when it has none.</summary>
public sealed record UserStateResponseData(long RequestedUserId, UserStateType Type, string? Namespace, string? DataStr)
    : UserStateRequestData(RequestedUserId, Type, Namespace);
