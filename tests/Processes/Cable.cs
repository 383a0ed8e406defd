using System.Net;
using System.Net.Sockets;

namespace Processes.Tests;

/// <summary>The network between a player and the service. Connections on it can die without either end being told.</summary>
public sealed class Cable : IDisposable
{
    private readonly TcpListener entrance = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource end = new();
    private readonly Uri service;
    private int cuts;
    private int leftByService;

    public Cable(string serviceAddress)
    {
        service = new Uri(serviceAddress);
        entrance.Start();
        _ = Task.Run(Accept);
    }

    public string Address => new UriBuilder(service) { Port = ((IPEndPoint)entrance.LocalEndpoint).Port }.ToString();

    /// <summary>How many dead connections the service has given up.</summary>
    public int LeftByService => Volatile.Read(ref leftByService);

    /// <summary>All open connections swallow what is sent from now on, as after a change of network. New ones work.</summary>
    public void Cut() => Interlocked.Increment(ref cuts);

    public void Dispose()
    {
        end.Cancel();
        entrance.Dispose();
    }

    private async Task Accept()
    {
        while (true)
        {
            _ = Connect(await entrance.AcceptTcpClientAsync(end.Token));
        }
    }

    private async Task Connect(TcpClient player)
    {
        using var near = player;
        using var far = new TcpClient();
        await far.ConnectAsync(service.Host, service.Port);
        var born = Volatile.Read(ref cuts);
        var (up, down) = (Carry(near, far), Carry(far, near));
        await Task.WhenAny(up, down);
        if (IsDead())
        {
            await Task.WhenAny(down);
            Interlocked.Increment(ref leftByService);
            await Task.WhenAny(up);
        }

        bool IsDead() => Volatile.Read(ref cuts) != born;

        async Task Carry(TcpClient from, TcpClient to)
        {
            var buffer = new byte[8192];
            while (await from.GetStream().ReadAsync(buffer, end.Token) is > 0 and var count)
            {
                if (!IsDead())
                {
                    await to.GetStream().WriteAsync(buffer.AsMemory(0, count), end.Token);
                }
            }
        }
    }
}
