/*
 * Keeps shadows that widgets share, such as Pill below the knob of Slider. The first two hex
 * digits of each colour are its opacity: 24 is 36 of 255, about 14 percent.
 */
namespace Game.Look;

public static class Shadows
{
    public static readonly Shadow Card = new(12, 8, SKColor.Parse("#2426358C"));
    public static readonly Shadow Pill = new(4, 5, SKColor.Parse("#2426358C"));
    public static readonly Shadow Toast = new(6, 7, SKColor.Parse("#3826358C"));
    public static readonly Shadow ScoreCard = new(10, 8, SKColor.Parse("#2426358C"));
    public static readonly Shadow Button = new(16, 9, SKColor.Parse("#2E26358C"));
    public static readonly Shadow ButtonOnMat = new(16, 9, SKColor.Parse("#4D0A2864"));
    public static readonly Shadow Popup = new(24, 30, SKColor.Parse("#800A103C"));
    public static readonly Shadow Groove = new(5, 4, SKColor.Parse("#590A2864"), Inner: true);
}
