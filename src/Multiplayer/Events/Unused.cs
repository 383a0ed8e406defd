namespace MorlenMultiplayer;

/// <summary>Fills a type parameter for which a kind of room has no use.</summary>
public sealed class Unused;
