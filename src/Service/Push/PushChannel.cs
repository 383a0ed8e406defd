using System.Collections.Concurrent;
using System.Globalization;
using System.Net.WebSockets;
using Base;
using MorlenConnector;
using Service.Players;
using Service.Store;

namespace Service.Push;

/// <summary>
/// Keeps a line open to every client that wants to hear of changes. Each hears what it missed while it was away for a
/// moment, and everything once.
/// </summary>
public sealed class PushChannel(World world, WireSecrets secrets, Database database, Sessions sessions)
{
    private const string ListenPath = "push/listen";
    private const int LargestFrame = 64 * 1024;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly ConcurrentDictionary<Listener, byte> listeners = new();

    public int Count => listeners.Count;

    /// <summary>Looks after every change whether somebody waits for news.</summary>
    public void Wake(IReadOnlyCollection<long> playerIds)
    {
        foreach (var listener in listeners.Keys.Where(listener => playerIds.Contains(listener.PlayerId)))
        {
            listener.Wake();
        }
    }

    public async Task Serve(WebSocket socket, CancellationToken stopping)
    {
        world.Enter();
        if (await Welcome(socket, stopping) is not { } listener)
        {
            await socket.CloseOutputAsync(WebSocketCloseStatus.PolicyViolation, null, stopping);
            return;
        }

        listeners[listener] = 0;
        using var gone = CancellationTokenSource.CreateLinkedTokenSource(stopping);
        var waiting = WaitForEnd(socket, gone);
        try
        {
            while (!gone.IsCancellationRequested)
            {
                await Send(socket, listener, gone.Token);
                await listener.WaitForNews(gone.Token);
            }
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException)
        {
            // The client is gone, or the service ends. It comes back for the rest.
        }
        finally
        {
            listeners.TryRemove(listener, out _);
            await waiting;
        }
    }

    /// <summary>The first frame says who listens.</summary>
    private async Task<Listener?> Welcome(WebSocket socket, CancellationToken stopping)
    {
        using var late = CancellationTokenSource.CreateLinkedTokenSource(stopping);
        late.CancelAfter(Patience);
        try
        {
            var buffer = new byte[LargestFrame];
            var frame = await socket.ReceiveAsync(buffer.AsMemory(), late.Token);
            var request = PushFrame.Open<RequestPushListen>(secrets.Key, buffer.AsSpan(0, frame.Count));
            return frame.EndOfMessage
                && Envelope.IsSigned(request, ListenPath, secrets.SigningConstant)
                && sessions.PlayerOf(request.session) is { } playerId
                && playerId == request.userId
                    ? new Listener(playerId, Secrets.KeyOf(request.session!))
                    : null;
        }
        catch (Exception e) when (e is BadEnvelopeException or WebSocketException or OperationCanceledException)
        {
            return null;
        }
    }

    private async Task Send(WebSocket socket, Listener listener, CancellationToken gone)
    {
        var (last, news) = database.Read(tables =>
        {
            var since = tables.Sessions.LastPush(listener.SessionKey);
            return (since, tables.Pushes.After(since, listener.PlayerId));
        });
        foreach (var push in news.Where(push => push.FromSession != listener.SessionKey))
        {
            await socket.SendAsync(PushFrame.Seal(secrets.Key, Message(push)), WebSocketMessageType.Binary, true, gone);
        }

        if (news.Count > 0)
        {
            database.Change(tables => tables.Sessions.SetLastPush(listener.SessionKey, news[^1].Id));
        }
    }

    private static PushMessage Message(PushRow push) => new()
    {
        messageId = push.Id.ToString(CultureInfo.InvariantCulture),
        data = new Dictionary<string, string?>
        {
            ["morlen.type"] = "morlen.client.push",
            ["morlen.client.push.type"] = "NOTIFY_OBSERVABLE",
            ["morlen.client.push.payload"] = WireJson.Write(new { type = "NOTIFY_OBSERVABLE", observablePath = push.Path }),
        },
    };

    /// <summary>Clients say nothing more after the first frame, but for their goodbye.</summary>
    private static async Task WaitForEnd(WebSocket socket, CancellationTokenSource gone)
    {
        try
        {
            var buffer = new byte[256];
            while ((await socket.ReceiveAsync(buffer.AsMemory(), gone.Token)).MessageType != WebSocketMessageType.Close)
            {
            }
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException)
        {
            // As good as a goodbye.
        }

        await gone.CancelAsync();
    }

    private sealed class Listener(long playerId, string sessionKey)
    {
        private readonly SemaphoreSlim news = new(0);

        public long PlayerId => playerId;

        public string SessionKey => sessionKey;

        public void Wake() => news.Release();

        /// <summary>Several changes that came together are looked at together.</summary>
        public async Task WaitForNews(CancellationToken gone)
        {
            await news.WaitAsync(gone);
            while (news.Wait(0, CancellationToken.None))
            {
            }
        }
    }
}
