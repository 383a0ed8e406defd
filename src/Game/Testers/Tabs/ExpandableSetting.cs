/*
 * Shows one setting as a row that opens and closes when its head is pressed. Initialise stores the
 * text and closes the row; Toggle, Expand and Collapse all end in Show, which sets the flag,
 * caret, text and height together. The text stays in data while the row is closed.
 */
using Game.Testers;

namespace KOV.Quintle.Debug;

/// <summary>A setting's name, which opens to its text.</summary>
internal sealed class ExpandableSetting : SceneComponent
{
    private const float Margin = 12;

    private string data = "";
    private bool isExpanded;

    public required Clickable ToggleButton { get; init; }

    public required Text SettingNameText { get; init; }

    public required Text SettingDataText { get; init; }

    public required Picture Caret { get; init; }

    public string Key => SettingNameText.Content;

    public void Initialise(string key, string text)
    {
        (Object.Name, SettingNameText.Content, data) = (key, key, text);
        Collapse();
    }

    public void Toggle() => Show(!isExpanded);

    public void Expand() => Show(true);

    public void Collapse() => Show(false);

    protected override void Wake() => ToggleButton.Clicked += Toggle;

    private void Show(bool expanded)
    {
        isExpanded = expanded;
        Caret.Name = expanded ? "signs/caret-up-bold" : "signs/caret-down-bold";
        SettingDataText.Content = expanded ? data : "";
        // Measured after the text is set, as the height depends on it; closed, the row is
        // RowHeight alone.
        Box.Height = Plain.RowHeight + (expanded ? SettingDataText.HeightAt(SettingDataText.Box.Width) + Margin : 0);
    }
}
