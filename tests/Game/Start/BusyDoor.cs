/*
 * Stands as a small web server on the loopback address between a game and a real ServiceHost.
 * Answer reads each request, asks IsSigned whether the envelope carries a ticket, and then either
 * replies with status 429 or passes the request on and copies the reply back. A test gives the
 * game Address along with the real service's secrets, and clears IsBusy when the way shall be
 * free.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;
using MorlenConnector;
using Service;

namespace Game.Tests.Start;

/// <summary>The way to a service that, while it is busy, answers whoever only looks and asks all others for patience.</summary>
internal sealed class BusyDoor : IDisposable
{
    private readonly WebApplication door;
    private readonly HttpClient inside = new();
    private readonly ServiceHost service;

    public BusyDoor(ServiceHost service)
    {
        this.service = service;
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system pick a free one, so the address is known only once the door has
        // started.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        door = builder.Build();
        door.Run(Answer);
        door.Start();
    }

    public string Address => door.Urls.Single() + "/api/";

    public bool IsBusy { get; set; } = true;

    public void Dispose()
    {
        ((IDisposable)door).Dispose();
        inside.Dispose();
    }

    private async Task Answer(HttpContext visit)
    {
        using var body = new MemoryStream();
        // The body is needed twice, for the look at the ticket and for the way onward, but the
        // stream can be read only once.
        await visit.Request.Body.CopyToAsync(body);
        var vector = (string?)visit.Request.Headers[Envelope.VectorHeader];
        // A request without a vector is turned away even when the door is not busy, and IsSigned
        // is then not reached.
        if (vector == null || (IsBusy && IsSigned(Envelope.ReadVector(vector), body.ToArray())))
        {
            visit.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }

        // The prefix is cut off because the service's own address takes its place: /api/x becomes
        // that address followed by x.
        using var question = new HttpRequestMessage(HttpMethod.Post, service.Address + visit.Request.Path.Value!["/api/".Length..])
        {
            Content = new ByteArrayContent(body.ToArray()),
            Headers = { { Envelope.VectorHeader, vector } },
        };
        using var reply = await inside.SendAsync(question);
        // The status has to be set before the first byte of the body goes out.
        visit.Response.StatusCode = (int)reply.StatusCode;
        await reply.Content.CopyToAsync(visit.Response.Body);
    }

    private bool IsSigned(byte[] vector, byte[] body) =>
        Envelope.Open<Signature>(WireSecrets.Load(service.SecretsPath).Key, vector, body).ticket != null;
}
