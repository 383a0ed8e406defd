namespace Engine;

/// <summary>Decides how many steps of a sixtieth of a second are due, so that the game runs alike on every monitor.</summary>
internal sealed class StepTimer
{
    private const double Step = 1.0 / Stage.StepsPerSecond;

    // On a monitor near 60 Hz each refresh is one step; without this, two clocks that drift would make it stutter.
    private const double Near = 0.002;
    private const int Most = 4;

    private double last = double.NaN;
    private double owed;

    /// <summary>Seconds until the next step is due.</summary>
    public double Wait(double now) => double.IsNaN(last) ? 0 : Math.Max(0, Step - owed - (now - last));

    public int Due(double now)
    {
        var passed = double.IsNaN(last) ? Step : now - last;
        last = now;
        owed += Math.Abs(passed - Step) < Near ? Step : passed;
        var steps = (int)(owed / Step + 1e-6);
        owed = steps > Most ? 0 : owed - steps * Step;
        return Math.Min(steps, Most);
    }

    /// <summary>Forgets the time that went by, as after a pause.</summary>
    public void Reset()
    {
        last = double.NaN;
        owed = 0;
    }
}
