/*
 * Plays a five-round duel with a fixed outcome, then a rematch that both give up. Every round
 * compares the two screens crosswise, because each player sees themselves as number 1 and the
 * other as number 2. After the first match Robin's game is killed and joined again from its data
 * folder, to show that the finished match is neither paid nor counted twice; Kim's game stays open
 * throughout.
 */
using Global;

namespace Journeys;

/// <summary>
/// Robin challenges Kim. They get the same board, see each other's words, agree on the winner and play again. Whoever
/// looks at the finished match later gets nothing more for it.
/// </summary>
public sealed class Duel : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        kim.TapCard("ChallengeCard", "Accept");
        for (var round = 1; round <= 5; round++)
        {
            robin.AwaitTurn();
            kim.AwaitTurn();
            robin.Player.Expect($"round {round} has the same squares and letters", robin.Board == kim.Board);
            robin.Player.Expect("each has seen the other's words", robin.Card(1) == kim.Card(2) && robin.Card(2) == kim.Card(1));

            // Robin begins rounds 1, 3 and 5, Kim 2 and 4, so both get to wait for the other.
            var (first, second) = round % 2 == 1 ? (robin, kim) : (kim, robin);
            // Kim is held to three letters and Robin may use seven, on which the expected win for
            // Robin below rests.
            first.PlayRound(longest: first == kim ? 3 : 7);
            first.Player.Until("the other is awaited", () => first.IsWaiting);
            first.Player.Picture($"waiting-{round}");
            second.PlayRound(longest: second == kim ? 3 : 7);
        }

        robin.AwaitResult();
        kim.AwaitResult();
        // Kept for later: Robin's duellist is replaced after the restart, and Kim's report must
        // differ from this one once the rematch runs.
        var (his, hers) = (robin.Report, kim.Report);
        robin.Player.Expect("the totals agree", (his.TotalScore1, his.TotalScore2) == (hers.TotalScore2, hers.TotalScore1));
        robin.Player.Expect("Robin has won for both", his.WinnerId == robin.Id && hers.WinnerId == robin.Id);
        robin.Player.Until("the win is counted", () => robin.Player.Reads("1 : 0"));
        kim.Player.Until("the loss is counted", () => kim.Player.Reads("0 : 1"));
        robin.Player.Picture("won");
        kim.Player.Picture("lost");

        kim.Player.Tap("OutroAddFriend");
        kim.Player.Until("Robin is a friend", () => FriendsListController.Instance.FriendUserIds.Count == 1);
        kim.Player.Tap("Continue");

        robin = Duellist.Join(table, "Robin", dataFolder: table.Kill(robin.Player));
        // Read after the restart and before the match is opened again, so that a second count
        // would show.
        var games = UserStateUtil.Data.TotalGamesPlayed;
        robin.Player.Expect("the match is there, and paid", robin.Rooms.GetAllCurrentRooms() is [var room] && room.HasClaimedRewards());
        robin.Player.Expect("it has no card any more", robin.Player.Sees("RoomMatch") == null);
        robin.Player.Expect("a rematch is offered", robin.Player.Sees("FriendCard") != null && robin.Player.Reads("Rematch"));
        robin.Rejoin();
        robin.AwaitResult();
        robin.Player.Expect("it ended as before", robin.Report.TotalScore1 == his.TotalScore1 && robin.Report.WinnerId == robin.Id);
        robin.Player.Expect("it doesn't count again", UserStateUtil.Data.TotalGamesPlayed == games);

        kim.Player.Tap("OutroNewGame");
        robin.AwaitInvite();
        robin.Player.Tap("OutroNewGame");
        robin.AwaitTurn();
        robin.Player.Expect("both have asked for one rematch", robin.Report.RoomId == kim.Report.RoomId && kim.Report != hers);

        kim.AwaitTurn();
        foreach (var player in new[] { kim, robin })
        {
            // MatchScreen is reached through a static, so the right player has to be entered
            // first. Kim comes first in the array, gives up first and therefore loses.
            player.Player.Enter();
            MatchScreen.getInstance()!.ResignClicked(alsoReport: false);
        }

        robin.AwaitResult();
        kim.AwaitResult();
        robin.Player.Expect("of two who give up at once the first has lost", robin.Report.WinnerId == robin.Id && kim.Report.WinnerId == robin.Id);
    }
}
