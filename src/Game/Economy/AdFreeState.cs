/// <summary>Whether a buyer of gems had bought before, and was free of adverts already.</summary>
public enum AdFreeState
{
    None = 0,
    FirstPurchaseBoughtAdFree = 1,
    SubsequentPurchaseBoughtAdFree = 2,
    FirstPurchaseNoAdFree = 3,
    SubsequentPurchaseNoAdFree = 4,
}
