using MatchMain;

namespace Game.Match.Overlays;

/// <summary>One player at the end of a match. The winner's face and points are larger, and wear a crown.</summary>
public sealed class PlayerResult : SceneComponent
{
    private int points;

    public required Align Side { get; init; }

    public required Portrait Face { get; init; }

    public required Text Name { get; init; }

    public required Text Points { get; init; }

    public required SceneObject Crown { get; init; }

    /// <summary>The blossom for a full card, with its points.</summary>
    public required SceneObject FullCard { get; init; }

    public required Text FullCardPoints { get; init; }

    /// <summary>Below the points, what was special about them.</summary>
    public required SceneObject Feats { get; init; }

    public required Chip RecordChip { get; init; }

    public required Chip FullCardChip { get; init; }

    protected override void Wake()
    {
        FullCard.Active = RecordChip.Object.Active = FullCardChip.Object.Active = false;
    }

    public void Show(DisplayUser user, int score, bool hasWon)
    {
        Face.Show(user);
        Name.Content = user.DisplayName;
        points = score;
        Points.Content = "0";
        Crown.Active = hasWon;
        PlayerResultLook.Place(this, hasWon);
    }

    public void ShowFeats(bool isRecord, bool isFullCard)
    {
        (RecordChip.Object.Active, FullCardChip.Object.Active) = (isRecord, isFullCard);
        Box.Y += isRecord || isFullCard ? PlayerResultLook.FeatsRoom : 0;
    }

    public void FlyFrom(Portrait? other)
    {
        if (other != null)
        {
            Face.FlyFrom(other);
        }
    }

    /// <summary>Called by the animation.</summary>
    public void CountPoints() =>
        Object.Count(0, points, ScoreUtil.GetScoreTickUpTime(0, points), now => Points.Number = (int)now);

    /// <summary>Called by the animation: the head gives a little as the crown lands on it.</summary>
    public void TakeCrown() => Object.Count(0, MathF.PI, 0.3f, way =>
    {
        var give = 0.05f * MathF.Sin(way);
        Face.Box.Scale = new Vector2(1 + give, 1 - give);
    });

    public void ShowFullCard(int bonus)
    {
        FullCardPoints.Content = $"+{bonus}";
        FullCard.Active = true;
        FullCard.Get<ClipPlayer>()?.Play();
    }
}
