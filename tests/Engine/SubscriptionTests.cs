/*
 * Checks that a listener wrapped in WhileAlive falls silent when its component is destroyed, and
 * that the event does not keep that component in memory.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class SubscriptionTests : IDisposable
{
    private readonly TestStage test = new();

    private event Action<int>? Rang;

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_listener_hears_until_its_component_is_destroyed_and_is_then_let_go()
    {
        var heard = new List<int>();
        var ear = ListenAndLeave(heard);
        // The step lets the stage finish the destruction; until then it may still hold the
        // component, and the collection would prove nothing.
        test.Stage.Step();
        GC.Collect();
        Rang!(3);

        Assert.Equal([1], heard);
        Assert.False(ear.IsAlive);
    }

    /// <summary>
    /// Kept out of line so that no local of the calling test still refers to the ear when the
    /// garbage is collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ListenAndLeave(List<int> heard)
    {
        var ear = new Ear();
        test.Stage.Root.Add(new SceneObject("Ear") { ear });
        Rang += ear.WhileAlive<int>(heard.Add);
        Rang(1);
        ear.Object.Destroy();
        // Not heard, though no step has passed since Destroy. Nothing unsubscribes either, so Rang
        // still holds the wrapped listener.
        Rang(2);
        return new WeakReference(ear);
    }

    private sealed class Ear : SceneComponent;
}
