namespace Game.Start;

/// <summary>Stands in for a social network's part of the game, which a desktop lacks. It tells nobody anything.</summary>
public sealed class SocialLogin
{
    private readonly Queue<string> appLinks = new();
    private Action<string>? takeLink;

    public static SocialLogin Current => World.Current.Get<SocialLogin>();

    public bool IsInitialized { get; private set; }

    /// <summary>Whether the player lets adverts be counted.</summary>
    public bool AdvertiserTrackingEnabled { get; set; }

    /// <summary>The game was opened with a link of its own scheme. It waits until somebody listens.</summary>
    public void OpenWith(string link)
    {
        appLinks.Enqueue(link);
        Deliver();
    }

    /// <param name="listener">Also told whether the link is a deferred one: it came before the game was ever played here.</param>
    public void OnAppLink(Action<string, bool> listener)
    {
        takeLink = link => listener(link, !KovCenterTool.PrivacyManager.HasAcceptedTermsOfService);
        Deliver();
    }

    public void Init(Action started) => Stage.Current.Tweens.After(Stage.Current.Root, 0, () =>
    {
        IsInitialized = true;
        started();
    });

    private void Deliver()
    {
        while (takeLink != null && appLinks.TryDequeue(out var link))
        {
            takeLink(link);
        }
    }
}
