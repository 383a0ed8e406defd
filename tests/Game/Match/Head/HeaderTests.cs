using Engine;
using MatchMain;

namespace Game.Tests.Match.Head;

public sealed class HeaderTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly SceneObject head;

    public HeaderTests() => head = Templates.Make("Match/Head", game.Stage.Root)!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_target_is_reached_while_the_points_count_up()
    {
        var solo = head.Find<SoloHeader>()!;
        solo.Show("Robin", 180, 200);
        solo.ShowPoints(230, tickUp: true);
        var seen = new List<(int Points, bool IsReached)>();
        for (var frame = 0; frame < 40; frame++)
        {
            game.Steps();
            seen.Add((solo.Shown, solo.Reached.Active));
        }

        Assert.All(seen, moment => Assert.Equal(moment.Points >= 200, moment.IsReached));
        Assert.Contains(seen, moment => moment.Points is > 180 and < 200);
        Assert.Equal(230, solo.Shown);
    }

    [Fact]
    public void The_opponent_thinks_for_a_moment_or_until_told()
    {
        var canvas = head.Get<MainCanvasScript>()!;
        var seconds = canvas.ShowOpponentThinking(isIndefinite: false);
        Assert.InRange(seconds, 1, 1.5f);
        game.Wait(seconds - 0.05f);
        Assert.True(canvas.OpponentThinkBubble.Object.Active);
        game.Wait(0.25f);
        Assert.False(canvas.OpponentThinkBubble.Object.Active);

        canvas.ShowOpponentThinking(isIndefinite: true);
        game.Wait(3);
        Assert.True(canvas.OpponentThinkBubble.Object.Active);
        canvas.StopThinking();
        game.Wait(0.2f);
        Assert.False(canvas.OpponentThinkBubble.Object.Active);
    }
}
