namespace Game.Widgets;

/// <summary>How much of a currency the player has: its picture over the left end of a white pill, 158 x 50.</summary>
public sealed class Balance : Widget
{
    private readonly FilledPaint paint = new();
    private readonly SKPaint shade = new();
    private readonly Text label = new() { Font = Fonts.Subheading };
    private readonly Picture icon = new();
    private Tween? counting;
    private long amount;
    private long shown;

    public Balance()
    {
        Parts.Add(new SceneObject("Icon", Box.Pinned(new(0, 0.5f), offset: new(18, 0), size: new(44))) { icon });
        Parts.Add(new SceneObject("Amount", Box.Inset(43, 0, 11, 0)) { label });
        Show(0);
    }

    /// <summary>"own/coin", "own/gem" or "own/ticket".</summary>
    public string Icon { get => icon.Name; set => icon.Name = value; }

    /// <summary>For a white ground: the pill has this colour, and no shadow.</summary>
    public SKColor? Flat { get; init; }

    /// <summary>The picture, for what flies to it.</summary>
    public SceneObject IconObject => icon.Object;

    public long Amount
    {
        get => amount;
        set
        {
            counting?.Stop();
            amount = value;
            Show(value);
        }
    }

    /// <summary>Counts up or down to a new amount.</summary>
    public void CountTo(long next, float seconds = 0.6f)
    {
        counting?.Stop();
        var from = shown;
        amount = next;
        counting = Object.Count(0, 1, seconds, part => Show(from + (long)Math.Round((next - from) * (double)part)));
    }

    protected override SKRect Reach(SKRect rect) => Shadows.Pill.With(rect);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (Flat == null)
        {
            Shadows.Pill.Draw(canvas, rect, rect.Height / 2, opacity, shade);
        }

        canvas.DrawRoundRect(rect, rect.Height / 2, rect.Height / 2, paint.For(Flat ?? SKColors.White, rect, opacity));
    }

    private void Show(long now)
    {
        shown = now;
        label.Number = now;
    }
}
