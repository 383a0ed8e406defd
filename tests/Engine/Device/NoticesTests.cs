/*
 * Checks when planned notices move from Planned to Shown, and that Withdraw works on both. The
 * world's clock is replaced by a manual one, so Pass can advance it and then call Step, which does
 * the moving.
 */
using Base;

namespace Engine.Tests.Device;

public sealed class NoticesTests : IDisposable
{
    private readonly World world = new World().Enter();
    private readonly ManualClock clock = new(new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc));

    public NoticesTests() => world.Set<Clock>(clock);

    public void Dispose() => world.Dispose();

    [Fact]
    public void Notices_appear_when_they_are_due_and_can_be_taken_back()
    {
        var notices = Notices.Current;
        var soon = notices.Plan("Gift", "Yours", clock.UtcNow.AddMinutes(2), "DailyReward");
        var never = notices.Plan("Event", "Starts", clock.UtcNow.AddMinutes(3), "Events");
        notices.Plan("Come back", "We miss you", clock.UtcNow.AddDays(3), "ReturnReminder");
        notices.Withdraw(never);

        Pass(60);
        Assert.Empty(notices.Shown);
        // Now 660 seconds have passed: beyond the 120 of the gift and the 180 of the withdrawn
        // event, but far from three days.
        Pass(600);
        Assert.Equal(soon, Assert.Single(notices.Shown).Id);
        notices.Withdraw(soon);
        Assert.Empty(notices.Shown);
        Assert.Equal("Come back", Assert.Single(notices.Planned).Title);
    }

    private void Pass(double seconds)
    {
        clock.Advance(seconds);
        Notices.Current.Step();
    }
}
