namespace Game.Widgets;

/// <summary>Shows how long it is until a moment, and tells when it has come.</summary>
public sealed class Countdown : SceneComponent
{
    private DateTime end = DateTime.MaxValue;
    private long shown = -1;

    public required Text Text { get; init; }

    /// <summary>How the time left is written.</summary>
    public Func<TimeSpan, string> Format { get; set; } = TimeUtil.GetTimeRemainingText;

    /// <summary>In UTC.</summary>
    public DateTime End
    {
        get => end;
        set
        {
            end = value;
            shown = -1;
            HasEnded = false;
        }
    }

    public TimeSpan Left => End <= Clock.Current.UtcNow ? TimeSpan.Zero : End - Clock.Current.UtcNow;

    public bool HasEnded { get; private set; }

    /// <summary>Raised once for each end that was set.</summary>
    public event Action? Ended;

    protected override void Frame()
    {
        // A part of a second still counts as one, so that zero is shown when it is over.
        var seconds = (long)Math.Ceiling(Left.TotalSeconds);
        if (End == DateTime.MaxValue || seconds == shown)
        {
            return;
        }

        shown = seconds;
        Text.Content = Format(TimeSpan.FromSeconds(seconds));
        if (seconds == 0 && !HasEnded)
        {
            HasEnded = true;
            Ended?.Invoke();
        }
    }
}
