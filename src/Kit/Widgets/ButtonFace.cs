namespace Game.Widgets;

/// <summary>Paints the body of a button: shadow, side, face, light along the top, and the ring of the keyboard.</summary>
internal sealed class ButtonFace
{
    private readonly FilledPaint fill = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private SKColorFilter? brighter;
    private float brightness;
    private SKPath? topLight;
    private (SKRect, float) topLightOf;

    public void Draw(SKCanvas canvas, SKRect rect, Shape shape, float opacity)
    {
        var radius = Math.Min(shape.Radius, rect.Height / 2);
        DrawShadow(canvas, rect, shape, radius, opacity);
        var body = rect;
        body.Offset(0, shape.Side - shape.Down);
        if (shape.Side > 0)
        {
            canvas.DrawRoundRect(body, radius, radius, paint.In(Lit(shape.Kind.Side, shape.Light), opacity));
        }

        var front = fill.For(shape.Kind.Face, rect, opacity);
        front.ColorFilter = shape.Light > 0 ? Brighten(shape.Light) : null;
        canvas.DrawRoundRect(rect, radius, radius, front);
        if (shape.HasTopLight && shape.Kind.TopLight.Alpha > 0)
        {
            canvas.DrawPath(TopLight(rect, radius), paint.In(shape.Kind.TopLight, opacity));
        }

        if (shape.HasRing)
        {
            FocusRing.Draw(canvas, SKRect.Union(rect, body), radius, opacity, paint);
        }
    }

    /// <summary>What the same shape, a little lower, leaves free.</summary>
    private SKPath TopLight(SKRect rect, float radius)
    {
        if (topLight == null || topLightOf != (rect, radius))
        {
            using var face = Outline(0);
            using var lower = Outline(3);
            topLight?.Dispose();
            (topLight, topLightOf) = (face.Op(lower, SKPathOp.Difference) ?? new SKPath(), (rect, radius));
        }

        return topLight;

        SKPath Outline(float down)
        {
            using var path = new SKPathBuilder();
            path.AddRoundRect(SKRect.Create(rect.Left, rect.Top + down, rect.Width, rect.Height), radius, radius);
            return path.Detach();
        }
    }

    private static SKColor Lit(SKColor colour, float light)
    {
        var more = 1 + 0.04f * light;
        return new SKColor(Channel(colour.Red), Channel(colour.Green), Channel(colour.Blue), colour.Alpha);

        byte Channel(byte value) => (byte)Math.Min(255, value * more + 0.5f);
    }

    /// <summary>Made anew only when the light changes, not for every picture of a button below a resting pointer.</summary>
    private SKColorFilter Brighten(float light)
    {
        if (brighter == null || brightness != light)
        {
            var more = 1 + 0.04f * light;
            brighter?.Dispose();
            brighter = SKColorFilter.CreateColorMatrix([more, 0, 0, 0, 0, 0, more, 0, 0, 0, 0, 0, more, 0, 0, 0, 0, 0, 1, 0]);
            brightness = light;
        }

        return brighter;
    }

    /// <summary>A pressed button lies close to its ground, so its shadow is small and sharp.</summary>
    private void DrawShadow(SKCanvas canvas, SKRect rect, Shape shape, float radius, float opacity)
    {
        if (shape.Shadow == null)
        {
            return;
        }

        var pressed = Math.Clamp(shape.Down / Math.Max(2, shape.Side - 3), 0, 1);
        rect.Offset(0, -Math.Max(0, shape.Down));
        if (pressed == 0 && opacity >= 1 && shape.Kind.Face.IsOpaque)
        {
            shape.Shadow.DrawBelow(canvas, rect, radius, opacity, paint);
        }
        else if (pressed < 1)
        {
            shape.Shadow.Draw(canvas, rect, radius, opacity * (1 - pressed), paint);
        }

        if (pressed > 0)
        {
            rect.Offset(0, shape.Side + 2);
            new Shadow(0, 3, shape.Shadow.Colour).Draw(canvas, rect, radius, opacity * pressed, paint);
        }
    }

    /// <summary>Down is how far the face stands below its place of rest, Light how much the pointer brightens it.</summary>
    public readonly record struct Shape(
        ButtonKind Kind, float Radius, float Side, float Down, float Light, Shadow? Shadow, bool HasTopLight, bool HasRing);
}
