namespace Engine;

/// <summary>Decides how many steps of a sixtieth of a second are due, so that the game runs alike on every monitor.</summary>
internal sealed class StepTimer
{
    private const double Step = 1.0 / Stage.StepsPerSecond;

    // A step may come this much early, so that each refresh of a monitor near 60 Hz gets exactly one. What was taken
    // early is owed back, so the game's time never runs away from the real one.
    private const double Early = Step / 4;
    private const int Most = 4;

    private double last = double.NaN;
    private double owed;

    /// <summary>Seconds until so many steps are due.</summary>
    public double Wait(double now, int steps = 1) =>
        double.IsNaN(last) ? 0 : Math.Max(0, steps * Step - owed - (now - last));

    public int Due(double now)
    {
        owed += double.IsNaN(last) ? Step : now - last;
        last = now;
        var steps = (int)((owed + Early) / Step);
        if (steps > Most)
        {
            // Too slow a machine plays slower, rather than falling behind ever more.
            owed = 0;
            return Most;
        }

        owed -= steps * Step;
        return steps;
    }

    /// <summary>Forgets the time that went by, as after a pause.</summary>
    public void Reset()
    {
        last = double.NaN;
        owed = 0;
    }
}
