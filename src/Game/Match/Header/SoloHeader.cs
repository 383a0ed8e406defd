namespace MatchMain;

/// <summary>The player's points on the way to a score that must be reached.</summary>
public sealed class SoloHeader : ScoreHeader
{
    private int target = 1;

    /// <summary>The score to reach, until it is.</summary>
    public required Text Target { get; init; }

    public required Bar Progress { get; init; }

    /// <summary>Appears once the score is reached.</summary>
    public required SceneObject Reached { get; init; }

    /// <summary>To be called before points are shown.</summary>
    public void SetTarget(int score)
    {
        target = score;
        Target.Content = $"/ {score}";
    }

    protected override void Write(int points)
    {
        base.Write(points);
        Progress.Jump((float)points / target);
        Reached.Active = points >= target;
        Target.Object.Active = !Reached.Active;
    }
}
