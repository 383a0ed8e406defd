namespace Global;

public enum TileOrderTypes
{
    /// <summary>Random letters, the same for the bot.</summary>
    RandomSame = 0,

    /// <summary>Random letters, others for the bot.</summary>
    RandomDifferent = 1,

    /// <summary>As <see cref="RandomSame"/>, from a seed that everybody has on the same day.</summary>
    Seeded = 2,

    /// <summary>Chosen letters, kept as a text in each language.</summary>
    SetLetters = 3,

    /// <summary>Exactly the given letters.</summary>
    SetLettersDynamic = 4,
}

/// <summary>Where the letters of an event's matches come from.</summary>
public sealed class TileOrder
{
    public TileOrderTypes OrderType { get; set; }

    /// <summary>The key of the text that holds the letters, or the letters themselves.</summary>
    public string? SpecificTileOrder { get; set; }
}
