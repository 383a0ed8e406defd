/// <summary>Tells a player of old that tile styles are now collected as cards. What the move gives is theirs at once.</summary>
public sealed class TilesMigrationPopup : PopUp
{
    private bool hadMigrationRewards;

    public required Button ContinueButton { get; init; }

    public void Initialize(List<EventReward> migrationRewards, QvPrivateUserStateData data)
    {
        ContinueButton.Clicked += DismissPopup;
        hadMigrationRewards = migrationRewards.Count > 0;
        RewardManager.Instance.AwardVarious(migrationRewards, "TilesMigration", AnalyticsInterface.GetNewLinkID(), data);
    }

    public override void EscapeClicked() => DismissPopup();

    public override void DismissPopup()
    {
        if (hadMigrationRewards)
        {
            hadMigrationRewards = false;
            PopupManager.Instance?.ShowTilesMigrationInProgressGiftPopup();
        }
        base.DismissPopup();
    }
}
