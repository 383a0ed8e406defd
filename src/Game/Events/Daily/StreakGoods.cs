/// <summary>A lost streak of the daily challenge.</summary>
/// <param name="RePurchaseCount">How many were bought back in a row, with this one.</param>
public sealed record StreakGoods(int Days, int RePurchaseCount) : Goods
{
    public override void Deliver(OpenPurchase purchase)
    {
        Kov.Core.Tracking.TrackingApi.Trackeconomy_engagement(
            null, "recover_dc_streak", "1", $"recovery_{RePurchaseCount}", $"{purchase.Amount}", "Gem", purchase.LinkID);
        UserStateUtil.Data.DailyChallengeStreak += Days;
        DailyChallengeController.GetInstance().EndOffer(RePurchaseCount);
    }
}
