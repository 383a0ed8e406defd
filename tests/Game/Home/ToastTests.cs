/*
 * Checks the column of toasts in a TestGame: the order they stand in, when they wiggle and when
 * they leave. Each test makes its own game and TestToasts, shows toasts through groups such as
 * Right and ByDuration, then moves the game on by hand and looks at the result.
 */
using Engine;
using Game.Tests.Popups;

namespace Game.Tests.Home;

public sealed class ToastTests
{
    [Fact]
    public void Toasts_stand_by_their_kind_and_then_by_their_time()
    {
        using var game = new TestGame();
        var toasts = new TestToasts(game);
        toasts.Right.Show("2h", TimeSpan.FromHours(2));
        toasts.ByDuration.Show("3d", TimeSpan.FromHours(9), TimeSpan.FromDays(3));
        toasts.Right.Show("5h", TimeSpan.FromHours(5));
        toasts.First.Show("first", null);
        toasts.ByDuration.Show("7d", TimeSpan.FromHours(1), TimeSpan.FromDays(7));

        // The order shown differs from the order of the calls. In ByDuration the 7-day toast
        // stands above the 3-day one although its first time is only 1 hour against 9.
        Assert.Equal(["first", "7d", "3d", "5h", "2h"], toasts.Column.FindAll<ToastControllerBase>().Select(toast => toast.SourceId));
    }

    [Fact]
    public void A_toast_wiggles_only_while_somebody_is_there()
    {
        using var game = new TestGame();
        var toast = new TestToasts(game).Right.Show("2h", TimeSpan.FromHours(2));
        game.Wait(8);
        Assert.False(Wiggles(isThere: false));
        Assert.True(Wiggles(isThere: true));

        // Looks for up to 200 steps of 0.1 seconds, so 20 seconds at most, and stops at the first
        // wiggle. The absent case has to run first, before anything has called Wake.
        bool Wiggles(bool isThere) => Enumerable.Range(0, 200).Any(_ =>
        {
            if (isThere)
            {
                Stage.Current.Liveliness.Wake();
            }

            game.Wait(0.1f);
            return Math.Abs(toast.Box.Angle) > 1;
        });
    }

    [Fact]
    public void A_toast_goes_at_its_end_and_one_without_an_end_stays()
    {
        using var game = new TestGame();
        var toasts = new TestToasts(game);
        var (ending, endless) = (toasts.Right.Show("ends", TimeSpan.FromSeconds(10.2)), toasts.Right.Show("stays", null));
        game.Steps();
        // The label reads more than the 10.2 seconds given, and the toast keeps to it: still there
        // after 10.9 seconds, gone after 12.2.
        Assert.Equal("12s", ending.Parts.TimerText!.Content);
        game.Wait(10.9f);
        Assert.Equal(2, toasts.Right.GetAllToasts().Count);
        game.Wait(1.3f);

        Assert.Equal((1, false), (ending.Expiries, ending.Alive()));
        Assert.Equal([endless], toasts.Right.GetAllToasts());
        Assert.False(endless.Parts.Timer.Active);
    }
}
