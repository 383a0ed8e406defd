namespace Game.Widgets;

/// <summary>A few words in a coloured pill, with a picture before them if you like. Not to be pressed.</summary>
public class Chip : Widget
{
    private readonly FilledPaint paint = new();
    private readonly SKPaint edge = new() { IsAntialias = true };
    private readonly Text label = new() { Font = Fonts.Chip };
    private readonly Picture icon = new();
    private readonly Row row = new() { Along = Place.Middle, Spacing = 6, Padding = new Edges(10, 0) };
    private ChipKind kind = ChipKind.Info;
    private float border;

    public Chip()
    {
        Parts.Add(row);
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

    /// <summary>At both ends.</summary>
    protected float Air { set => row.Padding = new Edges(value, 0); }

    /// <summary>Gives the chip an object that is as wide as its words, with so much more air at each end.</summary>
    public SceneObject Fitted(string name, Box box, float air = 0) =>
        new(name, box) { new Row { FitsWidth = true, Padding = new Edges(air, 0) }, this };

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
        (Air, Text.ShrinkTo) = (3, 0.5f);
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
