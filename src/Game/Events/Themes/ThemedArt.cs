namespace Game.Maps;

/// <summary>A picture of a card or popup that is composed anew for the theme which it is told.</summary>
public sealed class ThemedArt(Func<Scenery, IEnumerable<SceneObject>> compose) : SceneComponent
{
    private MapTheme? shown;

    /// <summary>It fills whatever its object is put into.</summary>
    public static ThemedArt Make(Func<Scenery, IEnumerable<SceneObject>> compose)
    {
        var art = new ThemedArt(compose);
        _ = new SceneObject("Theme") { art };
        return art;
    }

    public void Show(MapTheme theme)
    {
        if (shown != theme)
        {
            shown = theme;
            Object.DestroyChildren();
            Object.Add(compose(new Scenery(theme)));
        }
    }
}
