/*
 * Lets two machines that start from the same data meet one unpaid match result, and checks that
 * the coins rise by a single payment. The machine at home is paid first; the one with the result
 * open must then find nothing left, and joins again from its own folder for the final count.
 */
using Global;

namespace Journeys;

/// <summary>Robin's other computer is at home while this one still shows a result: the match is paid once.</summary>
public sealed class TwoMachines : Journey
{
    private static bool IsAllPaid => UserStateUtil.Data is { UnclaimedMatchRewards: [], Owed: [] };

    public override void Play(Table table)
    {
        var robin = table.Join();
        var coins = Purse.Coins.Amount;
        // Copied before the match, so this folder holds no trace of the result.
        var elsewhere = table.CopyData(robin);
        new Hand(robin).PlayBot();
        new WordRobot(robin).PlayMatch();
        robin.Until("the result is there", () => robin.Sees("OutroHome") != null);
        robin.Wait(4);
        // Read while the reward is still unclaimed: 200 coins and a reward of 15 make 215, and a
        // second payment would show as 230.
        var due = coins + UserStateUtil.Data.UnclaimedMatchRewards.AmountOf(EventCurrencies.CraftingDust);
        robin.Expect("the match gives coins", due > coins);

        var other = table.Join(dataFolder: elsewhere);
        other.Until("the match is paid there", () => IsAllPaid && Purse.Coins.Amount == due, 60);

        robin.ComeBack();
        robin.Tap("OutroHome");
        robin.Until("nothing is left to pay here", () => robin.Sees("Play") != null && IsAllPaid, 60);
        table.Leave(robin);
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Until("the login", () => UserStateUtil.AreUserStatesMergedAndValidated);
        robin.Wait(1);
        robin.Expect($"the service has paid once: {Purse.Coins.Amount} coins, {due} are due", Purse.Coins.Amount == due);
    }
}
