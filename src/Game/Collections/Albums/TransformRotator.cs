/*
 * Turns Target about its upright axis with a sideways drag, and lets it run on when released.
 * Dragging sets both angle and speed; once the hand is off, Frame brakes the spin and then eases
 * the target to the nearest side.
 */
namespace KOV.Quintle.UI;

/// <summary>Lets a hand spin a thing about its upright axis. It slows down, and comes to rest facing the player.</summary>
public sealed class TransformRotator : Drawable, ITakesDrag
{
    // Degrees a second.
    private const float MostSpeed = 850;
    private const float SpeedAUnit = 60;
    /// <summary>
    /// Taken off at each Frame, not each second: from 850 it takes 73 frames to come down to
    /// RestingSpeed.
    /// </summary>
    private const float Braking = 10;
    private const float RestingSpeed = 120;

    private float speed;
    private bool isHeld;

    public required SceneObject Target { get; init; }

    private float Angle { get => Target.Box.Turn.Y; set => Target.Box.Turn = Target.Box.Turn with { Y = value }; }

    /// <summary>
    /// Leaves drags that are mainly vertical, or exactly diagonal, to others.
    /// </summary>
    bool ITakesDrag.WantsDrag(Vector2 towards) => Math.Abs(towards.X) > Math.Abs(towards.Y);

    void ITakesDrag.DragBegun(Pointer pointer) => isHeld = true;

    void ITakesDrag.Dragged(Pointer pointer)
    {
        speed = Math.Clamp(pointer.Moved.X * SpeedAUnit, -MostSpeed, MostSpeed);
        Angle += pointer.Moved.X * SpeedAUnit / Stage.StepsPerSecond;
    }

    void ITakesDrag.DragEnded(Pointer pointer) => isHeld = false;

    protected override void Frame()
    {
        if (isHeld)
        {
            // The drag alone moves the target while held; the last speed is kept for the release.
            return;
        }
        if (Math.Abs(speed) > RestingSpeed)
        {
            speed -= Math.Sign(speed) * Braking;
            Angle += speed * Clock.Current.FrameTime;
            return;
        }

        // Picks the nearest half turn, so either side may end in front: 200 goes to 180, 280 to
        // 360. A tenth of the way is covered each frame, 200 to 198 to 196.2, until less than 0.1
        // is left and it snaps.
        var facing = MathF.Round(Angle / 180) * 180;
        Angle = Math.Abs(facing - Angle) < 0.1f ? facing : float.Lerp(Angle, facing, 0.1f);
    }
}
