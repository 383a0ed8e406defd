using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Game.Start;

/// <summary>
/// Hands pages to this machine's browser. It gives out only what the game has put there: a browser would warn of a shared
/// service, whose certificate only the game knows.
/// </summary>
public sealed class PageDoor : IDisposable
{
    private readonly ConcurrentDictionary<string, byte[]> pages = new();
    private HttpListener? listener;
    private string address = "";

    public static PageDoor Current => World.Current.Get<PageDoor>();

    /// <returns>Where the page lies from now on, until the game ends.</returns>
    public string Offer(Uri page, byte[] content)
    {
        listener ??= Open();
        pages[page.PathAndQuery] = content;
        return address + page.PathAndQuery;
    }

    public void Dispose() => listener?.Close();

    private HttpListener Open()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            address = $"http://{free.LocalEndpoint}";
        }

        var door = new HttpListener { Prefixes = { address + "/" }, IgnoreWriteExceptions = true };
        door.Start();
        _ = Serve(door);
        return door;
    }

    private async Task Serve(HttpListener door)
    {
        try
        {
            while (true)
            {
                Answer(await door.GetContextAsync());
            }
        }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
        {
            // The game ends.
        }
    }

    private void Answer(HttpListenerContext visit)
    {
        using var answer = visit.Response;
        if (visit.Request.HttpMethod != "GET" || !pages.TryGetValue(visit.Request.RawUrl ?? "", out var content))
        {
            answer.StatusCode = (int)HttpStatusCode.NotFound;
            return;
        }

        answer.ContentType = "text/html; charset=utf-8";
        answer.Headers["Content-Security-Policy"] = "default-src 'none'; style-src 'unsafe-inline'";
        answer.Headers["X-Content-Type-Options"] = "nosniff";
        answer.ContentLength64 = content.Length;
        answer.OutputStream.Write(content);
    }
}
