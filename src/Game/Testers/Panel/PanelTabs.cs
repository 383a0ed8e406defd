/*
 * Switches the panel's pages when their buttons are clicked, and closes the panel. Wake connects
 * the buttons and chooses the first tab, so Tabs must not be empty.
 */
namespace Game.Testers;

/// <summary>Shows one tab of the panel at a time.</summary>
internal sealed class PanelTabs : SceneComponent, ITakesEscape
{
    public required IReadOnlyList<(Button Button, SceneObject Page)> Tabs { get; init; }

    public required Button CloseButton { get; init; }

    bool ITakesEscape.Escaped()
    {
        // Escape and the Close button both go through DebugPanel, which raises VisibilityChanged;
        // switching the screen off directly would leave its listeners uninformed.
        DebugPanel.Current.Hide();
        return true;
    }

    protected override void Wake()
    {
        CloseButton.Clicked += DebugPanel.Current.Hide;
        foreach (var (button, _) in Tabs)
        {
            button.Clicked += () => Choose(button);
        }

        Choose(Tabs[0].Button);
    }

    private void Choose(Button chosen)
    {
        foreach (var (button, page) in Tabs)
        {
            page.Active = button == chosen;
            button.Kind = button == chosen ? Plain.ChosenTab : Plain.Tab;
        }
    }
}
