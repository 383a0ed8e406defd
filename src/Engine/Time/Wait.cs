using Base;

namespace Engine;

/// <summary>What a routine waits for; null waits for the next frame. One wait can be used again and again.</summary>
public abstract class Wait
{
    public static Wait Frame { get; } = new ForSeconds(0, false);

    /// <summary>Goes on after everything else of this frame, drawing order and layout included.</summary>
    public static Wait FrameEnd { get; } = new ForFrameEnd();

    /// <summary>Seconds of the game's time.</summary>
    public static Wait Seconds(float seconds) => new ForSeconds(seconds, false);

    /// <summary>Seconds that go on while the game is paused.</summary>
    public static Wait RealSeconds(float seconds) => new ForSeconds(seconds, true);

    public static Wait Until(Func<bool> condition) => new ForCondition(condition);

    public static Wait While(Func<bool> condition) => new ForCondition(() => !condition());

    /// <summary>Asked once a frame, from the frame after the wait began.</summary>
    protected internal abstract bool IsOver(WaitStart start);

    internal sealed class ForFrameEnd : Wait
    {
        protected internal override bool IsOver(WaitStart start) => true;
    }

    private sealed class ForSeconds(float seconds, bool real) : Wait
    {
        // Sixtieths add up with a rounding error that must not cost a frame.
        private const double Tolerance = 1e-4;

        protected internal override bool IsOver(WaitStart start) =>
            (real ? Clock.Current.RealTime - start.RealTime : Clock.Current.GameTime - start.GameTime)
            >= seconds - Tolerance;
    }

    private sealed class ForCondition(Func<bool> condition) : Wait
    {
        protected internal override bool IsOver(WaitStart start) => condition();
    }
}

/// <summary>When a wait began.</summary>
public readonly record struct WaitStart(double GameTime, double RealTime, long Frame)
{
    public static WaitStart Now => new(Clock.Current.GameTime, Clock.Current.RealTime, Clock.Current.Frame);
}
