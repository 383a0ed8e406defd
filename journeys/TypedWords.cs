/*
 * Types a Swedish word with stray characters in it, sends keys while the menu is open, and then
 * lays the word to see that it counts in the round's report.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>Somebody who plays with the keyboard and leaves the mouse to the lines.</summary>
public sealed class TypedWords : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        GameShell.getInstance().ToggleLanguage(LocaleUtil.LOCALE.sv);
        var hand = new Hand(robin);
        hand.PlayWith("HÄSTENO");
        robin.Type("h");
        robin.Type("é");
        robin.Press(Key.Backspace);
        // So far é has laid an E and Backspace has taken it back, which leaves H. Ä has a tile of
        // its own and stays as it is; the emoji and x have none and add nothing.
        robin.Type("äst😀x");
        robin.Expect("an accent without a tile is left out, and what isn't there is passed over", Hand.Word == "HÄST");

        hand.AwaitTurn();
        robin.Tap("MenuButton");
        robin.Wait(1);
        robin.Type("e");
        robin.Press(Key.Backspace);
        robin.Press(Key.Escape);
        robin.Expect("the menu had the keyboard", Hand.Word == "HÄST");

        hand.AwaitTurn();
        hand.Lay();
        robin.Expect("the word counts", Hand.Report.RoundData1 is [{ Word: "HÄST" }]);
    }
}
