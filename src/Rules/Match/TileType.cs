namespace Global;

/// <summary>What a slot of a score line does to the letter or the word on it.</summary>
public enum TileType
{
    /// <summary>Nothing.</summary>
    NB = 0,

    /// <summary>Doubles the letter.</summary>
    DL = 1,

    /// <summary>Triples the letter.</summary>
    TL = 2,

    /// <summary>Doubles the word.</summary>
    DW = 3,

    /// <summary>Triples the word.</summary>
    TW = 4,
}
