using System.Numerics;
using Base;

namespace Engine;

/// <summary>
/// Moves its content with a drag or the mouse wheel. It goes on for a while when it is let go, and springs back from
/// beyond its ends. Give the same object a <see cref="Mask"/> to cut off what sticks out.
/// </summary>
public sealed class ScrollView : Drawable, ITakesDrag, ITakesWheel
{
    private const float WheelLine = 90;
    private const float StopsBelow = 8;
    private const float RevealMargin = 20;

    // What is left of the speed after a second.
    private const float Slowing = 0.135f;
    private const float SpringSeconds = 0.1f;

    private readonly Queue<(double Time, Vector2 Place)> trail = new();
    private Vector2 held;
    private Vector2 last = new(float.NaN);
    private Vector2 wheelTarget;
    private bool isRolling;

    /// <summary>What is moved: a child of this object. Where it lies when nothing has been scrolled, its upper left corners meet.</summary>
    public required SceneObject Content
    {
        get;
        init
        {
            field = value;
            if (value.Box.Pivot == new Vector2(0.5f))
            {
                // What comes later lengthens a list at its end, and the player goes on reading.
                value.Box.HeldAt(0, 1);
            }
        }
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Also while this is off, code can move the content.</summary>
    public bool TakesDrags { get; set; } = true;

    /// <summary>Raised once a step in which the content has moved.</summary>
    public event Action<Vector2>? Moved;

    /// <summary>How far the content has been scrolled to the right and down, in units.</summary>
    public Vector2 Scrolled
    {
        get
        {
            var (box, room) = (Content.Box, Box.Rect);
            var place = box.Rect;
            return new Vector2(room.Left - place.Left - box.X, box.Y - place.Top + room.Top);
        }
        set
        {
            var moved = value - Scrolled;
            Content.Box.Position += new Vector2(-moved.X, moved.Y);
        }
    }

    /// <summary>The same from 0 to 1: x from the left to the right end, y from the lower to the upper one.</summary>
    public Vector2 NormalisedPosition
    {
        get
        {
            var (range, scrolled) = (Range, Scrolled);
            return new Vector2(range.X > 0 ? scrolled.X / range.X : 0, range.Y > 0 ? 1 - scrolled.Y / range.Y : 1);
        }
        set => Scrolled = new Vector2(value.X, 1 - value.Y) * Range;
    }

    /// <summary>Units a second, to the right and down.</summary>
    public Vector2 Speed { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>How far it can be scrolled.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Box.Size - Box.Size);

    public void StopMoving()
    {
        Speed = Vector2.Zero;
        isRolling = false;
    }

    /// <summary>Scrolls no farther than needed to show a part of the content whole.</summary>
    public void Reveal(SceneObject part)
    {
        var (low, high) = part.Box.CanvasBounds();
        var (start, end) = (Box.FromCanvas(new Vector2(low.X, high.Y)), Box.FromCanvas(new Vector2(high.X, low.Y)));
        var room = Box.Rect;
        var over = new Vector2(
            Beyond(start.X - room.Left, end.X - room.Right),
            Beyond(-start.Y - room.Top, -end.Y - room.Bottom));
        StopMoving();
        Scrolled = Vector2.Clamp(Scrolled + over, Vector2.Zero, Range);
    }

    bool ITakesDrag.WantsDrag(Vector2 towards) =>
        TakesDrags && (Horizontal && Vertical || (Math.Abs(towards.X) > Math.Abs(towards.Y) ? Horizontal : Vertical));

    void ITakesDrag.DragBegun(Pointer pointer)
    {
        IsDragging = TakesDrags;
        StopMoving();
        held = Scrolled;
        trail.Clear();
    }

    void ITakesDrag.Dragged(Pointer pointer)
    {
        if (!IsDragging)
        {
            return;
        }

        var moved = Box.FromCanvas(pointer.Place - pointer.Moved) - Box.FromCanvas(pointer.Place);
        held += Free(new Vector2(moved.X, -moved.Y));
        Scrolled = Resisted(held);
        trail.Enqueue((Clock.Current.GameTime, held));
    }

    void ITakesDrag.DragEnded(Pointer pointer)
    {
        if (IsDragging)
        {
            IsDragging = false;
            Speed = ThrowSpeed();
        }
    }

    /// <summary>A row that has come to its end leaves the wheel to the list that it lies in.</summary>
    bool ITakesWheel.WantsWheel(Vector2 lines) => TakesDrags && Range != Vector2.Zero
        && (Vertical || (Horizontal && (lines.X != 0 || (lines.Y < 0 ? Scrolled.X < Range.X - 1 : Scrolled.X > 1))));

    void ITakesWheel.Scrolled(Vector2 lines)
    {
        // A wheel has one axis: it also moves what only goes sideways.
        var by = Vertical ? new Vector2(lines.X, -lines.Y) : new Vector2(lines.X == 0 ? -lines.Y : lines.X, 0);
        wheelTarget = Vector2.Clamp((isRolling ? wheelTarget : Scrolled) + Free(by * WheelLine), Vector2.Zero, Range);
        Speed = Vector2.Zero;
        isRolling = true;
    }

    protected internal override void Disable()
    {
        IsDragging = false;
        StopMoving();
    }

    protected internal override void LateFrame()
    {
        var isHeld = Stage.Input.IsDown && Box.CoversCanvasPoint(Stage.Input.Place);
        if (isHeld && Stage.Input.PressedNow && (isRolling || Speed.Length() > 60))
        {
            // The finger that stops a moving list doesn't mean the row below it.
            StopMoving();
            Stage.Input.ForgetClick();
        }
        else if (!IsDragging && !isHeld)
        {
            Glide(Clock.Current.FrameTime);
        }

        var now = Scrolled;
        if (now != last)
        {
            var isFirst = float.IsNaN(last.X);
            last = now;
            if (!isFirst)
            {
                Moved?.Invoke(NormalisedPosition);
            }
        }
    }

    private static float Beyond(float before, float after) =>
        before < RevealMargin ? before - RevealMargin
        : after > -RevealMargin ? Math.Min(after + RevealMargin, before - RevealMargin)
        : 0;

    private void Glide(float seconds)
    {
        var here = Scrolled;
        var inside = Vector2.Clamp(here, Vector2.Zero, Range);
        if (isRolling)
        {
            var rest = wheelTarget - here;
            isRolling = rest.Length() > 0.5f;
            Scrolled = isRolling ? here + rest * 0.25f : wheelTarget;
            return;
        }

        if (here == inside && Speed == Vector2.Zero)
        {
            return;
        }

        Speed = Free(Speed) * MathF.Pow(Slowing, seconds);
        var beyond = here - inside;
        if (beyond != Vector2.Zero)
        {
            // Back to the end without swinging; what is left of the throw dies quickly out there.
            Speed *= MathF.Exp(-seconds / SpringSeconds * 2);
            here -= beyond * (1 - MathF.Exp(-seconds / SpringSeconds));
            here = Near(here, inside);
        }

        if (Speed.Length() < StopsBelow)
        {
            Speed = Vector2.Zero;
        }

        Scrolled = here + Speed * seconds;
    }

    private static Vector2 Near(Vector2 here, Vector2 goal) => Vector2.Distance(here, goal) < 0.3f ? goal : here;

    /// <summary>The speed of the hand in its last tenth of a second.</summary>
    private Vector2 ThrowSpeed()
    {
        var now = Clock.Current.GameTime;
        while (trail.Count > 0 && now - trail.Peek().Time > 0.1)
        {
            trail.Dequeue();
        }

        return trail.Count < 2 ? Vector2.Zero : Free((held - trail.Peek().Place) / Math.Max(1f / 60, (float)(now - trail.Peek().Time)));
    }

    private Vector2 Free(Vector2 movement) => new(Horizontal ? movement.X : 0, Vertical ? movement.Y : 0);

    /// <summary>Beyond the ends the content follows the hand less and less.</summary>
    private Vector2 Resisted(Vector2 place)
    {
        var inside = Vector2.Clamp(place, Vector2.Zero, Range);
        var size = Box.Size;
        return inside + new Vector2(Resist(place.X - inside.X, size.X), Resist(place.Y - inside.Y, size.Y));

        static float Resist(float beyond, float room) =>
            Math.Sign(beyond) * (1 - 1 / (Math.Abs(beyond) * 0.55f / Math.Max(1, room) + 1)) * room;
    }
}
