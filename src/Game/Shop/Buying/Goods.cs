using System.Text.Json.Serialization;

/// <summary>What the game hands over when the service has confirmed a purchase. Stored by the names given here.</summary>
[JsonDerivedType(typeof(PackGoods), "pack")]
[JsonDerivedType(typeof(Game.Collections.BonusCardGoods), "bonusCards")]
[JsonDerivedType(typeof(CardStackGoods), "cardStack")]
[JsonDerivedType(typeof(FreshStacksGoods), "freshStacks")]
[JsonDerivedType(typeof(CampaignGoods), "campaign")]
[JsonDerivedType(typeof(StoreGoods), "store")]
[JsonDerivedType(typeof(StreakGoods), "streak")]
public abstract record Goods
{
    /// <summary>Runs inside the write that closes the purchase, maybe in a later run of the game: it needs no screen.</summary>
    public abstract void Deliver(OpenPurchase purchase);
}

/// <summary>Something ordered, in the player's document until the service has said yes or no.</summary>
/// <param name="Id">The service charges each id once, however often it is asked.</param>
public sealed record OpenPurchase(string Id, string Product, int Amount, string FromLocation, string LinkID, Goods Goods)
{
    /// <summary>The money that it is paid in.</summary>
    [JsonIgnore]
    public BrastelApi.BrastelConfig.CurrencyId Currency =>
        MoneyManager.getInstance().FindProduct(Product)?.Prices.FirstOrDefault()?.CurrencyId ?? 0;
}
