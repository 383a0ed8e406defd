/*
 * Checks how scene objects are shown and hidden through CustomActivate, with no activator and with
 * several kinds of them. Time passes in a TestGame: a test asks for a change, lets game.Wait run
 * to just before or after a moment that matters, and compares what is seen with the answers
 * counted in calls. xUnit makes a new instance for each case, so game and counter start afresh.
 */
using Engine;
using LuneroCommon;

namespace Game.Tests;

public sealed class ActivatorTests : IDisposable
{
    private static readonly Clip Come = new("Come", 0.5f) { ClipTrack.Opacity("", (0, 0), (0.5f, 1)) };
    private static readonly Clip Stay = new("Stay", 1, loops: true);
    private static readonly Clip Go = new("Go", 0.5f) { ClipTrack.Opacity("", (0, 1), (0.5f, 0)) };

    private readonly TestGame game = new();
    /// <summary>
    /// Answers that must not come add 100, so they cannot be mistaken for a right one.
    /// </summary>
    private int calls;

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_object_without_an_animation_is_switched_at_once()
    {
        var scene = new SceneObject("Plain");
        game.Stage.Root.Add(scene);
        scene.CustomActivate(false, callback: () => calls += scene.Active ? 100 : 1);
        // With nothing to play, the delay of 3 is not waited for: both answers come before Wait is
        // ever called, and each finds the new state in place.
        scene.CustomActivate(true, 3, () => calls += scene.IsActivated() ? 1 : 100);
        Assert.Equal(2, calls);
    }

    /// <summary>
    /// Coming starts at begun and takes the 0.5 s of Come until done. In the third row the usual
    /// 0.2 wins over the 0.4 of the call.
    /// </summary>
    [Theory]
    [InlineData("animator", 0, 0.4, 0.9)]
    [InlineData("clips", 0, 0.4, 0.9)]
    [InlineData("clips", 0.2, 0.2, 0.7)]
    [InlineData("parts", 0.2, 0.4, 0.9)]
    [InlineData("owl", 0.2, 0.4, 0.9)]
    public void An_object_waits_unseen_comes_stays_and_goes(string kind, float usual, float begun, float done)
    {
        var player = new ClipPlayer(Come, Stay, Go);
        var clips = new ActivatorClips(player, Come, Stay, Go) { DefaultDelay = usual };
        var animator = new Animator { Player = player, Showing = Come, Hiding = Go };
        CustomActivator activator = kind switch
        {
            "animator" => new AnimatedActivator { Animator = animator, DefaultDelay = usual },
            "clips" => new AnimationActivator(clips) { DefaultDelay = usual, DontMessWithColliders = false },
            "parts" => new AnimationActivatorMulti(clips),
            _ => new OwlAnimationActivator(clips) { DefaultDelay = usual },
        };
        var area = new Area { Enabled = false };
        var scene = new SceneObject("Panel") { activator, player, area };
        if (kind == "animator")
        {
            scene.Add(animator);
        }

        scene.Active = false;
        game.Stage.Root.Add(scene);

        scene.CustomActivate(true, 0.4f, () => calls++);
        // For 0.4 and 0.9 the looks fall at 0.35, 0.8 and 1.0 s.
        game.Wait(begun - 0.05f);
        Assert.Equal((0f, false), (scene.Opacity, area.Enabled));
        game.Wait(done - begun - 0.05f);
        Assert.Equal((0, true, true), (calls, scene.IsActivated(), area.Enabled));
        game.Wait(0.2f);
        Assert.Equal((1, 1f), (calls, scene.Opacity));

        scene.CustomActivate(false, callback: () => calls++);
        game.Wait(0.45f);
        // Go lasts 0.5 s, so at 0.45 s the object is still active to be seen fading, yet already
        // counts as hidden.
        Assert.Equal((1, false, true, false), (calls, scene.IsActivated(), scene.Active, area.Enabled));
        game.Wait(0.2f);
        Assert.Equal((2, false), (calls, scene.Active));
    }

    [Fact]
    public void Hiding_calls_off_what_was_to_be_shown()
    {
        var player = new ClipPlayer();
        var scene = new SceneObject("Panel") { player, new AnimationActivator(new ActivatorClips(player, Come, null, Go)) };
        game.Stage.Root.Add(scene);
        scene.CustomActivate(true, 1, () => calls += 100);
        scene.CustomActivate(false, callback: () => calls++);
        scene.CustomActivate(false, callback: () => calls += 100);
        // Outlasts the delay of 1 s and the clip, so a showing that was still pending would be
        // noticed.
        game.Wait(3);
        Assert.Equal((1, false), (calls, scene.Active));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void Parts_come_one_by_one(bool afterEachOther, int answers)
    {
        var parts = Enumerable.Range(0, 3).Select(i => new ActivatorClips(new ClipPlayer(), Come) { DefaultDelay = i * 0.2f }).ToArray();
        var scene = new SceneObject("Group")
        {
            afterEachOther ? new OwlAnimationActivator(parts) { CrossfadeTime = 0.2f } : new AnimationActivatorMulti(parts),
            parts.Select(part => new SceneObject("Part") { part.Player }),
        };
        game.Stage.Root.Add(scene);
        scene.CustomActivate(true, callback: () => calls++);
        game.Wait(0.3f);
        // Parts start at 0, 0.2 and 0.4 s, so two run at 0.3 s. The last ends at 0.9 s, between
        // the looks at 0.8 and 1.0.
        Assert.Equal([true, true, false], parts.Select(part => part.Player.Time > 0));
        game.Wait(0.5f);
        Assert.Equal(0, calls);
        game.Wait(0.2f);
        Assert.Equal(answers, calls);
    }
}
