using BrastelApi;

namespace Game.Adverts;

/// <summary>A made-up game that our adverts are for.</summary>
/// <param name="Sides">Its colour beside the canvas.</param>
/// <param name="Pivot">What its figure sways about, on the canvas from the top left.</param>
/// <param name="Drift">How far the figure moves while it sways.</param>
internal sealed record HouseGame(string Id, SKColor Sides, Vector2 Pivot, float Degrees, Vector2 Drift, float SwaySeconds)
{
    public static IReadOnlyList<HouseGame> All { get; } =
    [
        new("radish-regatta", SKColor.Parse("#0E6BA3"), new(372, 930), 3, new(0, 10), 2.4f),
        new("snail-lamplighter", SKColor.Parse("#12384F"), new(360, 954), 0, new(24, 0), 5),
        new("flowerpot-steeple", SKColor.Parse("#3E9A4C"), new(375, 1002), 2.5f, new(0, 0), 1.8f),
    ];

    public string TitleTerm => "ad_title_" + Id.Replace('-', '_');

    /// <summary>The service's page that says what the game is, and that it doesn't exist.</summary>
    public string? Page => Uri.TryCreate(Brastel.Instance?.QueueExecutor.ApiUrl, UriKind.Absolute, out var api)
        ? new Uri(api, $"../games/{Id}").AbsoluteUri
        : null;

    public string Picture(string part) => $"adverts/{Id}-{part}";
}
