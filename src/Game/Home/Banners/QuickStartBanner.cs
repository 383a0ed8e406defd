/// <summary>Starts a match at once: against somebody's recording, or without a connection against the bot.</summary>
public sealed class QuickStartBanner : BaseBanner
{
    public override void OnClick()
    {
        SendClickAnalytics();
        BeforeMatch.Advertise(InterstitialGameType.Instant, SendChallenge);
    }

    public void SendChallenge(bool watchedInterstitial)
    {
        if (ConnectionManager.HasConnection)
        {
            MatchController.getInstance().StartOrRejoinInstantMatch(StartLocation.HomeScreen, StartState.Random);
        }
        else
        {
            MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        }
    }
}
