namespace Game.Widgets;

/// <summary>Scales its object along a curve while it is pressed, and back when it is let go.</summary>
public sealed class ButtonScaler : SceneComponent, ITakesPress
{
    private Tween? animation;
    private bool scaled;

    /// <summary>The scale at 1 is that at rest, the scale at 0 that of a pressed button.</summary>
    public Ease Curve { get; init; } = Ease.Through((0, 0.92f), (1, 1));

    public float Seconds { get; init; } = 1;

    public void Pressed(Pointer pointer)
    {
        scaled = true;
        Animate(part => 1 - part);
    }

    public void Released(Pointer pointer)
    {
        if (scaled)
        {
            scaled = false;
            Animate(part => part);
        }
    }

    protected override void Enable()
    {
        scaled = false;
        animation?.Stop();
        Scale(1);
    }

    private void Animate(Func<float, float> place)
    {
        animation?.Stop();
        Scale(place(0));
        animation = Object.Count(0, 1, Seconds, part => Scale(place(part)));
    }

    private void Scale(float place) => Box.Scale = new Vector2(Curve.At(place));
}
