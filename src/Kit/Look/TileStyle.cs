/*
 * Describes the looks of letter tiles and finds them by name. All and Named share one lazy list,
 * built at first use from Classic, the entries of a JSON file and the two wildcards. Each entry
 * turns its strings into a style and borrows from Classic what it can't parse.
 */
using System.Text.Json;

namespace Game.Look;

/// <summary>The colours of a letter tile, each pair from top to bottom, and the picture in its dish.</summary>
public sealed record TileStyle(
    string Name, TileStyle.Pair Face, TileStyle.Pair Dish, TileStyle.Pair Side, SKColor Ink, SKColor Engrave, string Pattern = "")
{
    public static readonly TileStyle Classic = new(
        "Classic", new("#FFFBF1", "#FBE6C4"), new("#F7E5C5", "#FFFBF2"), new("#DFA866", "#B9763A"),
        SKColor.Parse("#26358C"), SKColor.Parse("#F2FFFFFF"));

    public static readonly TileStyle Wildcard = new(
        "Wildcard", new("#C98BE0", "#8E4BA8"), new("#6B2F82", "#A45FC0"), new("#5A2570", "#3D164F"),
        SKColors.White, SKColor.Parse("#80320A46"), "own/tile-wildcard");

    public static readonly TileStyle DarkWildcard = new(
        "DarkWildcard", new("#7A6A96", "#4F4170"), new("#372C54", "#584A7A"), new("#33284D", "#221A36"),
        SKColors.White, SKColor.Parse("#801A1030"), "own/tile-wildcard");

    /// <summary>
    /// OfType drops null entries. The order counts, since Named takes the first match: an entry in
    /// the file that is also called Classic would never be found by name.
    /// </summary>
    private static readonly Lazy<TileStyle[]> Shipped = new(() => [Classic, .. Read().OfType<Entry>().Select(entry => entry.Make()), Wildcard, DarkWildcard]);

    public static IReadOnlyList<TileStyle> All => Shipped.Value;

    /// <summary>The style of that name; an unknown one gives the classic tile.</summary>
    public static TileStyle Named(string name) => Array.Find(Shipped.Value, style => style.Name == name) ?? Classic;

    /// <summary>
    /// With these options a missing or null property, Pattern included, makes the read throw
    /// instead of leaving a null in an Entry.
    /// </summary>
    private static Entry[] Read() => Content.ReadJson<Entry[]>("collections/tile-styles.json", new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    }) ?? [];

    public readonly record struct Pair(SKColor Top, SKColor Bottom)
    {
        public Pair(string top, string bottom) : this(SKColor.Parse(top), SKColor.Parse(bottom)) { }
    }

    private sealed record Entry(string Name, string[] Face, string[] Dish, string[] Side, string Ink, string Engrave, string Pattern)
    {
        public TileStyle Make() => new(
            Name, PairOf(Face, Classic.Face), PairOf(Dish, Classic.Dish), PairOf(Side, Classic.Side),
            Colour(Ink, Classic.Ink), Colour(Engrave, Classic.Engrave), Pattern);

        /// <summary>
        /// Any count but two takes the whole pair from Classic. With two, each colour falls back
        /// alone: a Face of "#FFFFFF" and "none" gets a white top and Classic's #FBE6C4 below.
        /// </summary>
        private static Pair PairOf(string[] colours, Pair otherwise) =>
            colours is [var top, var bottom] ? new(Colour(top, otherwise.Top), Colour(bottom, otherwise.Bottom)) : otherwise;

        private static SKColor Colour(string text, SKColor otherwise) => SKColor.TryParse(text, out var colour) ? colour : otherwise;
    }
}
