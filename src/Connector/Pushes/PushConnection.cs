using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;

namespace MorlenConnector;

/// <summary>A line on which the service speaks first. Once it is over, a new one must be made.</summary>
public sealed class PushConnection : IDisposable
{
    private readonly ConcurrentQueue<PushMessage> received = new();
    private readonly CancellationTokenSource end = new();
    private readonly Task listening;

    /// <summary>Connects in the background and says first who is listening.</summary>
    public PushConnection(Uri address, byte[] hello, byte[] key) => listening = Task.Run(() => Listen(address, hello, key));

    public bool IsOver => listening.IsCompleted;

    public bool TryTake([MaybeNullWhen(false)] out PushMessage message) => received.TryDequeue(out message);

    public void Dispose() => end.Cancel();

    private async Task Listen(Uri address, byte[] hello, byte[] key)
    {
        using var socket = new ClientWebSocket();
        socket.Options.Proxy = new LocalServiceProxy();
        await socket.ConnectAsync(address, end.Token);
        await socket.SendAsync(hello, WebSocketMessageType.Binary, endOfMessage: true, end.Token);
        var buffer = new byte[Envelope.VectorLength + Envelope.MaxBodyLength];
        var length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                return;
            }

            length += part.Count;
            if (part.EndOfMessage)
            {
                received.Enqueue(PushFrame.Open<PushMessage>(key, buffer.AsSpan(0, length)));
                length = 0;
            }
            else if (length == buffer.Length)
            {
                throw new InvalidDataException("The push is too long.");
            }
        }
    }
}
