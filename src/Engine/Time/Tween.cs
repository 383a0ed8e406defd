using Base;

namespace Engine;

/// <summary>A value on its way. It ends quietly with the object that owns it.</summary>
public sealed class Tween
{
    private readonly SceneObject owner;
    private readonly float seconds;
    private readonly Action<float>? step;
    private readonly bool realTime;
    private double begin;
    private float delay;
    private Ease ease = Ease.Linear;
    private Action? started;
    private Action? done;
    private bool hasStarted;

    internal Tween(SceneObject owner, float seconds, Action<float>? step, bool realTime)
    {
        this.owner = owner;
        this.seconds = seconds;
        this.step = step;
        this.realTime = realTime;
        begin = Now;
    }

    public bool IsDone { get; private set; }

    internal SceneObject Owner => owner;

    private double Now => realTime ? Clock.Current.RealTime : Clock.Current.GameTime;

    public Tween With(Ease easing)
    {
        ease = easing;
        return this;
    }

    public Tween Delay(float wait)
    {
        delay = wait;
        return this;
    }

    public Tween OnStart(Action action)
    {
        started += action;
        return this;
    }

    /// <summary>Called once after the end value was set.</summary>
    public Tween Then(Action action)
    {
        done += action;
        return this;
    }

    /// <summary>Leaves the value where it is and calls nobody.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Sets the end value and calls back now.</summary>
    public void Finish()
    {
        if (!IsDone)
        {
            IsDone = true;
            Guard(() => Show(1));
            Guard(() => done?.Invoke());
        }
    }

    internal void Step()
    {
        if (IsDone || owner.IsDestroyed)
        {
            IsDone = true;
            return;
        }

        var passed = Now - begin - delay;
        if (passed < -1e-4)
        {
            return;
        }

        if (passed >= seconds - 1e-4)
        {
            Finish();
        }
        else if (!Guard(() => Show((float)passed / seconds)) && !IsDone)
        {
            // It would fail at every step. Who waits for its end goes on all the same.
            IsDone = true;
            Guard(() => done?.Invoke());
        }
    }

    private void Show(float part)
    {
        if (!hasStarted)
        {
            hasStarted = true;
            started?.Invoke();
        }

        step?.Invoke(ease.At(part));
    }

    private bool Guard(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception($"[Tween] of '{owner.Name}'", error);
            return false;
        }
    }
}
