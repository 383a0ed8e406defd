using SkiaSharp;

namespace Engine;

/// <summary>What a shape is filled with: one colour or a gradient.</summary>
public sealed class Fill : IEquatable<Fill>
{
    private const float DownTurn = -90;

    private readonly SKColor[] colours;
    private readonly float[]? stops;

    // The direction of the gradient in degrees, anticlockwise from the right; null from the middle outwards.
    private readonly float? turn;
    private readonly float offset;

    private Fill(float? turn, SKColor[] colours, float[]? stops, float offset = 0)
    {
        this.turn = turn;
        this.colours = colours;
        this.stops = stops;
        this.offset = offset;
    }

    public SKColor FirstColour => colours[0];

    public SKColor LastColour => colours[^1];

    internal bool IsGradient => colours.Length > 1;

    /// <summary>From the top down, so that all pixels of a row are alike.</summary>
    internal bool IsInRows => IsGradient && turn == DownTurn;

    public bool IsOpaque => Array.TrueForAll(colours, static colour => colour.Alpha == byte.MaxValue);

    public static implicit operator Fill(SKColor colour) => new(DownTurn, [colour], null);

    /// <summary>From the top down, evenly spaced.</summary>
    public static Fill Down(params SKColor[] colours) => new(DownTurn, colours, null);

    /// <summary>From one colour down to another, each written as "#A1DAF8".</summary>
    public static Fill Down(string top, string bottom) => Down(SKColor.Parse(top), SKColor.Parse(bottom));

    /// <summary>From the top down, each colour at its place from 0 to 1.</summary>
    public static Fill Down(params (float Stop, SKColor Colour)[] colours) =>
        new(DownTurn, [.. colours.Select(c => c.Colour)], [.. colours.Select(c => c.Stop)]);

    /// <summary>From left to right, evenly spaced.</summary>
    public static Fill Across(params SKColor[] colours) => new(0, colours, null);

    /// <summary>In any direction: 0 degrees to the right, 90 upwards.</summary>
    public static Fill Along(float degrees, params SKColor[] colours) => new(degrees, colours, null);

    /// <summary>From the middle outwards.</summary>
    public static Fill Round(params (float Stop, SKColor Colour)[] colours) =>
        new(null, [.. colours.Select(c => c.Colour)], [.. colours.Select(c => c.Stop)]);

    /// <summary>The same gradient, moved on by a part of its length.</summary>
    public Fill Moved(float by) => new(turn, colours, stops, offset + by);

    public bool Equals(Fill? other) =>
        other != null && turn == other.turn && offset == other.offset
        && colours.AsSpan().SequenceEqual(other.colours) && stops.AsSpan().SequenceEqual(other.stops);

    public override bool Equals(object? other) => Equals(other as Fill);

    public override int GetHashCode() => HashCode.Combine(turn, colours.Length, colours[0]);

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

    private SKShader Shader(SKRect rect)
    {
        var middle = new SKPoint(rect.MidX, rect.MidY);
        if (turn is not { } degrees)
        {
            var radius = Math.Max(rect.Width, rect.Height) / 2;
            var matrix = SKMatrix.CreateScale(1 + offset, 1 + offset, middle.X, middle.Y);
            return SKShader.CreateRadialGradient(middle, radius, colours, stops, SKShaderTileMode.Clamp, matrix);
        }

        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var length = rect.Width * MathF.Abs(cos) + rect.Height * MathF.Abs(sin);
        var along = new SKPoint(cos * length, -sin * length);
        var start = new SKPoint(middle.X + along.X * (offset - 0.5f), middle.Y + along.Y * (offset - 0.5f));
        return SKShader.CreateLinearGradient(start, start + along, colours, stops, SKShaderTileMode.Clamp);
    }
}
