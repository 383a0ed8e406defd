/*
 * Shows the tips by their PopupTypes entry: the paged ones through ShowPaged, the one for a whole
 * card as a plain notice.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowHintMakeWordsPopup() => ShowPaged(PopupTypes.HintMakeWords);

    public void ShowHintSubmitWordsPopup() => ShowPaged(PopupTypes.HintSubmitWords);

    public void ShowHintMakeSwapsPopup() => ShowPaged(PopupTypes.HintMakeSwaps);

    public void ShowHintFindFriendPopup() => ShowPaged(PopupTypes.HintFindFriend);

    /// <summary>Says what a whole card gives.</summary>
    public void ShowHintQuintlePopup() => Show<NoticePopup>(PopupTypes.HintQuintle);

    /// <summary>
    /// Initialize loads the first page and connects the buttons, which the template leaves undone.
    /// </summary>
    private void ShowPaged(PopupTypes type) => Show<PaginatedSlidesPopup>(type, popup => popup.Initialize());
}
