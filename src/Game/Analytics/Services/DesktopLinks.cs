using BrastelApi;

namespace ServiceWrappers;

/// <summary>Invite links on a desktop: one that opens the game is surely meant for it, and nobody shortens them.</summary>
public sealed class DesktopLinks : IDynamicLinks
{
    private Action<ReceivedLink>? listeners;

    /// <summary>Listens only while somebody does, so that a link waits for its first handler.</summary>
    public event Action<ReceivedLink> Received
    {
        add
        {
            DynamicLinksWrapper.OnDynamicLinkReceived -= Pass;
            listeners += value;
            DynamicLinksWrapper.OnDynamicLinkReceived += Pass;
        }

        remove
        {
            listeners -= value;
            if (listeners == null)
            {
                DynamicLinksWrapper.OnDynamicLinkReceived -= Pass;
            }
        }
    }

    public Promise<ShortDynamicLink> GetShortLink(DynamicLinkComponents components)
    {
        var link = new Promise<ShortDynamicLink>();
        Stage.Current.Tweens.After(Stage.Current.Root, 0, () => link.Resolve(new(components.Link, ["The link keeps its length."])));
        return link;
    }

    private void Pass(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var url))
        {
            listeners?.Invoke(new ReceivedLink(url, LinkMatchStrength.PerfectMatch));
        }
    }
}
