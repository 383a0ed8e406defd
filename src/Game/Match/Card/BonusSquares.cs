namespace MatchMain;

/// <summary>How the squares of a score line look and what the player's language calls them.</summary>
internal static class BonusSquares
{
    /// <summary>Null for a square without a bonus.</summary>
    public static Bonus? Of(TileType square) => square switch
    {
        TileType.DL => Named(Bonus.DoubleLetter, "bonus_square_dl"),
        TileType.TL => Named(Bonus.TripleLetter, "bonus_square_tl"),
        TileType.DW => Named(Bonus.DoubleWord, "bonus_square_dw"),
        TileType.TW => Named(Bonus.TripleWord, "bonus_square_tw"),
        _ => null,
    };

    private static Bonus Named(Bonus bonus, string term) => bonus with { Label = Texts.Get(term) };
}
