using Engine;

/// <summary>One day on the streak's timeline.</summary>
public sealed class StreakTimelineDot : SceneComponent
{
    public void ShowTick()
    {
    }

    /// <summary>A routine: after the delay the tick appears.</summary>
    public IEnumerable<Wait?> PlayAnim(float delay)
    {
        yield break;
    }
}
