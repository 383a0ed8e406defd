namespace Game.Events;

/// <summary>What a collection looks like in its theme.</summary>
/// <param name="Guests">They come into the scene in this order; each stands on its point of the head's picture.</param>
internal sealed record CollectionArt(string Name, Fill Sky, params CollectionArt.Guest[] Guests)
{
    private static readonly CollectionArt Music = new(
        "music", Fill.Down("#C3A6F7", "#F9B9D8"),
        new("drum", 308, 474, 130), new("guitar", 176, 470, 128), new("saxophone", 444, 470, 124), new("microphone", 376, 486, 64));

    private static readonly CollectionArt Forest = new(
        "forest", Fill.Down("#9FDFD2", "#FFF3C4"),
        new("deer", 308, 476, 146), new("chipmunk", 176, 484, 100), new("hedgehog", 446, 490, 100), new("mushroom", 104, 500, 54));

    private static readonly CollectionArt Golf = new(
        "golf", Fill.Down("#7FCBF5", "#E1F7FF"),
        new("trophy", 290, 474, 104), new("duck", 572, 494, 64), new("rabbit", 176, 478, 88), new("billed-cap", 46, 500, 56));

    public string Collectable => "own/collectable-" + Name;

    public string Head => "own/head-collection-" + Name;

    public static CollectionArt Of(CollectionEventContent? content) => content?.Theme switch
    {
        CollectionTheme.Forest => Forest,
        CollectionTheme.Golf => Golf,
        _ => Music,
    };

    /// <summary>A place for the collectable, which <see cref="ShowCollectables"/> fills.</summary>
    public static SceneObject Piece(float x, float y, float size, float angle = 0)
    {
        var piece = RankingArt.Thing("", x, y, size, angle);
        piece.Name = nameof(Collectable);
        return piece;
    }

    /// <summary>Puts this theme's collectable on every place for it in a look.</summary>
    public void ShowCollectables(SceneObject look)
    {
        foreach (var picture in look.FindAll<Picture>(inactive: true).Where(picture => picture.Object.Name == nameof(Collectable)))
        {
            picture.Name = Collectable;
        }
    }

    internal sealed record Guest(string Picture, float X, float Y, float Size);
}
