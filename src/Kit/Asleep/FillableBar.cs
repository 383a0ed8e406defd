/// <summary>The filled part of a bar of your own drawing. It lies in a box as wide as the full bar, and grows from its left.</summary>
public sealed class FillableBar : SceneComponent
{
    private const float MinSize = 32;
    private const float Little = 0.2f;

    private float? maxSize;

    /// <summary>A little is as wide as a round end needs.</summary>
    public bool UseSpecialFilling { get; init; } = true;

    /// <summary>Without special filling: its picture is cut, and the box keeps its size.</summary>
    public bool UseImageFill { get; init; }

    public float FillPercent { get; private set; }

    public void Initialize() => SetFill(FillPercent);

    public void SetFill(float fraction)
    {
        maxSize ??= Box.HeldAt(0, 0.5f).Width;
        FillPercent = Math.Clamp(fraction, 0, 1);
        if (!UseSpecialFilling && UseImageFill)
        {
            Object.Get<Picture>()?.Amount = FillPercent;
        }
        else
        {
            Box.Width = UseSpecialFilling && FillPercent is > 0 and <= Little ? MinSize : FillPercent * maxSize.Value;
        }
    }

    public void SetColor(SKColor colour)
    {
        Object.Get<Shape>()?.Fill = colour;
        Object.Get<Picture>()?.Light = colour;
    }

    protected override void Wake() => Initialize();
}
