/*
 * Layers a symbol on a pale disc on a frame, and takes no hits itself, nor do its layers. Show
 * swaps only the two picture names, so one card can be used again for other data.
 */
namespace Game.Collections;

/// <summary>A card's picture on the colour of its rarity. Its box is 100 wide for every 132 high.</summary>
public sealed class FlatCard : Widget
{
    public const float Height = 1.32f;

    private readonly Picture frame = new() { TakesHits = false };
    private readonly Picture symbol = new() { TakesHits = false };

    public FlatCard()
    {
        TakesHits = false;
        Parts.Add(frame);
        Parts.Add(new SceneObject("Disc", Square(0.76f)) { new Ellipse { Fill = SKColors.White.WithAlpha(204), TakesHits = false } });
        Parts.Add(new SceneObject("Symbol", Square(0.68f)) { symbol });
    }

    public void Show(ProgressionRewardConsumable card) =>
        (frame.Name, symbol.Name) = (RewardUtil.GetRarityUiData(card.Rarity).Card2D_FullSprite, card.ConsumableImage);

    /// <summary>
    /// Width is a share of the card's width. Dividing by Height keeps the part square: 0.76 gives
    /// 76 by 76 on a card of 100 by 132.
    /// </summary>
    private static Box Square(float width)
    {
        var (middle, half) = (new Vector2(0.5f, 1 - 0.52f / Height), new Vector2(width, width / Height) / 2);
        return new Box { AnchorMin = middle - half, AnchorMax = middle + half };
    }
}
