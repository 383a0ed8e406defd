/*
 * Maps the theme of a collection event to the picture and the sounds of its collectibles.
 */
namespace MatchMain;

/// <summary>What lies on the board during a collection event, and how it sounds.</summary>
internal static class CollectibleLook
{
    /// <summary>
    /// No theme gives an empty name, but None and any value not listed fall through to the music
    /// picture.
    /// </summary>
    public static string Picture(CollectionTheme? theme) => theme switch
    {
        CollectionTheme.Forest => "own/collectable-forest",
        CollectionTheme.Golf => "own/collectable-golf",
        null => "",
        _ => "own/collectable-music",
    };

    /// <summary>
    /// None sounds like Music here too, yet an unlisted theme gives null instead of falling back to
    /// it.
    /// </summary>
    public static string? CollectedSound(CollectionTheme theme) => theme switch
    {
        CollectionTheme.None or CollectionTheme.Music => "MusicFestivalGetNote",
        CollectionTheme.Forest => "ForestFestivalGetLeaf",
        CollectionTheme.Golf => "GolfFestivalGetBall",
        _ => null,
    };

    public static string? AddedSound(CollectionTheme theme) => theme switch
    {
        CollectionTheme.None or CollectionTheme.Music => "MusicFestivalAddNote",
        CollectionTheme.Forest => "ForestFestivalAddLeaf",
        CollectionTheme.Golf => "GolfFestivalAddBall",
        _ => null,
    };
}
