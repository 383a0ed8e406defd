using Engine;
using Game.Look;
using Game.Widgets;

namespace Game.Popups;

/// <summary>How plain messages look.</summary>
internal static class MessageLook
{
    private static readonly Font Answer = Fonts.Button with { Size = 36 };

    [Template("Prefabs/Popups/GenericMessage")]
    public static SceneObject GenericMessage()
    {
        var button = OneButton("popup_ok");
        var sheet = Sheet(Foot(button));
        return Popup("GenericMessage", new GenericMessagePopup { Message = sheet, ContinueButton = button }, sheet);
    }

    [Template("Prefabs/Popups/UnDissmissableMessage")]
    public static SceneObject UnDismissableMessage()
    {
        var sheet = Sheet();
        return Popup("UnDissmissableMessage", new UnDismissableMessagePopup { Message = sheet }, sheet);
    }

    [Template("Prefabs/Popups/OfflineError")]
    public static SceneObject OfflineError()
    {
        var button = OneButton("popup_ok");
        var sheet = Sheet(Foot(button));
        return Popup("OfflineError", new OfflineErrorPopup { Message = sheet, ContinueButton = button }, sheet);
    }

    [Template("Prefabs/Popups/QuitRestartPopup")]
    public static SceneObject QuitRestart()
    {
        var button = OneButton("popup_quit");
        var sheet = Sheet(Foot(button));
        return Popup("QuitRestartPopup", new QuitRestartPopup { Message = sheet, ContinueButton = button }, sheet);
    }

    [Template("Prefabs/Popups/GenericYesNo")]
    public static SceneObject GenericYesNo()
    {
        var (deny, confirm) = TwoButtons();
        var close = new Button { Icon = "signs/x-bold", IconSize = 34, Side = 8 };
        var sheet = Sheet(Foot(deny, confirm));
        sheet.Object.Add(new SceneObject("Close", Box.At(581, -21, 76, 76)) { close });
        var popup = new GenericYesNoPopup { Message = sheet, CloseButton = close, ConfirmButton = confirm, DenyButton = deny };
        return Popup("GenericYesNo", popup, sheet);
    }

    [Template("Prefabs/Popups/ForceUpdate")]
    public static SceneObject ForceUpdate()
    {
        var (later, download) = TwoButtons();
        later.Text.Key = "popup_maybe_later";
        download.Text.Key = "popup_download";
        var sheet = Sheet(Foot(later, download));
        return Popup("ForceUpdate", new ForceUpdatePopup { Message = sheet, DownloadButton = download, LaterButton = later }, sheet);
    }

    private static SceneObject Popup(string name, PopUp popup, MessageSheet sheet) => new(name)
    {
        new Panel { Fill = Colours.Dim },
        sheet.Object,
        popup,
    };

    private static MessageSheet Sheet(SceneObject? foot = null)
    {
        var art = new Picture { Radius = Radii.MatchCard };
        var title = new Text { Font = Fonts.Points, Colour = Colours.Text };
        var text = new Text { Font = Fonts.Body, Colour = Colours.Text, Wraps = true };
        var sheet = new MessageSheet { Art = art, Title = title, Description = text, Foot = foot };
        var made = new SceneObject("Sheet", Box.Sized(640, 568))
        {
            new Panel { Radius = Radii.Popup, Shadow = Shadows.Popup },
            new SceneObject("Art", Box.At(12, 12, 616, 216)) { art },
            new SceneObject("Title", Box.At(36, 244, 568, 60)) { title },
            new SceneObject("Description", Box.At(36, 307, 568, 68)) { text },
            sheet,
        };
        if (foot != null)
        {
            made.Add(foot);
        }

        return sheet;
    }

    private static SceneObject Foot(Button button) => new("Foot", Box.At(0, 410, 640, 128))
    {
        new SceneObject("Continue", Box.At(150, 0, 340, 104)) { button },
    };

    private static SceneObject Foot(Button left, Button right) => new("Foot", Box.At(0, 410, 640, 128))
    {
        new SceneObject("Deny", Box.At(36, 2, 274, 104)) { left },
        new SceneObject("Confirm", Box.At(330, 2, 274, 104)) { right },
    };

    private static Button OneButton(string term)
    {
        var button = new Button { Kind = ButtonKind.Primary, Font = Fonts.ButtonLarge, Side = 12 };
        button.Text.Key = term;
        return button;
    }

    private static (Button Deny, Button Confirm) TwoButtons() =>
        (new Button { Kind = ButtonKind.Quiet, Font = Answer, Side = 12 }, new Button { Kind = ButtonKind.Primary, Font = Answer, Side = 12 });
}
