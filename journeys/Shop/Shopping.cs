/*
 * Walks through the shop from top to bottom and keeps account of gems and coins after each kind of
 * purchase. It begins with a cancelled one, then buys cards, fails at two packs, buys the starter
 * pack and refreshes the cards. The steps build on each other's balances, so a changed price or
 * order shifts the sums that follow.
 */
using Engine;

namespace Journeys;

/// <summary>A walk through the shop: gems from the practice store, cards for coins, and what can't be afforded.</summary>
public sealed class Shopping : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Gems = 10, Coins = 200 });
        robin.OpenShop();
        robin.Expect("two packs have badges", robin.Sees("GemPack3/Badge") != null && robin.Sees("GemPack5/Badge") != null);

        robin.Tap("GemPack1/Buy");
        robin.Wait(0.4f);
        robin.Expect("the store says that it is free", robin.Reads("No money is charged"));
        robin.Press(Key.Escape);
        robin.Wait(0.5f);
        robin.Expect(
            "cancelled, it gives nothing",
            robin.Sees("PracticeStore") == null && robin.Sees("ShopList") != null && robin.Account.Gems == 10);

        robin.Scroll(3000);
        // The stack is taken before the purchase, because its price and number of cards are needed
        // for the checks afterwards.
        var stack = UserStateUtil.Data.CardStacks[0];
        robin.Tap("Stacks/Stack/Buy");
        robin.Until("the stack has its tick", () => robin.Sees("Stacks/Stack/GotIt") != null);
        robin.Expect("its cards count", RewardUtil.GetShardAmountReal(stack.CardID, UserStateUtil.Data) == stack.AmountOfCards);
        var coins = 200 - stack.PurchaseCost;

        // The second word of each pair also picks the title's text key, as in
        // popup_insufficient_coins_title.
        foreach (var (pack, lacking) in new[] { ("Pack1", "coins"), ("Pack3", "gems") })
        {
            robin.Tap(pack + "/Buy");
            robin.Until($"Robin lacks {lacking}", () => robin.Reads(Texts.Get($"popup_insufficient_{lacking}_title")));
            robin.Press(Key.Escape);
            robin.Wait(0.3f);
        }

        robin.Expect("which cost nothing", robin.Account.Gems == 10 && robin.Account.Coins == coins);
        robin.Scroll(-3000);
        robin.Tap("StarterPack/Accept");
        robin.Expect("the first offer is the starter pack", robin.Reads("600 gems"));
        robin.BuyInStore();
        robin.Until("the gems are there, and the pack is gone", () => robin.Account.Gems == 610 && !robin.Reads("Starter Pack"));

        robin.Scroll(3000);
        // Goes on until the refresh button has gone. The sum below proves that this took two
        // rounds: 10 gems and the pack's 600 make 610, less twice 10 is 590.
        for (var refreshes = 1; robin.Sees("Stacks/Refresh") != null; refreshes++)
        {
            robin.Tap("Stacks/Refresh/Buy");
            robin.Until("other cards lie there", () => UserStateUtil.Data.CardStacksManualRefreshAmount == refreshes);
        }

        robin.Expect("twice a day, for ten gems each", robin.Reads("Fresh cards come tomorrow") && robin.Account.Gems == 590);
    }
}
