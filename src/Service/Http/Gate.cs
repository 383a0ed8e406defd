using System.Collections.Concurrent;
using Base;
using Microsoft.AspNetCore.Http.Extensions;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Data.Sqlite;
using MorlenConnector;
using Service.Players;
using Service.Store;

namespace Service.Http;

/// <summary>
/// The way in and out of every request: opens the envelope, checks signature and session, lets the route answer in its
/// turn and seals what it says. Bodies and tokens never reach the log.
/// </summary>
public sealed class Gate(
    World world, WireSecrets secrets, ServiceOptions options, Routes routes, Sessions sessions, Presence presence, Budgets budgets)
{
    public const string Root = "/api/";

    private const double SecondsBetweenComplaints = 60;

    private readonly ConcurrentDictionary<string, double> complaints = new();
    private double lastHeard = Clock.Current.RealTime;

    /// <summary>How long ago a client last said something.</summary>
    public TimeSpan Quiet => TimeSpan.FromSeconds(Clock.Current.RealTime - lastHeard);

    public static string OriginOf(HttpContext http) => Visitors.OriginOf(http.Connection.RemoteIpAddress);

    /// <summary>Most of what is sent is small, so a server that waits for it keeps little room. Said before any of it is read.</summary>
    public static void Expect(HttpContext http, int longestBody) =>
        http.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = longestBody;

    /// <summary>Who looks for the service will need it in a moment, so it mustn't end meanwhile.</summary>
    public void Greet()
    {
        world.Enter();
        lastHeard = Clock.Current.RealTime;
    }

    /// <summary>Stands around everything that the server does, so that no failure passes unseen.</summary>
    public async Task Guard(HttpContext http, RequestDelegate next)
    {
        world.Enter();
        http.Response.Headers.XContentTypeOptions = "nosniff";
        try
        {
            await next(http);
        }
        catch (StoreUnavailableException error)
        {
            // Clients take any answer for the last word, and send again what got none.
            Report(http.Request.Path, error.Message);
            http.Abort();
        }
        catch (Exception e) when (e is not (IOException or OperationCanceledException))
        {
            Report(http.Request.Path, e);
            throw;
        }
    }

    public async Task Answer(HttpContext http)
    {
        Greet();
        var path = http.GetRouteValue("path") as string ?? "";
        if (routes.Find(path) is not { } route)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        Expect(http, route.LongestBody);
        try
        {
            var vector = Envelope.ReadVector(http.Request.Headers[Envelope.VectorHeader]);
            var text = Envelope.Unpack(secrets.Key, vector, await ReadBody(http.Request), route.LongestText);
            (http.Response.StatusCode, var body) = await Reply(http, path, route, vector, text);
            http.Response.ContentLength = body.Length;
            await http.Response.Body.WriteAsync(body);
        }
        catch (BadEnvelopeException bad)
        {
            Complain(path, bad);
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
        }
    }

    private static async Task<byte[]> ReadBody(HttpRequest request)
    {
        using var body = new MemoryStream((int)Math.Min(request.ContentLength ?? 0, Limits.RequestText));
        await request.Body.CopyToAsync(body);
        return body.ToArray();
    }

    /// <summary>A stranger may have written most of what it says.</summary>
    private static void Report(string path, object failure)
    {
        var text = $"[Service] {path}: {failure}";
        Log.Error(text[..Math.Min(text.Length, Limits.LoggedFailure)]);
    }

    /// <summary>The request itself is read only when it is known who sends it, and it is their turn.</summary>
    private async Task<(int Status, byte[] Body)> Reply(HttpContext http, string path, Route route, byte[] vector, byte[] text)
    {
        var signature = Envelope.Read<Signature>(text);
        try
        {
            var playerId = WhoAsks(signature, path, route);
            var client = !route.NeedsLogin ? $"{OriginOf(http)} {path}" : route.IsApart ? $"{playerId} {path}" : $"{playerId}";

            // Until their logins, all newcomers behind an address are one client.
            var fair = route.NeedsLogin ? Limits.WorkOfAGame : Limits.Work;
            byte[] body = [];
            var isAnswered = await budgets.InTurn(
                client,
                OriginOf(http),
                fair,
                async bill =>
                {
                    bill.Requests = route.Cost + (text.Length / Limits.TextForOne);
                    var request = (Request)Envelope.Read(text, route.RequestType);
                    var caller = Meet(http, request, playerId) with { Protocol = signature.protocol };
                    body = Envelope.Seal(secrets.Key, vector, await route.Answer(request, caller));
                    bill.Requests += body.Length / Limits.AnswerForOne;
                },
                http.RequestAborted);
            return (isAnswered ? StatusCodes.Status200OK : StatusCodes.Status429TooManyRequests, body);
        }
        catch (Refused refused)
        {
            return Refusal(refused.Message, refused.Description);
        }
        catch (SqliteException) when (route.NeedsLogin && sessions.PlayerOf(signature.session) == null)
        {
            // The player was removed while this was under way.
            return Refusal(ServerError.INVALID_SESSION, "");
        }
        catch (Exception e) when (e is not (BadEnvelopeException or StoreUnavailableException or OperationCanceledException))
        {
            Report(path, e);
            return Refusal(ServerError.INTERNAL_ERROR, "");
        }

        (int, byte[]) Refusal(string message, string description) => (
            StatusCodes.Status500InternalServerError,
            Envelope.Seal(secrets.Key, vector, new ServerError.ServerErrorResponse
            {
                message = message,
                description = description,
                version = App.Current.Version,
                isShared = options.EndsWhenAlone == null,
            }));
    }

    /// <summary>0 where the route needs no login.</summary>
    private long WhoAsks(Signature signature, string path, Route route)
    {
        if (signature.protocol < options.OldestProtocol)
        {
            throw new Refused(ServerError.FORCE_UPGRADE);
        }

        if (!Envelope.IsSigned(signature, path, secrets.SigningConstant))
        {
            throw new Refused(ServerError.INVALID_TICKET);
        }

        if (!route.NeedsLogin)
        {
            return 0;
        }

        var playerId = sessions.Admit(signature);
        return playerId == signature.userId ? playerId : throw new Refused(ServerError.WRONG_USER);
    }

    private Caller Meet(HttpContext http, Request request, long playerId)
    {
        if (playerId != 0)
        {
            presence.Seen(playerId, request.applicationActivityStatus);
        }

        var address = UriHelper.BuildAbsolute(http.Request.Scheme, http.Request.Host, Root);
        return Caller.Of(request, playerId, address) with { Origin = OriginOf(http) };
    }

    /// <summary>Anybody can send nonsense, and must not fill the log with it.</summary>
    private void Complain(string path, BadEnvelopeException bad)
    {
        var now = Clock.Current.RealTime;
        if (!complaints.TryGetValue(path, out var last) || now > last + SecondsBetweenComplaints)
        {
            complaints[path] = now;
            Log.Warning($"[Service] {path}: {bad.Message}");
        }
    }
}
