using Base;

namespace Engine;

/// <summary>Loads scenes by name and keeps what must outlive them.</summary>
public sealed class Scenes
{
    private readonly Stage stage;
    private readonly SceneObject kept;
    private SceneObject? root;
    private SceneLoad? loading;

    internal Scenes(Stage stage)
    {
        this.stage = stage;
        kept = new SceneObject("Kept");
        stage.Root.Add(kept);
    }

    /// <summary>The active scene's name, or an empty one before the first.</summary>
    public string Active { get; private set; } = "";

    /// <summary>Another scene will take the active one's place.</summary>
    public bool IsLoading => loading != null;

    /// <summary>The active scene's topmost object.</summary>
    public SceneObject Root => root ?? stage.Root;

    /// <summary>The active scene is about to go.</summary>
    public event Action<string>? Leaving;

    public event Action<string>? Loaded;

    public event Action<string>? Unloaded;

    /// <summary>Old name, new name.</summary>
    public event Action<string, string>? ActiveChanged;

    /// <summary>
    /// Replaces the scene at the next step. With <paramref name="hold"/> the load stops at 0.9 until it is let go.
    /// </summary>
    public SceneLoad Load(string name, bool hold = false) => loading = new SceneLoad(name) { MayActivate = !hold };

    /// <summary>For the very first scene, which must be there before anything else happens.</summary>
    public void LoadNow(string name) => Replace(new SceneLoad(name));

    /// <summary>Lets an object with its children and routines outlive its scene.</summary>
    public void Keep(SceneObject scene)
    {
        // What lies below something kept stays where it is.
        if (!scene.IsWithin(kept))
        {
            scene.MoveTo(kept);
        }
    }

    internal void Step()
    {
        if (loading is not { } load)
        {
            return;
        }

        if (load.Progress < 0.9f)
        {
            load.Progress = 0.9f;
        }
        else if (load.MayActivate)
        {
            loading = null;
            Replace(load);
        }
    }

    private void Replace(SceneLoad load)
    {
        var old = Active;
        if (root is { } leaving)
        {
            Leaving.Raise("[Scenes] leaving", old);
            root = null;
            leaving.DestroyNow();
            Unloaded.Raise("[Scenes] unloaded", old);
        }

        Active = load.Name;
        var next = root = Build(load.Name);
        stage.Root.Add(next);
        next.Place = 0;
        load.Progress = 1;
        Loaded.Raise("[Scenes] loaded", load.Name);
        ActiveChanged.Raise("[Scenes] changed", old, load.Name);
    }

    /// <summary>An empty scene where there is none, so that the game can go on to another.</summary>
    private static SceneObject Build(string name)
    {
        var path = "Scenes/" + name;
        if (!Templates.Has(path))
        {
            Log.Error($"[Scenes] There is no scene '{name}'.");
        }

        return Templates.Build(path) ?? new SceneObject(name);
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;

    /// <summary>0.9 when it only waits to be let go, 1 when the scene is active.</summary>
    public float Progress { get; internal set; }

    public bool MayActivate { get; set; }
}
