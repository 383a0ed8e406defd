/*
 * Draws one answer of a survey question as a rounded button with a mark at its left and its words
 * beside it. Update recolours the words to suit the toggled state and asks for a redraw; Draw then
 * paints the edge, the face, the mark and, under keyboard focus, a ring. Both drawing methods
 * share one paint that is recoloured before each shape, so the order of those calls matters.
 */
namespace Global.PlayerSurvey;

/// <summary>One choice: round where it is the only answer, square where there may be several.</summary>
public sealed class SurveyToggle(string words, bool isSquare) : ToggleSwitch
{
    /// <summary>
    /// Room for the mark, which spans 13 to 49 from the left, and a gap of 12 before the words.
    /// </summary>
    private const float Before = 61;
    private const float Behind = 14;
    private const float Side = 5;

    private readonly Text label = new()
    {
        Content = words,
        Font = Fonts.Name with { Size = Fonts.Body.Size },
        Align = Align.Left,
        ShrinkTo = 0.7f,
    };
    private readonly SKPaint paint = new() { IsAntialias = true };

    public float WantedWidth => Before + label.Measure().X + Behind;

    // It lies on a page that is pulled by whatever is under the finger.
    protected override bool ClicksOnPress => false;

    public string GetLabel() => words;

    protected override void Added() => Object.Add(new SceneObject("Label", Box.Inset(Before, 0, Behind, 0)) { label });

    protected override void Update()
    {
        label.Colour = IsToggled ? SKColors.White : Colours.Text;
        Object?.Redraw();
    }

    protected override void OnClick()
    {
        AudioManager.instance?.PlaySound("UIClickForward");
        base.OnClick();
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var radius = isSquare ? 20 : rect.Height / 2;
        var face = IsToggled ? Colours.DarkBlue : State == ClickState.Normal ? Colours.SurfaceQuiet : Colours.Pale;
        // The edge is the same shape made 5 longer at the bottom. The face drawn over it hides all
        // but that strip, which lies below the given rect.
        canvas.DrawRoundRect(
            rect with { Bottom = rect.Bottom + Side }, radius, radius,
            paint.In(IsToggled ? Colours.SideDarkBlue : Colours.SideLight, opacity));
        canvas.DrawRoundRect(rect, radius, radius, paint.In(face, opacity));
        DrawMark(canvas, SKRect.Create(rect.Left + 13, rect.MidY - 18, 36, 36), opacity);
        if (HasKeyboard)
        {
            FocusRing.Draw(canvas, rect, radius, opacity, paint);
        }
    }

    private void DrawMark(SKCanvas canvas, SKRect mark, float opacity)
    {
        // 18 is half of the mark's 36, which makes a circle; the inner shape is 3 smaller all
        // round, in size and radius, and leaves an even ring.
        var round = isSquare ? 10 : 18;
        canvas.DrawRoundRect(mark, round, round, paint.In(IsToggled ? SKColors.White : Colours.SideLightOnBlue, opacity));
        canvas.DrawRoundRect(SKRect.Inflate(mark, -3, -3), round - 3, round - 3, paint.In(SKColors.White, opacity));
        paint.In(Colours.DarkBlue, opacity);
        if (IsToggled && isSquare)
        {
            PictureFile.Of("signs/check-bold").Draw(canvas, SKRect.Inflate(mark, -5, -5), paint, tinted: true);
        }
        else if (IsToggled)
        {
            canvas.DrawCircle(mark.MidX, mark.MidY, 10, paint);
        }
    }
}
