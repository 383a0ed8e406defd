/*
 * Holds the colours, fonts and sizes of the testers' panel, with small factories for its buttons,
 * texts, fields, cards and lists. The factories return pieces that the callers place in the scene
 * themselves, except for the headed card and the list, which come as finished objects. Scrolling
 * and List leave the sizing or filling of their content to the caller.
 */
namespace Game.Testers;

/// <summary>The style of what only testers see: plain, dense and in English.</summary>
internal static class Plain
{
    /// <summary>
    /// Cards of this width placed at 12 end at 738, in line with the tabs in the head.
    /// </summary>
    public const float Width = 726;
    /// <summary>
    /// EntryList turns scroll positions into row numbers with this height, so it must match the
    /// real height of a row.
    /// </summary>
    public const float RowHeight = 44;
    public const float Step = 55;

    public static readonly SKColor Ground = SKColor.Parse("#EEF4FA");
    public static readonly SKColor Stripe = SKColor.Parse("#F6F9FD");
    public static readonly SKColor Grey = SKColor.Parse("#5F7399");
    public static readonly SKColor Amber = SKColor.Parse("#C77404");
    public static readonly SKColor Red = SKColor.Parse("#C8281B");
    public static readonly SKColor Rust = ButtonKind.Primary.Side;

    public static readonly ButtonKind Tab = new(SKColor.Parse("#3D4CA6"), default, SKColors.White);
    public static readonly ButtonKind ChosenTab = new(SKColors.White, default, Colours.Text);
    public static readonly ButtonKind Close = new(Colours.SideDarkBlue, default, SKColors.White);
    public static readonly ButtonKind Caution = new(SKColor.Parse("#FFE9DF"), SKColor.Parse("#F5B79B"), Colours.Text);

    public static readonly Font Heading = Fonts.Name;

    /// <summary>For JSON and stack traces.</summary>
    public static readonly Font Small = Fonts.Body with { Size = 20 };

    public static Button Button(string label, ButtonKind? kind = null, string? sign = null) => new()
    {
        Kind = kind ?? ButtonKind.Quiet,
        Label = label,
        Font = Fonts.Label,
        Icon = sign == null ? "" : "signs/" + sign,
        IconSize = 22,
        Radius = 12,
        Side = kind?.Side.Alpha == 0 ? 0 : 3,
        Sound = "",
    };

    public static Text Label(string words = "", Align align = Align.Left) => new() { Content = words, Font = Fonts.Label, Align = align };

    /// <summary>Many lines, from the top.</summary>
    public static Text Page() => new()
    {
        Font = Small,
        Align = Align.Left,
        VerticalAlign = VerticalAlign.Top,
        Wraps = true,
        Fits = false,
        BreaksEvenly = false,
    };

    /// <summary>Scrolls such lines on a card. Who changes them sets the height of its content.</summary>
    public static ScrollView Scrolling(Text page) =>
        new() { Content = new SceneObject("Page", Box.At(0, 0, Width, 0)) { new SceneObject("Words", Box.Inset(16, 0, 16, 0)) { page } } };

    /// <summary>
    /// Only the left padding varies, to make room for a sign inside the field.
    /// </summary>
    public static InputField Field(float padding = 14) =>
        new() { Font = Fonts.Label, Radius = 10, Back = Ground, Padding = new Edges(padding, 0, 14, 0) };

    public static Panel Card() => new() { Radius = 14 };

    /// <summary>
    /// The heading ends at 6 + 36 = 42, so what the caller adds belongs below that. It also serves
    /// as the name of the scene object.
    /// </summary>
    public static SceneObject Card(string heading, float height, bool warns = false)
    {
        var title = new Text { Content = heading, Font = Heading, Align = Align.Left, Colour = warns ? Rust : Colours.Text };
        var card = new SceneObject(heading, Box.Sized(Width, height))
        {
            Card(),
            new SceneObject("Heading", Box.At(warns ? 48 : 16, 6, 640, 36)) { title },
        };
        if (warns)
        {
            card.Add(new SceneObject("Sign", Box.At(16, 11, 26, 26)) { new Picture { Name = "signs/warning-fill", Tint = Rust } });
        }

        return card;
    }

    /// <summary>Cards below each other, with a bar that shows how far they are scrolled.</summary>
    public static SceneObject List(out ScrollList list, Box? box = null, float spacing = 10)
    {
        list = new ScrollList(new Column { Spacing = spacing, Padding = 12 });
        return new SceneObject("List", box) { list, ScrollBar.Beside(list.View) };
    }
}
