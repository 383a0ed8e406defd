namespace Game.Widgets;

/// <summary>Shows how long it is until a moment, and tells when it has come.</summary>
public sealed class Countdown(TimeBy clock) : SceneComponent
{
    private (long Seconds, string Language)? shown;

    /// <summary>Raised with the time left whenever it is written anew.</summary>
    public event Action<TimeSpan>? Ticked;

    /// <summary>Raised once for each end that was set.</summary>
    public event Action? Ended;

    public required Text Text { get; init; }

    /// <summary>How the time left is written.</summary>
    public Func<TimeSpan, string> Format { get; set; } = TimeUtil.GetTimeRemainingText;

    /// <summary>Words around the time, as in "Ends in {0}".</summary>
    public string? Term
    {
        get;
        set
        {
            field = value;
            shown = null;
        }
    }

    /// <summary>The largest date is no end, and shows nothing.</summary>
    public DateTime End
    {
        get;
        set
        {
            field = value;
            shown = null;
            HasEnded = false;
        }
    } = DateTime.MaxValue;

    public TimeSpan Left => End - Now is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public bool HasEnded { get; private set; }

    private DateTime Now => clock switch
    {
        TimeBy.Server => ServerClock.Current.UtcNow,

        // Clocks may change before the end, so this tells the time as they will then.
        TimeBy.Local => Clock.Current.UtcNow + Clock.Current.Zone.GetUtcOffset(DateTime.SpecifyKind(End, DateTimeKind.Unspecified)),
        _ => Clock.Current.UtcNow,
    };

    protected override void LateFrame()
    {
        // A part of a second still counts as one, so that zero is shown when it is over.
        var seconds = (long)Math.Ceiling(Left.TotalSeconds);
        if (End == DateTime.MaxValue || shown == (seconds, Texts.Current.Language))
        {
            return;
        }

        shown = (seconds, Texts.Current.Language);
        var left = TimeSpan.FromSeconds(seconds);
        var time = Format(left);
        Text.Content = Term == null ? time : Texts.Get(Term, time);
        Ticked?.Invoke(left);
        if (seconds == 0 && !HasEnded)
        {
            HasEnded = true;
            Ended?.Invoke();
        }
    }
}
