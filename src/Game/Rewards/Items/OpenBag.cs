namespace Game.Rewards;

/// <summary>The letter bag, out of which two of the player's tiles look.</summary>
public static class OpenBag
{
    public const string Happy = "own/letter-bag-front";
    public const string Awake = "own/letter-bag-front-awake";

    private const float TurnStep = 0.06f;

    /// <param name="front">The bag's face, which may change.</param>
    /// <param name="turnsAfter">When the tiles turn over to a new design; null changes them at once.</param>
    public static SceneObject Make(float size, Picture front, float? turnsAfter = null)
    {
        var scale = size / 250;
        return new SceneObject("OpenBag", Box.Sized(size, size))
        {
            new SceneObject("Back") { new Picture { Name = "own/letter-bag-back", TakesHits = false } },
            ShownTile.Make('A', Box.Around(new(90 * scale, 54 * scale), 62 * scale), angle: 14, hasPoints: false, turnsAfter: turnsAfter),
            ShownTile.Make('B', Box.Around(new(155 * scale, 52 * scale), 64 * scale), angle: -10, hasPoints: false, turnsAfter: turnsAfter + TurnStep),
            new SceneObject("Front") { front },
        };
    }

    public static SceneObject Make(float size, string front) => Make(size, new Picture { Name = front, TakesHits = false });
}
