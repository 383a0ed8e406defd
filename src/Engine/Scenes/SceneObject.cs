using System.Collections;

namespace Engine;

/// <summary>
/// Something in a scene: a box with children and components. Build it with an initialiser; it comes to life when it
/// is added to something that lives.
/// </summary>
public sealed class SceneObject : IEnumerable
{
    private readonly List<SceneObject> children = [];
    private readonly List<SceneComponent> components = [];
    private bool active = true;
    private float opacity = 1;

    public SceneObject(string name, Box? box = null)
    {
        Name = name;
        Box = box ?? Box.Fill;
        Box.Owner = this;
    }

    public string Name { get; set; }

    /// <summary>Objects can be found by it; set it at any time.</summary>
    public string Tag { get; set; } = "";

    public Box Box { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<SceneComponent> Components => components;

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active != value)
            {
                active = value;
                Refresh();
                Redraw();
            }
        }
    }

    /// <summary>Whether it and all its parents are switched on, on a stage.</summary>
    public bool ActiveInScene => Stage != null && !IsDestroyed && active && (Parent == null || Parent.ActiveInScene);

    /// <summary>How much of it and its children can be seen, 0 to 1.</summary>
    public float Opacity
    {
        get => opacity;
        set
        {
            if (opacity != value)
            {
                opacity = value;
                Redraw();
            }
        }
    }

    /// <summary>The place among its siblings; later ones lie in front.</summary>
    public int Place
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is { } parent)
            {
                parent.children.Remove(this);
                parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
                Redraw();
            }
        }
    }

    public Stage? Stage { get; private set; }

    internal bool IsDestroyed { get; private set; }

    /// <summary>The stage's version since which it or its children look otherwise.</summary>
    internal int ChangedAt { get; private set; }

    public void Add(SceneComponent component)
    {
        component.Object = this;
        components.Add(component);
        component.Added();
        Refresh();
        Redraw();
    }

    public void Add(SceneObject child) => child.MoveTo(this, keepPlace: false);

    /// <summary>Adds several, for lists made on the way.</summary>
    public void Add(IEnumerable<SceneObject> more)
    {
        foreach (var child in more)
        {
            Add(child);
        }
    }

    /// <summary>Puts the object under another parent, on request as it is seen on the canvas.</summary>
    public void MoveTo(SceneObject parent, bool keepPlace = true)
    {
        if (parent.IsDestroyed || IsDestroyed)
        {
            return;
        }

        var pose = keepPlace && Parent != null ? Box.Pose : (CanvasPose?)null;
        var size = Box.Size;
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        if (pose != null)
        {
            Box.Size = size;
            Box.Pose = pose.Value;
        }

        JoinStage(parent.Stage);
        Refresh();
        Redraw();
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The first T on itself or its children, in their order.</summary>
    public T? Find<T>(bool inactive = false) where T : class => FindAll<T>(inactive).FirstOrDefault();

    public IEnumerable<T> FindAll<T>(bool inactive = false) where T : class
    {
        if (!inactive && !active)
        {
            yield break;
        }

        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T found)
            {
                yield return found;
            }
        }

        for (var i = 0; i < children.Count; i++)
        {
            foreach (var found in children[i].FindAll<T>(inactive))
            {
                yield return found;
            }
        }
    }

    /// <summary>The nearest T on itself or its parents.</summary>
    public T? FindAbove<T>() where T : class
    {
        for (var here = this; here != null; here = here.Parent)
        {
            if (here.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Whether it is that object or lies anywhere below it.</summary>
    public bool IsWithin(SceneObject other) => this == other || Parent?.IsWithin(other) == true;

    /// <summary>The first object of that name below this one.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in children)
        {
            if ((child.Name == name ? child : child.Find(name)) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Takes the object out of the scene now; its last hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        var stage = Stage;
        if (Bury())
        {
            stage?.Bury(this);
        }
    }

    public void DestroyChildren()
    {
        while (children is [.., var last])
        {
            last.Destroy();
        }
    }

    /// <summary>Destroys the object with all its last hooks inside this call.</summary>
    public void DestroyNow()
    {
        if (Bury())
        {
            RunLastHooks();
        }
    }

    /// <summary>Has the window draw it and its children again.</summary>
    public void Redraw() => ChangedAt = Stage?.CountChange() ?? 0;

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    internal void JoinStage(Stage? stage)
    {
        if (Stage == stage)
        {
            return;
        }

        Stage = stage;
        foreach (var child in children)
        {
            child.JoinStage(stage);
        }
    }

    /// <summary>Wakes, enables or disables components as the object's state now asks.</summary>
    internal void Refresh()
    {
        if (Stage == null)
        {
            return;
        }

        if (ActiveInScene)
        {
            Lifecycle.SwitchOn(this);
        }
        else
        {
            Lifecycle.SwitchOff(this);
        }
    }

    internal void RunLastHooks()
    {
        Lifecycle.SwitchOff(this);
        Lifecycle.End(this);
    }

    private bool Bury()
    {
        if (IsDestroyed)
        {
            return false;
        }

        Redraw();
        Parent?.children.Remove(this);
        MarkDestroyed();
        return true;
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var child in children)
        {
            child.MarkDestroyed();
        }
    }
}
