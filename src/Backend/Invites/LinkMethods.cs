/*
 * Asks the service to shorten a link or to resolve a code; both requests get the same kind of
 * reply, which Ask turns into a Uri.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Has the service make short links, and tell what one stands for.</summary>
public sealed class LinkMethods : BrastelMethods<LinkRequests>
{
    /// <summary>
    /// The link must be absolute, since AbsoluteUri throws for a relative one.
    /// </summary>
    public Promise<Uri> Shorten(Uri link) => Requests.Ask(new ShortLinks.Shorten { link = link.AbsoluteUri });

    public Promise<Uri> Open(string code) => Requests.Ask(new ShortLinks.Open { code = code });
}

public sealed class LinkRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<Uri> Ask(Request<ShortLinks.LinkResponse> request) => Send(request).Select(reply => new Uri(reply.link!));
}
