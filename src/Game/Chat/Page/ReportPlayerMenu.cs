/*
 * Turns the reason picked from a list into a ReportContext and sends it through ChatController.
 * The place in the list is what links the two: GenerateReportContext switches on it, and the field
 * for free text shows at the last place only. A report that arrives opens Complete, and one that
 * fails goes to TellOfFailure.
 */
using MorlenConnector;

namespace Global.ChatSystem.UI;

/// <summary>Asks what is wrong with the opponent, and reports it.</summary>
public sealed class ReportPlayerMenu : SmallSheet
{
    private const int Other = 3;
    private const int LongestReason = 450;

    /// <summary>
    /// The order counts: it has to match the cases in GenerateReportContext, and Other has to stay
    /// the place of chat_report_other.
    /// </summary>
    private static readonly string[] Reasons = ["chat_report_abuse", "chat_report_name", "chat_report_picture", "chat_report_other"];

    public required DropDown Dropdown { get; init; }

    /// <summary>For a reason that isn't in the list.</summary>
    public required InputField ReasonForReport { get; init; }

    public required Button SubmitButton { get; init; }

    public required ReportCompletePopup Complete { get; init; }

    public void DropdownChanged(int chosen) => ReasonForReport.Object.Active = chosen == Other;

    /// <summary>Thanks only when the report has arrived.</summary>
    public void ReportButtonPressed()
    {
        Close();
        // Without a controller the whole chain is skipped, so no thanks appear either.
        ChatController.Instance?.ReportPlayer(GenerateReportContext()).Then(WhileAlive(Complete.Open), ChatController.TellOfFailure);
    }

    protected override void Wake()
    {
        base.Wake();
        ReasonForReport.Field.Limit = LongestReason;
        Dropdown.Options = [.. Reasons.Select(term => Texts.Get(term))];
        Dropdown.SetQuietly(0);
        // Called by hand, as nothing listens to the list yet; it hides the text field for the
        // first reason.
        DropdownChanged(0);
        Dropdown.Changed += DropdownChanged;
        SubmitButton.Clicked += ReportButtonPressed;
    }

    private ReportContext GenerateReportContext() => Dropdown.Chosen switch
    {
        0 => ReportContext.createChatReport(ChatController.Instance?.CurrentThreadID() ?? 0),
        1 => ReportContext.cretaeBadUsernameReport(),
        2 => ReportContext.createBadProfileImageReport(),
        _ => ReportContext.createGenericReport(ReasonForReport.Field.Value),
    };
}
