namespace Kov.Core.UI;

public static class CanvasScalerUtils
{
    /// <summary>
    /// How much a canvas made for a reference size is scaled on a screen. The match value blends between the scale of
    /// the widths, 0, and that of the heights, 1.
    /// </summary>
    public static float GetScaleFactor(
        float screenWidth, float screenHeight, float referenceWidth, float referenceHeight, float matchWidthOrHeight)
    {
        var width = MathF.Log2(screenWidth / referenceWidth);
        var height = MathF.Log2(screenHeight / referenceHeight);
        return MathF.Pow(2, width + (height - width) * Math.Clamp(matchWidthOrHeight, 0, 1));
    }
}

public static class RectTransformUtils
{
    /// <summary>The largest size up to the maximum that leaves the margin free on both sides, but no less than the minimum.</summary>
    public static float ClampRectSideSizeWithMargin(float available, float maximum, float minimum, float margin) =>
        Math.Max(minimum, Math.Min(maximum, available * (1 - 2 * margin)));
}
