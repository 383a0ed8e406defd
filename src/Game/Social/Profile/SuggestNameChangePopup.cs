/// <summary>Invites a guest to pick a name, and shows what that earns.</summary>
public sealed class SuggestNameChangePopup : PopUp
{
    public required Button ConfirmButton { get; init; }

    public required Text GemAmountText { get; init; }

    public void Initialize() => GemAmountText.Content = $"{GameModel.getInstance().OnboardingSettings.NameChangeRecommendationRewardGems}";

    /// <summary>
    /// Once the player has changed the guest name, the invitation is no longer shown.
    /// </summary>
    public override bool CanBeShown() => !UserStateUtil.Data.ChangedNameFromGuest;

    protected override void Wake() => ConfirmButton.Clicked += () =>
    {
        // The picker is requested before this popup is dismissed, and fromSuggestName tells it
        // that the invitation led there.
        PopupManager.Instance?.ShowProfileAvatarNamePicker(ProfileAvatarNameInitType.Name, fromSuggestName: true);
        DismissPopup();
    };
}
