using Global.ChatSystem.UI;

namespace Game.Chat;

/// <summary>The sheets behind the chat's three dots, all closed at first.</summary>
internal static class ChatSheetsLook
{
    public static ChatOptionsMenu Options(ReportPlayerMenu reportMenu)
    {
        var (block, report) = (Buttons.Quiet("chat_block"), Buttons.Quiet("chat_report"));
        (block.Icon, report.Icon) = ("signs/prohibit-bold", "signs/flag-fill");
        block.IconGap = report.IconGap = 14;
        return Sheet(
            new ChatOptionsMenu { Paper = new(), Ground = new(), BlockButton = block, ReportButton = report, ReportMenu = reportMenu },
            "chat_options_title",
            400,
            new SceneObject("Block", Box.At(90, 120, 460, 96)) { block },
            new SceneObject("Report", Box.At(90, 246, 460, 96)) { report });
    }

    public static ReportPlayerMenu Report(ReportCompletePopup complete)
    {
        var (reasons, submit) = (new DropDown(), Buttons.Primary("chat_report"));
        var reason = new InputField { Back = Colours.SurfaceQuiet, Placeholder = { Key = "chat_report_placeholder" } };
        return Sheet(
            new ReportPlayerMenu
            {
                Paper = new(),
                Ground = new(),
                Dropdown = reasons,
                ReasonForReport = reason,
                SubmitButton = submit,
                Complete = complete,
            },
            "chat_report_title",
            540,
            Body("chat_report_note"),
            new SceneObject("Reasons", Box.At(60, 196, 520, 76)) { reasons },
            new SceneObject("Reason", Box.At(60, 296, 520, 76)) { reason },
            new SceneObject("Submit", Box.At(150, 396, 340, 96)) { submit });
    }

    public static ReportCompletePopup Complete()
    {
        var ok = Buttons.Primary("popup_ok");
        return Sheet(
            new ReportCompletePopup { Paper = new(), Ground = new(), DismissButton = ok },
            "chat_report_complete_title",
            360,
            Body("chat_report_complete"),
            new SceneObject("Continue", Box.At(150, 210, 340, 96)) { ok });
    }

    private static SceneObject Body(string term) =>
        new("Body", Box.At(36, 98, 568, 80)) { new Text { Key = term, Wraps = true, MaxLines = 2 } };

    private static T Sheet<T>(T sheet, string title, float height, params SceneObject[] things) where T : ChatSheet
    {
        var made = new SceneObject(typeof(T).Name)
        {
            sheet.Ground,
            new SceneObject("Paper", Box.Sized(640, height, 0, 60))
            {
                sheet.Paper,
                House.Label(title, Box.At(60, 36, 520, 60), Fonts.PopupTitle),
                things,
            },
            sheet,
        };
        made.Active = false;
        return sheet;
    }
}
