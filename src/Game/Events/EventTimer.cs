/// <summary>The time that an event has left, by the service's clock. In the last ten minutes its pill turns red and pulses.</summary>
public sealed class EventTimer : SceneComponent
{
    public static readonly TimeSpan LastMinutes = TimeSpan.FromMinutes(10);

    private static readonly Clip Flash = new("EventTimeFlash", 1, loops: true)
    {
        ClipTrack.Scale("", (0, 1), (0.5f, 1.06f, Ease.InOutSine), (1, 1, Ease.InOutSine)),
    };

    private readonly ClipPlayer player = new(Flash);

    /// <summary>The last minutes have begun, or a later end was set.</summary>
    public event Action? HurryChanged;

    /// <summary>Takes the end, and tells when it has come.</summary>
    public required Countdown Countdown { get; init; }

    /// <summary>Null where the time stands as plain words.</summary>
    public Chip? Pill { get; init; }

    /// <summary>The pill's colours until the last minutes.</summary>
    public ChipKind Calm
    {
        get;
        set
        {
            field = value;
            Pill?.Kind = IsEndingSoon ? ChipKind.Alert : value;
        }
    } = ChipKind.Info;

    public bool IsEndingSoon { get; private set; }

    /// <summary>The pill, 44 high. It grows with its words from where its box is held.</summary>
    /// <param name="prefix">The term of the words before the time, as "event_ends_in".</param>
    public static EventTimer Make(Box box, string? prefix = null)
    {
        var pill = new CountdownChip(TimeBy.Server);
        pill.Countdown.Format = Following(prefix);
        var timer = new EventTimer { Countdown = pill.Countdown, Pill = pill };
        _ = new SceneObject("Time", box) { pill, timer };
        return timer;
    }

    /// <summary>Writes a time after the words of a term.</summary>
    public static Func<TimeSpan, string> Following(string? prefix) =>
        left => (prefix == null ? "" : Texts.Get(prefix) + " ") + TimeUtil.GetTimeRemainingText(left);

    protected override void Added() => Object.Add(player);

    protected override void Frame()
    {
        if (IsEndingSoon == Countdown.Left <= LastMinutes)
        {
            return;
        }

        IsEndingSoon = !IsEndingSoon;
        Pill?.Kind = IsEndingSoon ? ChipKind.Alert : Calm;
        if (IsEndingSoon && Pill != null)
        {
            player.Play(Flash);
        }
        else
        {
            player.Stop();
            Box.Scale = Vector2.One;
        }

        HurryChanged?.Invoke();
    }
}
