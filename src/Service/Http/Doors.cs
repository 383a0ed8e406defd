using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using MorlenConnector;

namespace Service.Http;

/// <summary>
/// Where the service listens: always for the games of this machine, in plain HTTP on loopback; and for all others, if they
/// are wanted, in HTTPS. Every player holds the shared key, so only HTTPS keeps one from reading another's requests.
/// </summary>
public sealed class Doors(ServiceOptions options, DataClaim claim, WireSecrets secrets)
{
    private const string SharedAddressFile = "shared-address";

    private readonly IPAddress wanted = IPAddress.Parse(options.Listen);
    private ListenOptions? local;
    private ListenOptions? shared;
    private string localAddress = "";

    /// <summary>The addresses to give to others, the most likely one first. None while the service keeps to this machine.</summary>
    public IReadOnlyList<string> SharedAddresses { get; private set; } = [];

    /// <summary>Under which most players reach the service.</summary>
    public string Address => SharedAddresses is [var first, ..] ? first : localAddress;

    public void Open(KestrelServerOptions kestrel)
    {
        var visitors = new Visitors();
        kestrel.Limits.MaxConcurrentConnections = options.KeepsBudgets ? Limits.Lines : null;
        kestrel.ConfigureEndpointDefaults(door =>
        {
            door.Protocols = HttpProtocols.Http1;
            if (options.KeepsBudgets)
            {
                door.Use(visitors.LetIn);
            }
        });
        if (!options.Https && IPAddress.IsLoopback(wanted))
        {
            kestrel.Listen(wanted, PortOf(wanted, LocalService.AddressFile), door => local = door);
            return;
        }

        var certificate = Certificate.Load(options.DataFolder, secrets);
        var port = PortOf(wanted, SharedAddressFile);
        kestrel.Listen(wanted, port, door => (shared = door).UseHttps(certificate));
        var localPort = claim.FormerPort(IPAddress.Loopback, LocalService.AddressFile);
        kestrel.Listen(IPAddress.Loopback, localPort == port ? 0 : localPort, door => local = door);
    }

    /// <summary>Once the server runs and the ports are known.</summary>
    public void Announce()
    {
        if (shared?.IPEndPoint is { Port: var port })
        {
            SharedAddresses = [.. Hosts().Select(host => $"https://{new IPEndPoint(host, port)}{Gate.Root}")];
            claim.Announce(SharedAddresses[0], SharedAddressFile);
        }

        localAddress = $"http://{local!.IPEndPoint}{Gate.Root}";
        claim.Announce(localAddress, LocalService.AddressFile);
    }

    /// <summary>
    /// Where others find what this caller passes on: the way of a game on this machine leads nowhere for them. Null while
    /// they can't reach the service at all.
    /// </summary>
    public string? AddressForOthers(Caller caller) => caller.IsOnThisMachine ? SharedAddresses.FirstOrDefault() : caller.Address;

    private int PortOf(IPAddress address, string file) => options.Port != 0 ? options.Port : claim.FormerPort(address, file);

    private IEnumerable<IPAddress> Hosts()
    {
        if (!wanted.Equals(IPAddress.Any) && !wanted.Equals(IPAddress.IPv6Any))
        {
            return [wanted];
        }

        return NetworkInterface.GetAllNetworkInterfaces()
            .Where(card => card.OperationalStatus != OperationalStatus.Down)
            .Select(card => card.GetIPProperties())
            .OrderByDescending(card => card.GatewayAddresses.Count > 0)
            .SelectMany(card => card.UnicastAddresses, (_, own) => own.Address)
            .Where(host => !IPAddress.IsLoopback(host) && !host.IsIPv6LinkLocal)
            .Where(host => host.AddressFamily == AddressFamily.InterNetwork || wanted.Equals(IPAddress.IPv6Any))
            .DefaultIfEmpty(IPAddress.Loopback);
    }
}
