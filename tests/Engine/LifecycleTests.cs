/*
 * Pins down when the hooks of a component run and how routines and tweens are stepped, ended and
 * kept from harming each other. Teller writes each hook it gets into a shared list, so that the
 * order of the entries is the order of the calls; the tests clear that list to look at one phase
 * alone. Time moves only through TestStage.Steps, at 60 frames a second, so waits can be counted
 * in frames. Failing and MakeBroken throw on purpose, and their errors are read back from the
 * world's log.
 */
namespace Engine.Tests;

public class LifecycleTests
{
    [Fact]
    public void All_wake_before_any_is_enabled_and_starts_come_with_the_first_frame()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var tree = new SceneObject("Parent") { new Teller("a", heard), new SceneObject("Child") { new Teller("b", heard, order: -1) } };
        // Building a tree calls no hooks; they begin when it is added to the stage.
        Assert.Empty(heard);

        world.Add(tree);
        // The child comes first because its order -1 is lower than the parent's 0. Waking finishes
        // for the whole tree before any enabling, so a component may rely on its neighbours being
        // awake in Enable.
        Assert.Equal(["b wakes", "a wakes", "b on", "a on"], heard);
        heard.Clear();
        world.Steps();
        Assert.Equal(["b starts", "a starts", "b frame", "a frame"], heard);

