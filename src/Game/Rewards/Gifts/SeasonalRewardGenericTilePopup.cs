/// <summary>A gift that begins with a tile style, which can be put to use at once.</summary>
public class SeasonalRewardGenericTilePopup : SeasonalRewardPopup
{
    public required LetterTile Tile { get; init; }

    /// <summary>Null when the player has the style already, and only the rest of the gift is left.</summary>
    protected ProgressionRewardUnlockableContainer? TileUnlocked { get; private set; }

    public override void Initialize(SeasonalRewardBundle bundle)
    {
        base.Initialize(bundle);
        TileUnlocked = bundle.Rewards.FirstOrDefault()?.ToProgressionRewardContainer() as ProgressionRewardUnlockableContainer;
        Tile.Style = TileUnlocked?.Style ?? TileStyle.Classic;
        MainButton.Text.Key = TileUnlocked == null ? "button_claim" : "gift_use_now";
    }

    public void EquipTileAndDismiss()
    {
        ClaimRewards();
        if (TileUnlocked != null)
        {
            TileRewardUtil.EquipTile(TileUnlocked, UserStateUtil.Data);
        }
        DismissPopup();
    }

    protected override void MainClicked() => EquipTileAndDismiss();

    protected override void Award(string linkID)
    {
        if (Bundle.BundleID == "XmasRetargetingBundle")
        {
            AttributionManager.Instance.PostEventToAttributionAndAppEvents("Collected Present");
        }
        RewardManager.Instance.AwardVarious(Bundle.Rewards, Bundle.BundleID, linkID, UserStateUtil.Data, triggerUiUpdate: false);
    }
}

/// <summary>The anniversary's tile, which its text names.</summary>
public sealed class SeasonalRewardKovBirthdayPopup : SeasonalRewardGenericTilePopup
{
    public override void Initialize(SeasonalRewardBundle bundle)
    {
        base.Initialize(bundle);
        DescriptionText.Translate(bundle.BundleDescKey, TileUnlocked?.TranslatedDisplayName ?? "");
    }
}
