namespace Game.Testers;

/// <summary>A row of the panel's system tab. Its value is read whenever the tab is shown.</summary>
public sealed record InfoEntry(string Category, string Label, Func<object> Value);

/// <summary>The testers' panel. Its screen is made when it is first shown, and never for anybody else.</summary>
public sealed class DebugPanel
{
    private SceneObject? screen;

    public event Action<bool>? VisibilityChanged;

    public static DebugPanel Current => World.Current.Get<DebugPanel>();

    public List<InfoEntry> Information { get; } = [];

    public bool IsVisible => screen.Alive() && screen.Active;

    public void Show()
    {
        if (!SuperUser.IS_SUPER_USER || IsVisible)
        {
            return;
        }

        if (!screen.Alive())
        {
            Stage.Current.Scenes.Keep(screen = PanelLook.Make());
        }

        screen.Active = true;
        VisibilityChanged.Raise("[DebugPanel] shown", true);
    }

    public void Hide()
    {
        if (IsVisible)
        {
            screen!.Active = false;
            VisibilityChanged.Raise("[DebugPanel] hidden", false);
        }
    }
}
