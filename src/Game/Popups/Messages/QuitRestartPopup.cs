/// <summary>The game has to be started again.</summary>
public sealed class QuitRestartPopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public void Initialize()
    {
        Show(Texts.Get("popup_restart_desc"), isError: false, Texts.Get("popup_restart_title"));
        ContinueButton.Clicked += DismissPopup;
    }

    /// <summary>
    /// The button is connected to this override, so pressing it asks the app to quit and doesn't
    /// take the popup out of the queue.
    /// </summary>
    public override void DismissPopup() => App.Current.QuitAsked = true;

    public override void EscapeClicked() { }
}
