/*
 * Plays clips on a TestStage step by step and checks both what their tracks do to the object and
 * when their events call handlers. ClipPlayer finds the handlers by name on a component of the
 * same object, here Heard, which writes down each call. World steps are a sixtieth of a second, so
 * times in a clip translate into counts of steps.
 */
namespace Engine.Tests;

public class ClipTests
{
    [Fact]
    public void A_clip_moves_its_object_and_calls_its_handlers_in_time()
    {
        using var world = new TestStage();
        var heard = new Heard();
        var clip = new Clip("Pop", 0.5f)
        {
            ClipTrack.Scale("", (0, 0), (0.25f, 2), (0.5f, 1)),
            ClipTrack.Opacity("Child", (0, 0), (0.5f, 1, Ease.OutQuart)),
            { 0, "Begun" },
            { 0.25f, "Say", "half" },
            { 0.5f, "Ended" },
        };
        var player = new ClipPlayer(clip);
        world.Add(new SceneObject("Panel") { player, heard, new SceneObject("Child") });

        // Play applies the first picture at once, before any step.
        player.Play();
        Assert.Equal(0, player.Box.Scale.X);
        // 16 steps are about 0.27 seconds, past the event at 0.25; 15 more make about 0.52, past
        // the end at 0.5.
        world.Steps(16);
        Assert.Equal(2, player.Box.Scale.X, 1);
        Assert.Equal(["Begun", "half"], heard.Words);
        world.Steps(15);
        Assert.False(player.IsPlaying);
        Assert.Equal(1, player.Box.Scale.X, 3);
        Assert.Equal(["Begun", "half", "Ended"], heard.Words);
    }

    [Fact]
    public void What_a_loop_starts_at_its_end_plays_from_its_own_first_picture()
    {
        using var world = new TestStage();
        var loop = new Clip("Loop", 0.1f, loops: true);
        loop.Add(ClipTrack.Scale("", (0, 1)));
        loop.Add(0.1f, "PlayNext");
        var player = new ClipPlayer(loop, new Clip("Next", 1) { ClipTrack.Scale("", (0, 3)) });
        world.Add(new SceneObject("Panel") { player, new Heard() });

        // Single steps, to stop at the very one in which the loop gives way to Next: its scale of
        // 3 must be there already, with no picture of the loop in between.
        for (player.Play(); player.Playing(loop);)
        {
            world.Steps(1);
        }

        Assert.Equal(3, player.Box.Scale.X);
    }

    private sealed class Heard : SceneComponent
    {
        public List<string> Words { get; } = [];

        public void Begun() => Words.Add("Begun");

        public void Say(string word) => Words.Add(word);

        public void Ended() => Words.Add("Ended");

        public void PlayNext() => Object.Get<ClipPlayer>()!.Play("Next");
    }
}
