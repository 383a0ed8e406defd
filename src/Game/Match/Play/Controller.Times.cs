namespace MatchMain;

/// <summary>Measures how long the match is played and keeps its clock with it.</summary>
public sealed partial class Controller
{
    private float timePassed;
    private float timeBooked;

    protected override void Frame() => timePassed += Clock.Current.FrameTime;

    protected override void Enable() => timePassed = timeBooked = 0;

    protected override void Paused(bool paused) => BookVisit();

    protected override void Quitting() => BookVisit();

    /// <summary>Adds what has passed since the last time, so it may be called as often as one likes.</summary>
    private void UpdateMatchTimes()
    {
        report.CumulativeMatchTime += timePassed - timeBooked;
        report.MatchTime = timeBooked = timePassed;
        Save();
    }

    private void BookVisit()
    {
        if (report != null)
        {
            UpdateMatchTimes();
            timePassed = timeBooked = 0;
        }
    }
}
