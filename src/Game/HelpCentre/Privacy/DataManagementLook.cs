/*
 * Builds the objects of the privacy controls: a sheet with two choices and, beside it in the tree,
 * the sheets for the copy, the removal and its confirmation. Make creates the components first and
 * then hands them to DataManagementWrapper, which connects the clicks and sets the texts. Email
 * and Status make ready pieces for the sheets of the later steps, and return the element through
 * which a view reaches them.
 */
namespace KovCenterTool;

internal static class DataManagementLook
{
    public static SceneObject Make(PrivacyManager privacy)
    {
        var parts = new SheetParts("head-privacy");
        var (copy, removal) = (Choice("RequestData", "download-simple-bold"), Choice("RemoveData", "trash-fill"));
        // OverlaySheet calls Sheet on the builder in its constructor, so the rows are added before
        // it is made.
        var sheet = new OverlaySheet(parts.Builder.Close().Add(copy.Object, gap: 32).Add(removal.Object, gap: 30, below: 50));
        // Made ahead of the removal view, which needs it on creation.
        var confirmation = RemoveDataLook.Confirmation(privacy);
        var (request, remove) = (RequestDataLook.Make(privacy), RemoveDataLook.Make(privacy, confirmation));
        // The later steps are siblings of the main sheet and come after it. Opening one moves it
        // to the end of this object, so it lies over the others.
        return new SceneObject("DataManagement")
        {
            sheet,
            request.Object,
            remove.Object,
            confirmation.Object,
            new DataManagementWrapper
            {
                Title = parts.Title,
                Description = parts.Description,
                RequestDataButton = copy,
                RemoveDataButton = removal,
                CloseButton = sheet.CloseButton,
                RequestDataView = request,
                RemoveDataView = remove,
            },
        };
    }

    public static InputTextElement Email()
    {
        // The left padding of 66 keeps the words clear of the envelope, which ends at 24 + 32 =
        // 56.
        var field = new InputField { Radius = Radii.MatchCard, Padding = new Edges(66, 0, 24, 0), Field = { Limit = 254 } };
        return new SceneObject("Email", Box.Sized(560, 76))
        {
            field,
            House.Picture("signs/envelope-simple-fill", Box.At(24, 22, 32, 32)),
            new InputTextElement { InputField = field },
        }.Get<InputTextElement>()!;
    }

    /// <summary>
    /// Makes three parts under one another: a line, a note and a panel for a password.
    /// StatusElement gets the texts as well as the objects of the note and the panel, so it can
    /// reach either as a whole.
    /// </summary>
    public static StatusElement Status()
    {
        var line = new Text { Font = Fonts.Name, Marks = true, ShrinkTo = 0.7f };
        var (heading, body) = (new Text { Font = Fonts.Answer, ShrinkTo = 0.6f }, new Text { Wraps = true });
        var (opens, password) = (new Text { Font = Fonts.Name }, new Text { Font = Fonts.ButtonLarge, ShrinkTo = 0.7f });
        // The heading and body are 512 wide, which is 560 less 24 on both sides. The body has no
        // height of its own here, so the column can follow the wrapped text.
        var note = new SceneObject("Note")
        {
            new Panel { Fill = Colours.Pending, Radius = Radii.Panel },
            new Column { Padding = new Edges(24, 24, 24, 28), Spacing = 6 },
            new LayoutPart { Width = 560 },
            new SceneObject("Heading", Box.Sized(512, 52)) { heading },
            new SceneObject("Body") { body, new LayoutPart { Width = 512 } },
        };
        // Placed by hand, unlike the note: the password box starts at 74 and is 104 high, which
        // leaves 24 below it in the 202. A change to one of these numbers needs the others changed
        // too.
        var secret = new SceneObject("Secret", Box.Sized(560, 202))
        {
            new Panel { Fill = Colours.OpenStep, Radius = Radii.Panel },
            new SceneObject("Heading", Box.At(24, 20, 512, 40)) { opens },
            new SceneObject("Password", Box.At(24, 74, 512, 104)) { new Panel { Radius = Radii.MatchCard }, password },
        };
        return new SceneObject("Status")
        {
            new Column(),
            new SceneObject("Line", Box.Sized(560, 36)) { line },
            note,
            secret,
            new StatusElement
            {
                Label = line,
                AutoApplyTheme = false,
                Note = note,
                NoteHeading = heading,
                NoteBody = body,
                Secret = secret,
                SecretHeading = opens,
                Password = password,
            },
        }.Get<StatusElement>()!;
    }

    /// <summary>
    /// Attaches a ButtonElement to a finished row and hands it the row's own button, label and
    /// icons. Make puts the element's Object into the sheet and gives the element itself to the
    /// wrapper.
    /// </summary>
    private static ButtonElement Choice(string name, string sign)
    {
        var row = new ButtonRow(name, new Vector2(560, 104), "signs/" + sign, "signs/caret-right-bold");
        row.Button.Kind = ButtonKind.Quiet;
        return row.With(new ButtonElement { Button = row.Button, Label = row.Label, ButtonIcon = row.Icon, ActionIcon = row.Action });
    }
}
