/// <summary>Invites the player to the makers' page for the anniversary.</summary>
public sealed class KovBirthdaySocialMediaPopup : PopUp
{
    public required Button FollowButton { get; init; }

    /// <summary>
    /// Records the follow before the page opens and the popup closes; closing it in another way
    /// saves no follow.
    /// </summary>
    public void GoToFanPage()
    {
        AnalyticsInterface.Instance.OnKovBirthdaySocialMediaFollowClicked();
        SaveDataManager.Instance.SaveFollowedKovBirthdaySocialPopup();
        ServicePages.Open(ServicePages.FanPage);
        DismissPopup();
    }

    /// <summary>
    /// There is no data to wait for, so the button is wired here and not in an Initialize.
    /// </summary>
    protected override void Wake()
    {
        AnalyticsInterface.Instance.OnKovBirthdaySocialMediaPopupDisplayed();
        FollowButton.Clicked += GoToFanPage;
    }
}
