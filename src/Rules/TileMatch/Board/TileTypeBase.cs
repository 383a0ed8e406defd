/*
 * Compares kinds of tile by name alone: both Equals methods go through the == operator and the
 * hash comes from the same name, so separate instances of one kind match.
 */
namespace BoardEngine;

/// <summary>A kind of tile. Kinds of one name are the same.</summary>
public abstract class TileTypeBase(string name) : IEquatable<TileTypeBase>
{
    public string Name => name;

    public static bool operator ==(TileTypeBase? one, TileTypeBase? other) => one?.Name == other?.Name;

    public static bool operator !=(TileTypeBase? one, TileTypeBase? other) => !(one == other);

    public bool Equals(TileTypeBase? other) => this == other;

    public override bool Equals(object? obj) => Equals(obj as TileTypeBase);

    public override int GetHashCode() => Name.GetHashCode(StringComparison.Ordinal);
}
