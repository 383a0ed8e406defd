/// <summary>The pictures of goals, by the keys that the settings give them.</summary>
internal static class StatIcons
{
    /// <summary>
    /// Shown for a goal whose key has no entry below.
    /// </summary>
    private const string Default = "objects/bullseye";

    /// <summary>
    /// Keys are compared exactly, including case: "Win" finds the trophy, "win" doesn't. A new key
    /// in the settings needs an entry here to get a picture of its own.
    /// </summary>
    private static readonly Dictionary<string, string> Pictures = new()
    {
        ["Tiles"] = "objects/artist-palette",
        ["Cards"] = "own/tile-card-rare",
        ["Points"] = "objects/hundred-points",
        ["Swaps"] = "objects/counterclockwise-arrows-button",
        ["Matches"] = "objects/game-die",
        ["Quintle"] = "objects/cherry-blossom",
        ["Streak"] = "objects/fire",
        ["Win"] = "objects/trophy",
        ["Friends"] = "objects/handshake",
        ["Versus"] = "objects/crossed-swords",
        ["Quick"] = "objects/high-voltage",
        ["Hello"] = "objects/waving-hand",
        ["Bonus"] = "objects/glowing-star",
        ["Words"] = "objects/input-latin-uppercase",
        ["Memo"] = "objects/memo",
        ["Pencil"] = "objects/pencil",
        ["Book"] = "objects/open-book",
        ["Books"] = "objects/books",
        ["Journey"] = "objects/world-map",
        ["Cup"] = "objects/crown",
        ["Total"] = "objects/four-leaf-clover",
        ["Video"] = "objects/television",
        ["Gift"] = "objects/wrapped-gift",
        ["Shop"] = "objects/shopping-bags",
    };

    /// <summary>
    /// A dictionary lookup throws on a null key, so null is replaced first and then ends at the
    /// default like other unknown keys.
    /// </summary>
    public static string Of(string? key) => Pictures.GetValueOrDefault(key ?? "", Default);
}
