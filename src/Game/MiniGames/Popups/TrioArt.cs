namespace RuruVeze;

/// <summary>What the popups in and around the game share.</summary>
internal static class TrioArt
{
    public const string Meadow = "own/head-trio";
    public const string Sunshine = "own/head-well-done";

    /// <summary>The game's name over the guide and three strawberries.</summary>
    public static SceneObject[] Welcome() =>
    [
        new SceneObject("Name", Box.At(20, 14, 576, 110)) { Headline("trio_title", 80) },
        House.Picture("own/guide-glad", Box.At(-2, 112, 230, 230)),
        MotifTile.Make(1, 286, 228, 100, 9),
        MotifTile.Make(1, 498, 228, 100, -9),
        MotifTile.Make(1, 392, 208, 100),
    ];

    public static Text Headline(string? term, float size) => House.Headline(term, Fonts.Headline with { Size = size });

    /// <summary>A popup under a cheer, before turning rays and confetti.</summary>
    public static PopupBuilder Celebration(string headline, Particles confetti)
    {
        var rays = PrizeClips.TurningRays(Box.Sized(3800, 3800));
        rays.Opacity = 0.45f;
        return new PopupBuilder(up: -33)
            .Behind(rays)
            .Behind(new SceneObject("Confetti", Box.At(0, -40, Stage.Width, 60)) { confetti })
            .Headline(headline);
    }
}
