/*
 * Puts the home screen together from the looks of its parts, then hands their scripts to
 * MainCanvasScript and HomeScreen, which find each other through no search of their own.
 */
using Default;
using Game.Progress;

namespace Game.Home;

internal static class HomeLook
{
    [Template(SceneNames.Folder + SceneNames.Home)]
    public static SceneObject Make()
    {
        // Made before the views, which need the same object to move it along.
        var toasts = ToastsLook.Make();
        var views = new ViewContainerScript { MovesWithHome = toasts };
        var header = HeaderLook.Make(withRoad: GameData.Instance.UseProgressionRoad());
        var tabs = TabBarLook.Make();
        return new SceneObject("Default")
        {
            TierGround.Make(),
            new SceneObject("Views") { views },
            toasts,
            header,
            tabs,
            new RoadAhead(),
            new MainCanvasScript { Header = header.Get<HeaderContainerScript>()! },
            new HomeScreen { Views = views, Tabs = tabs.Get<TabsScript>()!, OwnAvatar = header.Find<Avatar>()! },
        };
    }
}
