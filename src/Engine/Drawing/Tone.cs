/*
 * Builds the Skia colour matrix that greys, tints and lights a picture, as one filter for the
 * whole tone.
 */
using SkiaSharp;

namespace Engine;

/// <summary>What becomes of a picture's colours.</summary>
internal readonly record struct Tone(SKColor? Tint, float TintStrength, float Grey, float Brightness, SKColor Light)
{
    public static readonly Tone Plain = new(null, 1, 0, 1, SKColors.White);

    /// <summary>The colour filter that does it, or null where nothing changes.</summary>
    public SKColorFilter? Filter()
    {
        if (this == Plain)
        {
            return null;
        }

        var ink = Tint ?? SKColors.White;
        // Without a tint its strength counts for nothing, and the picture keeps its full share.
        var tinted = Tint == null ? 0 : TintStrength;
        // Brightness scales only the picture's share. At strength 1 this is 0, so the ink alone
        // gives the colour and the picture only its alpha.
        var light = (1 - tinted) * Brightness;
        var (red, green, blue) = (0.213f * Grey * light, 0.715f * Grey * light, 0.072f * Grey * light);
        var own = (1 - Grey) * light;
        var (r, g, b) = (Light.Red / 255f, Light.Green / 255f, Light.Blue / 255f);
        return SKColorFilter.CreateColorMatrix(
        [
            (red + own) * r, green * r, blue * r, 0, ink.Red / 255f * tinted * r,
            red * g, (green + own) * g, blue * g, 0, ink.Green / 255f * tinted * g,
            red * b, green * b, (blue + own) * b, 0, ink.Blue / 255f * tinted * b,
            0, 0, 0, ink.Alpha / 255f * Light.Alpha / 255f, 0,
        ]);
    }
}
