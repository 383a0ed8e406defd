/*
 * Drives an enumerator whose items say what to wait for. Advance runs the sequence to its next
 * item and notes when that wait began; Continue, called by Routines, advances again once the wait
 * is over. Being a Wait that is over when IsDone is set, a routine can itself be yielded by
 * another. An exception from the sequence or from a wait is logged and ends the routine.
 */
using Base;

namespace Engine;

/// <summary>A sequence of steps spread over frames. Another routine can wait for it.</summary>
public sealed class Routine : Wait
{
    private readonly IEnumerator<Wait?> steps;
    private Wait? wait;
    private WaitStart start;
    private bool running;

    internal Routine(SceneComponent owner, IEnumerable<Wait?> steps, string name)
    {
        Owner = owner;
        Name = name;
        this.steps = steps.GetEnumerator();
    }

    public string Name { get; }

    public bool IsDone { get; private set; }

    internal SceneComponent Owner { get; }

    internal bool WaitsForFrameEnd => wait is ForFrameEnd;

    public void Stop()
    {
        IsDone = true;
        // A sequence that stops its own routine is still inside MoveNext, so Advance disposes of
        // it after that call has returned.
        if (!running)
        {
            steps.Dispose();
        }
    }

    protected internal override bool IsOver(WaitStart start) => IsDone;

    internal void Continue()
    {
        if (!Owner.Alive())
        {
            Stop();
        }

        // One that began earlier in this frame waits for the next, however short its wait.
        var isNextFrame = WaitsForFrameEnd || start.Frame != Clock.Current.Frame;
        if (!IsDone && isNextFrame && (wait == null || IsOverGuarded()))
        {
            Advance();
        }
    }

    internal void Advance()
    {
        running = true;
        try
        {
            var more = steps.MoveNext();
            wait = more ? steps.Current : null;
            start = WaitStart.Now;
            // Or-ing keeps a Stop that was called during MoveNext; a plain assignment would bring
            // the routine back to life.
            IsDone |= !more;
        }
        catch (Exception error)
        {
            Fail(error);
        }
        finally
        {
            running = false;
        }

        if (IsDone)
        {
            steps.Dispose();
        }
    }

    private bool IsOverGuarded()
    {
        try
        {
            return wait!.IsOver(start);
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    private void Fail(Exception error)
    {
        IsDone = true;
        Log.Exception($"[{Owner.GetType().Name}] routine {Name} of '{Owner.Object.Name}'", error);
    }
}
