/*
 * Names the lengths of movements as constants for other code to share; the knob of Slider, for
 * one, glides for Hover's 0.12 seconds.
 */
namespace Game.Look;

/// <summary>How long movements take, in seconds.</summary>
public static class Motion
{
    public const float Press = 0.06f;
    public const float Release = 0.16f;
    public const float Hover = 0.12f;
    public const float Petal = 0.45f;
    public const float Fill = 0.6f;
    public const float PopupIn = 0.32f;
    public const float PopupOut = 0.18f;
    public const float Page = 0.35f;
    public const float Dim = 0.2f;
}
