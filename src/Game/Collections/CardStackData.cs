using BrastelApi;
using LuneroCommon;

/// <summary>Cards of one kind that the shop offers today.</summary>
public sealed class CardStackData
{
    public SerializableDateTime? StackUpdatedOn { get; set; }

    public string CardID { get; set; } = "";

    public int AmountOfCards { get; set; }

    public int PurchaseCost { get; set; }

    public BrastelConfig.CurrencyId PurchaseCurrency { get; set; }

    public bool Purchased { get; set; }
}
