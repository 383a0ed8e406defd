using System.Numerics;

namespace Engine;

/// <summary>Where things lie in a room that is larger than they are.</summary>
public enum Place
{
    Start,
    Middle,
    End,

    /// <summary>They become as large as the room.</summary>
    Stretch,
}

/// <summary>Children beside each other, from left to right.</summary>
public sealed class Row() : LineLayout(across: true);

/// <summary>Children below each other, from the top.</summary>
public sealed class Column() : LineLayout(across: false);

public abstract class LineLayout(bool across) : Layout
{
    private Place along;
    private Place beside = Place.Middle;

    /// <summary>Where the whole line lies when there is room left.</summary>
    public Place Along { get => along; set => Set(ref along, value); }

    /// <summary>Where each child lies across the line.</summary>
    public Place Beside { get => beside; set => Set(ref beside, value); }

    protected override Vector2 Measure(IReadOnlyList<SceneObject> parts, float room)
    {
        var length = 0f;
        var breadth = 0f;
        for (var i = 0; i < parts.Count; i++)
        {
            var wish = LayoutPart.Wish(parts[i], room);
            length += TakesRoom(parts[i], wish) ? (length > 0 ? Gap(parts[i]) : 0) + LengthOf(wish) + Spacing : 0;
            breadth = Math.Max(breadth, BreadthOf(wish));
        }

        return Join(Math.Max(0, length - Spacing), breadth);
    }

    protected override void Arrange(IReadOnlyList<SceneObject> parts, Vector2 room)
    {
        var rest = LengthOf(room - Measure(parts, room.X));
        var shares = 0f;
        for (var i = 0; i < parts.Count; i++)
        {
            shares += Share(parts[i], rest);
        }

        var at = shares > 0 ? 0 : Before(rest, along);
        var first = at;
        for (var i = 0; i < parts.Count; i++)
        {
            var wish = LayoutPart.Wish(parts[i], room.X);
            var length = LengthOf(wish) + (shares > 0 ? rest * Share(parts[i], rest) / shares : 0);
            var breadth = beside == Place.Stretch ? BreadthOf(room) : BreadthOf(wish);
            at += at > first && TakesRoom(parts[i], wish) ? Gap(parts[i]) : 0;
            var corner = Join(at, Before(BreadthOf(room) - breadth, beside));
            Put(parts[i], corner.X, corner.Y, Join(length, breadth));
            at += TakesRoom(parts[i], wish) ? length + Spacing : 0;
        }
    }

    private static float Gap(SceneObject part) => part.Get<LayoutPart>()?.GapBefore ?? 0;

    private static float Before(float free, Place place) => place switch
    {
        Place.Middle => free / 2,
        Place.End => free,
        _ => 0,
    };

    /// <summary>An empty text leaves no gap.</summary>
    private bool TakesRoom(SceneObject part, Vector2 wish) => LengthOf(wish) > 0 || part.Get<LayoutPart>() is { Grows: > 0 };

    /// <summary>How much of the room that is left, or missing, a part takes. Only words can give way.</summary>
    private float Share(SceneObject part, float rest) =>
        rest >= 0 ? (along == Place.Stretch ? 1 : part.Get<LayoutPart>()?.Grows ?? 0)
        : across && part.Get<Text>() != null ? LengthOf(LayoutPart.Wish(part))
        : 0;

    private float LengthOf(Vector2 size) => across ? size.X : size.Y;

    private float BreadthOf(Vector2 size) => across ? size.Y : size.X;

    private Vector2 Join(float length, float breadth) => across ? new Vector2(length, breadth) : new Vector2(breadth, length);
}
