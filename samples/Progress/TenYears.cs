/*
 * Fills user state, statistics and balances with very large values and then opens the screens that
 * show them. Home and StreakLost start outside the home scene and load it themselves once the
 * state is written. The statistics and league samples hand over to StatisticsSamples and
 * RankingSamples for the final screen.
 */
using BrastelApi;

namespace Samples;

/// <summary>What somebody sees who has played every day for ten years: the largest numbers that screens have to hold.</summary>
internal static class TenYears
{
    private const int Riches = 12_345_678;
    private const int Days = 3650;

    [Sample("TenYearsHome", Level = 60)]
    public static void Home(Player robin)
    {
        UserStateUtil.Data.DailyChallengeStreak = Days;
        // Yesterday as the last completed day keeps the streak of 3650 alive, with today's
        // challenge still to be done.
        UserStateUtil.Data.DailyChallengeLastCompletedDate = new() { Date = Clock.Current.LocalNow.AddDays(-1) };
        GameModel.getInstance().FreshStart = false;
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Wait(1);
        // The balances exist once the scene is loaded, hence the wait before it; their shown
        // amounts are overwritten directly, and the user state keeps its own.
        foreach (var balance in robin.Stage.Root.FindAll<Balance>())
        {
            balance.Amount = Riches;
        }
    }

    [Sample("TenYearsStreakLost", Level = 60, Ready = 1.5f)]
    public static void StreakLost(Player robin)
    {
        // The count goes into the old streak, not the current one, which is what marks it as lost.
        UserStateUtil.Data.DailyChallengeOldStreak = Days;
        GameModel.getInstance().FreshStart = false;
        robin.Stage.Scenes.Load(SceneNames.Home);
    }

    [Sample("TenYearsStatistics", Level = 60, Ready = 2)]
    public static void Statistics(Player robin)
    {
        UserStateUtil.PublicData.CollectionEventMedals = [100, 250, 1234];
        StatsManager.Instance.Send<MatchEndStatTransaction>(Fill);
        // Gives the sent statistics half a second to arrive before the page is opened.
        robin.Wait(0.5f);
        StatisticsSamples.Empty();
    }

    [Sample("TenYearsRival", Level = 60, Ready = 2)]
    public static void Rival(Player robin)
    {
        var (me, maya) = (new Duellist(robin), Duellist.Join(robin.Table, "Maya"));
        // The two records agree with each other: 4999 wins on either side add up to the 9998
        // matches.
        StatisticsSamples.Week(maya, me.Id, 512, wins: 4999, matches: 9998);
        StatisticsSamples.Week(me, maya.Id, 498, wins: 4999, matches: 9998);
        StatisticsSamples.Open(robin, maya.Player);
    }

    [Sample("TenYearsGoals", Scene = SceneNames.Home, Level = 60, Ready = 1.5f)]
    public static void Goals(Player robin)
    {
        foreach (var (name, info) in GameData.Instance.TrackedStatsTable.TrackedStats)
        {
            // Puts each goal one step short of its end. With a top level of 10 and a last
            // threshold of 500, level 9 is claimed and the value is 499.
            UserStateUtil.Data.TrackedStatsUserstates[name] =
                new() { CurrentLevel = info.MaxLevel, LastLevelClaimed = info.MaxLevel - 1, CurrentValue = info.Levels[^1].Threshold - 1 };
        }

        robin.Tap("RewardsTab");
    }

    [Sample("TenYearsLeague", Scene = SceneNames.Home, Level = 60)]
    public static void League(Player robin)
    {
        UserStateUtil.PublicData.CollectionEventMedals = [100, 250, 1234];
        Game.Events.RankingSamples.LeagueOfFifty(robin);
    }

    private static void Fill(MatchEndStatTransaction stats)
    {
        // Finds the entries by reflection, so a newly added StatisticEntry property is filled too.
        // It needs a setter, or SetValue throws; properties of other types are left as they are.
        foreach (var entry in typeof(MatchEndStatTransaction).GetProperties().Where(entry => entry.PropertyType == typeof(StatisticEntry)))
        {
            entry.SetValue(stats, StatisticEntry.Create(9999));
        }
    }
}
