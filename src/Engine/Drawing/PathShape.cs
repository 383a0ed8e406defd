using SkiaSharp;

namespace Engine;

/// <summary>A shape from SVG path text, whose origin is the rectangle's top left corner.</summary>
public sealed class PathShape : Shape
{
    private string path = "";
    private SKSize drawnFor;

    public string Path { get => path; set => Reshape(ref path, value); }

    /// <summary>The size that the path was drawn for and now fills the rectangle; empty: one unit is one canvas unit.</summary>
    public SKSize DrawnFor { get => drawnFor; set => Reshape(ref drawnFor, value); }

    protected internal override SKRect Reach(SKRect rect) =>
        base.Reach(drawnFor.IsEmpty ? SKRect.Inflate(rect, Stage.Width, Stage.Height) : rect);

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var read = SKPath.ParseSvgPathData(path) ?? new SKPath();
        var scale = drawnFor.IsEmpty ? new SKSize(1, 1) : new SKSize(rect.Width / drawnFor.Width, rect.Height / drawnFor.Height);
        using var placed = new SKPathBuilder();
        placed.AddPath(read, new SKMatrix(scale.Width, 0, rect.Left, 0, scale.Height, rect.Top, 0, 0, 1));
        return placed.Detach();
    }
}
