/*
 * Checks what is laid over a match: the shortening of long names, the event calls in the opening
 * clips, and the queue of achievement notices. A TestGame is built for each test case and disposed
 * after it. The notice tests ask the MatchOverlayController for notices, then move the game's time
 * on and look at which TrackedStatNotification objects are alive and active.
 */
using Engine;

namespace Game.Tests.Match.Overlays;

public sealed class OverlayTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The limit is 16 characters: the first name just fits, the second has 17 and keeps 13 of them
    /// plus three dots, which makes 16 again.
    /// </summary>
    [Theory]
    [InlineData("sixteen letters!", "sixteen letters!")]
    [InlineData("seventeen letters", "seventeen let...")]
    public void Long_names_are_cut(string name, string shown) => Assert.Equal(shown, IntroScreen.Shorten(name));

    [Theory]
    [InlineData("IntroScreenDiagonal", 1)]
    [InlineData("TutorialIntro", 1)]
    [InlineData("EventIntro", 1)]
    [InlineData("JourneysIntro", 1)]
    [InlineData("DCIntro", 2)]
    public void An_opening_calls_the_match_once_its_scene_is_there(string name, float sceneComesAfter)
    {
        var clip = Templates.Make("Prefabs/MatchOverlays/" + name, game.Stage.Root)!.Get<IntroScreen>()!.Clips.Default!;
        string[] awaited = [nameof(IntroScreen.HideAvatars), nameof(IntroScreen.AvatarPlaced), nameof(IntroScreen.AnimationComplete)];
        var calls = clip.Events.Where(happening => awaited.Contains(happening.Handler)).ToList();

        Assert.Equal(awaited, calls.Select(happening => happening.Handler));
        // DCIntro may make its calls from 2.2 on, the others from 1.2, and a call within the last
        // 0.01 of the clip fails.
        Assert.All(calls, happening => Assert.InRange(happening.Time, sceneComesAfter + 0.2f, clip.Length - 0.01f));
    }

    [Fact]
    public void Goals_are_told_one_after_the_other()
    {
        var overlays = MatchOverlayController.Instance!;
        for (var value = 1; value <= 3; value++)
        {
            overlays.ShowTrackedStatNotification("achievement_matchesplayed", value - 1, value);
        }

        var told = Find.All<TrackedStatNotification>().ToList();
        game.Steps(3);
        Assert.Equal([true, false, false], told.Select(goal => goal.Root.Active));
        game.Wait(3);
        Assert.Equal([false, true, true], told.Select(goal => goal.Alive()));
        // The second notice is now on show, while the third still exists but waits inactive.
        Assert.Equal([true, false], told.Skip(1).Select(goal => goal.Root.Active));
        game.Wait(6);
        Assert.Empty(Find.All<TrackedStatNotification>());
    }

    [Fact]
    public void A_goal_is_not_told_once_its_reward_was_claimed()
    {
        MatchOverlayController.Instance!.ShowTrackedStatNotification("achievement_matchesplayed", 4, 5);
        // The claim falls between the request and the first step, so the waiting notice has to be
        // dropped rather than shown.
        StatsManager.Instance.IncrementLastLevelClaimed("achievement_matchesplayed", UserStateUtil.Data);
        game.Steps(3);
        Assert.Empty(Find.All<TrackedStatNotification>(inactive: true));
    }
}
