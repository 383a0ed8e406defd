/*
 * Builds the three small sheets of the chat and connects each to the one it leads to. They have to
 * be made from the last to the first: Complete, then Report, which takes it, then Options, which
 * takes the report sheet. The two popups get their frame from PopupBuilder and go through Closed,
 * while the menu is put together by HangingMenu.
 */
using Global.ChatSystem.UI;

namespace Game.Chat;

/// <summary>The sheets behind the chat's three dots, all closed at first.</summary>
internal static class ChatSheetsLook
{
    public static ChatOptionsMenu Options(ReportPlayerMenu reportMenu)
    {
        var menu = new ChatOptionsMenu
        {
            Paper = new(),
            Ground = HangingMenu.Ground(),
            BlockButton = HangingMenu.Button(),
            ReportButton = HangingMenu.Button(),
            ReportMenu = reportMenu,
        };
        HangingMenu.Make(
            menu,
            SKRect.Create(12, 140, 508, 288),
            tipX: 52,
            Option("Block", 24, menu.BlockButton, "prohibit-bold", "chat_block", "chat_block_note"),
            Option("Report", 150, menu.ReportButton, "flag-fill", "chat_report", "chat_report_hint"));
        return menu;
    }

    public static ReportPlayerMenu Report(ReportCompletePopup complete)
    {
        // Made ahead of the paper because the same instances are needed twice: the paper gives
        // them a place, and the menu listens to them.
        var (reasons, submit) = (new DropDown(), Buttons.Primary("chat_report_send"));
        var reason = new InputField
        {
            Back = PeopleColours.SunkField,
            Radius = Radii.ActionButton,
            Grows = true,
            Placeholder = { Key = "chat_report_placeholder" },
        };
        var paper = new PopupBuilder(up: 20)
            .Close()
            .Add(OpponentNameText.Label("chat_report", Box.Sized(520, 60), Fonts.PopupTitle))
            .Body("chat_report_title")
            .Add(new SceneObject("Reasons", Box.Sized(560, 88)) { reasons }, gap: 22)
            .Add(new SceneObject("Reason", Box.Sized(560, 120)) { reason }, gap: 32)
            .Add(OpponentNameText.Label("chat_report_note", Box.Sized(560, 36), Fonts.Body), gap: 28)
            .Button(submit, "Submit", width: 400)
            .Sheet();
        // Get looks up the frame that the builder put on the paper; the sheet hangs its corner and
        // its place in the tree on it.
        return Closed(new ReportPlayerMenu
        {
            Paper = paper.Get<PopupFrame>()!,
            Ground = new(),
            Dropdown = reasons,
            ReasonForReport = reason,
            SubmitButton = submit,
            Complete = complete,
        });
    }

    public static ReportCompletePopup Complete()
    {
        var ok = Buttons.Primary("popup_ok");
        var paper = new PopupBuilder()
            .Close()
            .Art(new Panel { Fill = Colours.Sky }, 210, House.Picture("own/sticker-smile", Box.Sized(168, 168)))
            .Title("chat_report_complete_title")
            .Body("chat_report_complete")
            .Button(ok)
            .Sheet();
        return Closed(new ReportCompletePopup { Paper = paper.Get<PopupFrame>()!, Ground = new(), DismissButton = ok });
    }

    /// <summary>
    /// A row of the menu, 104 high: the first starts at 24 and ends at 128, the second starts at
    /// 150, which leaves 22 between them. The term goes through OpponentNameText and so can hold
    /// the opponent's name; the note can't.
    /// </summary>
    private static SceneObject Option(string name, float y, Button button, string sign, string term, string note) =>
        new(name, Box.At(24, y, 460, 104))
        {
            button,
            HangingMenu.Sign(sign),
            OpponentNameText.Label(term, Box.At(94, 16, 346, 42), Fonts.Subheading, Align.Left),
            House.Label(note, Box.At(94, 54, 346, 32), Fonts.Note, Align.Left),
        };

    private static T Closed<T>(T sheet) where T : SmallSheet
    {
        // The new object needs no variable, since the sheet is reached through its own component.
        // It is named after the type, as in "ReportPlayerMenu", and hidden until something opens
        // the sheet.
        new SceneObject(typeof(T).Name) { new SceneObject("Dim") { sheet.Ground }, sheet.Paper.Object, sheet }.Hidden();
        return sheet;
    }
}
