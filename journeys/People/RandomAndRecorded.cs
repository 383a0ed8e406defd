using Global;

namespace Journeys;

/// <summary>
/// Two strangers ask for a random match and meet. A third wants a match right now: the first time the bot answers, and
/// once the strangers have finished, the words that one of them played.
/// </summary>
public sealed class RandomAndRecorded : Journey
{
    public override void Play(Table table)
    {
        var (cleo, dan, eve) = (Duellist.Join(table, "Cleo"), Duellist.Join(table, "Dan"), Duellist.Join(table, "Eve"));
        eve.Matches.StartOrRejoinInstantMatch(StartLocation.CreateGameSlide, StartState.Random);
        eve.PlayRound();
        eve.AwaitTurn();
        eve.Player.Expect("the bot has answered", eve.Report.Opponent == OpponentType.Bot && eve.Card(2).Any(char.IsLetter));
        eve.GiveUp();
        eve.AwaitResult();

        cleo.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        cleo.AwaitTurn();
        var board = cleo.Board;
        cleo.PlayRound();
        cleo.Player.Until("somebody is looked for", () => cleo.Player.Reads("Looking for an opponent…"));
        dan.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        dan.AwaitTurn();
        dan.Player.Expect("they meet on the same board", dan.Report.RoomId == cleo.Report.RoomId && dan.Board == board);
        cleo.Player.Until("Dan has come", () => cleo.Player.Reads("Waiting for Dan…"));
        dan.PlayRound();
        for (var round = 2; round <= 5; round++)
        {
            cleo.PlayRound();
            dan.PlayRound();
        }

        cleo.AwaitResult();
        dan.AwaitResult();
        cleo.Player.Expect("they agree on the winner", cleo.Report.WinnerId == dan.Report.WinnerId);

        // Recordings are found among those that are about as good as the player.
        var (total, words) = (cleo.Report.TotalScore1, new[] { cleo.Card(1), dan.Card(1) });
        eve.Player.Enter();
        (UserStateUtil.Data.RecentPvPScores, UserStateUtil.Data.TotalInstantGamesPlayed) = ([total], 100);
        eve.Player.Tap("OutroNewGame");
        eve.AwaitTurn();
        eve.PlayMatch();
        eve.Player.Expect("the opponent's words were really played", words.Contains(eve.Card(2)));
        eve.Player.Until("the room has all rounds", () => eve.Matches.GetCurrentRoom()!.HasClaimedRewards());
    }
}