        heard.Clear();
        tree.Active = false;
        world.Steps();
        // Disabling goes from parent to child here and does not follow Order. No frame entry
        // follows, since an inactive tree is not stepped.
        Assert.Equal(["a off", "b off"], heard);
    }

    [Fact]
    public void An_inactive_object_wakes_when_first_activated()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var popup = new SceneObject("Popup") { new Teller("p", heard) };
        popup.Active = false;
        world.Add(popup);
        world.Steps(2);
        Assert.Empty(heard);
        popup.Active = true;
        // No frame is needed: both hooks run inside the setter of Active.
        Assert.Equal(["p wakes", "p on"], heard);
    }

    [Fact]
    public void What_is_destroyed_is_dead_at_once_and_told_at_the_frames_end()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var teller = new Teller("a", heard);
        var scene = world.Add(new SceneObject("Parent") { new SceneObject("Child") { teller } });
        world.Steps();
        heard.Clear();
        scene.Destroy();
        // Destroy takes effect for Alive and Find at once, but the hooks wait for the next step.
        // Code that holds a reference must therefore ask Alive and not rely on having been told.
        Assert.False(teller.Alive());
        Assert.Null(Find.Name("Child"));
        Assert.Empty(heard);
        world.Steps();
        Assert.Equal(["a off", "a gone"], heard);
    }

    [Fact]
    public void A_failing_hook_is_logged_and_stops_nothing_else()
    {
        // Registers MakeBroken as a template, so that loading the scene reaches a builder that
        // throws.
        Templates.Scan(typeof(LifecycleTests).Assembly);
        using var world = new TestStage();
        var heard = new List<string>();
        world.Add(new SceneObject("Broken") { new Failing() });
        world.Add(new SceneObject("Sound") { new Teller("s", heard) });
        world.Steps();
        // The throwing listener is added before the list's own, so the name in the list proves
        // that the remaining listeners are still called.
        world.Stage.Scenes.Loaded += _ => throw new InvalidOperationException("loaded");
        world.Stage.Scenes.Loaded += heard.Add;
        world.Stage.Scenes.Load("Broken");
        world.Steps(3);
        Assert.Null(Templates.Make("Scenes/Broken"));
        Assert.Contains("Broken", heard);
        Assert.Contains("s frame", heard);
        // Distinct is needed because Frame fails in every step and the template fails again in
        // Make. It keeps first appearances, so the order also shows that the scene was built
        // before Loaded was raised, and that a failed Wake does not keep Frame from being called.
        Assert.Equal(["wake", "frame", "building", "loaded"], world.Errors.Select(Reason).Distinct());

        // Takes the exception's message up to the end of its line, leaving out the stack trace. An
        // error of another type has no second part and makes the index fail.
        static string Reason(string line) => line.Split("InvalidOperationException: ")[1].Split('\n', '\r')[0];
    }

    [Fact]
    public void Routines_step_at_once_wait_and_end_with_their_object()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var teller = new Teller("r", heard);
        var scene = world.Add(new SceneObject("Runner") { teller });
        heard.Clear();
        teller.Run(teller.Outer());
        // Run goes to the first wait before it returns, and the nested Run does the same, so both
        // words are there without a frame.
        Assert.Equal(["begun", "inner"], heard);
        // Inner waits 0.1 s, which is 6 frames, and then one frame more, so after 7 steps Outer is
        // still waiting for it; 10 steps are enough.
        world.Steps(7);
        Assert.DoesNotContain("outer again", heard);
        world.Steps(3);
        Assert.Contains("outer again", heard);
        scene.Active = false;
        // 60 frames are a whole second, well past the wait of 0.5 s, so only the deactivation can
        // have kept the last word away.
        world.Steps(60);
        Assert.DoesNotContain("never", heard);
    }

    [Fact]
    public void A_routine_ends_in_the_frame_in_which_its_object_is_destroyed()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var (killer, victim) = (new Teller("k", heard), new Teller("v", heard));
        world.Add(new SceneObject("Killer") { killer });
        world.Add(new SceneObject("Victim") { victim });
        // Both routines are due in the same frame and the killer's was started first. The victim's
        // routine must be dropped there and then, although the hooks of a destroyed object come
        // later.
        killer.Run(Later(victim.Object.Destroy));
        victim.Run(Later(() => heard.Add("too late")));
        world.Steps(2);
        Assert.DoesNotContain("too late", heard);

        static IEnumerable<Wait?> Later(Action action)
        {
            yield return null;
            action();
        }
    }

    [Fact]
    public void The_shortest_wait_lasts_a_frame_wherever_it_began()
    {
        using var world = new TestStage();
        var starter = new Starter();
        world.Add(new SceneObject("Starter") { starter });
        world.Steps();
        // The routine starts inside Frame, while the step is under way. A wait of 0 seconds must
        // not run out in that same step, or Passed would be 2 already.
        Assert.Equal(1, starter.Passed);
        world.Steps();
        Assert.Equal(2, starter.Passed);
    }

    [Fact]
    public void Things_move_through_places_and_swing_back_to_their_size()
    {
        using var world = new TestStage();
        var scene = world.Add(new SceneObject("Flyer", Box.Sized(10, 10)));
        scene.MoveThrough(1, new(0, 300), new(100, 300));
        scene.Punch(0.2f, 1);
        // 45 frames are 0.75 s of a movement of 1 s, so the object is on its way between the two
        // places and the punch still swings. The 20 frames after that carry both past their end,
        // where they must land exactly and not nearly.
        world.Steps(45);
        Assert.InRange(scene.Box.Y, 290, 320);
        Assert.NotEqual(1, scene.Box.Scale.X);
        world.Steps(20);
        Assert.Equal((new(100, 300), System.Numerics.Vector2.One), (scene.Box.Position, scene.Box.Scale));
    }

    [Fact]
    public void A_tween_ends_on_its_value_even_when_it_takes_no_time()
    {
        using var world = new TestStage();
        var scene = world.Add(new SceneObject("Mover", Box.Sized(10, 10)));
        var ended = 0;
        scene.MoveTo(new(30, 40), 0).Then(() => ended++);
        // Even a tween of no length ends in a step and not within the call, so Then can be
        // attached in time.
        Assert.Equal(0, ended);
        world.Steps();
        Assert.Equal((1, new(30, 40)), (ended, scene.Box.Position));
        scene.MoveTo(new(0, 0), 1).Then(() => ended++);
        world.Steps(10);
        // Destroyed after 10 of its 60 frames, the tween never reports its end, and the count
        // stays at 1.
        scene.Destroy();
        world.Steps(100);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void What_waits_for_a_tween_goes_on_though_a_step_fails_which_is_said_once()
    {
        using var world = new TestStage();
        var scene = world.Add(new SceneObject("Counter"));
        var ended = 0;
        // The step throws each time it is called, yet the log gets a single line and Then still
        // runs; otherwise whoever waits for the tween would hang.
        scene.Count(0, 1, 1, _ => throw new InvalidOperationException("a slip")).Then(() => ended++);
        world.Steps(100);
        Assert.Equal(1, ended);
        Assert.Contains("a slip", Assert.Single(world.Errors));
    }

    private sealed class Starter : SceneComponent
    {
        public int Passed { get; private set; }

        protected internal override void Frame()
        {
            // Frame comes again in the second step; without this guard it would start another
            // routine and spoil the count.
            if (Passed == 0)
            {
                Run(Count());
            }
        }

        private IEnumerable<Wait?> Count()
        {
            Passed++;
            yield return Wait.Seconds(0);
            Passed++;
        }
    }

    [Template("Scenes/Broken")]
    private static SceneObject MakeBroken() => throw new InvalidOperationException("building");

    private sealed class Failing : SceneComponent
    {
        protected internal override void Wake() => throw new InvalidOperationException("wake");

        protected internal override void Frame() => throw new InvalidOperationException("frame");
    }

    private sealed class Teller(string name, List<string> heard, int order = 0) : SceneComponent
    {
        /// <summary>
        /// Lower values wake, enable, start and get their frame earlier.
        /// </summary>
        protected internal override int Order => order;

        public IEnumerable<Wait?> Outer()
        {
            heard.Add("begun");
            // Waits until Inner has run to its end, its own waits included.
            yield return Run(Inner());
            heard.Add("outer again");
            yield return Wait.Seconds(0.5f);
            heard.Add("never");
        }

        protected internal override void Wake() => heard.Add($"{name} wakes");

        protected internal override void Enable() => heard.Add($"{name} on");

        protected internal override void Start() => heard.Add($"{name} starts");

        protected internal override void Frame() => heard.Add($"{name} frame");

        protected internal override void Disable() => heard.Add($"{name} off");

        protected internal override void Destroyed() => heard.Add($"{name} gone");

        private IEnumerable<Wait?> Inner()
        {
            heard.Add("inner");
            yield return Wait.Seconds(0.1f);
            yield return null;
        }
    }
}
