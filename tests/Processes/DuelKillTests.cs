/*
 * Checks that a duel of five rounds ends alike for both clients although the service is killed
 * after each of the ten moves. The sides take turns; the mover runs a few frames, the service is
 * killed and restarted, and by a draw the mover too is replaced by a new client on the same
 * folder. Then both rooms are compared.
 */
using Backend;
using Multiplayer.Tests;
using MorlenMultiplayer.RoundBased;

namespace Processes.Tests;

/// <summary>Real clients play a whole duel at a service that dies with every round.</summary>
public sealed class DuelKillTests
{
    [Fact]
    public void BothSeeTheSameMatchWhoeverDiesWhen()
    {
        using var service = ServiceProcess.Start();
        var random = new Random(1);
        Duellist[] players = [Start(0), Start(1)];
        var id = players[1].Accept(players[0].Challenge(players[1]).Id).Id;

        for (var move = 0; move < 10; move++)
        {
            // Move 7, for example, is side 1 in round 3, with a score of 17.
            var (side, round) = (move % 2, move / 2);
            var player = players[side];
            player.Refreshed().GetRoom(id)!.PlayRound(Duellist.Word("CAT", round, 10 + move));

            // Before the round has left, while it is on its way, or when it is stored and its answer is not yet read.
            var frames = random.Next(4);
            // The condition counts its own calls: with frames at 0 it holds at the first, with 3
            // at the fourth.
            player.Until(() => frames-- == 0);
            Thread.Sleep(random.Next(30));
            service.KillAndStartAgain();
            if (random.Next(2) == 0)
            {
                player.Dispose();
                players[side] = Start(side);
            }

            players[side].Refreshed();
        }

        for (var side = 0; side < 2; side++)
        {
            var room = players[side].Refreshed().GetRoom(id)!;
            Assert.Equal(RoundStatus.Finished, room.GetStatus());
            Assert.Equal([10, 12, 14, 16, 18], Scores(room, players[0]));
            Assert.Equal([11, 13, 15, 17, 19], Scores(room, players[1]));
            // Side 1 wins by 75 to 70, and both rooms must give it the same new rating.
            Assert.Equal(1016, Assert.Single(room.GetUpdatedRankings(players[1].Id)).ratingAfter);
        }

        Array.ForEach(players, player => player.Dispose());

        Duellist Start(int side) => new Duellist(Path.Combine(service.Folder, $"player-{side}"), service.Address, service.Secrets).LoggedIn();
    }

    private static IEnumerable<int> Scores(QvRoom room, Duellist player) =>
        room.GetRoundsForUserId(player.Id).Select(round => round.RoundPayload.Score);
}
