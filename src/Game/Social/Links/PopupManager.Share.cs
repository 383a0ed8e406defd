namespace Global;

public sealed partial class PopupManager
{
    /// <param name="makesFriends">Whoever opens the link follows the player.</param>
    public void ShowShareLinkPopup(string url, bool makesFriends) =>
        Show<ShareLinkPopup>(PopupTypes.ShareLink, popup => popup.Initialize(url, makesFriends), forceActive: true);
}
