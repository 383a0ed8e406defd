using System.Globalization;
using System.Net.WebSockets;
using Base;
using Microsoft.Data.Sqlite;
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

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly Audience audience = new();

    public int Count => audience.Players;

    /// <summary>Looks after every change whether somebody waits for news.</summary>
    public void Wake(IReadOnlyCollection<long> playerIds) => audience.Wake(playerIds);

    public async Task Serve(WebSocket socket, CancellationToken stopping)
    {
        world.Enter();
        using var gone = CancellationTokenSource.CreateLinkedTokenSource(stopping);
        try
        {
            if (await Welcome(socket, gone) is not { } listener)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.PolicyViolation, null, gone.Token);
                return;
            }

            await audience.Join(listener);
            try
            {
                await Task.WhenAll(WaitForEnd(socket, gone), SendNews(socket, listener, gone));
            }
            finally
            {
                audience.Leave(listener);
            }
        }
        catch (Exception e) when (e is OperationCanceledException or WebSocketException)
        {
            // The client is gone, or the service ends. It comes back for the rest.
        }
        catch (Exception error) when (error is SqliteException or StoreUnavailableException)
        {
            Log.Error($"[Service] {ListenPath}: {error.Message}");
        }
    }

    private async Task SendNews(WebSocket socket, Listener listener, CancellationTokenSource gone)
    {
        try
        {
            await Say(socket, new PushMessage { messageId = PushMessage.Welcome }, gone.Token);
            while (true)
            {
                await Send(socket, listener, gone.Token);
                await listener.WaitForNews(gone.Token);
            }
        }
        finally
        {
            // A client whose line stayed open would wait for ever for what can't be sent.
            await gone.CancelAsync();
        }
    }

    /// <summary>The first frame says who listens.</summary>
    private async Task<Listener?> Welcome(WebSocket socket, CancellationTokenSource gone)
    {
        using var late = CancellationTokenSource.CreateLinkedTokenSource(gone.Token);
        late.CancelAfter(Patience);
        try
        {
            var buffer = new byte[Limits.PushHello];
            var frame = await socket.ReceiveAsync(buffer.AsMemory(), late.Token);
            var request = PushFrame.Open<RequestPushListen>(secrets.Key, buffer.AsSpan(0, frame.Count), Limits.PushHello);
            return frame.EndOfMessage
                && Envelope.IsSigned(request, ListenPath, secrets.SigningConstant)
                && sessions.PlayerOf(request.session) is { } playerId
                && playerId == request.userId
                    ? new Listener(playerId, Secrets.KeyOf(request.session!), gone)
                    : null;
        }
        catch (BadEnvelopeException)
        {
            return null;
        }
    }

    private async Task Send(WebSocket socket, Listener listener, CancellationToken gone)
    {
        var (last, news) = database.Read(tables =>
        {
            _ = tables.Sessions.Find(listener.SessionKey) ?? throw new OperationCanceledException("The session has ended.");
            var since = tables.Sessions.LastPush(listener.SessionKey);
            return (since, tables.Pushes.After(since, listener.PlayerId, listener.SessionKey));
        });
        var sent = last;
        try
        {
            foreach (var push in news)
            {
                await Say(socket, Message(push), gone);
                sent = push.Id;
            }
        }
        finally
        {
            if (sent != last)
            {
                await database.Change(tables => tables.Sessions.SetLastPush(listener.SessionKey, sent));
            }
        }
    }

    private Task Say(WebSocket socket, PushMessage message, CancellationToken gone) =>
        socket.SendAsync(PushFrame.Seal(secrets.Key, message), WebSocketMessageType.Binary, true, gone);

    /// <summary>A store that was put back from a copy counts the same numbers again, so the time belongs to the id.</summary>
    private static PushMessage Message(PushRow push) => new()
    {
        messageId = string.Create(CultureInfo.InvariantCulture, $"{push.Id}-{push.Time}"),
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
        finally
        {
            await gone.CancelAsync();
        }
    }
}
