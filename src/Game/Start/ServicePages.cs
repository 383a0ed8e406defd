using BrastelApi;

namespace Global;

/// <summary>Pages for the browser. They are the service's own, unless the settings document "Pages" names others.</summary>
public static class ServicePages
{
    public const string Terms = "terms";
    public const string PublisherTerms = "publisher-terms";
    public const string Store = "store";
    public const string FanPage = "fans";
    public const string Community = "community";
    public const string Pledge = "pledge";

    public static void Open(string page) => Links.Current.Open(AddressOf(page));

    public static string AddressOf(string page)
    {
        var own = $"pages/{page}?language={Texts.Current.Language}";
        var address = Resolve(ClientProperties.Get("Pages", new Dictionary<string, string>()).GetValueOrDefault(page) ?? own);
        return Kov.Core.Utils.StringExtensions.IsValidUri(address) ? address : Resolve(own);
    }

    /// <summary>An address as seen from the service's.</summary>
    public static string Resolve(string address) =>
        Uri.TryCreate(new Uri(Brastel.Instance!.QueueExecutor.ApiUrl), address, out var whole) ? whole.AbsoluteUri : "";
}
