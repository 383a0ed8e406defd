/// <summary>The four ways to bring an account to another device.</summary>
public sealed class LinkDeviceSlide : SlideBase
{
    public required Button CodeDisplayButton { get; init; }

    public required Button CodeInputButton { get; init; }

    public required Button RegisterEmailButton { get; init; }

    public required Button RecoverFromEmailButton { get; init; }

    protected override void Wake()
    {
        // The handlers stay bound to the SlidesScript found when the menu wakes, whereas
        // ShowCodeDisplay looks it up at each click.
        var pages = SlidesScript.getInstance();
        CodeDisplayButton.Clicked += ShowCodeDisplay;
        CodeInputButton.Clicked += pages.ShowLinkDeviceCodeInput;
        RegisterEmailButton.Clicked += pages.ShowLinkDeviceRegisterEmail;
        RecoverFromEmailButton.Clicked += pages.ShowLinkDeviceRecoverFromEmail;
    }

    /// <summary>
    /// Opens the page only with a connection. The other three pages open without one, since
    /// LinkDeviceForm checks for it when something is sent.
    /// </summary>
    private static void ShowCodeDisplay()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SlidesScript.getInstance().ShowLinkDeviceCodeDisplay();
        }
    }
}
