using BrastelApi;
using Game.Start;
using KovCenterTool;
using MorlenConnector;

namespace Global;

/// <summary>
/// Pages to read, mostly in the browser. They are the service's own, unless the settings document "Pages" names others.
/// </summary>
public static class ServicePages
{
    public const string Terms = "terms";
    public const string PublisherTerms = "publisher-terms";
    public const string Store = "store";
    public const string FanPage = "fans";
    public const string Community = "community";
    public const string Pledge = "pledge";

    public const string Folder = "pages/";

    private static QueueExecutor Line => Brastel.Instance!.QueueExecutor;

    /// <summary>From now on, the service's own pages are shown the way that is right for them.</summary>
    public static void Guide() => Links.Current.Detour = Lead;

    public static void Open(string page) => Links.Current.Open(AddressOf(page));

    public static string AddressOf(string page)
    {
        var own = $"{Folder}{page}?language={Texts.Current.Language}";
        var address = Resolve(ClientProperties.Get("Pages", new Dictionary<string, string>()).GetValueOrDefault(page) ?? own);
        return Kov.Core.Utils.StringExtensions.IsValidUri(address) ? address : Resolve(own);
    }

    /// <summary>An address as seen from the service's.</summary>
    public static string Resolve(string address) =>
        Uri.TryCreate(new Uri(Line.ApiUrl), address, out var whole) ? whole.AbsoluteUri : "";

    /// <param name="received">Gets null when it doesn't come.</param>
    public static void Fetch(Uri page, Action<byte[]?> received)
    {
        Dispatcher.Run(Transfer());

        IEnumerable<Wait?> Transfer()
        {
            using var answer = Line.Executor.Get(page.AbsoluteUri, new Dictionary<string, string>());
            yield return Wait.Until(() => answer.Done);
            received(answer is { Error: false, Status: 200 } ? answer.Body : null);
        }
    }

    /// <summary>
    /// The terms are read in the game. A browser would warn of a shared service, whose certificate only the game knows, so it
    /// gets that one's pages from the game.
    /// </summary>
    private static bool Lead(Uri address)
    {
        if (!Uri.TryCreate(Line.ApiUrl + Folder, UriKind.Absolute, out var own) || !own.IsBaseOf(address))
        {
            return false;
        }

        if (address.AbsoluteUri == KovCenterSettings.TermsPageUrl)
        {
            KovCenter.TermsText.Show(address);
            return true;
        }

        if (address.Scheme != Uri.UriSchemeHttps)
        {
            return false;
        }

        var help = KovCenter.HelpCenter;
        if (help.IsOn)
        {
            help.Navigation.ShowPreloader();
        }

        Fetch(address, page =>
        {
            help.Navigation.HidePreloader();
            if (page != null)
            {
                Links.Current.Open(PageDoor.Current.Offer(address, page));
            }
            else if (help.IsOn)
            {
                // It would cover the popup.
                help.Navigation.ShowPreloader(PreloaderState.Error);
            }
            else
            {
                ConnectionManager.ShowPopup();
            }
        });
        return true;
    }
}
