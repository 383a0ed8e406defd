namespace MatchMain;

/// <summary>A word that the bot could play on a line.</summary>
public sealed class WordItem
{
    public required string Word { get; init; }

    /// <summary>The points that the bot expects; it overlooks some bonus squares.</summary>
    public required int Value { get; init; }

    /// <summary>How much the bot would like to play it there.</summary>
    public required int Desirability { get; init; }

    /// <summary>Letters drawn for it, swaps included.</summary>
    public required int TotalLettersUsed { get; init; }
}
