using Tab = Default.Model.View;

namespace Game.Home;

/// <summary>Tabs whose contents are still to come. Each goes when its area brings a template of the same path.</summary>
internal static class ComingViews
{

    private static SceneObject Make(Tab tab) => new($"{tab}")
    {
        ViewLook.Notice("Coming", House.Picture("own/letter-bag-asleep", Box.Sized(220, 220)), new Text { Key = $"tab_{tab}" }),
        new View { ViewType = tab },
    };
}
