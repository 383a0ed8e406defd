using MorlenConnector;

namespace Service.Money;

/// <summary>What somebody wants to buy.</summary>
/// <param name="Id">The same for every attempt at this purchase; null when the client names none.</param>
/// <param name="Currency">What the client wants to pay with, where there is a price.</param>
/// <param name="Currencies">The wallets that the client wants to see afterwards.</param>
/// <param name="CampaignKey">The offer in which the client saw it.</param>
public sealed record Order(string? Id, CommerceProduct Product, int Count, int Currency, List<int> Currencies, string? CampaignKey);

/// <summary>What the buyer is told.</summary>
public sealed record Receipt(List<CommerceWallet> Wallets, List<Item> Inventory, List<ItemWithProduct> Awarded);
