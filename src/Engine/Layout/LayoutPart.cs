using System.Numerics;

namespace Engine;

/// <summary>Tells the layout that an object lies in what it wants there.</summary>
public sealed class LayoutPart : SceneComponent
{
    private float? width;
    private float? height;
    private float grows;
    private float gapBefore;
    private bool isIgnored;

    public float? Width { get => width; set => Set(ref width, value); }

    public float? Height { get => height; set => Set(ref height, value); }

    /// <summary>Its share of the room that a row or column has left.</summary>
    public float Grows { get => grows; set => Set(ref grows, value); }

    /// <summary>Room between it and what comes before it in a row or column, on top of the spacing.</summary>
    public float GapBefore { get => gapBefore; set => Set(ref gapBefore, value); }

    /// <summary>The layout leaves the object where it is.</summary>
    public bool IsIgnored { get => isIgnored; set => Set(ref isIgnored, value); }

    /// <summary>
    /// The size that an object wants: what its part says, else its own box, else (without a box of its own) the size
    /// of its layout, text or picture. Text that wraps needs the width that it will get.
    /// </summary>
    internal static Vector2 Wish(SceneObject child, float room = float.PositiveInfinity)
    {
        var box = child.Box;
        var part = child.Get<LayoutPart>();
        room = part?.Width ?? room;
        var size = Vector2.Zero;
        if (child.Get<Layout>() is { Enabled: true } layout)
        {
            size = layout.ContentSize(room);
            size = new Vector2(layout.FitsWidth || box.IsNatural ? size.X : box.Size.X, layout.FitsHeight || box.IsNatural ? size.Y : box.Size.Y);
        }
        else if (!box.IsNatural)
        {
            size = box.Size;
        }
        else if (child.Get<Text>() is { } text)
        {
            size = text.Measure();
            size = text.Wraps && size.X > room ? new Vector2(room, text.HeightAt(room)) : size;
        }
        else if (child.Get<Picture>()?.File is { } picture)
        {
            size = new Vector2(picture.Size.Width, picture.Size.Height);
        }

        return new Vector2(part?.Width ?? size.X, part?.Height ?? size.Y);
    }
}
