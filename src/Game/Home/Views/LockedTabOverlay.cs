/// <summary>Stands in a tab that the player's level doesn't open yet.</summary>
public sealed class LockedTabOverlay : SceneComponent
{
    public required Text LockText { get; init; }

    public required Picture Icon { get; init; }

    public void Init(int unlockLevel, HomeTab currentTab)
    {
        LockText.Translate("locked_tab_dynamic_desc", unlockLevel);
        Icon.Name = currentTab switch
        {
            HomeTab.rewards => "objects/trophy",
            HomeTab.events => "objects/spiral-calendar",
            HomeTab.friends => "objects/waving-hand",
            _ => "",
        };
    }
}
