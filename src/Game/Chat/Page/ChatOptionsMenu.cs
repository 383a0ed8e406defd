/*
 * Hands a press on to where it is dealt with and then closes this sheet: blocking goes to
 * ChatController, or nowhere if there is none, and reporting opens ReportMenu first.
 */
namespace Global.ChatSystem.UI;

/// <summary>Offers to block the opponent, or to report them.</summary>
public sealed class ChatOptionsMenu : SmallSheet
{
    public required Button BlockButton { get; init; }

    public required Button ReportButton { get; init; }

    public required ReportPlayerMenu ReportMenu { get; init; }

    public void BtnPressBlock()
    {
        ChatController.Instance?.BlockPlayer();
        Close();
    }

    public void BtnPressReport()
    {
        ReportMenu.Open();
        Close();
    }

    protected override void Wake()
    {
        base.Wake();
        BlockButton.Clicked += BtnPressBlock;
        ReportButton.Clicked += BtnPressReport;
    }
}
