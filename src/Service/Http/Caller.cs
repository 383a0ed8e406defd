using System.Net;
using MorlenConnector;
using Service.Players;

namespace Service.Http;

/// <summary>Who asks. What a request says about itself counts only as far as it stands here.</summary>
/// <param name="Id">The player of the session; 0 where a request needs none.</param>
/// <param name="Session">The session as the client names it.</param>
/// <param name="DeviceId">The secret of the client's device.</param>
/// <param name="Address">The address under which the client reaches this service, ending in "/api/".</param>
/// <param name="Zone">The client's time zone.</param>
public sealed record Caller(long Id, string? Session, string? DeviceId, string Address, TimeZoneInfo Zone)
{
    /// <summary>The network address that the request came from.</summary>
    public string Origin { get; init; } = "";

    /// <summary>What the client speaks.</summary>
    public int Protocol { get; init; }

    public bool IsOnThisMachine =>
        IPAddress.TryParse(Origin, out var origin) && IPAddress.IsLoopback(origin) && new Uri(Address).IsLoopback;

    public string SessionKey => Secrets.KeyOf(Session ?? "");

    /// <summary>Some clients name their device only in the account that they send.</summary>
    public Caller On(SessionUser? user) => string.IsNullOrEmpty(DeviceId) ? this with { DeviceId = user?.deviceId } : this;

    public static Caller Of(Request request, long playerId, string address) =>
        new(playerId, request.session, request.deviceId, address, ZoneOf(request.localTimeZone));

    private static TimeZoneInfo ZoneOf(string? id) =>
        id != null && TimeZoneInfo.TryFindSystemTimeZoneById(id, out var zone) ? zone : TimeZoneInfo.Utc;
}
