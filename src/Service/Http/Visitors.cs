using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;

namespace Service.Http;

/// <summary>
/// Who has a line to the service, known by nothing but their address. A line costs memory before anybody has said who it is
/// for, so each address holds only so many.
/// </summary>
public sealed class Visitors
{
    private readonly Dictionary<string, int> lines = [];

    /// <summary>Of IPv6 addresses each house has trillions, which begin alike and count as one.</summary>
    public static string OriginOf(IPAddress? address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => $"{address.MapToIPv4()}",
        { AddressFamily: AddressFamily.InterNetworkV6 } => Convert.ToHexString(address.GetAddressBytes().AsSpan(0, 8)),
        _ => $"{address}",
    };

    public ConnectionDelegate LetIn(ConnectionDelegate next) => async line =>
    {
        var origin = OriginOf((line.RemoteEndPoint as IPEndPoint)?.Address);
        if (!Enter(origin))
        {
            line.Abort();
            return;
        }

        try
        {
            await next(line);
        }
        finally
        {
            Leave(origin);
        }
    };

    private bool Enter(string origin)
    {
        lock (lines)
        {
            var held = lines.GetValueOrDefault(origin);
            if (held == Limits.LinesOfAnAddress)
            {
                return false;
            }

            lines[origin] = held + 1;
            return true;
        }
    }

    private void Leave(string origin)
    {
        lock (lines)
        {
            if (--lines[origin] == 0)
            {
                lines.Remove(origin);
            }
        }
    }
}
