namespace Game.Widgets;

/// <summary>The time left in a dark pill with a clock, usually 44 high. It makes its box as wide as its words.</summary>
public sealed class CountdownChip : Chip
{
    /// <param name="term">Words around the time: "time_ends_in", "time_new_in", "time_left".</param>
    public CountdownChip(TimeBy clock, string? term = null)
    {
        Icon = "signs/clock-bold";
        Countdown = new Countdown(clock) { Text = Text, Term = term };
    }

    public Countdown Countdown { get; }

    protected override void Added()
    {
        base.Added();
        Object.Add(AsWideAsItsWords(Box));
        Object.Add(Countdown);
    }
}
