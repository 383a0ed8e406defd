/*
 * Pays out and resets what is due each time the player arrives home, and pays match rewards again
 * after documents merge. Nothing happens until Join has hooked the handlers to the game's events.
 */
namespace Global;

/// <summary>What each day and each match has left for the player.</summary>
[Awaits(Feature.Home, "goes: it stands in for the home screen")]
internal static class ArrivalAtHome
{
    public static void Join(GameEvents game)
    {
        game.ArrivedHome += Arrive;
        game.DocumentsMerged += () => RewardManager.Instance.TriggerRewardUiUpdate();
        game.DocumentsMerged += PayMatches;
    }

    private static void Arrive()
    {
        var chests = RewardManager.Instance.PvPChestController;
        // The payout comes before the reset check, so that earned chests are cashed out first.
        chests.CheckPayout(cashOutAndReset: true);
        chests.CheckResetChests();
        DailyChallengeController.GetInstance().CheckResetDate();
        PayMatches();
        if (!GameData.Instance.UseProgressionRoad())
        {
            ProgressionManager.Instance.CashOutLevelRewards();
        }

        DailyRewardController.Instance.SetDailyRewardAsShowable();
        RewardUtil.SeasonalRewardController.CheckAwardSeasonalBundles();
        ReturnGiftController.Instance.CheckGift();
    }

    private static void PayMatches()
    {
        // Documents can merge in other scenes; the rewards then wait for the next arrival or merge
        // at home.
        if (Stage.Current.Scenes.Active == SceneNames.Home)
        {
            RewardManager.Instance.AwardCurrencyBarRewards(UserStateUtil.Data);
        }
    }
}
