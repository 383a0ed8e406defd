using System.Numerics;
using Engine;

namespace Kov.Core.UI;

/// <summary>Gives its object the size that it looks best at, or less where the screen has no room for that.</summary>
public sealed class PreserveSize : SceneComponent
{
    private Vector2 seen;

    /// <summary>The size that the canvas was made for.</summary>
    public Vector2 Reference { get; init; } = new(Stage.Width, Stage.Height);

    public float MatchWidthOrHeight { get; init; }

    /// <summary>Left free on each side, as a part of the room.</summary>
    public float Margin { get; init; } = 0.1f;

    public Vector2 Preferred { get; init; } = new(864, 1692);

    public Vector2 Least { get; init; } = new(750, 1540);

    protected internal override void Start() => Refresh();

    protected internal override void LateFrame()
    {
        if (Box.Size != seen)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        var area = ScreenUtils.GetSafeArea();
        var room = new Vector2(area.Width, area.Height)
            / CanvasScalerUtils.GetScaleFactor(area.Width, area.Height, Reference.X, Reference.Y, MatchWidthOrHeight);
        Box.Size = seen = new Vector2(
            RectTransformUtils.ClampRectSideSizeWithMargin(room.X, Preferred.X, Least.X, Margin),
            RectTransformUtils.ClampRectSideSizeWithMargin(room.Y, Preferred.Y, Least.Y, Margin));
    }
}
