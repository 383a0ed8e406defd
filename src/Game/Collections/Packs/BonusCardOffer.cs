/*
 * Offers more cards for the tile back that a pack has just fed, and handles the three answers:
 * gems, video or no. TryShow must come first, since it sets the pack and tile that the rest reads
 * and makes the goods that both ways of paying hand over. The cards themselves arrive later as a
 * queued prize, which Promised matches by its id. Refusals and obstacles are only reported to
 * analytics.
 */
using BrastelApi;

namespace Game.Collections;

/// <summary>After a pack: a few more cards of the same tile back, for gems or for a video.</summary>
public sealed class BonusCardOffer : SceneComponent
{
    private WaitingPrize pack = null!;
    private ProgressionRewardUnlockable tile = null!;
    private BonusCardGoods? goods;

    /// <summary>Something else has to be shown first, by the action.</summary>
    public event Action<Action>? NeedsScreen;

    public required SceneObject Card { get; init; }

    public required Text Title { get; init; }

    /// <summary>One on each card of the picture.</summary>
    public required IReadOnlyList<Picture> Stickers { get; init; }

    public required Button VideoButton { get; init; }

    public required Button GemButton { get; init; }

    public required Button DeclineButton { get; init; }

    public required Balance Gems { get; init; }

    private LootBox LootBox => pack.LootboxAndSet!.LootBox;

    /// <summary>Makes the offer, or reports why there is none.</summary>
    public bool TryShow(WaitingPrize opened, ProgressionRewardUnlockable tileFed, bool isTileUnlocked)
    {
        (pack, tile) = (opened, tileFed);
        // The pack and tile are set by now, as LootBox and Reject read them. The first obstacle
        // found is the one reported: without an ad, an unlocked tile still gives "NoAd". A missing
        // ad rules out the whole offer, gems included.
        var obstacle = !AdManager.Instance.RewardedAdAvailable ? "NoAd"
            : LootBox.BonusCardAmount < 1 ? "NoBonus"
            : isTileUnlocked ? "TileUnlocked"
            : null;
        if (obstacle != null)
        {
            Reject(obstacle);
            return false;
        }

        // A fresh id for each offer, so that a prize from an earlier one can't pass for this one
        // in Promised.
        goods = new(Guid.NewGuid().ToString("N"), LootBox.LootboxID, pack.ThemedSetID, tile.UnlockableID, pack.FromLocation, pack.LinkID);
        Title.Translate("cardpack_bonus_title", LootBox.BonusCardAmount);
        GemButton.Label = $"{LootBox.BonusCardGemCost}";
        Gems.Amount = Purse.Gems.Amount;
        foreach (var (i, sticker) in Stickers.Index())
        {
            sticker.Name = pack.ThemedSet?.CardPackStickerSprite ?? "";
            // Switches the whole card back, which is the parent of the sticker's object. An amount
            // of 2 leaves indexes 0 and 1 on and turns index 2 off.
            sticker.Object.Parent!.Active = i < LootBox.BonusCardAmount;
        }
        Object.Active = true;
        Card.PopIn();
        Gems.Object.PopIn(0.33f);
        DeclineButton.Object.PopIn(0.33f);
        return true;
    }

    public bool Promised(WaitingPrize prize) => Object.Active && prize.Id == goods?.PrizeId;

    /// <summary>Nothing happens when the offer doesn't stand.</summary>
    public void Decline()
    {
        // CardPackPopup calls this on every dismissal, so the check keeps a refusal from being
        // reported when no offer was up, or twice for one offer.
        if (Object.Active)
        {
            Object.Active = false;
            Reject("NoThanks");
        }
    }

    public void BuyForGems()
    {
        Log.Info("Buy for gems");
        var popups = PopupManager.Instance!;
        if (!ConnectionManager.HasConnection)
        {
            NeedsScreen?.Invoke(popups.ShowOfflineErrorPopup);
        }
        else if (!Purse.Gems.CanPay(LootBox.BonusCardGemCost))
        {
            NeedsScreen?.Invoke(() => popups.ShowShopPopup(forceActive: true));
        }
        else
        {
            // Both buttons go off before the purchase starts, so that neither can begin a second
            // payment. The callback turns them on again unless a purchase is still current.
            Rest(true);
            Purchases.Instance.Spend(
                BrastelConfig.CurrencyId.Gem, LootBox.BonusCardGemCost, nameof(CardPackPopup), goods!,
                _ => Rest(Purchases.Instance.Current != null));
        }
    }

    public void PlayRewardedVideo()
    {
        Log.Info("Playing rewarded video");
        Rest(true);
        AdManager.Instance.PlayRewardedVideo("ExtraDraw", "Shards", LootBox.BonusCardAmount, RewardedAdType.BonusCards, VideoWatched);
    }

    protected override void Wake()
    {
        GemButton.Clicked += BuyForGems;
        VideoButton.Clicked += PlayRewardedVideo;
        Purse.Gems.Changed += WhileAlive(() => Gems.CountTo(Purse.Gems.Amount));
    }

    private void VideoWatched(bool rewarded)
    {
        // The buttons come back whatever the outcome. Without a reward the offer stays up, and the
        // player can try again or pay with gems.
        Rest(false);
        if (rewarded)
        {
            goods!.GiveRewards("1", "rv");
        }
        else
        {
            Reject("NoReward");
        }
    }

    private void Rest(bool isWaiting) => VideoButton.Interactable = GemButton.Interactable = !isWaiting;

    private void Reject(string reason) =>
        AnalyticsInterface.Instance.OnBonusCardsRejected(reason, pack.LootboxAndSet, tile, pack.FromLocation, pack.LinkID);
}
