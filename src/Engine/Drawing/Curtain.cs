using SkiaSharp;

namespace Engine;

/// <summary>A filled rectangle that opens from its middle to both sides.</summary>
public sealed class Curtain : Shape
{
    private float opening;

    /// <summary>0 is closed, 0.5 fully open.</summary>
    public float Opening { get => opening; set => Reshape(ref opening, Math.Clamp(value, 0, 0.5f)); }

    protected internal override bool IsGround => true;

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var path = new SKPathBuilder();
        var half = rect.Width * (0.5f - opening);
        path.AddRect(SKRect.Create(rect.Left, rect.Top, half, rect.Height));
        path.AddRect(SKRect.Create(rect.Right - half, rect.Top, half, rect.Height));
        return path.Detach();
    }
}
