using System.Text.Json.Serialization;

namespace Global;

/// <summary>
/// What decides a match's board and letters besides its seeds. It is kept with the match, so that the same seeds
/// give the same board and letters after the settings have changed.
/// </summary>
public sealed class BoardRecipe
{
    private const int MostRows = 10;

    // No word is shorter, or longer.
    private const int ShortestRow = 2;
    private const int LongestRow = 7;

    /// <summary>Bonus squares chosen by hand; null when they are placed by chance.</summary>
    public List<BoardRow>? FixedRows { get; set; }

    public List<int> RowLengths { get; set; } = [3, 4, 5, 6, 7];

    public int DoubleLetters { get; set; } = 3;

    public int TripleLetters { get; set; } = 2;

    public int DoubleWordRow { get; set; } = 3;

    public int TripleWordRow { get; set; } = 4;

    public TileOrderTypes OrderType { get; set; }

    /// <summary>How many sequences of random letters the player gets.</summary>
    public int LetterSequences { get; set; } = 1;

    /// <summary>How many letters each line of the board takes.</summary>
    [JsonIgnore]
    public List<int> LineLengths => FixedRows?.ConvertAll(row => row?.TileTypes?.Count ?? 0) ?? RowLengths;

    /// <summary>Whether a recipe that came from another game makes a board that can be shown and filled.</summary>
    [JsonIgnore]
    public bool IsPlayable =>
        LineLengths is { Count: >= 1 and <= MostRows } lengths
        && lengths.TrueForAll(length => length is >= ShortestRow and <= LongestRow)
        && (FixedRows?.TrueForAll(row => row.TileTypes.TrueForAll(Enum.IsDefined)) ?? true)
        && Enum.IsDefined(OrderType)
        && LetterSequences is >= 1 and <= MostRows
        && DoubleLetters is >= 0 and <= MostRows * LongestRow
        && TripleLetters is >= 0 and <= MostRows * LongestRow;

    public static BoardRecipe Of(EventConfigurationBase eventConfiguration, bool useMultipleLetterSequences)
    {
        var recipe = new BoardRecipe
        {
            OrderType = eventConfiguration.TileOrderSettings.OrderType,
            LetterSequences = useMultipleLetterSequences ? 5 : 1,
        };
        var rows = eventConfiguration.BoardRows;
        if (eventConfiguration.AutoSetBonusTiles)
        {
            recipe.RowLengths = rows.Count > 0 ? [.. rows.Select(row => row.TileTypes.Count)] : recipe.RowLengths;
            recipe.DoubleLetters = eventConfiguration.AmountOfDL;
            recipe.TripleLetters = eventConfiguration.AmountOfTL;
            recipe.DoubleWordRow = eventConfiguration.DoubleWordRow;
            recipe.TripleWordRow = eventConfiguration.TripleWordRow;
        }
        else if (rows.Count > 0)
        {
            recipe.FixedRows = [.. rows.Select(row => row.Copy())];
        }

        return recipe;
    }
}
