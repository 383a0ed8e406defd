/*
 * Sets a bar's fill and label together; the overload with its own fraction lets a tween move
 * between whole counts.
 */
namespace KOV.Framework.UI;

/// <summary>Makes a bar read "3/5".</summary>
public sealed class ProgressBar : SceneComponent
{
    public required Bar Bar { get; init; }

    /// <summary>
    /// A maximum of 0 divides as 1, though the label still shows 0.
    /// </summary>
    public void SetProgress(int current, int maximum) => SetProgress((float)current / Math.Max(1, maximum), current, maximum);

    public void SetProgress(float fraction, int current, int maximum)
    {
        Bar.Jump(fraction);
        Bar.Label = $"{current}/{maximum}";
    }
}
