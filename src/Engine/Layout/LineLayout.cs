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
    private Place beside = Engine.Place.Middle;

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
            length += TakesRoom(parts[i], wish) ? LengthOf(wish) + Spacing : 0;
            breadth = Math.Max(breadth, BreadthOf(wish));
        }

        return Join(Math.Max(0, length - Spacing), breadth);
    }

    protected override void Place(IReadOnlyList<SceneObject> parts, Vector2 room)
    {
        var rest = LengthOf(room - Measure(parts, room.X));
        var words = rest < 0 ? WordsIn(parts) : 0;
        var shares = 0f;
        for (var i = 0; i < parts.Count; i++)
        {
            shares += parts[i].Get<LayoutPart>()?.Grows ?? 0;
        }

        var at = shares > 0 || words > 0 ? 0 : along switch { Engine.Place.Middle => rest / 2, Engine.Place.End => rest, _ => 0 };
        for (var i = 0; i < parts.Count; i++)
        {
            var wish = LayoutPart.Wish(parts[i], room.X);
            var length = LengthOf(wish);
            if (words > 0 && parts[i].Get<Text>() != null)
            {
                length += rest * length / words;
            }
            else if (shares > 0)
            {
                length += Math.Max(0, rest) * (parts[i].Get<LayoutPart>()?.Grows ?? 0) / shares;
            }
            else if (along == Engine.Place.Stretch)
            {
                length += rest / parts.Count;
            }

            var breadth = beside == Engine.Place.Stretch ? BreadthOf(room) : BreadthOf(wish);
            var free = BreadthOf(room) - breadth;
            var side = beside switch { Engine.Place.Middle => free / 2, Engine.Place.End => free, _ => 0 };
            var corner = Join(at, side);
            Put(parts[i], corner.X, corner.Y, Join(length, breadth));
            at += TakesRoom(parts[i], wish) ? length + Spacing : 0;
        }
    }

    /// <summary>An empty text leaves no gap.</summary>
    private bool TakesRoom(SceneObject part, Vector2 wish) => LengthOf(wish) > 0 || part.Get<LayoutPart>() is { Grows: > 0 };

    /// <summary>The length of all texts, which give way when there is too little room.</summary>
    private float WordsIn(IReadOnlyList<SceneObject> parts)
    {
        var length = 0f;
        for (var i = 0; across && i < parts.Count; i++)
        {
            length += parts[i].Get<Text>() != null ? LengthOf(LayoutPart.Wish(parts[i])) : 0;
        }

        return length;
    }

    private float LengthOf(Vector2 size) => across ? size.X : size.Y;

    private float BreadthOf(Vector2 size) => across ? size.Y : size.X;

    private Vector2 Join(float length, float breadth) => across ? new Vector2(length, breadth) : new Vector2(breadth, length);
}
