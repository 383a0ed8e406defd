using Base;

namespace Engine;

/// <summary>
/// Movements that would go on for ever come to rest some seconds after the player last did something, and wake with the
/// pointer or a key: a window that is left alone costs nothing. Looping clips and streams of particles obey by
/// themselves; anything else that moves idly takes its time from <see cref="FrameTime"/>.
/// </summary>
public sealed class Liveliness
{
    private const float Awake = 6;
    private const float FallingAsleep = 1;
    private const float Waking = 0.3f;

    private float leftAlone;

    /// <summary>1 while the player is there, 0 at rest; it glides between them.</summary>
    public float Pace { get; private set; } = 1;

    public bool IsAwake => leftAlone < Awake;

    /// <summary>The seconds of this step as an idle movement feels them.</summary>
    public float FrameTime => Clock.Current.FrameTime * Pace;

    /// <summary>There is something new to see, or somebody to see it.</summary>
    public void Wake() => leftAlone = 0;

    internal void Step()
    {
        const float step = 1f / Stage.StepsPerSecond;
        leftAlone += step;
        Pace = Math.Clamp(Pace + (IsAwake ? step / Waking : -step / FallingAsleep), 0, 1);
    }
}
