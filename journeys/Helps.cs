/*
 * Plays through the helps of a match in the order in which they run out: two free swaps, one for
 * gems, a refused one, then the wildcard. The letters are laid down beforehand, so that each swap
 * can be seen in the hand. Each part needs the state before it, as the refusal comes only once the
 * wallet is empty.
 */
using Engine;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>Somebody who is stuck: two swaps are free, the next costs gems, then there are none left; a wildcard helps.</summary>
public sealed class Helps : Journey
{
    private static MatchModel Board => MatchModel.getInstance();

    private static long Gems => MoneyManager.getInstance().DiamondWalletData.GetAmount();

    public override void Play(Table table)
    {
        var robin = table.Join();
        // The check for zero below would mean nothing if the balance had never arrived.
        robin.Until("the service has told the balances", () => Gems > 0);
        var hand = new Hand(robin);
        // Neighbouring groups of seven have different letters, so a swap can't deal the same hand
        // again and leave the wait below hanging.
        hand.PlayWith("STAINER" + "HOUBLCD" + "STAINEM" + "HOUBLCD");

        foreach (var button in new[] { "Swap", "Swap", "GemSwap" })
        {
            var letters = Hand.Letters;
            robin.Tap(button);
            robin.Until("other letters were dealt", () => Hand.Letters != letters);
            hand.AwaitTurn();
        }

        robin.Expect("the third swap cost ten gems", Gems == 0);
        robin.Picture("no-gems-left");
        robin.Tap("GemSwap");
        robin.Until("the game says what is missing", () => PopupManager.IsPopupOpen);
        robin.Press(Key.Escape);
        robin.Until("the match goes on", () => !PopupManager.IsPopupOpen);

        robin.Tap("Wildcard");
        robin.Tap("WildcardConfirmation/Use");
        // The pattern asks for exactly one tile on the rack, and that one a wildcard.
        robin.Until("the wildcard lies on the rack", () => Board.GetRackTiles() is [{ IsWildcard: true }]);
        hand.AwaitTurn();
        hand.Spell(Hand.Letters[..1]);
        // Both are taken before the arrow is tapped: the old word for comparison, and the wildcard
        // from the first place.
        var (word, tile) = (Hand.Word, hand.InRack(0));
        robin.Picture("wildcard");
        robin.Tap(tile.UpArrow.Object);
        robin.Expect("it stands for another letter, and the lines show that", Hand.Word != word && Previews(hand).All(Hand.Word.Equals));
        robin.Expect("it is spent", InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard) == 0);
    }

    private static IEnumerable<string?> Previews(Hand hand) =>
        hand.Lines(ScoreLineData.LineState.preview).Select(line => line.scoreLine!.word);
}
