namespace Game.Widgets;

/// <summary>Pictures of tile backs and card packs, each made once and then shown wherever it is needed.</summary>
public sealed class TileSnapshot
{
    private const float AvatarSize = 128;
    private const float DisplaySize = 256;

    private readonly Dictionary<string, PictureFile> avatars = [];
    private readonly Dictionary<string, PictureFile> displays = [];

    public static TileSnapshot Instance => World.Current.Get<TileSnapshot>();

    /// <summary>By the tile back's name; none when there is no such tile back.</summary>
    public PictureFile? GetCachedAvatarTileSprite(string key) => Find(avatars, key, AvatarSize, default);

    /// <summary>A stand-in portrait for a player's number, from the commoner four fifths of the collection.</summary>
    public PictureFile? GetAvatarTileBackSpriteFromInt(int lookup)
    {
        var tileBacks = GameData.Instance.RewardTable.Unlockables;
        var choices = (int)Math.Round(tileBacks.Count * 0.8);
        return choices == 0 ? null : GetCachedAvatarTileSprite(tileBacks[Math.Abs(lookup % choices)].UnlockableName);
    }

    /// <summary>One of those that have been made already.</summary>
    public PictureFile? GetRandomAvatarTileBackSprite() => avatars.Count == 0
        ? GetCachedAvatarTileSprite(QvPublicUserStateData.ClassicTileback)
        : avatars.Values.ElementAt(Random.Shared.Next(avatars.Count));

    /// <summary>The first request decides how the tile is turned: degrees about x, y and the view axis.</summary>
    public PictureFile? GetCachedDisplayTileSprite(string key, Vector3 rotation = default) => Find(displays, key, DisplaySize, rotation);

    public PictureFile GetCachedCardPackSprite(EventCurrencies packType) => PictureFile.Of(packType switch
    {
        EventCurrencies.CardPackEpic => "own/card-pack-epic",
        EventCurrencies.CardPackRare => "own/card-pack-rare",
        _ => "own/card-pack-common",
    });

    private static PictureFile? Find(Dictionary<string, PictureFile> known, string key, float size, Vector3 rotation)
    {
        if (!known.TryGetValue(key, out var picture) && RewardUtil.GetUnlockable(key) is { } tileBack)
        {
            known[key] = picture = Draw(tileBack.Style, size, rotation);
        }

        return picture;
    }

    private static PictureFile Draw(TileStyle style, float size, Vector3 rotation)
    {
        var tile = new SceneObject("Tile", Box.Sized(size, size)) { new LetterTile { Style = style, Letter = "W" } };
        tile.Box.Turn = rotation;
        return Snapshots.Of(new SceneObject("Snapshot", Box.Sized(size, size)) { tile }, margin: size * 0.2f);
    }
}
