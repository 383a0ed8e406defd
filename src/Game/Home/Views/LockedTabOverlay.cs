using Tab = Default.Model.View;

/// <summary>Stands in a tab that the player's level doesn't open yet.</summary>
public sealed class LockedTabOverlay : SceneComponent
{
    public required Text LockText { get; init; }

    public required Picture Icon { get; init; }

    public void Init(int unlockLevel, Tab currentTab)
    {
        LockText.Translate("locked_tab_dynamic_desc", unlockLevel);
        Icon.Name = currentTab switch
        {
            Tab.rewards => "objects/trophy",
            Tab.events => "objects/spiral-calendar",
            Tab.friends => "objects/waving-hand",
            _ => "",
        };
    }
}
