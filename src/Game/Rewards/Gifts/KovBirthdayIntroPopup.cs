/// <summary>The anniversary's gift while it is still wrapped.</summary>
public sealed class KovBirthdayIntroPopup : PopUp
{
    /// <summary>
    /// The gift until it is handed over. It is emptied on dismissal, so a second one awards
    /// nothing.
    /// </summary>
    private SeasonalRewardBundle? storedBundle;

    public required Button OpenButton { get; init; }

    public void Initialize(SeasonalRewardBundle bundle)
    {
        storedBundle = bundle;
        OpenButton.Clicked += DismissPopup;
    }

    /// <summary>
    /// Leaving by escape opens the gift just as the button does.
    /// </summary>
    public override void EscapeClicked() => DismissPopup();

    public override void DismissPopup()
    {
        (var bundle, storedBundle) = (storedBundle, null);
        if (bundle != null)
        {
            // Awards before the popup closes.
            RewardManager.Instance.AwardVariousSeasonal_KovBirthday(bundle, UserStateUtil.Data);
        }
        base.DismissPopup();
    }
}
