/*
 * Plays a match of five rounds between two game processes and one service process, and compares
 * what both players see before each round and at the end. Ann's program is killed in round 2, the
 * service after round 3, and Ann's program again once the result is known.
 */
namespace Processes.Tests;

public sealed class DuelTests
{
    [Fact]
    public void Two_programs_play_a_match_to_the_same_end_whatever_is_killed_on_the_way()
    {
        using var service = ServiceProcess.Start();
        using var ann = new PlayerProcess<Gamer>(service, "Ann");
        using var bob = new PlayerProcess<Gamer>(service, "Bob");
        var (annsId, bobsId) = (ann.Ask(gamer => gamer.Id()), bob.Ask(gamer => gamer.Id()));
        ann.Do(gamer => gamer.Challenge(bobsId));
        bob.Until(true, gamer => gamer.IsInvited());
        bob.Do(gamer => gamer.Accept());

        for (var round = 1; round <= 5; round++)
        {
            ann.Until(true, gamer => gamer.HasTurn());
            bob.Until(true, gamer => gamer.HasTurn());
            Assert.Equal(ann.Ask(gamer => gamer.Board()), bob.Ask(gamer => gamer.Board()));
            // Each program counts itself as player 1, so Ann's card 1 is Bob's card 2.
            Assert.Equal(ann.Ask(gamer => gamer.Card(1)), bob.Ask(gamer => gamer.Card(2)));
            Assert.Equal(ann.Ask(gamer => gamer.Card(2)), bob.Ask(gamer => gamer.Card(1)));

            ann.Do(gamer => gamer.PlayRound(7));
            if (round == 2)
            {
                // Ann has played this round and Bob has not, so she must find a half-finished
                // round again.
                ann.KillAndStartAgain();
                ann.Do(gamer => gamer.Rejoin());
            }

            bob.Do(gamer => gamer.PlayRound(3));
            if (round == 3)
            {
                service.KillAndStartAgain();
            }
        }

        ann.Until(true, gamer => gamer.SeesResult());
        bob.Until(true, gamer => gamer.SeesResult());
        var (result, games) = (ann.Ask(gamer => gamer.Result()), ann.Ask(gamer => gamer.GamesPlayed()));
        // Bob's totals are swapped but the winner's id is not: if Ann sees 50, 20 and her id, Bob
        // sees 20, 50 and her id.
        Assert.Equal([result[1], result[0], result[0] > result[1] ? annsId : bobsId], bob.Ask(gamer => gamer.Result()));

        ann.KillAndStartAgain();
        ann.Do(gamer => gamer.Rejoin());
        ann.Until(true, gamer => gamer.SeesResult());
        Assert.Equal(result, ann.Ask(gamer => gamer.Result()));
        // Seeing the result a second time must not count the game again.
        Assert.Equal(games, ann.Ask(gamer => gamer.GamesPlayed()));
    }
}
