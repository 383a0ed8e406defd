namespace MatchMain;

/// <summary>One of two players in the header, with a mark for each round played.</summary>
public sealed class PlayerHeader : ScoreHeader
{
    public required RoundMarks Rounds { get; init; }

    /// <summary>Shows the points and rounds that another header shows.</summary>
    public void Mirror(PlayerHeader other)
    {
        (Rounds.Count, Rounds.Filled) = (other.Rounds.Count, other.Rounds.Filled);
        if (Shown != other.Shown || Points.Content == "")
        {
            ShowPoints(other.Shown);
        }
    }
}
