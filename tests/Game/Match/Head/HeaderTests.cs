/*
 * Drives the match head, made from the "Match/Head" template on a bare TestGame, without a running
 * match. Tests of the canvas call its methods in the order a match would need, with MatchModel set
 * up before BeginNewMatch where scores or a target matter. Time is moved on by Steps and Wait, so
 * counting and fading can be checked at chosen moments.
 */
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
        solo.SetTarget(200);
        solo.ShowPoints(180);
        solo.CountTo(230);
        var seen = new List<(int Points, bool IsReached)>();
        for (var frame = 0; frame < 40; frame++)
        {
            game.Steps();
            // Points and mark are noted in the same step, so a mark that comes early or late by
            // one frame fails the check below.
            seen.Add((solo.Shown, solo.Reached.Active));
        }

        Assert.All(seen, moment => Assert.Equal(moment.Points >= 200, moment.IsReached));
        // At least one value between start and target must be seen, or a jump straight to 230
        // would pass as counting.
        Assert.Contains(seen, moment => moment.Points is > 180 and < 200);
        Assert.Equal(230, solo.Shown);
    }

    [Fact]
    public void Alone_the_player_keeps_their_points_when_all_scores_are_drawn_anew()
    {
        var (canvas, board) = (head.Get<MainCanvasScript>()!, MatchModel.getInstance());
        board.scoreLines1.Add(new ScoreLineData(7));
        board.scoreLines1[0].SetNewWord("SUN", 30, 1);
        board.Setup([1], bonus: 100, timeRemaining: 0, timeLimit: 0, target: 200);
        canvas.BeginNewMatch(isMenuAvailable: true);
        canvas.UpdateScore(1, includeBonus: true, tickUp: false);
        // The second player's update comes last: if it wrote to the lone player's header, the 30
        // points of the word would be gone.
        canvas.UpdateScore(2, includeBonus: true, tickUp: false);
        Assert.Equal(30, canvas.Solo.Shown);
    }

    [Fact]
    public void On_the_way_to_a_target_the_face_comes_with_the_opening_too()
    {
        var canvas = head.Get<MainCanvasScript>()!;
        MatchModel.getInstance().Setup([1], bonus: 100, timeRemaining: 0, timeLimit: 0, target: 200);
        canvas.BeginNewMatch(isMenuAvailable: true);
        canvas.HideAvatars();
        Assert.False(canvas.Solo.Portrait.Object.Active);
        canvas.OnAvatarsPlaced();
        Assert.True(canvas.Solo.Portrait.Object.Active);
    }

    [Fact]
    public void The_opponent_thinks_for_a_moment_or_until_told()
    {
        var canvas = head.Get<MainCanvasScript>()!;
        var seconds = canvas.ShowOpponentThinking(isIndefinite: false);
        Assert.InRange(seconds, 1, 1.5f);
        // The bubble is looked at 0.05 seconds before the announced end and again 0.2 seconds
        // after it.
        game.Wait(seconds - 0.05f);
        Assert.True(canvas.OpponentThinkBubble.Object.Active);
        game.Wait(0.25f);
        Assert.False(canvas.OpponentThinkBubble.Object.Active);

        canvas.ShowOpponentThinking(isIndefinite: true);
        // Three seconds is twice the longest timed thinking of 1.5, so a bubble still there is
        // waiting for StopThinking.
        game.Wait(3);
        Assert.True(canvas.OpponentThinkBubble.Object.Active);
        canvas.StopThinking();
        game.Wait(0.2f);
        Assert.False(canvas.OpponentThinkBubble.Object.Active);
    }
}
