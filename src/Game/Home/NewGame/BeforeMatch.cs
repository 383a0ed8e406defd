/// <summary>The chance of an advert that comes between a click on "Play" and the match.</summary>
public sealed class BeforeMatch
{
    private bool isWaiting;

    /// <summary>Calls back whether an advert was shown. A second click while one match is on its way does nothing.</summary>
    public static void Advertise(InterstitialGameType game, Action<bool> start)
    {
        var state = World.Current.Get<BeforeMatch>();
        if (state.isWaiting || GameShell.getInstance().LoadingMatchIntroScene)
        {
            return;
        }

        state.isWaiting = true;
        var settings = new InterstitialSettings
        {
            InterstitialGameType = game,
            InterstitialPlacements = [InterstitialPlacement.BeforeMatch],
        };
        AdManager.Instance.TryPlayInterstitial(settings, watched =>
        {
            state.isWaiting = false;
            start(watched);
        });
    }
}
