using BoardEngine;

namespace RuruVeze;

/// <summary>The letter tile with a motif for its letter. Cream can be taken, blue lies covered.</summary>
public sealed class MotifTile : Widget
{
    private const float WarmingUp = 0.2f;
    private const float MotifShare = 0.78f;
    private static readonly SKColor Shade = SKColor.Parse("#D9B3BDCC");

    private static readonly TileStyle Covered = TileStyle.Classic with
    {
        Name = "Covered",
        Face = new("#A3C4D6", "#8FB3CB"),
        Dish = new("#86ABC5", "#9ABDD2"),
        Side = new("#557FA5", "#3E638C"),
    };

    private readonly LetterTile tile = new() { TakesHits = false };
    private readonly SceneObject veil = new("Veil") { new LetterTile { Style = Covered, HasShadow = false, TakesHits = false } };
    private readonly Picture picture = new() { TakesHits = false };
    private readonly Glide cover;

    public MotifTile()
    {
        TakesHits = false;
        veil.Active = false;
        cover = new Glide(this, Show);
        Parts.Add(new SceneObject("Body") { tile });
        Parts.Add(veil);
        var middle = new Box { AnchorMin = new((1 - MotifShare) / 2), AnchorMax = new((1 + MotifShare) / 2) };
        Parts.Add(new SceneObject("Motif", middle) { picture });
    }

    public int Motif
    {
        get;
        set => picture.Name = TileLibrary.GetSprite(field = value);
    }

    public bool HasShadow { get => tile.HasShadow; set => tile.HasShadow = value; }

    /// <summary>A tile as a part of a picture, placed by its middle.</summary>
    public static SceneObject Make(int motif, float x, float y, float size, float angle = 0)
    {
        var made = new SceneObject("Tile", Box.Around(new(x, y), size)) { new MotifTile { Motif = motif } };
        made.Box.Angle = angle;
        return made;
    }

    /// <summary>Three of a kind in a heap of 124 x 124, which stand for a round on the map.</summary>
    public static SceneObject Trio(int round, Box box) =>
        new("Trio", box) { Make(round, 31, 93, 58), Make(round, 93, 93, 58), Make(round, 62, 29, 58, -2) };

    public void Cover(bool isCovered, bool atOnce = false) => cover.To(isCovered ? 1 : 0, atOnce ? 0 : WarmingUp, Ease.OutQuad);

    private void Show(float covered)
    {
        tile.Style = covered < 1 ? TileStyle.Classic : Covered;
        (veil.Active, veil.Opacity) = (covered is > 0 and < 1, covered);
        picture.Light = SKColors.White.Towards(Shade, covered);
    }
}
