using System.Numerics;
using Engine;
using Game.Look;
using Game.Widgets;
using Global;

namespace MatchMain;

/// <summary>One player in the header: face, name, points, and a mark for each round played.</summary>
public sealed class PlayerHeader : SceneComponent
{
    private Tween? counting;

    public required Portrait Portrait { get; init; }

    public required Text Name { get; init; }

    public required Text Points { get; init; }

    public required RoundMarks Rounds { get; init; }

    /// <summary>The points that are shown at the moment.</summary>
    public int Shown { get; private set; }

    /// <summary>Amid the digits, on the canvas.</summary>
    public Vector2 ScorePlace => Points.Box.ToCanvas(Points.PlaceOf(1));

    public void Show(DisplayUser user)
    {
        Name.Content = user.DisplayName;
        ShowFace(user);
    }

    public void ShowFace(DisplayUser user) => Portrait.Show(user);

    public void ShowPoints(int points)
    {
        counting?.Stop();
        Shown = points;
        Points.Content = $"{points}";
    }

    public void CountTo(int points)
    {
        counting?.Stop();
        counting = Object.Count(Shown, points, ScoreUtil.GetScoreTickUpTime(Shown, points), now =>
        {
            Shown = (int)MathF.Ceiling(now);
            Points.Content = $"{Shown}";
        });
    }
}
