using MorlenConnector;

namespace KovCenterTool;

/// <summary>What the service said about the player's requests, or why it said nothing.</summary>
public sealed class PrivacyResponseModel(PrivacyResponse? response, Error? error)
{
    public string? ErrorMessage { get; } = error == null ? null : error.Message is { Length: > 0 } message ? message : "failed";

    public bool Success => ErrorMessage.IsNullOrEmpty();

    public bool HasDataDumpStatus => DataDumpStatus != null;

    public DataDumpRequestStatus? DataDumpStatus => response?.dataRequestStatus;

    public bool HasDataRemovalStatus => DataRemovalStatus != null;

    public DataRemovalRequestStatus? DataRemovalStatus => response?.dataRemovalStatus;
}
