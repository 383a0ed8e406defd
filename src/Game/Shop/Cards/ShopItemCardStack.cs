/*
 * Shows one card stack with its price, progress and tick, and sells it. Initialize fills the row
 * from a CardStackData; ShowProgress reads the changing values again, and the controller calls it
 * after a stack is delivered. Card, amount and price come from the stack the row was given, while
 * ShowProgress takes the purchased mark through Stored from the current user data.
 */
using BrastelApi;

/// <summary>One stack of cards in the shop, with how far its card has come.</summary>
public sealed class ShopItemCardStack : SceneComponent
{
    private CardStackData stack = new();

    public required IReadOnlyList<Picture> Frames { get; init; }

    public required Picture CardImage { get; init; }

    public required LetterTile RelatedTile { get; init; }

    public required Bar Progress { get; init; }

    public required Text Amount { get; init; }

    public required SceneObject PurchasedTick { get; init; }

    public required GameCurrencyButton Price { get; init; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>The document may have been replaced by the service's copy since the row was made.</summary>
    private CardStackData Stored => Data.CardStacks.Find(stored => stored.CardID == stack.CardID) ?? stack;

    /// <summary>
    /// Gems stay gems; any other currency in the data is charged as CustomCurrency1.
    /// </summary>
    private BrastelConfig.CurrencyId Currency =>
        stack.PurchaseCurrency == BrastelConfig.CurrencyId.Gem
            ? stack.PurchaseCurrency
            : BrastelConfig.CurrencyId.CustomCurrency1;

    public void Initialize(CardStackData stackData)
    {
        stack = stackData;
        // A count below 0 is treated as a full card, as in ShowProgress. Such a stack is marked as
        // purchased without a sale, on the stored entry, since that is what gets written.
        if (!stack.Purchased && RewardUtil.GetShardAmount(stack.CardID, Data) < 0)
        {
            Stored.Purchased = true;
            UserStateUtil.WriteDataToDiskAndServer(Data);
        }

        var card = RewardUtil.GetShard(stack.CardID)!;
        foreach (var frame in Frames)
        {
            frame.Name = RewardUtil.GetRarityUiData(card.Rarity).Card2D_FullSprite;
        }

        CardImage.Name = card.ConsumableImage;
        RelatedTile.Style = RewardUtil.GetUnlockableFromShard(stack.CardID)!.Style;
        Amount.Content = stack.AmountOfCards == 1
            ? Texts.Get("shop_card_stacks_amount_one", card.TranslatedDisplayName)
            : Texts.Get("shop_card_stacks_amount_multiple", stack.AmountOfCards, card.TranslatedDisplayName);
        Price.Initialise(Currency, stack.PurchaseCost);
        ShowProgress();
        // A new row shows its progress at once instead of filling up to it.
        Progress.Jump(Progress.Value);
    }

    public void ShowProgress()
    {
        var (owned, needed) = (RewardUtil.GetShardAmount(stack.CardID, Data), RewardUtil.GetShardThreshold(stack.CardID, Data));
        // 3 of 10 gives 0.3 and a count below 0 gives a full bar; the lower limit of 1 avoids a
        // division by 0.
        Progress.Value = owned < 0 ? 1 : (float)owned / Math.Max(1, needed);

        // A tile style that is complete has left its group, whose numbers are no longer known.
        var isKnown = needed > 0 && !RewardUtil.IsUnlockableAcquired(RewardUtil.GetUnlockableFromShard(stack.CardID)!.UnlockableID, Data);
        Progress.Label = isKnown ? $"{(owned < 0 ? needed : owned)} / {needed}" : "";
        PurchasedTick.Active = Stored.Purchased;
        Price.Object.Active = !Stored.Purchased;
    }

    /// <summary>
    /// WhileAlive ties the celebration to this row, which Init may have replaced in the meantime;
    /// the goods are delivered without it.
    /// </summary>
    public void PurchaseCardStack() => Purchases.Instance.Spend(
        Currency, stack.PurchaseCost, "CardStackPurchase",
        new CardStackGoods(stack.CardID, stack.AmountOfCards), WhileAlive<bool>(Celebrate));

    protected override void Wake() => Price.Button.Clicked += PurchaseCardStack;

    private void Celebrate(bool isBought)
    {
        if (isBought)
        {
            AudioManager.instance?.PlaySound("LootBoxItemGetCard");
            PurchasedTick.Punch(0.2f, 0.4f, 3);
        }
    }
}
