/*
 * Holds a web socket open on a background task and hands its messages over through a concurrent
 * queue, so that the owner can poll TryTake from its own thread. Listen connects, sends the hello
 * and then collects messages until the service closes the line, Dispose cancels or an error ends
 * the task. Failures stay inside the task: the owner learns of them only through IsOver, with
 * WasRefused false.
 */
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;

namespace MorlenConnector;

/// <summary>A line on which the service speaks first. Once it is over, a new one must be made.</summary>
public sealed class PushConnection : IDisposable
{
    private readonly ConcurrentQueue<PushMessage> received = new();
    private readonly CancellationTokenSource end = new();
    private readonly Task<WebSocketCloseStatus?> listening;

    /// <summary>Connects in the background and says first who is listening.</summary>
    public PushConnection(Uri address, byte[] hello, WireSecrets secrets) =>
        listening = Task.Run(() => Listen(address, hello, secrets));

    public bool IsOver => listening.IsCompleted;

    /// <summary>It is over because the service doesn't know who is listening.</summary>
    public bool WasRefused => listening is { IsCompletedSuccessfully: true, Result: WebSocketCloseStatus.PolicyViolation };

    public bool TryTake([MaybeNullWhen(false)] out PushMessage message) => received.TryDequeue(out message);

    public void Dispose() => end.Cancel();

    private async Task<WebSocketCloseStatus?> Listen(Uri address, byte[] hello, WireSecrets secrets)
    {
        using var socket = new ClientWebSocket();
        socket.Options.Proxy = new LocalServiceProxy();
        socket.Options.RemoteCertificateValidationCallback = ServiceCertificate.Check(secrets.Fingerprint);
        socket.Options.KeepAliveInterval = socket.Options.KeepAliveTimeout = PushFrame.Pulse;
        using (var late = CancellationTokenSource.CreateLinkedTokenSource(end.Token))
        {
            // Gives up connecting after two pulses, while the linked source lets Dispose end it
            // sooner. Reading has no such limit, since it uses the token of end alone.
            late.CancelAfter(2 * PushFrame.Pulse);
            await socket.ConnectAsync(address, late.Token);
        }

        await socket.SendAsync(hello, WebSocketMessageType.Binary, endOfMessage: true, end.Token);
        var buffer = new byte[4096];
        var length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                return socket.CloseStatus;
            }

            length += part.Count;
            if (part.EndOfMessage)
            {
                received.Enqueue(PushFrame.Open<PushMessage>(secrets.Key, buffer.AsSpan(0, length)));
                length = 0;
            }
            else if (length == buffer.Length)
            {
                // A full buffer doubles, from 4096 to 8192 and so on, because the next receive
                // would otherwise get no space. A message still unfinished when MaxBodyLength is
                // reached ends the line.
                Array.Resize(ref buffer, length < Envelope.MaxBodyLength ? 2 * length : throw new InvalidDataException("The push is too long."));
            }
        }
    }
}
