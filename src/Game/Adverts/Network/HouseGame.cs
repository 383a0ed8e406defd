using Kov.Core;

namespace Game.Adverts;

/// <summary>A made-up game that our adverts are for.</summary>
/// <param name="Pivot">What its figure sways about, on the canvas from the top left.</param>
/// <param name="Drift">How far the figure moves while it sways.</param>
/// <param name="CardCropTop">How much of its square banner a card of the carousel leaves out above.</param>
internal sealed record HouseGame(
    string Name, float CardCropTop, Vector2 Pivot, float Degrees, Vector2 Drift, float SwaySeconds)
{
    public static IReadOnlyList<HouseGame> All { get; } =
    [
        new("Radish Regatta", 40, new(372, 930), 3, new(0, 10), 2.4f),
        new("Snail Lamplighter", 47, new(360, 954), 0, new(24, 0), 5),
        new("Flowerpot Steeple", 11, new(375, 1002), 2.5f, new(0, 0), 1.8f),
    ];

    /// <summary>Names its pictures, and the service's page that says that the game doesn't exist.</summary>
    public string Id => Name.ToLowerInvariant().Replace(' ', '-');

    public string TitleTerm => "ad_title_" + Id.Replace('-', '_');

    public static HouseGame? Of(GameId game) => All.FirstOrDefault(known => GameId.ParseGameIdString(known.Name) == game);

    public string Picture(string part) => $"adverts/{Id}-{part}";
}
