/*
 * Opens the notes about tile cards. The intro hands the migration rewards to its popup, which
 * awards them in Initialize and opens the gift note when dismissed.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowTilesOverviewPopup() => Show<NoticePopup>(PopupTypes.TilesOverviewPopup);

    public void ShowTilesMigrationIntroPopup(List<EventReward> migrationRewards, QvPrivateUserStateData data) =>
        Show<TilesMigrationPopup>(PopupTypes.TilesMigrationIntroPopup, popup => popup.Initialize(migrationRewards, data));

    public void ShowTilesMigrationInProgressGiftPopup() => Show<NoticePopup>(PopupTypes.TilesMigrationInProgressGiftPopup);
}
