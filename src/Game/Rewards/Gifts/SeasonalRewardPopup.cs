/// <summary>Presents a seasonal gift. However the player closes it, it is theirs; one that was never seen comes again.</summary>
public abstract class SeasonalRewardPopup : PopUp
{
    public required Text TitleText { get; init; }

    public required Text DescriptionText { get; init; }

    public required Button MainButton { get; init; }

    protected SeasonalRewardBundle Bundle { get; private set; } = null!;

    public virtual void Initialize(SeasonalRewardBundle bundle)
    {
        Bundle = bundle;
        (TitleText.Key, DescriptionText.Key) = (bundle.BundleTitleKey, bundle.BundleDescKey);
        MainButton.Clicked += MainClicked;
    }

    public void ClaimRewards() => RewardUtil.SeasonalRewardController.Claim(Bundle, Award);

    public override void DismissPopup()
    {
        ClaimRewards();
        base.DismissPopup();
    }

    protected abstract void Award(string linkID);

    protected virtual void MainClicked() => DismissPopup();
}

/// <summary>A wrapped gift, which opens as a chest does.</summary>
public sealed class SeasonalRewardGenericPopup : SeasonalRewardPopup
{
    protected override void Award(string linkID)
    {
        if (Bundle.Rewards is [{ Currency: EventCurrencies.TileBack } tile])
        {
            RewardManager.Instance.AwardSingleTileback(tile, Bundle.BundleID, linkID, showPopup: true);
        }
        else
        {
            RewardManager.Instance.AwardVarious_Lootbox(Bundle.Rewards, "SeasonalRewardGeneric", linkID, null, autoOpen: true);
        }
    }
}
