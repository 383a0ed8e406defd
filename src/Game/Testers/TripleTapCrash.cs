using ServiceWrappers;

/// <summary>Three quick presses try out both ways to a crash report: the recorded exception and the one that nobody catches.</summary>
public sealed class TripleTapCrash : SceneComponent, ITakesPress
{
    private const double LongestPause = 0.3;

    private int taps;
    private double lastTap = double.NegativeInfinity;

    void ITakesPress.Pressed(Pointer pointer)
    {
        var now = Clock.Current.GameTime;
        taps = now > lastTap + LongestPause ? 1 : taps + 1;
        if (taps == 3)
        {
            taps = 0;
            Object.Punch(1.2f, 0.5f);
            CrashReportWrapper.LogException(new InvalidOperationException("Test log"));
            throw new InvalidOperationException("Test exception");
        }

        lastTap = now;
    }
}
