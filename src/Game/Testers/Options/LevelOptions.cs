/*
 * Gives experience and sets the player's level. The giving options go through the ordinary reward
 * calls, while SetPlayerLevel writes the totals and levels itself.
 */
namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class LevelOptions : OptionGroup
{
    private static int MissingExp => GameData.Instance.GetRelativeLevelUnlockRequirement(Data.CurrentLevel) - Data.CurrentExp;

    [Category("Level")]
    public void GiveExp100() => GiveExp(100);

    public void GiveExp1000() => GiveExp(1000);

    public void GiveExp10000() => GiveExp(10000);

    public void GiveExpToLevelUp() => Watch(() => Rewards.AwardCurrencyBarRewards(Data, [new(EventCurrencies.XP, MissingExp)]));

    /// <summary>
    /// With 250 missing this gives 249; the clamp keeps the amount from 1 to 100000.
    /// </summary>
    public void GiveExpToAlmostLevelUp() => GiveExp(Math.Clamp(MissingExp - 1, 1, 100000));

    public void GiveExpToLevelUpTo10()
    {
        // From level 7 this runs three times, and MissingExp is read again on each pass. From
        // level 10 on it does nothing.
        for (var level = Data.CurrentLevel; level < 10; level++)
        {
            GiveExpToLevelUp();
        }
    }

    [NumberRange(1, 99)]
    public int TargetLevel { get; set; } = 10;

    public void SetPlayerLevel()
    {
        var game = GameData.Instance;
        var level = Math.Min(TargetLevel, game.GetMaxLevel());
        // The total must match the level. Either the progression road states it, with 0 for a
        // level it lacks, or the first entries of the level table are summed, three of them for
        // level 3.
        Data.TotalExp = game.UseProgressionRoad()
            ? game.ProgressionRoadTable.GetLevel(level)?.TotalExpRequired ?? 0
            : game.LevelTable.ProgressionLevels.Take(level).Sum(each => each.ExpToNextLevel);
        Data.CurrentExp = 0;
        Data.CurrentLevel = Data.LastLevelCashedOut = UserStateUtil.PublicData.PublicLevel = level;
        Write();
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        Award(EventCurrencies.XP, 1);
    }

    private static void GiveExp(int amount) => WriteToDisk(_ => Award(EventCurrencies.XP, amount));
}
