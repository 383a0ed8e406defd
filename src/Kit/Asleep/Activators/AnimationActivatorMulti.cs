namespace LuneroCommon;

/// <summary>Shows and hides an object of several parts, each of which comes after a delay of its own and calls back.</summary>
public sealed class AnimationActivatorMulti(params ActivatorClips[] parts) : ClipActivator(parts)
{
    protected override IEnumerable<Wait?> Switch(bool shown, float? delay, ActivatorCallback? callback)
    {
        foreach (var part in Parts)
        {
            if (shown)
            {
                Freeze(part);
            }

            var wait = delay is >= 0 ? delay.Value : part.DefaultDelay;
            Run(PlayLater(part, shown, shown ? wait : 0, callback));
        }

        yield break;
    }

    private IEnumerable<Wait?> PlayLater(ActivatorClips part, bool shown, float delay, ActivatorCallback? callback)
    {
        yield return Wait.Seconds(delay);
        Play(part, shown);
        QueueIdle(part, shown);
        Settle(shown);
        Run(UntilPlayed(shown, callback));
    }
}
