using Base;

namespace BrastelApi;

/// <summary>When a login that failed is tried again: soon at first, then less and less often.</summary>
internal sealed class LoginRetry
{
    private const double ShortestPause = 0.5;
    private const double LongestPause = 60;

    private Action? attempt;
    private double due = double.NegativeInfinity;
    private double pause;

    public void Plan(Action next)
    {
        // A login that holds only for a moment is no reason to hurry again.
        var now = Clock.Current.RealTime;
        pause = now > due + LongestPause ? ShortestPause : Math.Min(2 * pause, LongestPause);
        (attempt, due) = (next, now + pause);
    }

    public void Cancel() => attempt = null;

    public void Update()
    {
        if (attempt is { } next && Clock.Current.RealTime >= due)
        {
            attempt = null;
            next();
        }
    }
}
