/*
 * Fills a daily chest with one word in a duel and checks what is carried into the next chest and
 * what midnight clears. The thresholds are changed before anybody joins; Kim is there only to be
 * challenged.
 */
using Engine;
using Game.Analytics;
using Game.Rewards;
using Global;

namespace Journeys;

/// <summary>A word in a duel fills the day's first chest, which opens; the next one keeps what was left over, until midnight.</summary>
public sealed class FullChest : Journey
{
    public override void Play(Table table)
    {
        // A threshold of 2 is passed by the first word, while 900 keeps the second chest from
        // filling in the same round.
        table.EditSetting("NewPvPChestTable", chests => (chests[0]!["Threshold"], chests[1]!["Threshold"]) = (2, 900));
        var kim = Duellist.Join(table, "Kim");
        var duellist = Duellist.Join(table, "Robin");
        var robin = duellist.Player;
        robin.Until("the day's chests are set up", () => UserStateUtil.Data.PvPChestResetDate?.Date != null);
        // Noted before the duel, so that the chest's coins show as growth.
        var coins = Purse.Coins.Amount;

        duellist.Challenge(kim.Id);
        duellist.PlayRound(longest: 4);
        robin.Until("the chest comes", () => robin.Reads("Bronze chest"));
        robin.Until("it opens by itself", () => Find.First<Default.LootboxRewardItem>() != null && Purse.Coins.Amount > coins);
        robin.Tap("Collect");
        robin.Tap("Collect");
        robin.Until("it has closed", () => robin.Sees("Collect") == null || Find.First<OpeningChest>() == null);
        // What exceeds the first threshold moves on: a word of 12 points would leave level 1 with
        // a value of 10.
        robin.Expect(
            "the next has what was left over, and the chest was reported",
            (UserStateUtil.Data.PvPChestLevel, UserStateUtil.Data.PvPChestValue) == (1, duellist.Report.TotalScore1 - 2)
            && Reports.Current.Named("LootboxAwarded").Count == 1);

        table.Skip(TimeSpan.FromDays(1));
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("it is the first chest again, empty", () => UserStateUtil.Data is { PvPChestLevel: 0, PvPChestValue: 0 });
    }
}
