/*
 * Speaks the service's sealed wire format for the tests, with requests over HTTP and notices over
 * a web socket. Ask signs a request, seals its JSON under a new vector, posts it and opens the
 * answer with that same vector. Register makes an account and logs in; Login fills Id and Session,
 * which later calls send along. Listen opens a channel as that player and returns a TestPushes,
 * which the caller disposes.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text.Json;
using System.Text.Json.Nodes;
using MorlenConnector;

namespace Service.Tests;

/// <summary>The service said no.</summary>
public sealed class RefusedException(ServerError.ServerErrorResponse answer) : Exception(answer.message)
{
    public string? Description => answer.description;
}

/// <summary>A client that knows only the wire: what it sends and gets are the real bytes.</summary>
public sealed class TestClient(string address, WireSecrets secrets) : IDisposable
{
    /// <summary>
    /// Goes straight to the service, whatever proxy the machine has set. The endless timeout holds
    /// a body back until the service asks for it; by default it would be sent after a short wait.
    /// </summary>
    private readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false, Expect100ContinueTimeout = Timeout.InfiniteTimeSpan })
    {
        BaseAddress = new Uri(address),
    };

    public string DeviceId { get; init; } = Guid.NewGuid().ToString("N");

    /// <summary>
    /// Zero until Login fills it. A test may set it together with Session to go on as a player who
    /// is already logged in.
    /// </summary>
    public long Id { get; set; }

    public string Session { get; set; } = "";

    public string Zone { get; init; } = "Etc/UTC";

    public ApplicationActivityStatus? Activity { get; set; }

    /// <summary>The first games didn't name one.</summary>
    public int Protocol { get; init; }

    public async Task Register()
    {
        var account = await Ask(new RequestAutoRegister { user = new SessionUser { deviceId = DeviceId }, acceptedTerms = true });
        await Login(account);
    }

    public async Task<SessionUser> Login(SessionUser account)
    {
        var user = await Ask(new RequestLogin { user = account });
        (Id, Session) = (user.userId, user.session!);
        return user;
    }

    /// <summary>
    /// Sign has to run before the request is turned into JSON, or the bytes would lack user,
    /// session and ticket.
    /// </summary>
    public async Task<T> Ask<T>(Request<T> request) where T : class, new()
    {
        var path = Sign(request);
        var vector = Encryption.SecuredRandom(Envelope.VectorLength);
        using var response = await Post(path, vector, Envelope.Seal(secrets.Key, vector, WithProtocol(request)));
        var body = await response.Content.ReadAsByteArrayAsync();
        // A refusal is sealed too and comes with status 500. Any other status throws a different
        // exception, so that RefusalOf can't take it for a refusal.
        return response.StatusCode switch
        {
            HttpStatusCode.OK => Envelope.Open<T>(secrets.Key, vector, body),
            HttpStatusCode.InternalServerError => throw new RefusedException(
                Envelope.Open<ServerError.ServerErrorResponse>(secrets.Key, vector, body)),
            _ => throw new InvalidOperationException($"{path}: {response.StatusCode}"),
        };
    }

    private JsonNode WithProtocol(Request request)
    {
        // The runtime type is needed: going by the declared Request, the fields of the actual
        // request would be missing.
        var message = JsonSerializer.SerializeToNode(request, request.GetType(), WireJson.Options)!;
        message["protocol"] = Protocol;
        return message;
    }

    /// <summary>Says who asks, and brings the path of the request.</summary>
    public string Sign(Request request)
    {
        var path = request.GetAttribute().uri;
        request.userId = Id;
        request.session = Session;
        request.deviceId = DeviceId;
        request.localTimeZone = Zone;
        request.applicationActivityStatus = Activity;
        request.version = "1.0.0";
        request.timestamp = "1700000000000";
        // Comes last because it covers the fields set above. A ticket already there is kept, so a
        // request sent twice carries the same one; don't reuse a request after the session has
        // changed.
        request.ticket ??= Envelope.Ticket(secrets.SigningConstant, request.version, path, request.session, request.timestamp);
        return path;
    }

    /// <summary>
    /// Also fails the test when the service says yes, since ThrowsAsync wants exactly this
    /// exception.
    /// </summary>
    public async Task<string> RefusalOf<T>(Request<T> request) where T : class, new() =>
        (await Assert.ThrowsAsync<RefusedException>(() => Ask(request))).Message;

    public Task<HttpResponseMessage> Post(string path, byte[] vector, byte[] body)
    {
        var message = new HttpRequestMessage(HttpMethod.Post, path) { Content = new ByteArrayContent(body) };
        // The vector travels outside the sealed body, as the service needs it to open that.
        message.Headers.Add(Envelope.VectorHeader, Convert.ToHexString(vector));
        // A body that is refused for its length alone must not be on its way yet when the connection closes.
        message.Headers.ExpectContinue = true;
        return http.SendAsync(message);
    }

    public async Task<long> Balance(int currency) =>
        (await Ask(new RequestGetMultipleBalances { currencies = [currency] })).wallet!.Single().amount;

    /// <summary>Opens the push channel as this player.</summary>
    public async Task<TestPushes> Listen()
    {
        var socket = new ClientWebSocket { Options = { Proxy = null } };
        // The address must end in a slash, as the path is simply appended.
        await socket.ConnectAsync(new Uri(address.Replace("http:", "ws:") + "push"), CancellationToken.None);
        var request = new RequestPushListen { userId = Id, session = Session, version = "1.0.0", timestamp = "1700000000000" };
        // Signed by hand for the path of the push channel, since this request goes through the
        // socket and not through Ask.
        request.ticket = Envelope.Ticket(
            secrets.SigningConstant, request.version, "push/listen", request.session, request.timestamp);
        await socket.SendAsync(PushFrame.Seal(secrets.Key, request), WebSocketMessageType.Binary, true, CancellationToken.None);
        var pushes = new TestPushes(socket, secrets);
        // Waiting for the welcome makes sure that the service has accepted the listener before the
        // test causes a notice, and keeps this frame out of Next.
        Assert.Equal(PushMessage.Welcome, (await pushes.Receive()).messageId);
        return pushes;
    }

    public void Dispose() => http.Dispose();
}

/// <summary>An open push channel.</summary>
public sealed class TestPushes(ClientWebSocket socket, WireSecrets secrets) : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>The path that the next message names.</summary>
    public async Task<string> Next()
    {
        var message = await Receive();
        Assert.Equal("morlen.client.push", message.data!["morlen.type"]);
        Assert.Equal("NOTIFY_OBSERVABLE", message.data["morlen.client.push.type"]);
        // The payload is JSON inside a JSON string, so it has to be read a second time.
        var payload = WireJson.Read<Dictionary<string, string>>(message.data["morlen.client.push.payload"]!)!;
        return payload["observablePath"];
    }

    /// <summary>Lets messages pass until one names something under that path.</summary>
    public async Task Hear(string path)
    {
        // Each message gets a new minute; the loop ends with a match or with the exception that
        // Receive throws.
        while (!(await Next()).StartsWith(path, StringComparison.Ordinal))
        {
        }
    }

    public async Task<PushMessage> Receive()
    {
        using var late = new CancellationTokenSource(Patience);
        var buffer = new byte[10_000];
        // A message must fit the buffer, as one call is taken for the whole of it. A Close frame
        // fails the check below.
        var frame = await socket.ReceiveAsync(buffer, late.Token);
        Assert.Equal(WebSocketMessageType.Binary, frame.MessageType);
        return PushFrame.Open<PushMessage>(secrets.Key, buffer.AsSpan(0, frame.Count));
    }

    /// <summary>
    /// Drops the connection without a closing handshake, so to the service the line is simply cut.
    /// </summary>
    public void Dispose() => socket.Dispose();
}
