/*
 * Stops the service during a match, right before a swap that costs gems, and lets the player
 * finish and collect alone. The balances reached that way are kept in gems and coins, and compared
 * after the service is back and again after a new login from the same data folder.
 */
using Base;
using Global;

namespace Journeys;

/// <summary>
/// The service dies in the middle of a match and comes back after it. The match goes on meanwhile, and what was paid and
/// won counts.
/// </summary>
public sealed class Outage : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Until("the service has told the balances", () => robin.Account.Gems > 0);
        var (gems, coins) = (robin.Account.Gems, robin.Account.Coins);
        var hand = new Hand(robin);
        robin.Tap("Play");
        foreach (var button in new[] { "Swap", "Swap", "GemSwap" })
        {
            hand.AwaitTurn();
            if (button == "GemSwap")
            {
                // Stopped once the turn has come but before the tap, so the payment itself happens
                // without the service.
                table.StopService();
            }

            robin.Tap(button);
        }

        robin.Until("the swap was paid", () => robin.Account.Gems < gems);
        new WordRobot(robin).PlayMatch();
        robin.Tap("OutroHome");
        robin.CloseAllUntil(
            "all that was won is there",
            () => robin.Account.Coins > coins && UserStateUtil.Data.UnclaimedMatchRewards.Count == 0 && !PopupManager.IsPopupOpen);
        // Gives the balances time to settle before they become the expected values.
        robin.Wait(5);
        (gems, coins) = (robin.Account.Gems, robin.Account.Coins);
        robin.Expect("the game knows that it is alone", !App.Current.NetworkReachable);

        table.StartService();
        robin.UntilConnected();
        robin.Wait(5);
        robin.Expect($"it agrees about {gems} gems and {coins} coins, not {robin.Account.Gems} and {robin.Account.Coins}", robin.Account.Gems == gems && robin.Account.Coins == coins);

        table.Leave(robin);
        // The same folder brings back the same player, now with a fresh start.
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Until("the next login", () => robin.Account.Root.IsLoggedIn);
        robin.Wait(1);
        robin.Expect("it still does the next time", robin.Account.Gems == gems && robin.Account.Coins == coins);
    }
}
