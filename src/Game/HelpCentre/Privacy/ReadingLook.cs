namespace KovCenterTool;

internal static class LicensesLook
{
    public static SceneObject Make()
    {
        var (parts, ok) = (new SheetParts(new PopupBuilder()), Buttons.Primary());
        var words = new Text { Font = Fonts.Note, Wraps = true, Fits = false, Marks = true, Align = Align.Left };
        var body = new TextElement { Label = words, AutoApplyTheme = false };
        var list = new ScrollList(new Column { Padding = new Edges(24, 20, 24, 20), Beside = Place.Start });
        list.Content.Add(new SceneObject("Words") { words, body });
        parts.Builder.Close()
            .Add(new SceneObject("Licences", Box.Sized(PopupBuilder.TextWidth, 760)) { House.QuietRow(), list })
            .Button(ok);
        var sheet = new OverlaySheet(parts.Builder);
        return new SceneObject("Licenses")
        {
            sheet,
            new LicensesWrapper { Title = parts.Title, Body = body, OkButton = SheetParts.Element(ok), CloseButton = sheet.CloseButton },
        };
    }
}
