/*
 * Ties one option to a control that shows and edits it. The base class listens for changes only
 * while the row is on and calls Show for its own option; OptionSwitch and OptionField write bool
 * and string values from their controls into the option.
 */
namespace Game.Testers;

/// <summary>A row that shows the value of an option, also when something else has changed it.</summary>
internal abstract class OptionValue : SceneComponent
{
    public required Option Option { get; init; }

    protected abstract void Show();

    protected override void Enable()
    {
        DebugOptions.Current.PropertyChanged += Changed;
        // Catches up with changes made while the row was off and not listening.
        Show();
    }

    protected override void Disable() => DebugOptions.Current.PropertyChanged -= Changed;

    private void Changed(string name)
    {
        if (name == Option.Member.Name)
        {
            Show();
        }
    }
}

internal sealed class OptionSwitch : OptionValue
{
    public required Toggle Toggle { get; init; }

    protected override void Wake() => Toggle.Changed += isOn =>
    {
        Option.Value = isOn;
        Show();
    };

    protected override void Show() => Toggle.SetQuietly((bool)Option.Value!);
}

internal sealed class OptionField : OptionValue
{
    public required TextField Field { get; init; }

    protected override void Wake() => Field.Changed += text => Option.Value = text;

    protected override void Show() => Field.Value = (string?)Option.Value ?? "";
}
