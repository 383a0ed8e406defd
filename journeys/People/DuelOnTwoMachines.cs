/*
 * Uses two duellists for the same Robin, one on each machine, against one Kim. Control moves with
 * ComeBack to the machine where Robin sits next, while the match is reached again through its card
 * and Rejoin. The desktop has to catch up with the rounds played on the laptop before it can
 * finish the match.
 */
using Global;

namespace Journeys;

/// <summary>Robin begins a duel on the desktop, goes on with it on the laptop, and ends it on the desktop, which has had it open all the time.</summary>
public sealed class DuelOnTwoMachines : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        var laptop = new Duellist(robin.Player.OpenElsewhere());
        robin.Player.ComeBack();
        robin.Player.AtHome();
        robin.Challenge(kim.Id);
        kim.Accept();
        kim.PlayRound(longest: 3);
        robin.PlayRound(longest: 3);
        kim.PlayRound(longest: 3);
        robin.AwaitTurn();

        laptop.Player.ComeBack();
        laptop.AwaitCard("RoomMatch", "Your move", 60);
        laptop.Rejoin();
        laptop.PlayRound(longest: 3);
        kim.PlayRound(longest: 3);
        laptop.PlayRound(longest: 3);
        laptop.Player.Wait(2);
        // Robin's own card as the laptop shows it, for comparison with the desktop.
        var card = laptop.Card(1);

        robin.Player.ComeBack();
        robin.AwaitCard("RoomMatch", "Your move");
        robin.Rejoin();
        robin.Player.UntilScene(SceneNames.Match);
        robin.Player.Wait(3);
        robin.Player.Expect($"the words are there: {card}, not {robin.Card(1)}", robin.Card(1) == card);
        // Each has played three rounds by now, so these two complete the five.
        for (var round = 0; round < 2; round++)
        {
            kim.PlayRound(longest: 3);
            robin.PlayRound(longest: 3);
        }

        robin.Player.Until("it is played to its end", () => robin.Matches.GetCurrentRoom()!.IsFinished());
        robin.Player.Expect("nobody gave up", !robin.Report.EndedEarly);
    }
}
