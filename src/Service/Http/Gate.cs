using System.Threading.RateLimiting;
using Base;
using Microsoft.AspNetCore.Http.Extensions;
using MorlenConnector;
using Service.Players;
using Service.Store;

namespace Service.Http;

/// <summary>
/// The way in and out of every request: opens the envelope, checks signature and session, lets the route answer and
/// seals what it says. Bodies and tokens never reach the log.
/// </summary>
public sealed class Gate(World world, WireSecrets secrets, Routes routes, Sessions sessions, Presence presence) : IDisposable
{
    public const string Root = "/api/";

    /// <summary>Guessing tokens and passwords must stay hopeless; a house full of players must not notice.</summary>
    private readonly PartitionedRateLimiter<string> strangers = PartitionedRateLimiter.Create<string, string>(
        address => RateLimitPartition.GetTokenBucketLimiter(address, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = 3000,
            TokensPerPeriod = 50,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        }));

    private double lastHeard = Clock.Current.RealTime;

    /// <summary>How long ago a client last said something.</summary>
    public TimeSpan Quiet => TimeSpan.FromSeconds(Clock.Current.RealTime - lastHeard);

    /// <summary>Who looks for the service will need it in a moment, so it mustn't end meanwhile.</summary>
    public void Greet()
    {
        world.Enter();
        lastHeard = Clock.Current.RealTime;
    }

    public async Task Answer(HttpContext http)
    {
        world.Enter();
        lastHeard = Clock.Current.RealTime;
        var path = http.GetRouteValue("path") as string ?? "";
        if (routes.Find(path) is not { } route)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        byte[] vector;
        Request request;
        try
        {
            vector = Envelope.ReadVector(http.Request.Headers[Envelope.VectorHeader]);
            var body = await ReadBody(http.Request);
            request = (Request)Envelope.Open(secrets.Key, vector, body, route.RequestType);
        }
        catch (BadEnvelopeException)
        {
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        if (await Reply(http, path, route, request) is not { } reply)
        {
            http.Abort();
            return;
        }

        http.Response.StatusCode = reply is ServerError.ServerErrorResponse
            ? StatusCodes.Status500InternalServerError
            : StatusCodes.Status200OK;
        var sealedReply = Envelope.Seal(secrets.Key, vector, reply);
        http.Response.ContentLength = sealedReply.Length;
        await http.Response.Body.WriteAsync(sealedReply);
    }

    public void Dispose() => strangers.Dispose();

    private static async Task<byte[]> ReadBody(HttpRequest request)
    {
        using var body = new MemoryStream((int)Math.Min(request.ContentLength ?? 0, Envelope.MaxBodyLength));
        await request.Body.CopyToAsync(body);
        return body.ToArray();
    }

    private async Task<object?> Reply(HttpContext http, string path, Route route, Request request)
    {
        try
        {
            if (!Envelope.IsSigned(request, path, secrets.SigningConstant))
            {
                throw new Refused(ServerError.INVALID_TICKET);
            }

            return await route.Answer(request, WhoAsks(http, route, request));
        }
        catch (Refused refused)
        {
            return new ServerError.ServerErrorResponse { message = refused.Message, description = refused.Description };
        }
        catch (StoreUnavailableException error)
        {
            Log.Error($"[Service] {path}: {error.Message}");
            return null;
        }
        catch (Exception e)
        {
            Log.Exception($"[Service] {path}", e);
        }

        return new ServerError.ServerErrorResponse { message = ServerError.INTERNAL_ERROR, description = "" };
    }

    private Caller WhoAsks(HttpContext http, Route route, Request request)
    {
        var address = UriHelper.BuildAbsolute(http.Request.Scheme, http.Request.Host, Root);
        if (!route.NeedsLogin)
        {
            using var lease = strangers.AttemptAcquire(http.Connection.RemoteIpAddress?.ToString() ?? "");
            return lease.IsAcquired
                ? Caller.Of(request, 0, address)
                : throw new Refused(Refused.TooManyRequests);
        }

        var playerId = sessions.PlayerOf(request.session) ?? throw new Refused(ServerError.INVALID_SESSION);
        if (playerId != request.userId)
        {
            throw new Refused(ServerError.WRONG_USER);
        }

        presence.Seen(playerId, request.applicationActivityStatus);
        return Caller.Of(request, playerId, address);
    }
}
