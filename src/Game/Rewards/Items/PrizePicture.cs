namespace Game.Rewards;

/// <summary>Any reward as the thing that it is, as large as its square box: a coin, a tile, a card, a fan of packs.</summary>
public sealed class PrizePicture : Widget
{
    private const float FanAngle = 12;

    // Size, x, y and angle of each piece, the hindmost first.
    private static readonly (float Size, float X, float Y, float Angle)[][] Heaps =
    [
        [(1, 0, 0, 0)],
        [(0.8f, -0.2f, 0.06f, 14), (0.8f, 0.2f, -0.08f, -12)],
        [(0.68f, 0, 0.22f, 0), (0.68f, -0.27f, -0.18f, 0), (0.68f, 0.27f, -0.18f, 0)],
        [(0.55f, -0.72f, -0.14f, 22), (0.55f, 0.72f, -0.14f, -22), (0.75f, -0.42f, -0.02f, 12), (0.75f, 0.42f, -0.02f, -12), (1, 0, 0, 0)],
    ];

    public PrizePicture() => TakesHits = false;

    /// <summary>Beside its name a tile wears the letter that it has in the collection.</summary>
    public bool IsOnShow { get; set; }

    public EventReward? Reward { get; private set; }

    public static SceneObject Make(Box box, EventReward reward)
    {
        var picture = new PrizePicture();
        picture.Show(reward);
        return new SceneObject("Prize", box) { picture };
    }

    /// <param name="heap">From 0, one piece, to 3, a pile that is wider than the box. Only money is heaped.</param>
    public void Show(EventReward reward, int heap = 0)
    {
        Reward = reward;
        Parts.DestroyChildren();
        var name = RewardPictures.NameOf(reward);
        if (reward.Currency == EventCurrencies.TileBack)
        {
            Parts.Add(ShownTile.Make(IsOnShow ? 'A' : 'W', Part(0.82f, 0, 0.04f), 3, RewardPictures.TileOf(reward)));
        }
        else if (reward.Currency == EventCurrencies.Shard && RewardUtil.GetUnlockableFromShard(reward.ItemId) is { } tile)
        {
            Parts.Add(KnownCard(RewardUtil.GetShard(reward.ItemId)!, tile));
        }
        else if (RewardUtil.IsRewardCardPackType(reward) || RewardUtil.IsRewardShardType(reward))
        {
            Parts.Add(Fan(name, reward));
        }
        else
        {
            Parts.Add(Heaps[Purse.Of(reward.Currency) == null ? 0 : Math.Clamp(heap, 0, Heaps.Length - 1)]
                .Select(piece => House.Picture(name, Part(piece.Size, piece.X, piece.Y, piece.Angle))));
        }
    }

    /// <summary>In parts of the whole box, from its middle.</summary>
    private static Box Part(float size, float x = 0, float y = 0, float angle = 0)
    {
        var middle = new Vector2(0.5f + x, 0.5f + y);
        return new Box { AnchorMin = middle - new Vector2(size / 2), AnchorMax = middle + new Vector2(size / 2), Angle = angle };
    }

    private static SceneObject[] KnownCard(ProgressionRewardConsumable card, ProgressionRewardUnlockable tile) =>
    [
        House.Picture(RewardUtil.GetRarityUiData(card.Rarity).Card2D_FullSprite, Box.Fill),
        new("Disc", Part(0.57f, 0, 0.1f)) { new Ellipse { Fill = SKColors.White.WithAlpha(204), TakesHits = false } },
        House.Picture(card.ConsumableImage, Part(0.5f, 0, 0.1f)),
        ShownTile.Make('W', Part(0.45f, 0.3f, -0.28f), -4, tile.Style),
    ];

    private static IEnumerable<SceneObject> Fan(string name, EventReward reward)
    {
        var isPack = RewardUtil.IsRewardCardPackType(reward);
        var sticker = RewardUtil.ThemedSetIdIn(reward.ItemId) is { } id ? RewardUtil.GetThemedSet(id)?.CardPackStickerSprite : null;
        float[] places = reward.Amount < 2 ? [0] : reward.Amount == 2 && isPack ? [-0.5f, 0.5f] : [-1, 1, 0];
        foreach (var place in places)
        {
            var piece = House.Picture(name, Part(places.Length > 1 ? 0.92f : 1, place * (isPack ? 0.3f : 0.1f), 0, -place * FanAngle));
            if (sticker != null)
            {
                piece.Add(House.Picture(sticker, Part(0.46f)));
            }
            yield return piece;
        }
    }
}
