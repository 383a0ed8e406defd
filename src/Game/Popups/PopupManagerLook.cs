/*
 * Builds the popup manager's scene object on the popup layer, and gives the manager its own child
 * container to fill.
 */
namespace Game.Popups;

internal static class PopupManagerLook
{
    [Template("PopupManager")]
    public static SceneObject Make()
    {
        var container = new SceneObject("Popups");
        return new SceneObject("PopupManager")
        {
            new Layer { Level = Levels.Popup },
            container,
            new PopupManager { PopupContainer = container },
        };
    }
}
