namespace MatchMain;

/// <summary>A player's face, name and points in the header. The points can count up.</summary>
public abstract class ScoreHeader : SceneComponent
{
    private Tween? counting;

    public required Portrait Portrait { get; init; }

    public required Text Name { get; init; }

    public required Text Points { get; init; }

    /// <summary>The points that are shown at the moment.</summary>
    public int Shown { get; private set; }

    /// <summary>Amid the digits, on the canvas.</summary>
    public Vector2 ScorePlace => Points.Box.ToCanvas(Points.PlaceOf(1));

    public void Show(DisplayUser user)
    {
        Name.Content = user.DisplayName;
        Portrait.Show(user);
    }

    public void ShowPoints(int points)
    {
        counting?.Stop();
        Write(points);
    }

    public void CountTo(int points)
    {
        counting?.Stop();
        counting = Object.Count(Shown, points, ScoreUtil.GetScoreTickUpTime(Shown, points), now => Write((int)MathF.Ceiling(now)));
    }

    protected virtual void Write(int points)
    {
        Shown = points;
        Points.Content = $"{points}";
    }
}
