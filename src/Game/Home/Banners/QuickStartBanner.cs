/// <summary>Starts a match at once: against somebody's recording, or without a connection against the bot.</summary>
public sealed class QuickStartBanner : BaseBanner
{
    public override void OnClick()
    {
        SendClickAnalytics();
        BeforeMatch.Advertise(InterstitialGameType.Instant, SendChallenge);
    }

    [Awaits(Feature.Rooms, "with a connection: StartOrRejoinInstantMatch(HomeScreen, Random)")]
    public void SendChallenge(bool watchedInterstitial) =>
        MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
}
