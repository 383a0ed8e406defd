/*
 * Serves as the baseline without any game logic: a POST to /{length} has its body drained and is
 * answered with that many zero bytes. Start returns once the server listens, and Address can be
 * used from then on. The owner ends the server by disposing it.
 */
using System.Globalization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Bench;

/// <summary>The web server alone: it takes a body and gives back as many bytes as the path says.</summary>
public sealed class BareServer : IAsyncDisposable
{
    private readonly WebApplication app;

    private BareServer(WebApplication app) => this.app = app;

    public string Address => app.Urls.Single() + "/";

    public static async Task<BareServer> Start()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        var app = builder.Build();
        // Port 0 lets the system choose a free port; Urls shows the chosen one after StartAsync.
        app.Urls.Add("http://127.0.0.1:0");
        app.MapPost("/{length}", async (HttpContext http, string length) =>
        {
            await http.Request.Body.CopyToAsync(Stream.Null);
            var answer = new byte[int.Parse(length, CultureInfo.InvariantCulture)];
            http.Response.ContentLength = answer.Length;
            await http.Response.Body.WriteAsync(answer);
        });
        await app.StartAsync();
        return new BareServer(app);
    }

    public ValueTask DisposeAsync() => app.DisposeAsync();
}
