/*
 * Runs actions on the thread on which its component woke. InvokeAsync queues work from other
 * threads, and Frame empties the queue; Invoke does the same but waits for the result. The first
 * instance to wake serves all callers, and without one the work is logged as an error and dropped.
 */
using System.Collections.Concurrent;

namespace KovCenterTool;

/// <summary>Brings work from other threads to the game's.</summary>
public sealed class Dispatcher : SceneComponent
{
    private readonly ConcurrentQueue<Action> actions = new();
    private int mainThread;

    /// <summary>
    /// False when no dispatcher exists, since null equals no thread id.
    /// </summary>
    public static bool IsMainThread => InScene<Dispatcher>.Instance?.mainThread == Environment.CurrentManagedThreadId;

    /// <summary>At once on the game's thread, else in its next frame.</summary>
    public static void InvokeAsync(Action action)
    {
        if (IsMainThread)
        {
            action();
        }
        else
        {
            Existing()?.actions.Enqueue(action);
        }
    }

    /// <summary>Waits until it has run, and fails as it did.</summary>
    public static void Invoke(Action action)
    {
        if (Existing() != null)
        {
            // The task catches what the action throws, so Frame goes on and GetResult throws it to
            // the caller. On the game's thread the task has finished before the wait begins, so
            // the thread doesn't wait for itself.
            var task = new Task(action);
            InvokeAsync(task.RunSynchronously);
            task.GetAwaiter().GetResult();
        }
    }

    public static Routine? Run(IEnumerable<Wait?> routine) => Existing()?.Run(routine, "");

    protected override void Wake()
    {
        Enabled = InScene<Dispatcher>.Instance == null;
        if (Enabled)
        {
            InScene<Dispatcher>.Instance = this;
            mainThread = Environment.CurrentManagedThreadId;
        }
    }

    protected override void Frame()
    {
        while (actions.TryDequeue(out var action))
        {
            action();
        }
    }

    private static Dispatcher? Existing()
    {
        if (InScene<Dispatcher>.Instance == null)
        {
            Log.Error("No Dispatcher exists in the scene. Actions will not be invoked!");
        }

        return InScene<Dispatcher>.Instance;
    }
}
