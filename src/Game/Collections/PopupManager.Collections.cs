/*
 * Opens the popups for won packs, cards, coins, gems and tile backs, and the albums that show a
 * collection. Each method names a popup type and mostly passes Show a callback that fills the
 * popup with its data. Prizes of cards and refunds are first offered to popups that already exist,
 * and a new one is requested when none accepts. Celebrate picks the popup for a tile back by its
 * cards and its id.
 */
using BrastelApi.Happenings;
using KOV.Quintle.Popups;

namespace Global;

public sealed partial class PopupManager
{
    public SceneObject ShowCardPackPopup(WaitingPrize prize) =>
        Show<CardPackPopup>(PopupTypes.CardPackPopup, popup => popup.Initialize(prize), Priority.LEVEL_70).Object;

    /// <summary>A pack that is still open shows its further cards itself, and cards without a pack share a popup.</summary>
    public SceneObject ShowAwardShardPopup(WaitingPrize prize) =>
        PopupContainer.FindAll<CardPackPopup>().FirstOrDefault(pack => pack.TakeBonus(prize))?.Object
        ?? PopupContainer.FindAll<AwardShardPopup>(inactive: true).FirstOrDefault(cards => cards.Take(prize))?.Object
        ?? Show<AwardShardPopup>(PopupTypes.AwardShardPopup, popup => popup.Initialize(prize), Priority.LEVEL_70).Object;

    /// <summary>
    /// Take does more than test: a popup that returns true has accepted the prize, and the search
    /// stops there, so the prize isn't shown twice. Inactive popups are asked too, so a refund can
    /// join one that isn't on the screen yet.
    /// </summary>
    public SceneObject ShowAwardShardRefundPopup(WaitingPrize prize) =>
        PopupContainer.FindAll<AwardShardRefundPopup>(inactive: true).FirstOrDefault(spare => spare.Take(prize))?.Object
        ?? Show<AwardShardRefundPopup>(PopupTypes.AwardShardRefundPopup, popup => popup.Initialize(prize), Priority.LEVEL_70).Object;

    /// <summary>
    /// Takes plain values instead of a waiting prize and doesn't look for an existing popup, so two
    /// gifts of gems aren't added together.
    /// </summary>
    public void ShowAwardGemsPopup(int gemsReward, string title, string desc) =>
        Show<AwardGemsPopup>(PopupTypes.AwardGemsPopup, popup => popup.Initialize(gemsReward, title, desc), Priority.LEVEL_70);

    public void ShowCardPackShopPopup(LootboxAndThemedSet lootBox, ShopItem shopItem) =>
        Show<CardPackShopPopup>(PopupTypes.CardPackShopPopup, popup => popup.Init(lootBox, shopItem));

    /// <summary>Shows a tile back that was won in the popup that suits how it is won.</summary>
    public PopUp? Celebrate(ProgressionRewardUnlockableContainer tile)
    {
        var (id, table) = (tile.UnlockableID, GameData.Instance.RewardTable);
        // The order decides: a tile back with cards gets the unlocked popup whatever its id says,
        // and the id is looked at for those without cards. An id containing "DailyChallenge" with
        // no cards gets the daily popup, and one that matches nothing gets the default chest.
        // Contains is case-sensitive here.
        return tile.ShardsToUnlock.Count > 0 ? ShowTileUnlockedPopup(tile)
            : id.Contains("BirthdayCake") || id.Contains("BirthdayGold") ? ShowGift(PopupTypes.SeasonalRewardsKOVBirthday, new()
            {
                BundleTitleKey = "seasonal_reward_kovBirthday_title",
                BundleDescKey = "seasonal_reward_kovBirthday_desc",
                Rewards = [tile.ToEventReward()],
            })
            : id.Contains("DailyChallenge") ? ShowDailyChallengeTileUnlockedPopup(tile)
            : ShowUnlockableChestPopup("tile_unlocked", tile, table.ChestDefaultClosed, table.ChestDefaultOpen);
    }

    public PopUp ShowTileUnlockedPopup(ProgressionRewardUnlockableContainer unlockable) =>
        Show<TileUnlockedPopupController>(PopupTypes.TileUnlockedPopup, popup => popup.Initialize(unlockable), Priority.LEVEL_90);

    /// <summary>
    /// Uses the same controller as ShowTileUnlockedPopup under another popup type, and leaves the
    /// priority to Show's default.
    /// </summary>
    public PopUp ShowDailyChallengeTileUnlockedPopup(ProgressionRewardUnlockableContainer unlockable) =>
        Show<TileUnlockedPopupController>(PopupTypes.DailyChallengeTileUnlockedPopup, popup => popup.Initialize(unlockable));

    /// <summary>
    /// The themed set popup is shown under this same popup type with another template, so code that
    /// looks for TileAlbumPopup by type meets both.
    /// </summary>
    public void ShowTileAlbumPopup(
        ProgressionRewardUnlockable unlockable, HappeningData? associatedHappening = null, MapEventConfiguration? mapConfig = null) =>
        Show<TileAlbumPopupController>(
            PopupTypes.TileAlbumPopup, popup => popup.Initialise(unlockable, associatedHappening, mapConfig), forceActive: true);

    /// <summary>It counts as an album.</summary>
    public void ShowTileThemedSetPopup(
        ThemedUnlockableSet themedSet, HappeningData? associatedHappening = null, MapEventConfiguration? mapConfig = null) =>
        Show<TileThemedSetPopupController>(
            PopupTypes.TileAlbumPopup,
            popup => popup.Initialise(themedSet, associatedHappening, mapConfig),
            template: GetAndCachePrefab(PopupTypes.TileThemedSetPopup));

    /// <summary>The same explanation as after the first tile back.</summary>
    public void ShowAboutTilesPopup() =>
        Show<NoticePopup>(PopupTypes.AboutTilesPopup, template: GetAndCachePrefab(PopupTypes.TilesOverviewPopup));
}
