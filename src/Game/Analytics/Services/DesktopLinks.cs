using BrastelApi;
using Kov.Core.Utils;
using MorlenConnector;

namespace ServiceWrappers;

/// <summary>Invite links on a desktop: one that opens the game is surely meant for it, and the service shortens them.</summary>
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

    private static LinkMethods Service => Brastel.Instance!.Get<LinkMethods>()!;

    public Promise<ShortDynamicLink> GetShortLink(DynamicLinkComponents components) =>
        Service.Shorten(components.Link).Select(link => new ShortDynamicLink(link, []));

    private void Pass(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var url))
        {
            Log.Info("[DesktopLinks] A link that can't be read is left out.");
        }
        else if (url.Segments is [.., ShortLinks.Folder, var code])
        {
            CoroutineRunner.Run(Open(url, code.TrimEnd('/')));
        }
        else
        {
            Tell(url);
        }
    }

    /// <summary>Only the game's own service is asked, whatever address the link names: it has several.</summary>
    private IEnumerable<Wait?> Open(Uri link, string code)
    {
        SaveDataManager.Instance.OpenInvite(link.AbsoluteUri);
        yield return Wait.Until(() => Brastel.Instance is { IsLoggedIn: true } && App.Current.NetworkReachable);
        Service.Open(code)
            .Then(Tell, error => TellWhose(link, error))
            .Finally(() => SaveDataManager.Instance.CloseInvite(link.AbsoluteUri));
    }

    private static void TellWhose(Uri link, Exception error)
    {
        Log.Info($"[DesktopLinks] The link leads nowhere: {error.Message}");
        if (link.Authority != new Uri(Brastel.Instance!.QueueExecutor.ApiUrl).Authority)
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("link_of_another_game", link.Authority));
        }
    }

    private void Tell(Uri link) => listeners?.Invoke(new ReceivedLink(link, LinkMatchStrength.PerfectMatch));
}
