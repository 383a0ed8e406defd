/*
 * Plays the part of one logged-in account for the benchmarks. Join registers a new device, logs in
 * and keeps the id and session that later requests carry. Ask, Read and Sizes pass a request
 * through Seal, which fills in and encrypts it, and then through Post, which sends it over HTTP.
 * Exchange skips Seal and posts plain zero bytes, and OpenLine opens a WebSocket instead.
 */
using System.Net.WebSockets;
using MorlenConnector;

namespace Bench;

/// <summary>A player as the service sees one: signs, seals and sends, and opens the answers.</summary>
public sealed class BenchClient
{
    /// <summary>
    /// Shared by the clients, so that parallel requests reuse open connections, up to 256 to a
    /// server.
    /// </summary>
    private static readonly HttpClient Http = new(new SocketsHttpHandler { MaxConnectionsPerServer = 256 });

    private readonly string address;
    private readonly WireSecrets secrets;

    private long id;
    private string session = "";

    private BenchClient(string address, WireSecrets secrets) => (this.address, this.secrets) = (address, secrets);

    /// <summary>Sends to another address what this player would send.</summary>
    public BenchClient(string address, BenchClient player) : this(address, player.secrets)
    {
    }

    public long Id => id;

    public static async Task<BenchClient> Join(string address, WireSecrets secrets)
    {
        // These two requests go out with id 0 and an empty session. What registering returns is
        // the user for the login, and only the login's answer gives the id and session.
        var client = new BenchClient(address, secrets);
        var device = new SessionUser { deviceId = Guid.NewGuid().ToString() };
        var account = await client.Read<SessionUser>(new RequestAutoRegister { user = device });
        var user = await client.Read<SessionUser>(new RequestLogin { user = account });
        (client.id, client.session) = (user.userId, user.session!);
        return client;
    }

    public async Task Ask(Request request)
    {
        var (vector, body, path) = Seal(request);
        // The answer is unpacked and then dropped, so a caller's timing includes that work too.
        Envelope.Unpack(secrets.Key, vector, await Post(path, vector, body));
    }

    /// <summary>How many bytes a request and its answer take.</summary>
    public async Task<(int Sent, int Answered)> Sizes(Request request)
    {
        var (vector, body, path) = Seal(request);
        return (body.Length, (await Post(path, vector, body)).Length);
    }

    /// <summary>Sends so many bytes and gets so many back.</summary>
    public Task Exchange(int sent, int answered) => Post($"{answered}", new byte[Envelope.VectorLength], new byte[sent]);

    /// <summary>The line on which the service speaks first.</summary>
    public async Task<WebSocket> OpenLine()
    {
        var line = new ClientWebSocket();
        var hello = new RequestPushListen();
        // Called only for what it writes into hello: id, session, version, timestamp and ticket.
        // The sealed body is dropped because PushFrame.Seal makes the frame for this line.
        Seal(hello);
        await line.ConnectAsync(new Uri(address.Replace("http:", "ws:") + "push"), CancellationToken.None);
        await line.SendAsync(PushFrame.Seal(secrets.Key, hello), WebSocketMessageType.Binary, true, CancellationToken.None);
        return line;
    }

    public async Task<T> Read<T>(Request request)
    {
        var (vector, body, path) = Seal(request);
        return Envelope.Open<T>(secrets.Key, vector, await Post(path, vector, body));
    }

    /// <summary>
    /// Changes the request that it is given, so two calls at once must not share one.
    /// </summary>
    private (byte[] Vector, byte[] Body, string Path) Seal(Request request)
    {
        var path = request.GetAttribute().uri;
        (request.userId, request.session, request.version) = (id, session, "1.0.0");
        request.timestamp = $"{Utils.GetEpochTimestamp()}";
        // The ticket is computed from version, path, session and timestamp, so they must be set
        // before it, and the ticket before the body is sealed.
        request.ticket = Envelope.Ticket(secrets.SigningConstant, request.version, path, session, request.timestamp);
        // A new vector for each request; it travels in a header, and the caller opens the answer
        // with the same one.
        var vector = Encryption.SecuredRandom(Envelope.VectorLength);
        return (vector, Envelope.Seal(secrets.Key, vector, request), path);
    }

    private async Task<byte[]> Post(string path, byte[] vector, byte[] body)
    {
        using var message = new HttpRequestMessage(HttpMethod.Post, address + path) { Content = new ByteArrayContent(body) };
        message.Headers.Add(Envelope.VectorHeader, Convert.ToHexString(vector));
        using var answer = await Http.SendAsync(message);
        // A failure status throws here, so a refused request can't pass for a fast one.
        answer.EnsureSuccessStatusCode();
        return await answer.Content.ReadAsByteArrayAsync();
    }
}
