/// <summary>A closed pack with its set's sticker, as large as its box.</summary>
public sealed class RewardCardPackItem : Widget
{
    private readonly Picture foil = new();
    private readonly Picture sticker = new();

    public RewardCardPackItem()
    {
        Parts.Add(foil);
        // The sticker spans the full width and 0.705 - 0.305 = 0.4 of the height, and lies over
        // the foil because it is added after it.
        Parts.Add(new SceneObject("Sticker", new Box { AnchorMin = new(0, 0.305f), AnchorMax = new(1, 0.705f) }) { sticker });
    }

    /// <summary>
    /// A pack without a themed set gets an empty sticker name.
    /// </summary>
    public void Initialise(LootboxAndThemedSet pack) =>
        (foil.Name, sticker.Name) = (pack.LootBox.CardPackFoilMaterial, pack.ThemedSet?.CardPackStickerSprite ?? "");

    /// <summary>
    /// A reward of another type, or one whose pack can't be found, is logged and leaves the
    /// pictures as they were.
    /// </summary>
    public void Initialise(EventReward cardPackReward)
    {
        if (RewardUtil.IsRewardCardPackType(cardPackReward) && RewardUtil.GetLootboxAndSetFromEventReward(cardPackReward) is { } pack)
        {
            Initialise(pack);
        }
        else
        {
            Log.Error($"[{nameof(RewardCardPackItem)}] Error: Attempting to initialise RewardCardPackItem with an event reward"
                + " that's not a card pack");
        }
    }
}
