/*
 * Plays two matches in a row with a fresh player, going on from the first result without passing
 * home. The XP of both must therefore still be unclaimed at the second result, and be paid once
 * the player is home.
 */
using Global;

namespace Journeys;

/// <summary>After a match its player looks at the board once more, plays another, and is paid at home for both.</summary>
public sealed class NextMatch : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Tap("Play");
        PlayMatch(robin);
        robin.Tap("OutroBoard");
        robin.Tap("ResultsButton");
        robin.Tap("OutroNewGame");

        PlayMatch(robin);
        // Summed before going home, where the unclaimed rewards are handed over and leave this
        // list.
        var earned = UserStateUtil.Data.UnclaimedMatchRewards.Where(reward => reward.Currency == EventCurrencies.XP).Sum(reward => reward.Amount);
        robin.Picture("second-result");
        robin.Tap("OutroHome");
        robin.Until("the player is home", () => robin.Sees("Play") != null);
        // The newcomer starts without XP, so the total equals the sum; earned > 0 keeps 0 == 0
        // from passing.
        robin.Until("both matches are paid", () => earned > 0 && UserStateUtil.Data.TotalExp == earned);
        robin.Expect("no match is left to go on with", MatchController.getInstance().RunningMatches.Count == 0);
        robin.Wait(1.2f);
        robin.Picture("rewards-fly");
    }

    private static void PlayMatch(Player player)
    {
        player.Until("a match begins", () => MatchModel.getInstance().matchState == MatchModel.MatchState.active);
        new WordRobot(player).PlayMatch();
        player.Until("the results are there", () => player.Sees("OutroHome") != null);
        player.Wait(4);
    }
}
