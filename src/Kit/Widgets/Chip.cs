namespace Game.Widgets;

/// <summary>A few words in a coloured pill, with a picture before them if you like. Not to be pressed.</summary>
public class Chip : Widget
{
    private readonly FilledPaint paint = new();
    private readonly SKPaint edge = new() { IsAntialias = true };
    private readonly Text label = new() { Font = Fonts.Chip, ShrinkTo = 0.7f };
    private readonly Picture icon = new();
    private ChipKind kind = ChipKind.Info;
    private float border;

    public Chip()
    {
        // Words shrink before they come near the round ends.
        Parts.Box.CopyFrom(new Box { AnchorMin = new(0.08f, 0), AnchorMax = new(0.92f, 1) });
        Parts.Add(new Row { Along = Place.Middle, Spacing = 6 });
        Parts.Add(new SceneObject("Icon", Box.Sized(24, 24)) { icon });
        Parts.Add(new SceneObject("Label") { label });
        Colour();
    }

    public ChipKind Kind
    {
        get => kind;
        set
        {
            Set(ref kind, value);
            Colour();
        }
    }

    public Text Text => label;

    public string Label { get => label.Content; set => label.Content = value; }

    public Font Font { get => label.Font; set => label.Font = value; }

    public string Icon
    {
        get => icon.Name;
        set
        {
            icon.Name = value;
            Colour();
        }
    }

    public float IconSize { get => icon.Box.Width; set => icon.Box.Size = new(value); }

    /// <summary>A white line around it, outside of its box.</summary>
    public float Border { get => border; set => Set(ref border, value); }

    /// <summary>Gives the chip an object that is as wide as its words.</summary>
    public SceneObject Fitted(string name, Box box) => new(name, box) { AsWideAsItsWords(box), this };

    protected static Row AsWideAsItsWords(Box box) => new() { FitsWidth = true, Padding = new Edges(0.36f * box.Height, 0) };

    protected override SKRect Reach(SKRect rect) => SKRect.Inflate(rect, border, border);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var radius = rect.Height / 2;
        if (border > 0)
        {
            canvas.DrawRoundRect(SKRect.Inflate(rect, border, border), radius + border, radius + border, edge.In(SKColors.White, opacity));
        }

        canvas.DrawRoundRect(rect, radius, radius, paint.For(kind.Fill, rect, opacity));
    }

    private void Colour()
    {
        label.Colour = kind.Text;
        icon.Tint = House.TintOf(icon.Name, kind.Text);
        icon.Object.Active = icon.Name != "";
    }
}

/// <summary>A small number on the corner of something; it hides at 0.</summary>
public sealed class Badge : Chip
{
    private int number = 1;

    public Badge()
    {
        Border = 3;
        Font = Fonts.Small;
        Kind = ChipKind.Alert;

        // Large numbers fit a small disc.
        Text.ShrinkTo = 0.5f;
    }

    public int Number
    {
        get => number;
        set
        {
            number = value;
            Label = $"{value}";
            if (Object != null)
            {
                Object.Active = value > 0;
            }
        }
    }

    protected override void Added()
    {
        base.Added();
        Object.Active = number > 0;
    }
}
