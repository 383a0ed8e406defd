/*
 * Wraps an input field as an element, with its text, alignment and themed colours; SearchElement
 * builds on it.
 */
using Kov.Core.UI;

namespace KovCenterTool;

public class InputTextElement : BaseElement
{
    public required InputField InputField { get; init; }

    public virtual string Text { get => InputField.Field.Value; set => InputField.Field.Value = value; }

    public void SetAlignment(Align alignment) => InputField.Field.Text.Align = alignment;

    public override void ApplyTheme() => Style(Theme.ForBodies, Theme.TextForegroundColor, Theme.TextBackgroundColor);

    /// <summary>
    /// The placeholder takes the text's colour at half strength, so the two stay matched in each
    /// theme. The background goes to the field itself, not to the element's BackgroundColor.
    /// </summary>
    protected void Style(Font font, SKColor foreground, SKColor background)
    {
        (InputField.Font, InputField.Back) = (font, background);
        (InputField.Field.Text.Colour, InputField.Placeholder.Colour) = (foreground, foreground.SetAlpha(0.5f));
    }
}
