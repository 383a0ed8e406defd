using Base;

namespace Journeys;

/// <summary>Games without windows, the clock in the test's hand: a match takes a second or two.</summary>
public sealed class QuickTable(ManualClock time) : Table(time)
{
    public QuickTable() : this(new ManualClock(new DateTime(2026, 6, 15, 10, 0, 0, DateTimeKind.Utc)))
    {
    }

    public override void Skip(TimeSpan span) => time.Advance(span.TotalSeconds);

    public override void SetCalendar(TimeSpan by) => time.SetUtc(time.UtcNow + by);

    protected override Player Open(string name, string dataFolder) => new HeadlessPlayer(this, name, dataFolder, time);

    protected override void Pass() => time.Advance(1.0 / Engine.Stage.StepsPerSecond);
}
