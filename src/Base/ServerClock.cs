namespace Base;

/// <summary>The service's time, known by how far it is ahead of this machine's.</summary>
public sealed class ServerClock
{
    public static ServerClock Current => World.Current.Get<ServerClock>();

    /// <summary>Zero until somebody knows better.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>In whole milliseconds.</summary>
    public DateTime UtcNow
    {
        get
        {
            var now = Clock.Current.UtcNow;
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerMillisecond)) + Ahead;
        }
    }
}
