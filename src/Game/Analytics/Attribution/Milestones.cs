/*
 * Keeps running counts of what the player does and turns certain values of them into milestone
 * events. Each counting method stores the raised count first and tests it afterwards, so the
 * current action is included in the test. Gems are counted in the user state, the other counts go
 * through SaveDataManager. AnalyticsInterface calls in here for swaps and for leaderboard entries.
 */
namespace Game.Analytics;

/// <summary>Counts what a player does, and posts the milestones that the counts reach.</summary>
internal static class Milestones
{
    private static SaveDataManager Save => SaveDataManager.Instance;

    public static void CountSwap(bool isBought)
    {
        if (isBought)
        {
            Save.SaveSwapBought(Save.SwapsBought + 1);
            PostIf(Save.SwapsBought == 5 && ServerTimeUtil.IsDayOne(), "5 Paid Swaps D1");
            PostIf(Save.SwapsBought == 10, "10 paid swaps");
        }

        Save.SaveUsedSwap(Save.UsedSwaps + 1);
        PostIf(Save.UsedSwaps == 50, "50 swaps");
        // A bought swap has raised both counts by now, so it leaves free unchanged: from 9 used
        // and 3 bought it gives 10 - 4 = 6 again. Raising SwapsBought after this line would make
        // free one too high.
        var free = Save.UsedSwaps - Save.SwapsBought;
        PostIf(free == 50 && ServerTimeUtil.IsDayZero(), "50 free swaps day 0 ");
        PostIf(free == 5 && ServerTimeUtil.IsDayZero(), "5 free swaps on day 0");
    }

    /// <param name="units">How many of the product; the one that gems are usually spent on costs one.</param>
    public static void CountGems(int units)
    {
        var data = UserStateUtil.Data;
        data.TotalGemsSpent += units;
        UserStateUtil.WriteDataToDisk(data);
        // One purchase can jump over a threshold, as 18 + 5 = 23 does, so this needs >= where the
        // counts that grow by one can use ==.
        PostIf(data.TotalGemsSpent >= 20 && ServerTimeUtil.IsHourZero(), "Spends over 20 gems in first 60 mins");
        PostIf(data.TotalGemsSpent >= 15 && ServerTimeUtil.IsDayOne(), "Spend 15 Gems D1");
    }

    public static void CountShopVisit()
    {
        Save.SaveShopOpenedCount(Save.ShopOpenedCount + 1);
        AttributionManager.Instance.PostEventToAttributionAndAppEvents("ShopOpened");
        PostIf(Save.ShopOpenedCount == 4, "OpenShop 4 times");
    }

    public static void CountEntryWithTickets()
    {
        Save.SaveEnteredLeaderboardWithTicket(Save.LeaderboardEntriesWithTickets + 1);
        PostIf(Save.LeaderboardEntriesWithTickets == 5, "5 leaderboard entries with tickets");
    }

    public static void ReachLevel(int level)
    {
        PostIf(level == 5, "Reached Level 5");
        PostIf(level == 7, "reach level 7");
        PostIf(level == 8, "reach level 8");
    }

    private static void PostIf(bool isReached, string milestone)
    {
        if (isReached)
        {
            AttributionManager.Instance.PostUniqueEvent(milestone);
        }
    }
}
