namespace Engine;

/// <summary>A drawable that brings children of its own. What else is put into its object lies above them.</summary>
public abstract class Widget : Drawable
{
    protected SceneObject Parts { get; } = new("Parts");

    protected internal override void Added()
    {
        Object.Add(Parts);
        Parts.Place = 0;
    }
}
