namespace Game.Widgets;

/// <summary>Darkens everything below it and keeps it from being pressed. It listens to clicks beside a popup.</summary>
public sealed class Dim : Clickable
{
    private readonly SKPaint paint = new();
    private readonly Glide shown;

    public Dim() => shown = new Glide(this);

    public SKColor Colour { get; init; } = Colours.Dim;

    protected override bool IsTabStop => false;

    protected override bool IsGround => true;

    public void Appear() => shown.To(1, Motion.Dim, Ease.OutQuad);

    public void Leave() => shown.To(0, Motion.Dim, Ease.OutQuad);

    protected override void Enable()
    {
        shown.Jump(0);
        Appear();
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        canvas.DrawRect(rect, paint.In(Colour, shown.Value * opacity));
    }
}
