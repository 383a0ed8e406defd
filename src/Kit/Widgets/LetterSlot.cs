/*
 * Paints one slot in one of two ways: a preview with border, letter and points, or a sunken place
 * with a hint, a bonus label or nothing on it. Draw moves the canvas to the slot's corner first,
 * so both painters use fixed coordinates made for a width of 74. The properties go through Set,
 * and one paint serves all steps, recoloured before each.
 */
namespace Game.Widgets;

public enum SlotFilling
{
    Empty,
    Preview,
    Hint,
}

/// <summary>A place for a letter on the score card, 74 wide: empty, with a bonus, or with the letter that would go there.</summary>
public sealed class LetterSlot : Drawable
{
    private static readonly SKColor Ground = SKColor.Parse("#E6F1FA");
    private static readonly SKColor TopShade = SKColor.Parse("#20144678");
    private static readonly SKColor PreviewFill = SKColor.Parse("#FFF3DF");
    private static readonly SKColor PreviewBorder = SKColor.Parse("#F7C98B");

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKRoundRect inside = new();
    private readonly SKRoundRect lower = new();
    private SlotFilling filling;
    private Bonus? bonus;
    private string letter = "";
    private int points;
    private bool showsMark = true;

    public SlotFilling Filling { get => filling; set => Set(ref filling, value); }

    public Bonus? Bonus { get => bonus; set => Set(ref bonus, value); }

    /// <summary>
    /// Null is kept as empty text, so the painters can write it unchecked.
    /// </summary>
    public string Letter { get => letter; set => Set(ref letter, value ?? ""); }

    public int Points { get => points; set => Set(ref points, value); }

    /// <summary>Whether a previewed letter on a bonus carries its small mark.</summary>
    public bool ShowsMark { get => showsMark; set => Set(ref showsMark, value); }

    /// <summary>
    /// The bonus mark leaves the box: it spans 45 to 81 across and starts at -11, so it stands out
    /// 7 at the right and 11 above.
    /// </summary>
    protected override SKRect Reach(SKRect rect) => SKRect.Inflate(rect, 16, 16);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        canvas.Save();
        canvas.Translate(rect.Left, rect.Top);
        var slot = SKRect.Create(rect.Width, rect.Height);
        if (filling == SlotFilling.Preview)
        {
            DrawPreview(canvas, slot, opacity);
        }
        else
        {
            DrawPlace(canvas, slot, opacity);
        }

        canvas.Restore();
    }

    private void DrawPlace(SKCanvas canvas, SKRect slot, float opacity)
    {
        canvas.DrawRoundRect(slot, Radii.Slot, Radii.Slot, paint.In(bonus?.Fill ?? Ground, opacity));
        inside.SetRect(slot, Radii.Slot, Radii.Slot);
        // The rectangle is a struct passed by value, so moving it here doesn't touch the caller's.
        slot.Offset(0, 4);
        lower.SetRect(slot, Radii.Slot, Radii.Slot);
        canvas.Save();
        // Cutting out the same shape moved down by 4 leaves only a thin crescent along the top
        // edge for the shade, which makes the slot look sunken.
        canvas.ClipRoundRect(lower, SKClipOperation.Difference, antialias: true);
        canvas.DrawRoundRect(inside, paint.In(TopShade, opacity));
        canvas.Restore();
        // A hint comes before the bonus label, as both stand in the middle; the bonus still
        // colours the ground.
        if (filling == SlotFilling.Hint)
        {
            canvas.Write(letter, 50, 35, 50, SKTextAlign.Center, paint.In(Colours.Text, 0.6f * opacity));
        }
        else if (bonus != null)
        {
            canvas.Write(bonus.Label, 32, 37, 47, SKTextAlign.Center, paint.In(bonus.Text, opacity));
        }
    }

    private void DrawPreview(SKCanvas canvas, SKRect slot, float opacity)
    {
        canvas.DrawRoundRect(slot, Radii.Slot, Radii.Slot, paint.In(bonus?.Fill ?? PreviewBorder, opacity));
        // What stays uncovered of the first shape is a border of 3; the radius shrinks by 3 too,
        // so the corners run parallel.
        slot.Inflate(-3, -3);
        canvas.DrawRoundRect(slot, Radii.Slot - 3, Radii.Slot - 3, paint.In(bonus?.PreviewFill ?? PreviewFill, opacity));
        canvas.Write(letter, 50, 35, 50, SKTextAlign.Center, paint.In(Colours.Text, 0.85f * opacity));
        // Points below 1 are left out.
        if (points > 0)
        {
            canvas.Write($"{points}", 18, 66, 66, SKTextAlign.Right, paint.In(Colours.Text, opacity));
        }

        if (bonus != null && showsMark)
        {
            BonusMark.Draw(canvas, SKRect.Create(45, -11, 36, 28), bonus, opacity, paint);
        }
    }
}
