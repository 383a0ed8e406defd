/*
 * Thanks the player for a report; its button only closes the sheet.
 */
namespace Global.ChatSystem.UI;

public sealed class ReportCompletePopup : SmallSheet
{
    public required Button DismissButton { get; init; }

    protected override void Wake()
    {
        base.Wake();
        DismissButton.Clicked += Close;
    }
}
