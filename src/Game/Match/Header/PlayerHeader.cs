namespace MatchMain;

/// <summary>One of two players in the header, with a mark for each round played.</summary>
public sealed class PlayerHeader : ScoreHeader
{
    public required RoundMarks Rounds { get; init; }
}
