namespace Game.Widgets;

/// <summary>The colour that each state of a button multiplies its children's colours with.</summary>
public sealed record StateColours(SKColor Normal, SKColor Highlighted, SKColor Pressed, SKColor Selected, SKColor Disabled)
{
    public SKColor Of(ClickState state) => state switch
    {
        ClickState.Highlighted => Highlighted,
        ClickState.Pressed => Pressed,
        ClickState.Selected => Selected,
        ClickState.Disabled => Disabled,
        _ => Normal,
    };
}

/// <summary>A clickable drawing of your own, whose pictures and labels are tinted with its state.</summary>
public sealed class ButtonEx : Clickable
{
    private readonly Dictionary<Drawable, SKColor> defaultColors = [];

    public IReadOnlyList<Picture> SubGraphics { get; init; } = [];

    /// <summary>Tinted only where there are pictures to tint as well.</summary>
    public IReadOnlyList<Text> SubTexts { get; init; } = [];

    public required StateColours Colours { get; init; }

    protected override void Wake()
    {
        foreach (var picture in SubGraphics)
        {
            defaultColors[picture] = picture.Light;
        }

        foreach (var text in SubTexts)
        {
            defaultColors[text] = text.Colour;
        }

        Show(State);
    }

    protected override void Show(ClickState state)
    {
        if (defaultColors.Count == 0 || SubGraphics.Count == 0)
        {
            return;
        }

        var tint = Colours.Of(state);
        foreach (var picture in SubGraphics)
        {
            picture.Light = Multiply(defaultColors[picture], tint);
        }

        foreach (var text in SubTexts)
        {
            text.Colour = Multiply(defaultColors[text], tint);
        }
    }

    private static SKColor Multiply(SKColor a, SKColor b) =>
        new((byte)(a.Red * b.Red / 255), (byte)(a.Green * b.Green / 255), (byte)(a.Blue * b.Blue / 255), (byte)(a.Alpha * b.Alpha / 255));
}
