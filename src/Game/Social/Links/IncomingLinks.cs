using Game.Start;
using ServiceWrappers;

namespace Game.Social;

/// <summary>Where a link enters that the program was started with, now or while it was running already.</summary>
public static class IncomingLinks
{
    private const int LongestLink = 1000;

    public static bool IsLink(string text) => IsAppLink(text) || text.StartsWith("http://") || text.StartsWith("https://");

    public static void Receive(string link)
    {
        if (link.Length > LongestLink || link.Any(char.IsControl) || !IsLink(link))
        {
            Log.Info("[IncomingLinks] What is no link is left out.");
        }
        else if (IsAppLink(link))
        {
            SocialLogin.Current.OpenWith(link);
        }
        else
        {
            DynamicLinksWrapper.Receive(link);
        }
    }

    /// <summary>The member of that name. Unlike the language's own parser, it takes no numbers and no lists.</summary>
    internal static T? Named<T>(string name, StringComparison comparison = StringComparison.OrdinalIgnoreCase) where T : struct, Enum =>
        Array.Find(Enum.GetNames<T>(), known => known.Equals(name, comparison)) is { } found ? Enum.Parse<T>(found) : null;

    private static bool IsAppLink(string text) => text.StartsWith(FacebookDynamicLinkReceiver.LinkPrefix, StringComparison.Ordinal);
}
