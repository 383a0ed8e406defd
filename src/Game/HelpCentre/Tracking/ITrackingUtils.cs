namespace KovCenterTool;

public enum AuthorizationStatus
{
    Unknown = 0,
    Authorized = 1,
    Denied = 2,
    NotDetermined = 3,
    Restricted = 4,
}

public delegate void AuthorizationEvent(AuthorizationStatus status);

/// <summary>What the system says about a game that wants to know which adverts its player has seen.</summary>
public interface ITrackingUtils
{
    void RequestTrackingPermission(AuthorizationEvent? callback);

    AuthorizationStatus GetStatus();
}

/// <summary>A system that never asks.</summary>
public sealed class TrackingUtilsStub : ITrackingUtils
{
    public void RequestTrackingPermission(AuthorizationEvent? callback) => callback?.Invoke(GetStatus());

    public AuthorizationStatus GetStatus() => AuthorizationStatus.Authorized;
}
