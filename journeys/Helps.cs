using Engine;
using Global;
using MatchMain;
using Model = MatchMain.Model;

namespace Journeys;

/// <summary>Somebody who is stuck: two swaps are free, the next costs gems, then there are none left; a wildcard helps.</summary>
public sealed class Helps : Journey
{
    private static Model Board => Model.getInstance();

    private static long Gems => MoneyManager.getInstance().DiamondWalletData.GetAmount();

    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Until("the service has told the balances", () => Gems > 0);
        robin.Tap("Play");
        MyTurn(robin);

        foreach (var button in new[] { "Swap", "Swap", "GemSwap" })
        {
            var letters = Letters();
            robin.Tap(button);
            robin.Until("other letters were dealt", () => Letters() != letters);
            MyTurn(robin);
        }

        robin.Expect("the third swap cost ten gems", Gems == 0);
        robin.Picture("no-gems-left");
        robin.Tap("GemSwap");
        robin.Until("the game says what is missing", () => PopupManager.IsPopupOpen);
        robin.Press(Key.Escape);
        robin.Until("the match goes on", () => !PopupManager.IsPopupOpen);

        robin.Tap("Wildcard");
        robin.Tap("WildcardConfirmation/Use");
        robin.Until("the wildcard lies on the rack", () => Board.GetRackTiles() is [{ IsWildcard: true }]);
        MyTurn(robin);
        robin.Picture("wildcard");
        robin.Expect("it is spent", InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard) == 0);
    }

    private static string Letters() => string.Concat(Board.GetTrayTiles().Select(tile => tile.letter));

    private static void MyTurn(Player player)
    {
        player.Until(
            "it is the player's turn",
            () => Board is { roundStage: Model.RoundStage.swapping, lockState: Model.LockState.unlocked, IsItMyGo: true },
            seconds: 40);

        // A second click right after a swap counts for nothing.
        player.Wait(0.6f);
    }
}
