using System.Numerics;

namespace Engine;

/// <summary>
/// Places the children of its object. It settles at the end of every step in which something changed, and at once
/// when asked.
/// </summary>
public abstract class Layout : SceneComponent
{
    private readonly List<SceneObject> placed = [];
    private Edges padding;
    private float spacing;
    private bool fitsWidth;
    private bool fitsHeight;
    private int settledFor = -1;

    public Edges Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Between neighbours.</summary>
    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>The object becomes as wide as its content.</summary>
    public bool FitsWidth { get => fitsWidth; set => Set(ref fitsWidth, value); }

    /// <summary>The object becomes as high as its content.</summary>
    public bool FitsHeight { get => fitsHeight; set => Set(ref fitsHeight, value); }

    /// <summary>Places the children now, with all layouts among them.</summary>
    public void Apply()
    {
        if (!Enabled)
        {
            return;
        }

        if (fitsWidth || fitsHeight)
        {
            var wish = ContentSize(fitsWidth ? float.PositiveInfinity : Box.Width);
            Box.Size = new Vector2(fitsWidth ? wish.X : Box.Width, fitsHeight ? wish.Y : Box.Height);
        }

        var size = Box.Size;
        Arrange(Parts(), new Vector2(size.X - padding.Width, size.Y - padding.Height));
        for (var i = 0; i < Object.Children.Count; i++)
        {
            Object.Children[i].Get<Layout>()?.Apply();
        }

        // Layouts among others are placed with those, and needn't be again at the end of the step.
        settledFor = Object.Stage?.Version ?? -1;
    }

    /// <summary>The size that the children and the padding need, in a room of that width.</summary>
    internal Vector2 ContentSize(float room) =>
        Measure(Parts(), room - padding.Width) + new Vector2(padding.Width, padding.Height);

    protected internal override void Enable()
    {
        settledFor = -1;
        Stage.LayingOut += Settle;
    }

    protected internal override void Disable()
    {
        if (Object.Stage is { } stage)
        {
            stage.LayingOut -= Settle;
        }
    }

    protected abstract Vector2 Measure(IReadOnlyList<SceneObject> parts, float room);

    /// <summary>Puts the parts into a room inside the padding.</summary>
    protected abstract void Arrange(IReadOnlyList<SceneObject> parts, Vector2 room);

    /// <summary>Puts a child's upper left corner there, y down, from the upper left corner inside the padding.</summary>
    protected void Put(SceneObject child, float x, float y, Vector2 size)
    {
        var box = child.Box;
        box.AnchorMin = box.AnchorMax = new Vector2(0, 1);
        box.ExtraSize = size;
        box.Offset = new Vector2(padding.Left + x + box.Pivot.X * size.X, -padding.Top - y - (1 - box.Pivot.Y) * size.Y);
    }

    private void Settle()
    {
        if (settledFor != Stage.Version)
        {
            Guard("layout", Apply);
            settledFor = Stage.Version;
        }
    }

    private List<SceneObject> Parts()
    {
        placed.Clear();
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (child.Active && child.Get<LayoutPart>() is not { IsIgnored: true })
            {
                child.Box.IsNatural |= child.Box.AnchorMin != child.Box.AnchorMax;
                placed.Add(child);
            }
        }

        return placed;
    }
}
