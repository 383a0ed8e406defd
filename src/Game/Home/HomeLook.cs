using Default;

namespace Game.Home;

internal static class HomeLook
{
    [Awaits(Feature.Road, "on the road, the current tier's BackgroundSprite lies over the ground")]
    [Template(SceneNames.Folder + SceneNames.Home)]
    public static SceneObject Make()
    {
        var toasts = ToastsLook.Make();
        var views = new ViewContainerScript { MovesWithHome = toasts };
        var header = HeaderLook.Make(withRoad: GameData.Instance.UseProgressionRoad());
        var tabs = TabBarLook.Make();
        return new SceneObject("Default")
        {
            PageLook.Ground(),
            new SceneObject("Views") { views },
            toasts,
            header,
            tabs,
            new MainCanvasScript { Header = header.Get<HeaderContainerScript>()! },
            new Default.Controller { Views = views, Tabs = tabs.Get<TabsScript>()!, OwnAvatar = header.Find<Avatar>()! },
        };
    }
}
