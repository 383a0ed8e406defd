/*
 * Ends three challenges in three ways: declined, run out of time and given up. Robin and Kim stay
 * in the same games throughout, and each ending leads to the next challenge, the last one through
 * the rematch buttons. After each ending Robin's screen or report is checked, and the score at the
 * end shows which of them count as losses.
 */
using Global;
using MorlenMultiplayer.RoundBased;

namespace Journeys;

/// <summary>Kim declines one challenge, lets the time of the next run out, and gives up the third. Robin is told each time.</summary>
public sealed class RefusalAndSilence : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        robin.PlayRound();
        kim.Player.Tap("ChallengeCard/Reject");
        kim.Player.Tap("Decline");
        robin.Player.Until("the refusal is told", () => robin.Player.Reads("Kim can’t play this time."));
        // Single also makes sure that the declined challenge is the one room in the list.
        robin.Player.Expect("the list has it", robin.Rooms.GetAllCurrentRooms().Single().GetStatus() == RoundStatus.Declined);
        robin.Player.Tap("Continue");
        kim.Player.Until("no card is left", () => kim.Player.Sees("ChallengeCard") == null && kim.Player.Sees("RoomMatch") == null);

        robin.Challenge(kim.Id);
        kim.TapCard("ChallengeCard", "Accept");
        robin.PlayRound();
        robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
        // Kim has accepted but played nothing, so the eight days run against Kim.
        table.Skip(TimeSpan.FromDays(8));
        robin.AwaitResult();
        kim.AwaitResult();
        robin.Player.Expect("silence wins", robin.Report.CompletionType == CompletionType.serverTimeOut && robin.Report.WinnerId == robin.Id);
        kim.Player.Expect("Kim knows why", kim.Report.WinnerId == robin.Id && kim.Player.Reads("You ran out of time"));

        robin.Player.Tap("OutroNewGame");
        // The invitation must be there before Kim taps, so that this accepts Robin's rematch.
        kim.AwaitInvite();
        kim.Player.Tap("OutroNewGame");
        kim.AwaitTurn();
        kim.PlayRound();
        kim.Player.Until("Robin is awaited", () => kim.IsWaiting);
        kim.GiveUp();
        robin.AwaitResult();
        robin.Player.Expect("Robin wins with no word", robin.Report.WinnerId == robin.Id && robin.Player.Reads("Your opponent gave up"));
        // Robin hasn't played in this match, yet is shown the word that Kim laid before giving up.
        robin.Player.Expect("and sees Kim's", robin.Card(2) == kim.Card(1));
        // The timeout and the surrender make two; the declined challenge isn't counted.
        kim.Player.Until("both losses are counted", () => kim.Player.Reads("0 : 2"));
    }
}
