/*
 * Holds the tweens and steps them in the order in which they were added. Add and After enlist a
 * tween, Step lets each show its value by the clock, and only then are the finished ones removed.
 * Callbacks may therefore add or stop tweens during a pass; new ones wait for the next.
 */
namespace Engine;

/// <summary>All values on their way.</summary>
public sealed class Tweens
{
    private readonly List<Tween> running = [];

    public int Count => running.Count;

    public Tween Add(SceneObject owner, float seconds, Action<float> step)
    {
        var tween = new Tween(owner, seconds, step, realTime: false);
        running.Add(tween);
        return tween;
    }

    public Tween After(SceneObject owner, float seconds, Action action, bool realTime = false)
    {
        // With no value to show, the action is the end callback: Stop cancels it, Finish calls it
        // early, and it is dropped if the owner is destroyed first.
        var tween = new Tween(owner, seconds, null, realTime).Then(action);
        running.Add(tween);
        return tween;
    }

    /// <summary>
    /// Also true during a delay. Ended tweens stay listed until the next Step, hence the second
    /// test.
    /// </summary>
    public bool IsRunning(SceneObject owner) => running.Exists(tween => tween.Owner == owner && !tween.IsDone);

    /// <summary>Ends an object's tweens, on request with their end values and callbacks.</summary>
    public void StopAll(SceneObject owner, bool complete = false)
    {
        // What a callback starts goes on.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].Owner == owner)
            {
                End(running[i], complete);
            }
        }
    }

    internal void Step(SceneObject? within = null)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            // A tween left out here loses no time, since it reckons from its beginning and not by
            // steps.
            if (within == null || running[i].Owner.IsWithin(within))
            {
                running[i].Step();
            }
        }

        running.RemoveAll(static tween => tween.IsDone);
    }

    private static void End(Tween tween, bool complete)
    {
        if (complete)
        {
            tween.Finish();
        }
        else
        {
            tween.Stop();
        }
    }
}
