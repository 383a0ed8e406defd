/*
 * Repairs a player's saved level, experience and road status in place, then saves both the private
 * and the public document if anything was reported as changed. Run calls three steps, each of
 * which returns whether it wants a save. Their order counts: the road is repaired by the level as
 * it was saved, the migration then raises that level by one, and the cap comes last to take back a
 * level pushed past the maximum.
 */
using static QvPrivateUserStateData;

namespace Game.Start;

/// <summary>Brings the level and experience that older versions have left in line with today's tables.</summary>
internal static class ProgressRepair
{
    private const int LevelsLeftToClaim = 5;

    private static GameData Tables => GameData.Instance;

    public static void Run()
    {
        var (data, shown) = (UserStateUtil.Data, UserStateUtil.PublicData);
        // The single bars make every step run; with double ones the first true would skip the
        // rest.
        if (RepairRoad(data) | MigrateLevel(data, shown) | CapLevel(data, shown))
        {
            UserStateUtil.WriteDataToDiskAndServer(data);
            UserStateUtil.WriteDataToDiskAndServer(shown);
        }
    }

    private static bool RepairRoad(QvPrivateUserStateData data)
    {
        if (!Tables.UseProgressionRoad())
        {
            data.ProgressionRoadStatus = NotOnTheRoad;
            return true;
        }

        if (data is { CurrentLevel: > 3, ProgressionRoadStatus: OnTheRoad, CompletedProgressionRoadTutorial: false })
        {
            data.CompletedProgressionRoadTutorial = true;
            Log.Error("Caught previously migrated player and updated the tutorial boolean");
            return true;
        }

        // Again a single bar: a player at the top level gets false from the first repair and still
        // needs the second.
        return data.ProgressionRoadStatus <= NotOnTheRoad && (CentreExperience(data) | CashOutOldLevels(data));
    }

    private static bool CentreExperience(QvPrivateUserStateData data)
    {
        if (data.CurrentLevel == Tables.GetMaxLevel())
        {
            return false;
        }

        Tables.ProgressionRoadTable.GetExpBoundsForLevel(data.CurrentLevel, out var reached, out var next);
        // Puts the player halfway through the level. With bounds of 100 and 205, half is 52.5,
        // rounded to the even 52, so the total becomes 152 and the experience within the level 52.
        var half = (int)MathF.Round((next - reached) * 0.5f, MidpointRounding.ToEven);
        Log.Error($"XP migrated from {data.TotalExp}  to {reached + half}.  difference: {half}");
        (data.TotalExp, data.CurrentExp) = (reached + half, half);
        return true;
    }

    /// <summary>A veteran needn't claim the whole road, but keeps the way to each tile style.</summary>
    private static bool CashOutOldLevels(QvPrivateUserStateData data)
    {
        if (data.CurrentLevel <= 14)
        {
            return false;
        }

        // The second argument is a count: level 15 gives levels 1 to 10 and leaves 11 to 15 to be
        // claimed. Levels that reward a tile back are left out too, and the union keeps earlier
        // entries without doubling them.
        var plain = Enumerable.Range(1, data.CurrentLevel - LevelsLeftToClaim)
            .Where(level => !Tables.GetLevelRewards(level).Exists(reward => reward.Currency == EventCurrencies.TileBack));
        data.CashedOutLevels = [.. data.CashedOutLevels.Union(plain).Order()];
        return true;
    }

    private static bool MigrateLevel(QvPrivateUserStateData data, QvPublicUserStateData shown)
    {
        var isEnabled = ClientProperties.Get("MigrationSettings", new MigrationSettings()).EnableLevelMigration;
        Say($"Data.MigrationVersion: {data.MigrationVersion}");
        Say($"MigrationSettings.EnableLevelMigration: {isEnabled}");
        // The version makes this happen once per player. While the setting is off it stays 0, so
        // the migration can still come later.
        if (data.MigrationVersion != 0 || !isEnabled)
        {
            return false;
        }

        Say("Existing player, incrementing current level and setting public level");
        data.MigrationVersion = 1;
        data.LastLevelCashedOut++;
        // Raised before it is copied, so a player at 7 has 8 in both documents.
        shown.PublicLevel = ++data.CurrentLevel;
        return true;
    }

    private static bool CapLevel(QvPrivateUserStateData data, QvPublicUserStateData shown)
    {
        if (data.CurrentLevel <= Tables.LevelTable.MaxLevel)
        {
            return false;
        }

        Say("Level cap exceeded!");
        shown.PublicLevel = data.LastLevelCashedOut = data.CurrentLevel = Tables.LevelTable.MaxLevel;
        return true;
    }

    private static void Say(string line) => Log.Info($"[{nameof(KOVLoadController)}]: {line}");
}
