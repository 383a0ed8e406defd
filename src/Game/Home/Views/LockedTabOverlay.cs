/// <summary>Stands in a tab that the player's level doesn't open yet.</summary>
public sealed class LockedTabOverlay : SceneComponent
{
    public required Text LockText { get; init; }

    public required Picture Icon { get; init; }

    /// <summary>Null where the panel only says the level.</summary>
    public Game.Home.LevelWay? Way { get; init; }

    public void Init(int unlockLevel, HomeTab currentTab)
    {
        LockText.Translate(Way == null ? "locked_tab_dynamic_desc" : "locked_opens_at", unlockLevel);
        Icon.Name = currentTab switch
        {
            HomeTab.rewards => "objects/trophy",
            HomeTab.events => "objects/spiral-calendar",
            HomeTab.friends => "objects/waving-hand",
            _ => "",
        };
        Way?.Show(unlockLevel, Icon.Name);
    }
}
