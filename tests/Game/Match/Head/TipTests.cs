/*
 * Makes the "Match/Tips" template again and again and checks that six tips take turns before the
 * first returns, and that daily challenges show others. Show destroys each template after reading
 * its one active child, so the turn must be remembered outside it.
 */
using Engine;
using Global;

namespace Game.Tests.Match.Head;

public sealed class TipTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Tips_take_turns_and_daily_challenges_have_their_own()
    {
        var shown = Enumerable.Range(0, 7).Select(_ => Show()).ToList();
        Assert.Equal(6, shown.Distinct().Count());
        Assert.Equal(shown[0], shown[6]);

        GameModel.getInstance().InPlay = new(null, EventController.getInstance().DailyChallengeEventConfiguration);
        Assert.Contains(Show(), new[] { "ExactWords", "Streak", "Hints" });
        Assert.Empty(game.Errors);
    }

    private string Show()
    {
        var tips = Templates.Make("Match/Tips", game.Stage.Root)!;
        var name = Assert.Single(tips.Children, tip => tip.Active).Name;
        tips.Destroy();
        return name;
    }
}
