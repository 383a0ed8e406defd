using Engine;
using Global;

namespace Game.Popups;

internal static class PopupManagerLook
{
    /// <summary>In front of every scene and page.</summary>
    private const int Level = 100;

    [Template("PopupManager")]
    public static SceneObject Make()
    {
        var container = new SceneObject("Popups");
        return new SceneObject("PopupManager")
        {
            new Layer { Level = Level },
            container,
            new PopupManager { PopupContainer = container },
        };
    }
}
