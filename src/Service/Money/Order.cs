using MorlenConnector;

namespace Service.Money;

/// <summary>What somebody wants to buy.</summary>
/// <param name="Id">The same for every attempt at this purchase; null when the client names none.</param>
/// <param name="Currency">What the client wants to pay with, where there is a price.</param>
/// <param name="Currencies">The wallets that the client wants to see afterwards.</param>
public sealed record Order(string? Id, CommerceProduct Product, int Count, int Currency, List<int> Currencies);

/// <summary>What the buyer is told.</summary>
public sealed record Receipt(List<CommerceWallet> Wallets, List<Item> Inventory, List<ItemWithProduct> Awarded);
