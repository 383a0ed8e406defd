/*
 * Joins a switch, its tick and a label into one element, and passes the switch's state and changes
 * on.
 */
using KovCenterTool;

namespace KovCentralTool;

/// <summary>A box to tick, with its label.</summary>
public sealed class ToggleElement : TextElement
{
    public event Action<bool> onToggleValueChanged
    {
        add => Toggle.Changed += value;
        remove => Toggle.Changed -= value;
    }

    public required ToggleSwitch Toggle { get; init; }

    public required Picture Checkmark { get; init; }

    /// <summary>
    /// Hides an inherited member of the same name: through a variable of a base type, IsOn is that
    /// other one and not the switch.
    /// </summary>
    public new bool IsOn { get => Toggle.IsToggled; set => Toggle.IsToggled = value; }

    public override void ApplyTheme()
    {
        base.ApplyTheme();
        Checkmark.Tint = Theme.TextForegroundColor;
    }
}
