using System.Numerics;
using Base;
using Engine;
using SkiaSharp;

namespace Kov.Core.UI;

/// <summary>How large the screen is, and what the device leaves free of it, from the lower left corner. Here that is all.</summary>
public sealed class DeviceScreen
{
    public static DeviceScreen Current => World.Current.Get<DeviceScreen>();

    public Vector2 Size { get; set; } = new(Stage.Width, Stage.Height);

    public SKRect SafeArea { get; set; } = SKRect.Create(Stage.Width, Stage.Height);
}

public static class ScreenUtils
{
    /// <summary>Whether the device covers a part of the screen.</summary>
    public static bool HasSafeArea
    {
        get
        {
            var screen = DeviceScreen.Current;
            return screen.SafeArea.Height < screen.Size.Y || screen.SafeArea.Width < screen.Size.X;
        }
    }

    public static SKRect GetSafeArea() => DeviceScreen.Current.SafeArea;

    /// <summary>On request leaves only a part of what is covered at the upper edge free.</summary>
    public static SKRect GetSafeArea(bool changeBottomCutout, float bottomCutoutPercentage)
    {
        var (area, height) = (GetSafeArea(), DeviceScreen.Current.Size.Y);
        return changeBottomCutout ? area with { Bottom = height - (height - area.Bottom) * bottomCutoutPercentage } : area;
    }

    /// <summary>In parts of the screen.</summary>
    public static SKRect GetRelativeSafeArea()
    {
        var (area, size) = (GetSafeArea(), DeviceScreen.Current.Size);
        return new SKRect(area.Left / size.X, area.Top / size.Y, area.Right / size.X, area.Bottom / size.Y);
    }
}

/// <summary>Keeps its object out of what the device covers, in one direction or both.</summary>
public sealed class ApplySafeArea : SceneComponent
{
    public bool CorrectX { get; init; } = true;

    public bool CorrectY { get; init; } = true;

    protected internal override void Enable()
    {
        if (ScreenUtils.HasSafeArea)
        {
            var area = ScreenUtils.GetRelativeSafeArea();
            Box.AnchorMin = new Vector2(CorrectX ? area.Left : 0, CorrectY ? area.Top : 0);
            Box.AnchorMax = new Vector2(CorrectX ? area.Right : 1, CorrectY ? area.Bottom : 1);
        }
    }
}
