/*
 * Takes one player through four stages of a single session and puts the same question to the
 * advert manager at each: at level 3, after a match, hours later, and after a purchase. The stages
 * lean on one another. The advert after the match goes before the second no, and the purchase
 * waits until the answer is yes again.
 */
using Global;

namespace Journeys;

/// <summary>An advert comes after a match from the fourth level on, not after every one, and never to who paid for peace.</summary>
public sealed class BetweenMatches : Journey
{
    public override void Play(Table table)
    {
        table.ShowsInterstitials = true;
        var robin = table.Join(prepared: new Prepared { Level = 3 });
        var ads = AdManager.Instance;
        robin.Wait(0.2f);
        robin.Expect("none comes at the third level", !ads.CanWatchInterstitialAdBasedOnAppSettings());

        // Both fields get the 4 together, so that the jump from level 3 leaves no gap between the
        // level reached and the one cashed out.
        UserStateUtil.Data.CurrentLevel = UserStateUtil.Data.LastLevelCashedOut = 4;
        MatchController.getInstance().StartBotMatch();
        new WordRobot(robin).PlayMatch();
        robin.Tap("OutroHome");
        robin.Wait(1);
        robin.Picture("interstitial");
        // The advert itself has to be seen as well, or a missing advert would pass for one without
        // a close button.
        robin.Expect("it can't be closed at once", robin.Sees("Advert") != null && robin.Sees("Advert/Close") == null);
        robin.Until("it can be closed", () => robin.Sees("Advert/Close") != null, seconds: 4.2f);
        robin.CloseAdvert();
        robin.UntilScene(SceneNames.Home);
        robin.Expect("the next match has none", !ads.CanWatchInterstitialAdBasedOnAppSettings());

        table.Skip(TimeSpan.FromHours(3));
        // This yes has to come before the purchase. Without it, the no at the end could still stem
        // from the advert after the match.
        robin.Until("hours later one may come again", ads.CanWatchInterstitialAdBasedOnAppSettings);
        robin.CollectUntil("the home screen is free", () => !PopupManager.IsPopupOpen);
        robin.OpenShop();
        robin.Scroll(3000);
        robin.Tap("AdFree/Buy");
        robin.BuyInStore();
        robin.Until("the shop says thank you", () => robin.Reads("Thank you!"));
        robin.Expect("the pack has left the shop", robin.Sees("AdFree") == null);
        robin.Expect("not in a time without adverts", !ads.CanWatchInterstitialAdBasedOnAppSettings());
        robin.Expect("which still has its videos", ads.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.Pvp));
    }
}
