/*
 * Watches the videos of a gift box, leaves the shop before the coins are paid, and comes back
 * after six hours for the next box. Opening the shop takes the badge away, and going home lets it
 * be seen again while a gift waits. A counter of the alert sound tells a badge for a new gift from
 * one that only returns.
 */
namespace Journeys;

/// <summary>Three videos open a gift, which is paid though the player has left the shop; hours later there is a new one.</summary>
public sealed class GiftBox : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Coins = 0 });
        robin.Until("the shop's tab has a badge", () => robin.Sees("GiftWaits") != null);
        robin.OpenShop();
        robin.Expect("which has done its work", robin.Sees("GiftWaits") == null);

        // Counting starts after the first badge has come, so the same gift must leave it at 0 and
        // the new box must bring it to 1.
        var chimes = 0;
        Engine.Sounds.Current.Played += sound => chimes += sound.Clip.Name == "sounds/alert-appear.ogg" ? 1 : 0;
        robin.ComeHomeAgain();
        robin.Until("the badge points to the same gift", () => robin.Sees("GiftWaits") != null);
        robin.Expect("and is no news", chimes == 0);
        robin.OpenShop();

        robin.Tap("RightGift/Watch");
        robin.WatchAdvert();
        robin.Until("the second is next", () => robin.Reads("2 of 3"));
        robin.Tap("RightGift/Watch");
        robin.CloseAdvert();
        robin.Wait(1.5f);
        robin.Expect("one that is cut short doesn't count", robin.Reads("2 of 3"));
        // One video was seen to its end and one was cut short, so two more are needed to make
        // three.
        for (var video = 0; video < 2; video++)
        {
            robin.Tap("RightGift/Watch");
            robin.WatchAdvert();
        }

        robin.Until("the box opens", () => robin.Sees("RightGift/Opened") != null);
        // The words are read while the shop is still open. Robin started with 0 coins, so the
        // balance later has to equal the amount in them.
        var won = robin.Sees("RightGift/Words")!.Get<Engine.Text>()!.Content;
        robin.Tap("areaHomeTab");
        robin.Until("the coins come all the same", () => robin.Account.Coins is >= 150 and <= 300);
        robin.Expect($"they are the {won} that the box told of", won == $"{robin.Account.Coins} coins");
        robin.OpenShop();
        robin.Expect(
            "the box waits for its time", robin.Sees("RightGift/Opened") != null && robin.Sees("RightGift/Watch") == null);

        robin.Tap("areaHomeTab");
        robin.Wait(0.5f);
        table.Skip(TimeSpan.FromHours(6));
        robin.Until("the badge is back", () => robin.Sees("GiftWaits") != null);
        robin.Expect("with a chime", chimes == 1);
        robin.OpenShop();
        robin.Expect("with a new box", robin.Sees("RightGift/New") != null && robin.Reads("1 of 3"));
    }
}
