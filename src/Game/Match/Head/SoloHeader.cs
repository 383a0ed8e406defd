using Engine;
using Game.Look;
using Game.Widgets;

namespace MatchMain;

/// <summary>The player's points on the way to a score that must be reached.</summary>
public sealed class SoloHeader : SceneComponent
{
    private Tween? counting;
    private int target = 1;

    public required Portrait Portrait { get; init; }

    public required Text Name { get; init; }

    public required Text Points { get; init; }

    /// <summary>The score to reach, until it is.</summary>
    public required Text Target { get; init; }

    public required Bar Progress { get; init; }

    /// <summary>Appears once the score is reached.</summary>
    public required SceneObject Reached { get; init; }

    /// <summary>The points that are shown at the moment.</summary>
    public int Shown { get; private set; }

    public void Show(string name, int points, int scoreTarget)
    {
        Name.Content = name;
        target = scoreTarget;
        Target.Content = $"/ {target}";
        ShowNow(points);
    }

    public void ShowPoints(int points, bool tickUp)
    {
        counting?.Stop();
        if (tickUp)
        {
            counting = Object.Count(Shown, points, ScoreUtil.GetScoreTickUpTime(Shown, points), now => ShowNow((int)MathF.Ceiling(now)));
        }
        else
        {
            ShowNow(points);
        }
    }

    private void ShowNow(int points)
    {
        Shown = points;
        Points.Content = $"{points}";
        Progress.Jump((float)points / target);
        Reached.Active = points >= target;
        Target.Object.Active = !Reached.Active;
    }
}
