using System.Collections.Concurrent;
using System.Net;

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
        for (var attempt = 1; ; attempt++)
        {
            // An HttpListener can't look for a free port itself.
            address = $"http://{IPAddress.Loopback}:{Random.Shared.Next(49_152, 65_536)}";
            var door = new HttpListener { Prefixes = { address + "/" }, IgnoreWriteExceptions = true };
            try
            {
                door.Start();
                _ = Serve(door);
                return door;
            }
            catch (HttpListenerException) when (attempt < 20)
            {
                // Somebody else has this one.
            }
        }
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
