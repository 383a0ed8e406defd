/*
 * Brings adverts, the popups that offer them, and the card and poster of another game onto the
 * screen as samples. The video samples go through Play and differ in how long they let it run; the
 * other game's samples go through Visit, which gets a campaign ready first. The two popups need no
 * such preparation and are opened directly.
 */
namespace Game.Adverts;

internal static class AdvertSamples
{
    [Sample("AdvertVideo")]
    public static void Video(Player robin) => Play(robin, seconds: 5);

    [Sample("AdvertVideoDone")]
    public static void VideoDone(Player robin) => Play(robin, seconds: 16);

    [Sample("AdvertInterstitial")]
    public static void Interstitial(Player robin)
    {
        AdNetwork.Current.Interstitials.IsWithheld = false;
        robin.Wait(0.2f);
        AdManager.Instance.ShowInterstitial(InterstitialGameType.Classic, force: true);
        robin.Wait(1);
    }

    [Sample("PopupWatchAdGems")]
    public static void Gems() => PopupManager.Instance!.ShowWatchAdPopup(RewardedAdType.ShopClose, EventCurrencies.Gem, 5);

    [Sample("PopupWatchAdTicket")]
    public static void Ticket() => PopupManager.Instance!.ShowWatchAdPopup(RewardedAdType.Leaderboard, EventCurrencies.Ticket, 1);

    [Sample("OtherGameCard", Level = 3)]
    public static void Card(Player robin) => OtherGame.BringCardToFront(Visit(robin));

    [Sample("OtherGame")]
    public static void Poster(Player robin)
    {
        Visit(robin);
        CrossPromoManager.GetInstance().ShowTenYrInterstitial();
        OtherGame.AwaitPictures(robin);
    }

    /// <summary>
    /// Lifts the hold before starting the promotions, then waits on the home screen until the
    /// birthday placement is ready, so callers can show a campaign at once. It hands the same
    /// player back so that the call can stand as an argument.
    /// </summary>
    private static Player Visit(Player robin)
    {
        CrossPromoManager.GetInstance().IsWithheld = false;
        CrossPromoManager.GetInstance().Start();
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("a campaign is there", () => CrossPromoManager.GetInstance().IsReady(CrossPromoManager.PLACEMENT_ID_BIRTHDAY));
        return robin;
    }

    /// <summary>
    /// Returns after the given seconds, whether or not the video has ended: 5 and 16 give the two
    /// video samples. The reward callback does nothing.
    /// </summary>
    private static void Play(Player robin, float seconds)
    {
        robin.Until("a video is at hand", () => AdManager.Instance.RewardedAdAvailable);
        AdManager.Instance.PlayRewardedVideo("Sample", "Gem", 1, RewardedAdType.ShopVideo, _ => { });
        robin.Wait(seconds);
    }
}
