namespace KovCenterTool;

public static class ColorExtension
{
    /// <summary>Lighter or darker by that part of itself, and opaque.</summary>
    public static SKColor Luminance(this SKColor colour, float lum)
    {
        return new SKColor(Change(colour.Red), Change(colour.Green), Change(colour.Blue));

        byte Change(byte part) => (byte)Math.Clamp(MathF.Round(part + part * lum), 0, 255);
    }
}
