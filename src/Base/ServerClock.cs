namespace Base;

/// <summary>
/// The service's time, in whole milliseconds. Once it was heard it goes on by itself, whatever this machine's calendar is
/// set to meanwhile.
/// </summary>
public sealed class ServerClock
{
    private DateTime? startOfRealTime;

    public static ServerClock Current => World.Current.Get<ServerClock>();

    /// <summary>How far it was ahead of this machine's calendar at an earlier start, which has to do until it is heard.</summary>
    public TimeSpan Ahead { get; set; }

    public DateTime UtcNow => startOfRealTime + RealTime ?? OfCalendar;

    private static TimeSpan RealTime => TimeSpan.FromMilliseconds(Math.Round(Clock.Current.RealTime * 1000));

    private DateTime OfCalendar
    {
        get
        {
            var now = Clock.Current.UtcNow;
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerMillisecond)) + Ahead;
        }
    }

    /// <summary>The service has just told its time.</summary>
    public void Set(DateTime utcNow) => startOfRealTime = utcNow - RealTime;
}
