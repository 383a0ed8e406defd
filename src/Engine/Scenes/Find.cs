namespace Engine;

/// <summary>Finds things anywhere on the stage.</summary>
public static class Find
{
    /// <summary>The first active object of that tag.</summary>
    public static SceneObject? Tag(string tag) => Search(Stage.Current.Root, scene => scene.Tag == tag);

    /// <summary>The first active object of that name.</summary>
    public static SceneObject? Name(string name) => Search(Stage.Current.Root, scene => scene.Name == name);

    /// <summary>The first T, which also may be waking at the moment.</summary>
    public static T? First<T>(bool inactive = false) where T : class => Stage.Current.Root.Find<T>(inactive);

    public static IEnumerable<T> All<T>(bool inactive = false) where T : class =>
        Stage.Current.Root.FindAll<T>(inactive);

    private static SceneObject? Search(SceneObject here, Predicate<SceneObject> fits)
    {
        if (!here.Active)
        {
            return null;
        }

        if (fits(here))
        {
            return here;
        }

        foreach (var child in here.Children)
        {
            if (Search(child, fits) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
