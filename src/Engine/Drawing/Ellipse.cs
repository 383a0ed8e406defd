using SkiaSharp;

namespace Engine;

/// <summary>A disc that fills its rectangle.</summary>
public sealed class Ellipse : Shape
{
    protected override SKPath MakeOutline(SKRect rect)
    {
        using var path = new SKPathBuilder();
        path.AddOval(rect);
        return path.Detach();
    }
}
