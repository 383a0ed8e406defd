/*
 * Registers push tokens with the service and withdraws them, and changes the copy in
 * corePlayerData only after the service has agreed, so a failed request leaves the stored tokens
 * as they were.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Tells the service under which id a push service reaches this machine, for platforms that have one.</summary>
public sealed partial class UserMethods
{
    public bool HasFirebaseToken() => corePlayerData.HasFirebaseToken();

    public string? GetFirebaseToken() => corePlayerData.GetFirebaseToken();

    public Promise<SessionUser> RequestRegisterPushId(string firebaseToken) => RequestRegisterPushId(null, firebaseToken);

    public Promise<SessionUser> RequestRegisterPushId(string? deviceToken, string? firebaseToken) =>
        Requests.RegisterPushId(deviceToken, firebaseToken).Then(_ => corePlayerData.SetTokens(deviceToken, firebaseToken));

    public Promise RequestUnregisterPushId(string? firebaseToken) =>
        Requests.UnregisterPushId(firebaseToken).Then(_ => corePlayerData.ClearFirebaseToken());

    /// <summary>
    /// With a stored token the withdrawal takes the place of the base step; without one only the
    /// base step runs.
    /// </summary>
    public override Promise OnWillLogout() =>
        HasFirebaseToken() ? RequestUnregisterPushId(GetFirebaseToken()) : base.OnWillLogout();
}
