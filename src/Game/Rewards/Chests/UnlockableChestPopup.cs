/*
 * Shows a chest holding one tile style and lets it spring open 0.35 after the popup first appears.
 * Initialize already awards the style, so opening the chest, the claim button and Escape change
 * nothing about what the player owns. It must run before the popup is shown, as OpenChest plays on
 * the chest that it set up.
 */
namespace Default;

/// <summary>Opens a chest that holds one tile style.</summary>
public sealed class UnlockableChestPopup : PopUp
{
    private const float OpensAfter = 0.35f;

    public required Text Title { get; init; }

    public required Text NameText { get; init; }

    public required LetterTile Tile { get; init; }

    public required OpeningChest Chest { get; init; }

    public required ClipPlayer Animation { get; init; }

    public required Button ClaimButton { get; init; }

    /// <summary>The style is the player's from here on, if it wasn't before.</summary>
    public void Initialize(string titleKey, ProgressionRewardUnlockableContainer reward, string closedSprite, string openSprite)
    {
        (Title.Key, NameText.Key, Tile.Style) = (titleKey, reward.UnlockableNameTranslationKey, reward.Style);
        Chest.Show(closedSprite, openSprite);
        ClaimButton.Clicked += ClaimRewards;
        RewardManager.Instance.AwardVarious(
            [reward.ToEventReward()], "TileChest", AnalyticsInterface.GetNewLinkID(), UserStateUtil.Data, triggerUiUpdate: false);
    }

    public void OpenChest()
    {
        Chest.Open();
        Animation.Play();
    }

    public void ClaimRewards() => DismissPopup();

    /// <summary>
    /// Leaving by Escape needs no separate handling, because the award doesn't wait for the button.
    /// </summary>
    public override void EscapeClicked() => ClaimRewards();

    protected override void FirstShown() => After(OpensAfter, OpenChest);
}
