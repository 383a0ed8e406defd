/// <summary>There is a newer version of the game.</summary>
public sealed class ForceUpdatePopup : MessagePopup
{
    public required Button DownloadButton { get; init; }

    public required Button LaterButton { get; init; }

    /// <param name="description">The term of a text.</param>
    /// <param name="dismissable">The player may go on with this version.</param>
    public void Initialize(string description, bool dismissable)
    {
        Show(Texts.Get(description), isError: false, Texts.Get("popup_update_title"));
        LaterButton.Object.Active = dismissable;
        CloseButton = dismissable ? LaterButton : null;
        DownloadButton.Clicked += DownloadClick;
    }

    /// <summary>Opens the game's page; the popup stays.</summary>
    public void DownloadClick() => ServicePages.Open(ServicePages.Store);
}
