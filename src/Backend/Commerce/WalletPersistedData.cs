/*
 * Stores one balance for each currency, in a file whose name carries the currency's number, so
 * that wallets don't overwrite each other. Changes made by the game touch just the amount, while
 * Set takes over all three values from the service. Both go through UpdateData, which stores the
 * result and raises the events.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The balance of one currency as the game shows it. The game may change it ahead of the service, whose next answer
/// replaces it.
/// </summary>
public sealed class WalletPersistedData(IPersistence files, BrastelConfig.CurrencyId currencyId)
    : PersistedData<WalletData>(files, $"wallet_{(int)currencyId}")
{
    /// <summary>
    /// Comes from the constructor, so it is right even before the service has sent the wallet, when
    /// WalletData.Currency is still 0. The lookups in WalletExtensions rely on that.
    /// </summary>
    public BrastelConfig.CurrencyId GetCurrencyId() => currencyId;

    public long GetAmount() => Get()?.Amount ?? 0;

    public void AddAmount(long amount) => UpdateData(wallet => wallet.Amount += amount);

    public void SubtractAmount(long amount) => UpdateData(wallet => wallet.Amount -= amount);

    public void SetAmount(long amount) => UpdateData(wallet => wallet.Amount = amount);

    /// <summary>
    /// Replaces instead of adding: if the game went from 100 to 70 ahead of the service and 75 is
    /// served, 75 remains.
    /// </summary>
    public void Set(CommerceWallet served) => UpdateData(wallet =>
    {
        wallet.Amount = served.amount;
        wallet.AutoRefillTimestamp = served.autoRefillTimestamp;
        wallet.Currency = served.currency;
    });
}

public sealed class WalletData
{
    [JsonPropertyName("_amount")]
    public long Amount { get; set; }

    [JsonPropertyName("_autoRefillTimestamp")]
    public long AutoRefillTimestamp { get; set; }

    /// <summary>0 until the service has sent this wallet.</summary>
    [JsonPropertyName("_currency")]
    public int Currency { get; set; }

    public CommerceWallet ToCommerceWallet() =>
        new() { amount = Amount, autoRefillTimestamp = AutoRefillTimestamp, currency = Currency };
}

public static class WalletExtensions
{
    public static WalletPersistedData? Get(this IEnumerable<WalletPersistedData> wallets, BrastelConfig.CurrencyId currencyId) =>
        wallets.FirstOrDefault(wallet => wallet.GetCurrencyId() == currencyId);

    public static bool Contains(this IEnumerable<WalletPersistedData> wallets, BrastelConfig.CurrencyId currencyId) =>
        wallets.Get(currencyId) != null;
}
