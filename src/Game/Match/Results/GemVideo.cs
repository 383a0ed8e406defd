namespace MatchMain;

/// <summary>A video that adds gems to those of a match. It pays at once, wherever the player is by then.</summary>
internal static class GemVideo
{
    public static void Watch(int gems, EventReward more, Action paid, Action failed)
    {
        var usage = AdManager.Instance.SaveAdWatched(RewardedAdType.Pvp);
        CurrentMatch.Report?.WatchedRewardedAd = true;
        AdManager.Instance.PlayRewardedVideo("DoubleGems", "Gem", gems, usage.AdType, (isEarned, hasFailed) =>
        {
            if (isEarned)
            {
                RewardManager.Instance.AwardVarious([more], "MatchOutro", AnalyticsInterface.GetNewLinkID(), UserStateUtil.Data);
                AnalyticsInterface.Instance.OnMatchEndAdRewarded(gems, more.Amount);
                paid();
            }
            else if (hasFailed)
            {
                failed();
            }
        });
    }
}
