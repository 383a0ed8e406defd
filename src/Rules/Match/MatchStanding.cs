namespace MatchMain;

/// <summary>What comes next in a match.</summary>
public enum MatchStep
{
    NextRound,
    MyWord,
    TheirWord,

    /// <summary>The opponent has yet to play.</summary>
    Await,
    Over,
}

/// <summary>How far a match is. All that ask whose turn it is ask here.</summary>
public readonly record struct MatchStanding
{
    /// <summary>The round that was begun last, counted from 1.</summary>
    public required int Round { get; init; }

    public required int Rounds { get; init; }

    /// <summary>The rounds that the player has played.</summary>
    public required int Mine { get; init; }

    /// <summary>The opponent's rounds that are here.</summary>
    public required int Known { get; init; }

    /// <summary>Those of them that the player has seen.</summary>
    public required int Shown { get; init; }

    public bool TheyBegin { get; init; }

    /// <summary>The opponent is a person, whose words arrive while the match goes on.</summary>
    public bool MayAnswerLater { get; init; }

    public MatchStep Next
    {
        get
        {
            var isMineMissing = Mine < Round;
            var isTheirTurn = Shown < Round && (TheyBegin || !isMineMissing);
            return isTheirTurn && Known > Shown ? MatchStep.TheirWord
                : isTheirTurn && MayAnswerLater ? MatchStep.Await
                : isMineMissing ? MatchStep.MyWord
                : Round < Rounds ? MatchStep.NextRound
                : MatchStep.Over;
        }
    }
}
