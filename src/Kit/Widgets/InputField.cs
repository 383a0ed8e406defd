/*
 * Wraps a TextField in a drawn pill and lays its words and placeholder in one masked room. Wake
 * notes the height of a single line; if the field grows, LateFrame derives the box height from it
 * and moves the words to follow the caret. Draw uses the same height for the corners, and shows
 * the keyboard focus by another ground and an inner line.
 */
namespace Game.Widgets;

/// <summary>A pill to write in. What is written, and all events, are those of its <see cref="Field"/>.</summary>
public sealed class InputField : Widget
{
    private readonly FilledPaint ground = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Text words = new() { Font = Fonts.Body, Align = Align.Left, ShrinkTo = 1, BreaksEvenly = false };
    private readonly Text placeholder = new() { Font = Fonts.Body, Colour = Colours.TextSoft, Align = Align.Left };
    private readonly SceneObject room;
    private Fill back = SKColors.White;
    private float radius = Radii.Pill;
    private Shadow? shadow;
    /// <summary>
    /// The words that the box height was last set for; starting empty, it leaves an untouched field
    /// at its first height.
    /// </summary>
    private string measured = "";
    private float oneLine;

    public InputField()
    {
        Field = new TextField
        {
            Text = words,
            Placeholder = placeholder,
            CaretColour = Colours.DarkBlue,
            SelectionColour = SKColor.Parse("#99A1DAF8"),
        };
        room = new SceneObject("Room", Box.Inset(28, 0, 28, 0))
        {
            new Mask(),
            new SceneObject("Placeholder") { placeholder },
            new SceneObject("Words") { words },
        };
        Parts.Add(Field);
        Parts.Add(room);
    }

    public TextField Field { get; }

    public Text Placeholder => placeholder;

    public Font Font { get => words.Font; set => words.Font = placeholder.Font = value; }

    /// <summary>Goes on in new lines where the room ends, and grows with them.</summary>
    public bool Grows { get => words.Wraps; set => words.Wraps = value; }

    /// <summary>It grows no further; more lines move under the caret.</summary>
    public int MostLines { get; init; } = int.MaxValue;

    public Fill Back { get => back; set => Set(ref back, value); }

    public float Radius { get => radius; set => Set(ref radius, value); }

    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value); }

    /// <summary>Room at the left and right, for a picture before the words, say.</summary>
    public Edges Padding { set => room.Box.CopyFrom(Box.Inset(value.Left, value.Top, value.Right, value.Bottom)); }

    /// <summary>
    /// Must be read before LateFrame changes the height, as all later heights are counted from it.
    /// </summary>
    protected override void Wake() => oneLine = Box.Height;

    protected override void LateFrame()
    {
        if (!Grows)
        {
            return;
        }

        var (line, whole) = (words.LineHeight * words.Font.Size, words.HeightAt(room.Box.Width));
        // MostLines must be at least 1, since Clamp throws when its upper bound is below its lower
        // one.
        var shown = Math.Clamp(whole, line, line * MostLines);
        if (words.Content != measured)
        {
            measured = words.Content;
            // Keeps the space above and below the line: a box of 60 with lines of 30 becomes 60 +
            // 90 - 30 = 120 for three lines.
            Box.Height = oneLine + shown - line;
        }

        // Half of the hidden height is the farthest the words may move either way: 150 whole and
        // 90 shown give 30. Without the keyboard they return to 0.
        var over = Field.HasKeyboard ? (whole - shown) / 2 : 0;
        words.Box.Y = over > 0 ? Math.Clamp(-Field.CaretPlace.Y, -over, over) : 0;
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        // Taken from one line, not from rect, so that a field that has grown keeps its corners.
        var round = Math.Min(radius, oneLine / 2);
        shadow?.Draw(canvas, rect, round, opacity, paint);
        canvas.DrawRoundRect(rect, round, round, ground.For(Field.HasKeyboard ? Colours.Surface : back, rect, opacity));
        if (Field.HasKeyboard)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = 4;
            // Inset by half the stroke, so that the line of 4 ends at the edge of the pill.
            canvas.DrawRoundRect(SKRect.Inflate(rect, -2, -2), round - 2, round - 2, paint.In(Colours.DarkBlue, opacity));
            paint.Style = SKPaintStyle.Fill;
        }
    }
}
