/*
 * Keeps a value and its target, and moves the one to the other by a tween on the owner's object.
 * To and Jump both stop the earlier tween first, so that two never write at once. Each new value
 * passes through Show, which stores it before telling the listener.
 */
namespace Engine;

/// <summary>A number that glides to each new target; off the stage it jumps there.</summary>
public sealed class Glide(SceneComponent owner, Action<float>? moved = null)
{
    private Tween? tween;

    public float Value { get; private set; }

    public float Target { get; private set; }

    public void To(float target, float seconds, Ease ease)
    {
        // A glide already on its way there goes on with its old time and ease.
        if (target == Target)
        {
            return;
        }

        Target = target;
        tween?.Stop();
        if (!owner.IsOn || seconds <= 0)
        {
            Show(target);
            return;
        }

        // Starts from where it stands: turned back at 0.4, it leaves from 0.4.
        var from = Value;
        tween = owner.Object.Count(0, 1, seconds, part => Show(from + (target - from) * part)).With(ease);
    }

    public void Jump(float target)
    {
        tween?.Stop();
        Target = target;
        Show(target);
    }

    private void Show(float now)
    {
        Value = now;
        moved?.Invoke(now);
        owner.Object?.Redraw();
    }
}
