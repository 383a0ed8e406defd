/*
 * Keeps the started routines in a list and continues each when its turn comes. Run takes the first
 * step at once, Step continues those that don't wait for the frame's end, and StepFrameEnd those
 * that do. Stopping only marks a routine, and the list shrinks nowhere but at the end of Step, so
 * indices hold while routines start or stop others.
 */
namespace Engine;

/// <summary>All running routines, in the order in which they started.</summary>
public sealed class Routines
{
    private readonly List<Routine> running = [];

    /// <summary>
    /// Includes routines that are done until the next Step removes them.
    /// </summary>
    public int Count => running.Count;

    internal Routine Run(SceneComponent owner, IEnumerable<Wait?> steps, string name)
    {
        var routine = new Routine(owner, steps, name);
        if (!owner.Alive() || !owner.Object.ActiveInScene)
        {
            // The caller gets a routine that is already done, so waiting for it doesn't hang.
            routine.Stop();
            return routine;
        }

        // Listed before its first step, so that a Stop called within that step finds it.
        running.Add(routine);
        routine.Advance();
        return routine;
    }

    internal void Stop(SceneComponent owner, string? name = null)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Owner == owner && (name == null || running[i].Name == name))
            {
                running[i].Stop();
            }
        }
    }

    internal void Step()
    {
        // Those that start during this pass have had their first step already.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (!running[i].WaitsForFrameEnd)
            {
                running[i].Continue();
            }
        }

        running.RemoveAll(static routine => routine.IsDone);
    }

    internal void StepFrameEnd()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].WaitsForFrameEnd)
            {
                running[i].Continue();
            }
        }
    }
}
