/*
 * Holds the looks of letter tiles as immutable values, with one static instance for each style.
 * Code takes a style from its field or looks it up with Named, which searches All. Each surface is
 * a Pair of colours, parsed from text when the type is first used. In the styles here face and
 * side darken downwards while the dish brightens, which makes it look sunk in.
 */
namespace Game.Look;

/// <summary>The colours of a letter tile, each pair from top to bottom, and the picture in its dish.</summary>
public sealed record TileStyle(
    string Name, TileStyle.Pair Face, TileStyle.Pair Dish, TileStyle.Pair Side, SKColor Ink, SKColor Engrave, string Pattern = "")
{
    /// <summary>
    /// The last colour has eight digits, and the first two are its opacity: F2 is 242 of 255, so
    /// this white is about 95 percent opaque.
    /// </summary>
    public static readonly TileStyle Classic = new(
        "classic", new("#FFFBF1", "#FBE6C4"), new("#F7E5C5", "#FFFBF2"), new("#DFA866", "#B9763A"),
        SKColor.Parse("#26358C"), SKColor.Parse("#F2FFFFFF"));

    public static readonly TileStyle Berry = new(
        "berry", new("#FFA9CF", "#EE5F9F"), new("#C22A6E", "#D6437F"), new("#C22F78", "#8E1B57"),
        SKColors.White, SKColor.Parse("#8C820A46"), "own/tile-berry");

    public static readonly TileStyle Night = new(
        "night", new("#5366D6", "#2E3FA6"), new("#26358C", "#3F51BE"), new("#1C2769", "#121A4A"),
        SKColor.Parse("#FFD66B"), SKColor.Parse("#B30A103C"), "own/tile-night");

    public static readonly TileStyle Mint = new(
        "mint", new("#D3F7DF", "#8FE0B2"), new("#83D6A6", "#C6F4D6"), new("#3E9E6E", "#2A7450"),
        SKColor.Parse("#123F52"), SKColor.Parse("#B3FFFFFF"), "own/tile-mint");

    public static readonly TileStyle Sunset = new(
        "sunset", new("#FFD98A", "#FF8A5B"), new("#FF7D55", "#FFCB78"), new("#D24E2E", "#9C3218"),
        SKColor.Parse("#5B1D57"), SKColor.Parse("#BFFFF0C8"), "own/tile-sunset");

    public static readonly TileStyle Lagoon = new(
        "lagoon", new("#A8F0F5", "#41BFDB"), new("#35B3D2", "#8CE5EE"), new("#177A9C", "#0F5873"),
        SKColor.Parse("#0B2F66"), SKColor.Parse("#99FFFFFF"), "own/tile-lagoon");

    public static readonly TileStyle Wildcard = new(
        "wildcard", new("#C98BE0", "#8E4BA8"), new("#6B2F82", "#A45FC0"), new("#5A2570", "#3D164F"),
        SKColors.White, SKColor.Parse("#80320A46"), "own/tile-wildcard");

    /// <summary>
    /// It shares the picture of Wildcard but isn't in All, so it is reached through this field and
    /// not by name.
    /// </summary>
    public static readonly TileStyle DarkWildcard = new(
        "wildcard-dark", new("#7A6A96", "#4F4170"), new("#372C54", "#584A7A"), new("#33284D", "#221A36"),
        SKColors.White, SKColor.Parse("#801A1030"), "own/tile-wildcard");

    /// <summary>
    /// It must stay below the styles: static members are set in the order of the text, and a list
    /// placed above them would hold nulls.
    /// </summary>
    public static IReadOnlyList<TileStyle> All { get; } = [Classic, Berry, Night, Mint, Sunset, Lagoon, Wildcard];

    /// <summary>The style of that name; an unknown one gives the classic tile.</summary>
    public static TileStyle Named(string name) => All.FirstOrDefault(style => style.Name == name) ?? Classic;

    public readonly record struct Pair(SKColor Top, SKColor Bottom)
    {
        /// <summary>
        /// Parse throws on text that is no colour. For the styles above that would happen while the
        /// type is being set up, and would make the whole type unusable.
        /// </summary>
        public Pair(string top, string bottom) : this(SKColor.Parse(top), SKColor.Parse(bottom)) { }
    }
}
