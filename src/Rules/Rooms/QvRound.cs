using MorlenMultiplayer.RoundBased;

namespace Backend;

/// <summary>One played round, as the opponent learns of it.</summary>
public sealed record QvRound : IRoundBasedRound
{
    /// <summary>Null when the round ended without a word.</summary>
    public string? PlayedWord { get; set; }

    /// <summary>The chosen score line; -1 when there was none.</summary>
    public int Row { get; set; }

    public int Score { get; set; }

    /// <summary>With the bonus for a full card, in the last round.</summary>
    public int ScoreWithMatchBonuses { get; set; }

    public int DrawnTileCount { get; set; }

    public double GetScore() => ScoreWithMatchBonuses;
}
