namespace Base;

/// <summary>The only source of time. The frame loop moves the game's time; tests move all of it.</summary>
public abstract class Clock
{
    public static Clock Current => World.Current.Find<Clock>() ?? SystemClock.Instance;

    /// <summary>Seconds of play since the start: stands still while the game is paused.</summary>
    public double GameTime { get; set; }

    /// <summary>Seconds of play between the last two frames.</summary>
    public float FrameTime { get; private set; }

    public long Frame { get; private set; }

    /// <summary>Seconds since the start that nothing stops or sets: a machine's sleep counts, too.</summary>
    public abstract double RealTime { get; }

    public abstract DateTime UtcNow { get; }

    public abstract TimeZoneInfo Zone { get; }

    public DateTime LocalNow => ToLocal(UtcNow);

    /// <summary>What this machine's wall clock shows at a moment given in UTC.</summary>
    public DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, Zone), DateTimeKind.Local);

    /// <summary>Called by the frame loop alone.</summary>
    public void NextFrame(float seconds)
    {
        FrameTime = seconds;
        GameTime += seconds;
        Frame++;
    }
}

/// <summary>The machine's own time.</summary>
public sealed class SystemClock : Clock
{
    internal static readonly SystemClock Instance = new();

    private readonly double start = Uptime.Seconds;

    public override double RealTime => Uptime.Seconds - start;

    public override DateTime UtcNow => DateTime.UtcNow;

    public override TimeZoneInfo Zone => TimeZoneInfo.Local;
}

/// <summary>A clock that moves only when told to.</summary>
public sealed class ManualClock(DateTime utcStart, TimeZoneInfo? zone = null) : Clock
{
    private TimeSpan passed;
    private TimeSpan shift;

    public override double RealTime => passed.TotalSeconds;

    public override DateTime UtcNow => DateTime.SpecifyKind(utcStart + passed + shift, DateTimeKind.Utc);

    public override TimeZoneInfo Zone { get; } = zone ?? TimeZoneInfo.Utc;

    public void Advance(double seconds) => passed += TimeSpan.FromSeconds(seconds);

    /// <summary>Sets the calendar, as a player can, without any time passing.</summary>
    public void SetUtc(DateTime utc) => shift = utc - utcStart - passed;
}
