/*
 * Builds the popups for plain messages from shared pieces. A template makes its buttons, if any,
 * puts them into a Foot, gives that to Sheet and wraps the result with Popup, handing the same
 * buttons to the popup component that wires them. HintLook builds on the same pieces. Title and
 * description are empty here; the popup components fill them through MessageSheet.Show, which also
 * sets the final height and moves the foot.
 */
namespace Game.Popups;

/// <summary>How plain messages look.</summary>
internal static class MessageLook
{
    private static readonly Font Answer = Fonts.Button with { Size = 36 };

    [Template("Prefabs/Popups/GenericMessage")]
    public static SceneObject GenericMessage()
    {
        var button = Continue("popup_ok");
        var sheet = Sheet(Foot(button));
        return Popup("GenericMessage", sheet, new GenericMessagePopup { Message = sheet, ContinueButton = button });
    }

    [Template("Prefabs/Popups/UnDissmissableMessage")]
    public static SceneObject UnDismissableMessage()
    {
        // Without a foot there are no buttons, and MessageSheet.Show takes 128 off the height: 440
        // for two lines of text.
        var sheet = Sheet();
        return Popup("UnDissmissableMessage", sheet, new UnDismissableMessagePopup { Message = sheet });
    }

    [Template("Prefabs/Popups/OfflineError")]
    public static SceneObject OfflineError()
    {
        var button = Continue("popup_ok");
        var sheet = Sheet(Foot(button));
        return Popup("OfflineError", sheet, new OfflineErrorPopup { Message = sheet, ContinueButton = button });
    }

    [Template("Prefabs/Popups/QuitRestartPopup")]
    public static SceneObject QuitRestart()
    {
        // The one way on: this sheet has no close button, and QuitRestartPopup ignores Escape.
        var button = Continue("popup_quit");
        var sheet = Sheet(Foot(button));
        return Popup("QuitRestartPopup", sheet, new QuitRestartPopup { Message = sheet, ContinueButton = button });
    }

    [Template("Prefabs/Popups/GenericYesNo")]
    public static SceneObject GenericYesNo()
    {
        // Both come without labels; GenericYesNoPopup.InitializeWithTitle sets them along with the
        // question.
        var (deny, confirm) = Answers();
        var sheet = Sheet(Foot(deny, confirm), hasClose: true);
        // The button belongs to the frame, which Sheet puts into the object, so it can be fetched
        // only after Sheet returns.
        var close = sheet.Object.Get<PopupFrame>()!.Close;
        return Popup("GenericYesNo", sheet, new GenericYesNoPopup
        {
            Message = sheet,
            CloseButton = close,
            ConfirmButton = confirm,
            DenyButton = deny,
        });
    }

    [Template("Prefabs/Popups/ForceUpdate")]
    public static SceneObject ForceUpdate()
    {
        // Both get their labels here, as ForceUpdatePopup.Initialize sets none; it hides the later
        // button when the player may not go on.
        var (later, download) = Answers();
        later.Text.Key = "popup_maybe_later";
        download.Text.Key = "popup_download";
        var sheet = Sheet(Foot(later, download));
        return Popup("ForceUpdate", sheet, new ForceUpdatePopup { Message = sheet, DownloadButton = download, LaterButton = later });
    }

    /// <summary>A popup around a sheet, over the dimmed screen.</summary>
    public static SceneObject Popup(string name, MessageSheet sheet, PopUp popup) => new(name)
    {
        new SceneObject("Dim") { new Dim() },
        sheet.Object,
        popup,
    };

    /// <param name="foot">What lies below the text.</param>
    /// <param name="art">Takes the place of the blossom.</param>
    public static MessageSheet Sheet(SceneObject? foot = null, bool hasClose = false, SceneObject? art = null)
    {
        // Null when the caller brings its own art; MessageSheet then has no glad or sad picture to
        // choose.
        var picture = art == null ? new Picture { Radius = Radii.MatchCard } : null;
        var title = new Text { Font = Fonts.Points, Colour = Colours.Text };
        var text = new Text { Font = Fonts.Body, Colour = Colours.Text, Wraps = true };
        var sheet = new MessageSheet { Art = picture, Title = title, Description = text, Foot = foot };
        // Adding the sheet component here gives it the Object that Popup later puts over the
        // dimmed screen.
        var made = new SceneObject("Sheet", Box.Sized(640, 568))
        {
            new PopupFrame { HasClose = hasClose },
            new SceneObject("Title", Box.At(36, 244, 568, 60)) { title },
            new SceneObject("Description", Box.At(36, 307, 568, 68)) { text },
            sheet,
        };
        // The picture exists whenever art is null, so it can't be null in this branch.
        made.Add(art ?? new SceneObject("Art", Box.At(12, 12, 616, 216)) { picture! });
        if (foot != null)
        {
            made.Add(foot);
        }

        return sheet;
    }

    /// <summary>
    /// 410 is 568 - 128 - 30, the foot's place below two lines of text. With a third line
    /// MessageSheet.Show moves it to 444.
    /// </summary>
    public static SceneObject Foot(Button button) => new("Foot", Box.At(0, 410, 640, 128))
    {
        new SceneObject("Continue", Box.At(150, 0, 340, 104)) { button },
    };

    public static Button Continue(string term)
    {
        var button = new Button { Kind = ButtonKind.Primary, Font = Fonts.ButtonLarge, Side = 12 };
        button.Text.Key = term;
        return button;
    }

    /// <summary>
    /// Leaves 36 at both sides and 20 between: the left button ends at 310, the right one runs from
    /// 330 to 604 of 640.
    /// </summary>
    private static SceneObject Foot(Button left, Button right) => new("Foot", Box.At(0, 410, 640, 128))
    {
        new SceneObject("Deny", Box.At(36, 2, 274, 104)) { left },
        new SceneObject("Confirm", Box.At(330, 2, 274, 104)) { right },
    };

    private static (Button Deny, Button Confirm) Answers() => (
        new Button { Kind = ButtonKind.Quiet, Font = Answer, Side = 12 },
        new Button { Kind = ButtonKind.Primary, Font = Answer, Side = 12 });
}
