/*
 * Enters a World with a clock that moves only when told, and drives its stage frame by frame for
 * the other tests. Errors reads the log of that same world.
 */
using System.Numerics;
using Base;

namespace Engine.Tests;

/// <summary>A stage without a window, moved on by hand.</summary>
internal sealed class TestStage : IDisposable
{
    private readonly World world = new World().Enter();
    private readonly ManualClock clock = new(new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc));

    public TestStage()
    {
        // Set before the stage is fetched, so the stage can't come up with another clock.
        world.Set<Clock>(clock);
        Stage = world.Get<Stage>();
    }

    public Stage Stage { get; }

    public IEnumerable<string> Errors => world.Get<Log>().Errors;

    public SceneObject Add(SceneObject scene)
    {
        Stage.Root.Add(scene);
        return scene;
    }

    public void Steps(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            // The clock moves first, so the step sees 1/60 s gone by.
            clock.Advance(1.0 / 60);
            Stage.Step();
        }
    }

    public void Tap(Vector2 place) => Drag(place, place);

    public void Drag(Vector2 from, Vector2 to)
    {
        // Press, movement and release each get a frame of their own, so a drag takes three.
        Stage.Input.Press(from);
        Steps();
        Stage.Input.Move(to);
        Steps();
        Stage.Input.Release(to);
        Steps();
    }

    public void Dispose() => world.Dispose();
}
