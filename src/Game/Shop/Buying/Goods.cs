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
