using Default;

/// <summary>The component on top of what a tab shows. Escape leads to the home tab, and asks there whether to leave the game.</summary>
public class View : SceneComponent, ITakesEscape
{
    public required HomeTab ViewType { get; init; }

    /// <summary>It has slid into its place.</summary>
    public virtual void OnViewLoaded() => Log.Info($"{ViewType} view loaded");

    bool ITakesEscape.Escaped()
    {
        if (TutorialManager.Instance.IsGuiding || ViewContainerScript.Instance is not { ViewLocked: false })
        {
            return true;
        }

        if (ViewType == HomeTab.home)
        {
            PopupManager.Instance?.AskBeforeQuitting();
        }
        else
        {
            TabsScript.getInstance()?.HomeTabClick();
        }

        return true;
    }
}
