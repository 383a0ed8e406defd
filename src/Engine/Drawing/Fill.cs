using SkiaSharp;

namespace Engine;

/// <summary>What a shape is filled with: one colour or a gradient.</summary>
public sealed class Fill : IEquatable<Fill>
{
    private readonly SKColor[] colours;
    private readonly float[]? stops;
    private readonly Kind kind;

    private Fill(Kind kind, SKColor[] colours, float[]? stops)
    {
        this.kind = kind;
        this.colours = colours;
        this.stops = stops;
    }

    private enum Kind
    {
        Down,
        Across,
        Round,
    }

    public static implicit operator Fill(SKColor colour) => new(Kind.Down, [colour], null);

    /// <summary>From the top down, evenly spaced.</summary>
    public static Fill Down(params SKColor[] colours) => new(Kind.Down, colours, null);

    /// <summary>From the top down, each colour at its place from 0 to 1.</summary>
    public static Fill Down(params (float Stop, SKColor Colour)[] colours) =>
        new(Kind.Down, [.. colours.Select(c => c.Colour)], [.. colours.Select(c => c.Stop)]);

    /// <summary>From left to right, evenly spaced.</summary>
    public static Fill Across(params SKColor[] colours) => new(Kind.Across, colours, null);

    /// <summary>From the middle outwards.</summary>
    public static Fill Round(params (float Stop, SKColor Colour)[] colours) =>
        new(Kind.Round, [.. colours.Select(c => c.Colour)], [.. colours.Select(c => c.Stop)]);

    public bool Equals(Fill? other) =>
        other != null && kind == other.kind && colours.AsSpan().SequenceEqual(other.colours)
        && stops.AsSpan().SequenceEqual(other.stops);

    public override bool Equals(object? other) => Equals(other as Fill);

    public override int GetHashCode() => HashCode.Combine(kind, colours.Length, colours[0]);

    /// <summary>Sets a paint up for a rectangle. A gradient's shader belongs to the paint from then on.</summary>
    public void Apply(SKPaint paint, SKRect rect)
    {
        paint.Shader?.Dispose();
        paint.Shader = null;
        paint.Color = colours[0];
        if (colours.Length > 1)
        {
            paint.Color = SKColors.White;
            paint.Shader = Shader(rect);
        }
    }

    private SKShader Shader(SKRect rect) => kind switch
    {
        Kind.Down => SKShader.CreateLinearGradient(
            new SKPoint(0, rect.Top), new SKPoint(0, rect.Bottom), colours, stops, SKShaderTileMode.Clamp),
        Kind.Across => SKShader.CreateLinearGradient(
            new SKPoint(rect.Left, 0), new SKPoint(rect.Right, 0), colours, stops, SKShaderTileMode.Clamp),
        _ => SKShader.CreateRadialGradient(
            new SKPoint(rect.MidX, rect.MidY), Math.Max(rect.Width, rect.Height) / 2, colours, stops,
            SKShaderTileMode.Clamp),
    };
}
