/*
 * Holds fixed colours as SKColor values, each built from one number in the order alpha, red,
 * green, blue. The leading FF makes each fully opaque: DarkBlue, 0xFF26358C, has red 0x26, green
 * 0x35 and blue 0x8C.
 */
using SkiaSharp;

namespace Kov.Core.UI;

/// <summary>The maker's colours, which all of its games share.</summary>
public static class KovPalette
{
    public static readonly SKColor DarkBlue = new(0xFF26358C);
    public static readonly SKColor LightBlue = new(0xFFA1DAF8);
    public static readonly SKColor Pink = new(0xFFF4ACCD);
    public static readonly SKColor Purple = new(0xFF7A3B8F);
    public static readonly SKColor White = new(0xFFFFFFFF);
    public static readonly SKColor Orange = new(0xFFF39317);
    public static readonly SKColor FireOrange = new(0xFFEA581B);
    public static readonly SKColor Yellow = new(0xFFFFED00);
    public static readonly SKColor Green = new(0xFF72BF91);
    public static readonly SKColor SuperLightBlue = new(0xFFE1F5FF);
}
