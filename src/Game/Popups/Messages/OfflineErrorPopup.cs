/// <summary>There is no connection. It goes when that is no longer so.</summary>
public sealed class OfflineErrorPopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        // Without the first match, nothing can be played alone.
        var what = UserStateUtil.Data.CompletedGameTutorial ? "popup_offline_desc" : "popup_offline_first";
        Show(Texts.Get(what), isError: true, Texts.Get("popup_offline_title"));
        ContinueButton.Clicked += DismissPopup;
        ConnectionManager.getInstance().AppReConnected += WhileAlive(DismissPopup);
    }
}
