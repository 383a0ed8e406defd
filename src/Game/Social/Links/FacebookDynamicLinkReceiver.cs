using Game.Social;
using Game.Start;
using Kov.Core.Utils;

/// <summary>Keeps links that lead to a place in the game until the player is at home and the place exists.</summary>
public sealed class FacebookDynamicLinkReceiver
{
    public const string LinkPrefix = "quintle://";

    /// <summary>Some never become valid.</summary>
    private const int MostStored = 20;

    private bool canConsumeAppLinks;

    public static FacebookDynamicLinkReceiver Instance => World.Current.Get<FacebookDynamicLinkReceiver>();

    private static List<string> Stored => SaveDataManager.Instance.AppLinks;

    /// <summary>Nothing opens over a match, or while a newcomer is shown around.</summary>
    private static bool IsAtLeisure =>
        HomeScreen.getInstance() != null && !GameShell.getInstance().LoadingMatchIntroScene
        && UserStateUtil.Data.CompletedMenuMatchTutorial && !TutorialManager.Instance.IsGuiding;

    public void Init() => SocialLogin.Current.OnAppLink(DeeplinkCallback);

    /// <summary>
    /// Follows the oldest stored link that leads somewhere; false when there is none. While popups are up it waits, as its
    /// page would open behind them.
    /// </summary>
    public bool ConsumeAppLink()
    {
        canConsumeAppLinks = true;
        if (Stored.Count > 0 && PopupManager.Instance is { IsAtRest: false } popups)
        {
            CoroutineRunner.Run(ConsumeAfter(popups), nameof(ConsumeAppLink));
            return false;
        }

        foreach (var link in IsAtLeisure ? Stored : [])
        {
            if (AppLinkTargets.Of(link) is { } open)
            {
                Log.Info($"Remove link from saved links: {link}");
                SaveDataManager.Instance.SaveAppLinks([.. Stored.Where(other => other != link)]);
                open();
                return true;
            }
        }

        return false;
    }

    /// <param name="isDeferred">It came with the very first start, and needs no query.</param>
    private void DeeplinkCallback(string link, bool isDeferred)
    {
        Log.Info($"Check {(isDeferred ? "deferred" : "regular")}: {link}");
        if (isDeferred || link.Contains('?'))
        {
            Store(link[LinkPrefix.Length..].Split('?')[0]);
        }

        if (canConsumeAppLinks)
        {
            ConsumeAppLink();
        }
    }

    private IEnumerable<Wait?> ConsumeAfter(PopupManager popups)
    {
        yield return Wait.Until(() => popups.IsAtRest);
        ConsumeAppLink();
    }

    private static void Store(string path)
    {
        if (path.Split('/', 2) is [var name, var rest] && IncomingLinks.Named<DynamicLinkTypes>(name) is { } type)
        {
            SaveDataManager.Instance.SaveAppLinks([.. Stored.Union([$"{type}/{rest}"]).TakeLast(MostStored)]);
            Log.Info($"Save app link, current stored link count: {Stored.Count}");
        }
    }
}
