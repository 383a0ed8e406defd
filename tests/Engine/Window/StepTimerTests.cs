/*
 * Feeds a StepTimer with the times of screen refreshes and checks how many game steps it asks for.
 */
namespace Engine.Tests.Windows;

public class StepTimerTests
{
    [Theory]
    [InlineData(60, 60)]
    [InlineData(59.94, 60)]
    [InlineData(144, 60)]
    [InlineData(30, 60)]
    [InlineData(58.8, 60)]
    [InlineData(10, 40)]
    public void The_game_runs_at_sixty_steps_a_second_unless_the_machine_is_far_too_slow(double refreshes, int expected)
    {
        var timer = new StepTimer();
        const int seconds = 20;
        // At 10 refreshes a second the timer gives at most four steps each, hence 40.
        var steps = Enumerable.Range(0, (int)(seconds * refreshes)).Sum(refresh => timer.Due(refresh / refreshes));
        Assert.InRange(steps, seconds * expected - 3, seconds * expected + 3);
    }

    [Fact]
    public void A_monitor_of_about_sixty_refreshes_gets_one_step_each()
    {
        var timer = new StepTimer();
        var jitter = new Random(1);
        // Each refresh comes up to a fifth late, with a fixed seed to keep runs alike.
        var steps = Enumerable.Range(0, 600).Select(refresh => timer.Due((refresh + jitter.NextDouble() * 0.2) / 60)).ToArray();
        Assert.All(steps, due => Assert.Equal(1, due));
    }
}
