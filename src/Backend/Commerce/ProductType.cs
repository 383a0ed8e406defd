/*
 * Names the product kinds whose numbers ProductData exchanges with the service.
 */
namespace BrastelApi;

public enum ProductType
{
    OneTime = 1,
    Consumable = 2,
    WalletDeposit = 3,
    ClientDefined = 4,
    Paywall = 5,
    FacebookConnect = 6,
    Bundle = 7,
    Subscription = 8,
}
