namespace Engine;

/// <summary>A template by its path, ready to be made any number of times.</summary>
public sealed record SceneTemplate(string Path)
{
    /// <summary>Makes the object under a parent, by default the active scene; it has woken when this returns.</summary>
    public SceneObject Make(SceneObject? parent = null) => Templates.Make(Path, parent)!;
}

/// <summary>Finds what ships with the game by path and kind.</summary>
public static class Shipped
{
    /// <summary>A template or a picture; null when nothing of that kind has the path.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (typeof(T) == typeof(SceneTemplate))
        {
            return Templates.Has(path) ? new SceneTemplate(path) as T : null;
        }

        return typeof(T) == typeof(PictureFile) && PictureFile.Has(path) ? PictureFile.Of(path) as T : null;
    }
}
