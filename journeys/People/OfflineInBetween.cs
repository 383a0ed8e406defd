/*
 * Follows one word through an outage and two kills. Robin plays it with the service stopped, finds
 * it again in a game started alone, and sends it when the service is back. The data folder
 * returned by each Kill carries it into the next start, and the card read before the first kill is
 * what later sights of it are compared with.
 */
using Global;

namespace Journeys;

/// <summary>A word is laid while the service is away, and the game dies with it. When both are back, it arrives, once.</summary>
public sealed class OfflineInBetween : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        kim.Accept();
        kim.PlayRound();
        robin.AwaitTurn();

        robin.Player.Expect("nothing is tried again", robin.Player.Sees("Petals") == null);
        table.StopService();
        robin.PlayRound();
        robin.Player.Until("the screen says why nothing comes", () => robin.Player.Reads("No connection. Your word is kept."));
        robin.Player.Wait(0.5f);
        robin.Player.Expect("nobody seems to think", robin.Player.Sees("ThinkingBubble") == null);
        // Card(1) is the player's own and Card(2) the opponent's, so the same word is looked for
        // as Card(1) with Robin and as Card(2) with Kim.
        var card = robin.Card(1);
        var folder = table.Kill(robin.Player);

        var alone = new Duellist(table.Join("Robin", dataFolder: folder, isAlone: true));
        alone.Player.UntilScene(SceneNames.Home);
        alone.Player.Until("the game says why it is alone", () => PopupManager.IsPopupOpen);
        alone.Player.Tap("Close");
        alone.TapCard("RoomMatch", "Sending…");
        alone.Player.Until("the match is back", () => alone.Player.Stage.Scenes.Active == SceneNames.Match);
        alone.Player.Wait(0.5f);
        alone.Player.Expect("the word that wasn't sent still lies there", alone.Card(1) == card);
        folder = table.Kill(alone.Player);

        table.StartService();
        robin = Duellist.Join(table, "Robin", dataFolder: folder);
        kim.AwaitTurn();
        kim.Player.Expect("Kim has seen it", kim.Card(2) == card);
        // A word sent again after the restart and booked twice would make this 2.
        kim.Player.Expect("it is listed once", kim.Matches.GetCurrentRoom()!.GetOpponentRounds().Count == 1);

        robin.TapCard("RoomMatch", "Your move");
        robin.AwaitTurn();
        robin.Player.Expect("both go on with the same letters", robin.Board == kim.Board && robin.Card(2) == kim.Card(1));
    }
}
