using System.Numerics;
using Engine;

namespace Kov.Core.UI;

public enum ScaleTo
{
    Width = 0,
    Height = 1,
}

/// <summary>Sizes a picture of any proportions by the width or height of its parent.</summary>
public sealed class ResizeRawImageToParent : SceneComponent
{
    private (Vector2 Room, PictureFile? File) seen;

    public required Picture RawImage { get; init; }

    public ScaleTo ScaleTo { get; init; }

    /// <summary>The size that a picture gets in a room; any other mode than the two leaves it its own.</summary>
    public static Vector2 GetAdjustedSize(ScaleTo mode, float width, float height, float availableWidth, float availableHeight) => mode switch
    {
        ScaleTo.Width => new Vector2(availableWidth, availableWidth / width * height),
        ScaleTo.Height => new Vector2(availableHeight / height * width, availableHeight),
        _ => new Vector2(width, height),
    };

    public void RefreshLayout()
    {
        if (RawImage.File is { } file && Object.Parent is { } parent)
        {
            Box.Size = GetAdjustedSize(ScaleTo, file.Size.Width, file.Size.Height, parent.Box.Width, parent.Box.Height);
        }
    }

    protected internal override void Start() => RefreshLayout();

    protected internal override void LateFrame()
    {
        var now = (Object.Parent?.Box.Size ?? Vector2.Zero, RawImage.File);
        if (now != seen)
        {
            seen = now;
            RefreshLayout();
        }
    }
}
