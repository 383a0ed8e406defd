namespace Game.Match.Overlays;

/// <summary>A blossom with a white edge that stands on a face: a level, or the points of a full card.</summary>
internal static class BadgeLook
{
    public static SceneObject Make(string name, Box place, SKColor colour, SKColor side, Text number) => new(name, place)
    {
        new SceneObject("Side", Box.Inset(0, 6, 0, -6)) { Blossom(side, side) },
        new SceneObject("Top") { Blossom(colour, SKColors.White) },
        new SceneObject("Number") { number },
    };

    private static Blossom Blossom(SKColor colour, SKColor edge) =>
        new() { Colour = colour, Border = edge, BorderWidth = 7, TakesHits = false };
}
