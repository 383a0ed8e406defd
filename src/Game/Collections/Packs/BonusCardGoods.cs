/*
 * Rolls extra cards from a pack's loot box and queues them as a new prize. A gem purchase arrives
 * through Deliver, while BonusCardOffer calls GiveRewards directly after a video, so both take the
 * same path. The prize carries PrizeId, by which the offer later recognises it as its own.
 */
namespace Game.Collections;

/// <summary>Further cards for the tile back of a pack. When its popup has gone, they come in one of their own.</summary>
public sealed record BonusCardGoods(
    string PrizeId, string LootboxID, string ThemedSetID, string TileID, string FromLocation, string LinkID) : Goods
{
    public override void Deliver(OpenPurchase purchase) => GiveRewards($"{purchase.Amount}", "Gem");

    public void GiveRewards(string spentAmount, string spentUnit)
    {
        // With an unknown pack nothing is rolled, tracked or queued.
        if (RewardUtil.GetLootboxAndSetFromID(LootboxID, ThemedSetID) is not { } pack)
        {
            return;
        }

        var tile = RewardUtil.GetUnlockable(TileID);
        var bonus = RewardUtil.ValidateMergeRewardsList(pack.LootBox.BonusRoll(pack.ThemedSet), UserStateUtil.Data, tile);
        AnalyticsInterface.Instance.OnBonusCardsReceived(bonus.Where(RewardUtil.IsRewardShardType), pack, tile, FromLocation, LinkID);
        QvTrackingHelpers.TrackRewards("bonus_cards", bonus, spentAmount, spentUnit, LinkID);
        RewardManager.Instance.Prizes.Add(new WaitingPrize(PrizeKind.Cards, FromLocation, LinkID)
        {
            Id = PrizeId,
            Rewards = bonus,
            LootboxID = LootboxID,
            ThemedSetID = ThemedSetID,
        });
    }
}
