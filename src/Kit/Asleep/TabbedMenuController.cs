namespace Game.Widgets;

/// <summary>A row of tabs, each with a content of its own.</summary>
public sealed class TabbedMenuController : SceneComponent
{
    public required IReadOnlyList<TabItem> Tabs { get; init; }

    public int InitialTabIndex { get; init; }

    public SKColor TabTextColorActive { get; init; } = Colours.Text;

    public SKColor TabTextColorInactive { get; init; } = Colours.TextSoft;

    public void TabPressed(TabItem pressed)
    {
        foreach (var tab in Tabs)
        {
            tab.TabContent.Active = tab.BG.Active = tab == pressed;
            tab.TabText.Colour = tab == pressed ? TabTextColorActive : TabTextColorInactive;
        }
    }

    protected override void Start()
    {
        foreach (var tab in Tabs)
        {
            tab.TabButton.Clicked += () => TabPressed(tab);
        }

        TabPressed(Tabs[InitialTabIndex]);
    }

    /// <summary>One tab: what is pressed, what it opens, and what shows that it is open.</summary>
    public sealed record TabItem(Clickable TabButton, SceneObject TabContent, SceneObject BG, Text TabText);
}
