namespace Game.Maps;

/// <summary>What dresses a map: colours for the one set of shapes, a speck, and six objects.</summary>
/// <param name="Palette">By role, as "skyTop" or "plank".</param>
public sealed record MapTheme(string Ink, string Speck, string Landmark, string[] Props, string Flyer, Dictionary<string, string> Palette)
{
    private static readonly Lazy<Dictionary<string, MapTheme>> All =
        new(() => Content.ReadJson<Dictionary<string, MapTheme>>("pictures/journey-themes.json") ?? []);

    /// <summary>For a damaged file: the shapes stay as they are drawn, on a plain sky.</summary>
    private static readonly MapTheme Plain = new("#26358C", "blossom", "castle", ["deciduous-tree", "tulip"], "butterfly", []);

    /// <summary>The one in whose colours the shapes are drawn.</summary>
    public static MapTheme Drawn => All.Value.GetValueOrDefault(nameof(JourneysTheme.SkyGarden), Plain);

    /// <summary>That of the mini-game.</summary>
    public static MapTheme Garden => All.Value.GetValueOrDefault("MiniGame", Drawn);

    /// <summary>Words on its sky are white.</summary>
    public bool IsDark => SKColor.Parse(Ink) == SKColors.White;

    public Fill Sky => Fill.Down(this["skyTop"], this["skyBottom"]);

    public SKColor this[string role] => Palette.TryGetValue(role, out var colour) ? SKColor.Parse(colour) : Colours.Pale;

    public static MapTheme Of(JourneysTheme theme) => All.Value.GetValueOrDefault($"{theme}", Drawn);

    public static MapTheme Of(MapEventConfiguration map) => (EventKinds.Of(map) as MapKind)?.Theme(map) ?? Of(map.Theme);

    /// <summary>The endless journey runs beside the week's, which may have the same theme, so it has its own landmark.</summary>
    public static MapTheme OfJourney(MapEventConfiguration map) =>
        map.NeverEnding ? Of(map.Theme) with { Landmark = "snow-capped-mountain" } : Of(map.Theme);

    /// <summary>Gives a title and a time that stand on its sky the colours in which they can be read.</summary>
    public void Colour(Text title, EventTimer time) =>
        (title.Colour, time.Calm) = (SKColor.Parse(Ink), IsDark ? ChipKind.White : ChipKind.Info);
}
