/// <summary>Shows an invitation with its link, to be copied into a mail or a chat.</summary>
public sealed class ShareLinkPopup : PopUp
{
    private const string MessageTerm = "store_link_share_message_1";
    private const float SecondsCopied = 2;

    private Tween? copied;

    /// <summary>Says that the link makes friends.</summary>
    public required SceneObject FriendNote { get; init; }

    public required Text Message { get; init; }

    public required TextField Link { get; init; }

    public required Button CopyButton { get; init; }

    /// <summary>
    /// Runs as the callback that ShowShareLinkPopup passes to Show. The message is fetched with an
    /// empty link and trimmed, as the link stands in a field of its own.
    /// </summary>
    public void Initialize(string url, bool makesFriends)
    {
        FriendNote.Active = makesFriends;
        Message.Content = Texts.Get(MessageTerm, "").Trim();
        Link.Value = url;
    }

    protected override void Wake()
    {
        ShowCopied(false);
        CopyButton.Clicked += () =>
        {
            // The term is fetched again, now with the link in it, so the clipboard gets message
            // and link as one text.
            Clipboard.Current.Text = Texts.Get(MessageTerm, Link.Value);
            ShowCopied(true);
            // Without this, a second click after 1.5 seconds would lose its confirmation 0.5
            // seconds later, when the first countdown ends.
            copied?.Stop();
            copied = After(SecondsCopied, () => ShowCopied(false));
        };
    }

    private void ShowCopied(bool isCopied) => (CopyButton.Kind, CopyButton.Icon, CopyButton.Text.Key) = isCopied
        ? (ButtonKind.Quiet, "signs/check-bold", "share_copied")
        : (ButtonKind.Primary, "signs/copy-fill", "share_copy");
}
