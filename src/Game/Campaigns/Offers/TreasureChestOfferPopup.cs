/// <summary>A chest for a video. After each it holds something else, and better things the more were watched.</summary>
public sealed class TreasureChestOfferPopup : CampaignOfferBase
{
    public int SettingsIndexToUse { get; init; }

    /// <summary>
    /// A chest paid by video needs an ad that is ready; other payments don't.
    /// </summary>
    public override bool CanBeShown() =>
        Campaign.Type != CampaignConfig.CampaignPurchaseType.RewardedVideo || AdManager.Instance.RewardedAdAvailable;

    protected override void FinishedPurchaseFlowForRewardedVideo(bool watchedToEnd)
    {
        // With 2 purchases in this period, the chances are those for watch 3.
        var nextWatch = Campaign.GetCampaignUserStateItem().PurchasesCurrentPeriod + 1;
        if (Campaign.CustomData.ElementAtOrDefault(SettingsIndexToUse) is not GiftBoxRewardSettings settings)
        {
            Log.Error(
                $"[{GetType().Name}]: No custom data settings setup for this chest, or the target settings index is out of range");
        }
        else if (settings.GetWeightedRandomReward(settings.ChancesFor(nextWatch)) is { } next)
        {
            // Replaced before the base closes the popup, so the chest holds the new reward when it
            // is next built. Without usable settings or a drawn reward, the old one stays.
            Campaign.CustomRewards = [next];
            Log.Info($"<color=yellow>[{GetType().Name}]</color> Weighted Reward: {next}");
        }

        base.FinishedPurchaseFlowForRewardedVideo(watchedToEnd);
    }
}
