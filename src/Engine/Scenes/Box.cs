using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Where an object lies in its parent, and how large it is. Lengths are canvas units, y points up, and the canvas
/// has its origin in the middle. Anchors are fractions of the parent, from its lower left corner.
/// </summary>
public sealed class Box
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 offset;
    private Vector2 extra;
    private Vector2 shift;
    private Vector2 scale = Vector2.One;
    private Vector3 turn;
    private float depth;

    /// <summary>The object that this box places.</summary>
    public SceneObject? Owner { get; internal set; }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point that turns and scales keep in place, as a fraction of the box from its lower left corner.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 Offset { get => offset; set => Set(ref offset, value); }

    /// <summary>What the size has beyond the space between its anchors.</summary>
    public Vector2 ExtraSize { get => extra; set => Set(ref extra, value); }

    /// <summary>Moves what is seen, not the place itself: clips play anywhere with it.</summary>
    public Vector2 Shift { get => shift; set => Set(ref shift, value); }

    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    /// <summary>Degrees about x, y and the view axis; positive turns are anticlockwise.</summary>
    public Vector3 Turn { get => turn; set => Set(ref turn, value); }

    /// <summary>Decides who is in front in layers that sort by depth: smaller is nearer.</summary>
    public float Depth { get => depth; set => Set(ref depth, value); }

    /// <summary>Degrees about the view axis.</summary>
    public float Angle { get => turn.Z; set => Turn = turn with { Z = value }; }

    public Vector2 Size
    {
        get => anchorMin == anchorMax ? extra : (anchorMax - anchorMin) * ParentSize + extra;
        set => ExtraSize = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Size.Y); }

    public float Height { get => Size.Y; set => Size = new Vector2(Size.X, value); }

    /// <summary>The pivot's place, seen from the parent's pivot.</summary>
    public Vector2 Position
    {
        get => AnchorPoint + offset;
        set => Offset = value - AnchorPoint;
    }

    public float X { get => Position.X; set => Position = new Vector2(value, Position.Y); }

    public float Y { get => Position.Y; set => Position = new Vector2(Position.X, value); }

    /// <summary>The pivot's place on the canvas, which all scenes and layers share.</summary>
    public Vector2 CanvasPosition
    {
        get => ToCanvas(Vector2.Zero);
        set => Position = (Owner?.Parent == null ? value : Owner.Parent.Box.FromCanvas(value)) - shift;
    }

    /// <summary>How the box is seen on the canvas, with all that its parents do to it.</summary>
    internal CanvasPose Pose
    {
        get
        {
            var pose = new CanvasPose(CanvasPosition, scale, Angle);
            for (var parent = Owner?.Parent?.Box; parent != null; parent = parent.Owner!.Parent?.Box)
            {
                pose = pose with { Scale = pose.Scale * parent.scale, Angle = pose.Angle + parent.Angle };
            }

            return pose;
        }
        set
        {
            var now = Pose;
            Angle += value.Angle - now.Angle;
            Scale *= now.Scale.X * now.Scale.Y == 0 ? Vector2.One : value.Scale / now.Scale;
            CanvasPosition = value.Place;
        }
    }

    /// <summary>Where one would touch it on the canvas.</summary>
    public Vector2 CanvasMiddle => ToCanvas(new Vector2(Rect.MidX, -Rect.MidY));

    /// <summary>False when it is turned so far that the player looks at its back.</summary>
    public bool ShowsFront
    {
        get
        {
            var origin = ToCanvas(Vector2.Zero);
            var (right, up) = (ToCanvas(Vector2.UnitX) - origin, ToCanvas(Vector2.UnitY) - origin);
            return right.X * up.Y >= right.Y * up.X;
        }
    }

    /// <summary>The rectangle as painters see it: y down, the pivot at the origin.</summary>
    public SKRect Rect
    {
        get
        {
            var size = Size;
            return SKRect.Create(-pivot.X * size.X, (pivot.Y - 1) * size.Y, size.X, size.Y);
        }
    }

    private Vector2 ParentSize => Owner?.Parent?.Box.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            var parent = Owner?.Parent?.Box;
            return parent == null
                ? Vector2.Zero
                : parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot);
        }
    }

    /// <summary>A rectangle as the pictures give it: from the parent's top left corner, y down.</summary>
    public static Box At(float x, float y, float width, float height) => new()
    {
        anchorMin = new Vector2(0, 1),
        anchorMax = new Vector2(0, 1),
        offset = new Vector2(x + width / 2, -y - height / 2),
        extra = new Vector2(width, height),
    };

    /// <summary>The same by its middle; a square when only one side is given.</summary>
    public static Box Around(SKPoint middle, float width, float? height = null) =>
        At(middle.X - width / 2, middle.Y - (height ?? width) / 2, width, height ?? width);

    /// <summary>In the parent's middle, moved by x and y (up).</summary>
    public static Box Sized(float width, float height, float x = 0, float y = 0) => new()
    {
        offset = new Vector2(x, y),
        extra = new Vector2(width, height),
    };

    /// <summary>Keeps its size, and its middle at an offset from one point of the parent, however that grows.</summary>
    public static Box Pinned(Vector2 anchor, Vector2 offset, Vector2 size) =>
        new() { anchorMin = anchor, anchorMax = anchor, offset = offset, extra = size };

    /// <summary>All of the parent but for these margins.</summary>
    public static Box Inset(float left, float top, float right, float bottom) => new()
    {
        anchorMin = Vector2.Zero,
        anchorMax = Vector2.One,
        offset = new Vector2(left - right, bottom - top) / 2,
        extra = -new Vector2(left + right, top + bottom),
    };

    /// <summary>All of the parent.</summary>
    public static Box Fill => Inset(0, 0, 0, 0);

    /// <summary>
    /// Stays where it is, but grows, scales and turns about another point of it: a fraction of the box from its lower
    /// left corner. (0.5, 1) lets a list grow downwards.
    /// </summary>
    public Box HeldAt(float x, float y)
    {
        var point = new Vector2(x, y);
        Offset += (point - pivot) * extra;
        Pivot = point;
        return this;
    }

    /// <summary>Has no size of its own: in a layout it is as large as what it shows.</summary>
    internal bool IsNatural { get; set; }

    /// <summary>A point of this box, seen from its pivot, on the canvas.</summary>
    public Vector2 ToCanvas(Vector2 point)
    {
        var mapped = CanvasMatrix().MapPoint(point.X, -point.Y);
        return new Vector2(mapped.X, -mapped.Y);
    }

    /// <summary>A point of the canvas, seen from this box's pivot.</summary>
    public Vector2 FromCanvas(Vector2 point)
    {
        if (!CanvasMatrix().TryInvert(out var inverse))
        {
            return Vector2.Zero;
        }

        var mapped = inverse.MapPoint(point.X, -point.Y);
        return new Vector2(mapped.X, -mapped.Y);
    }

    /// <summary>The rectangle that this box covers on the canvas, y up.</summary>
    public (Vector2 Min, Vector2 Max) CanvasBounds()
    {
        var mapped = CanvasMatrix().MapRect(Rect);
        return (new Vector2(mapped.Left, -mapped.Bottom), new Vector2(mapped.Right, -mapped.Top));
    }

    public bool CoversCanvasPoint(Vector2 point)
    {
        var inside = FromCanvas(point);
        return Rect.Contains(inside.X, -inside.Y);
    }

    /// <summary>Copies place, size, turn and scale.</summary>
    public void CopyFrom(Box other)
    {
        (anchorMin, anchorMax, pivot, offset, extra) =
            (other.anchorMin, other.anchorMax, other.pivot, other.offset, other.extra);
        (scale, turn, depth) = (other.scale, other.turn, other.depth);
        Owner?.Redraw();
    }

    internal SKMatrix CanvasMatrix()
    {
        var matrix = LocalMatrix();
        for (var parent = Owner?.Parent; parent != null; parent = parent.Parent)
        {
            matrix = Matrices.Join(parent.Box.LocalMatrix(), matrix);
        }

        return matrix;
    }

    internal SKMatrix LocalMatrix()
    {
        var place = Position + shift;
        return Matrices.Place(place.X, -place.Y, scale, turn);
    }

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (!field.Equals(value))
        {
            field = value;
            Owner?.Redraw();
        }
    }
}

internal readonly record struct CanvasPose(Vector2 Place, Vector2 Scale, float Angle);
