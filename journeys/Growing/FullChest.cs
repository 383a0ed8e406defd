using Engine;
using Game.Rewards;
using Global;

namespace Journeys;

/// <summary>Points fill the day's first chest, which opens; the next one keeps what was left over, until midnight.</summary>
public sealed class FullChest : Journey
{
    public override void Play(Table table)
    {
        table.EditSetting("NewPvPChestTable", chests => (chests[0]!["Threshold"], chests[1]!["Threshold"]) = (100, 200));
        var robin = table.Join(prepared: Duellist.Prepared);
        robin.Until("the day's chests are set up", () => UserStateUtil.Data.PvPChestResetDate?.Date != null);
        var coins = Purse.Coins.Amount;

        RewardUtil.PvPChestController.AddPoints(130);
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("the chest comes", () => robin.Reads("Bronze chest"));
        robin.Until("it opens by itself", () => Find.First<Default.LootboxRewardItem>() != null && Purse.Coins.Amount > coins);
        robin.Tap("Collect");
        robin.Tap("Collect");
        robin.Until("it has closed", () => robin.Sees("Collect") == null || Find.First<OpeningChest>() == null);
        robin.Expect("the next stands at 30", UserStateUtil.Data is { PvPChestLevel: 1, PvPChestValue: 30 });

        table.Skip(TimeSpan.FromDays(1));
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("it is the first chest again, empty", () => UserStateUtil.Data is { PvPChestLevel: 0, PvPChestValue: 0 });
    }
}
