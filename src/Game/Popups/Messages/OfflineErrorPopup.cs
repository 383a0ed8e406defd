/// <summary>There is no connection. It goes when that is no longer so.</summary>
public sealed class OfflineErrorPopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        Show(Texts.Get("popup_offline_desc"), isError: true, Texts.Get("popup_offline_title"));
        ContinueButton.Clicked += DismissPopup;
        ConnectionManager.getInstance().AppReConnected += WhileAlive(DismissPopup);
    }
}
