/*
 * Puts 10 dust and 120 experience among the unclaimed rewards and loads the home screen twice. The
 * first visit must pay them and the second change nothing, after which the same folder is joined
 * again to compare the balance.
 */
using Base;
using Global;

namespace Journeys;

/// <summary>What a match has given is paid when its player comes home: once, and the service agrees.</summary>
public sealed class ComingHome : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        // The balance is noted only after the merge. Otherwise coins that arrive late from the
        // service would look like a payment.
        robin.Until("the service has told the balances", () => Coins > 0 && UserStateUtil.AreUserStatesMergedAndValidated);
        var before = Coins;
        var data = UserStateUtil.Data;
        data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.CraftingDust, 10));
        data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.XP, 120));

        for (var visit = 0; visit < 2; visit++)
        {
            robin.Stage.Scenes.Load(SceneNames.Home);
            robin.Wait(5);
            robin.Expect("the coins were paid once", Coins == before + 10);
            robin.Expect("the player rose once", UserStateUtil.Data is { CurrentLevel: 2, TotalExp: 120 });
        }

        // Taken before Robin leaves, while the current app is still Robin's.
        var folder = App.Current.DataFolder;
        table.Leave(robin);
        var again = table.Join(dataFolder: folder);
        again.Wait(1);
        again.Expect("the service has the same balance", Coins == before + 10);
    }

    /// <summary>
    /// The coins of this journey are the dust wallet, read anew at each use.
    /// </summary>
    private static long Coins => MoneyManager.getInstance().DustWalletData.GetAmount();
}
