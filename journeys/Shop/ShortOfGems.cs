/*
 * Plays a match against the bot with too few gems for a paid swap and leaves the shop in both
 * ways, by closing it and by buying. The balance shows which way was taken: 7 gems and 5 for the
 * video make 12, and a swap takes 10.
 */
using Global;

namespace Journeys;

/// <summary>In a match, who leaves the shop without gems for a swap is offered some for a video; who buys is not.</summary>
public sealed class ShortOfGems : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Gems = 7 });
        var hand = new Hand(robin);
        hand.PlayBot();
        // Two swaps are free, so these use them up and the third asks for gems.
        for (var free = 0; free < 2; free++)
        {
            hand.AwaitTurn();
            robin.Tap("Swap");
        }

        hand.AwaitTurn();
        robin.Tap("GemSwap");
        robin.Tap("MiniShopPopup/Close");
        robin.Until("a video is offered", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.WatchAd);
        robin.Tap("IncentivisedAdPopup/Watch");
        robin.WatchAdvert();
        robin.Until("the gems are there", () => robin.Account.Gems == 12 && !PopupManager.IsPopupOpen);
        robin.Tap("GemSwap");
        robin.Until("the swap is paid", () => robin.Account.Gems == 2);

        hand.AwaitTurn();
        robin.Tap("GemSwap");
        robin.Tap("Upsell/Accept");
        robin.BuyInStore();
        // The 2 gems left and the bundle's 300 make 302. No open popup also means that no video is
        // offered this time.
        robin.Until("the bundle closes the shop", () => robin.Account.Gems == 302 && !PopupManager.IsPopupOpen);
    }
}
