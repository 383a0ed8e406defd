/*
 * Keeps how often each product was bought and whether the user is organic, copied from the
 * service's answer into classes that can be stored as JSON. Reads go through GetOrCreateNew, so
 * they give false or an empty list while nothing is stored.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>What the player has bought so far.</summary>
public sealed class PurchaseHistoryPersistedData(IPersistence files) : PersistedData<PurchaseHistoryData>(files, "purchase_history")
{
    public bool IsOrganicUser => GetOrCreateNew().IsOrganicUser;

    public bool HasHistoricPurchases => GetOrCreateNew().HasHistoricPurchases;

    public List<PurchaseData> GetHistoricPurchases() => GetOrCreateNew().HistoricPurchases;

    /// <summary>
    /// Overloads the inherited Set, which would replace the whole value; this one merges the answer
    /// into the stored object, so that older purchases can survive.
    /// </summary>
    public void Set(PurchaseHistory history) => UpdateData(data => data.Set(history));
}

public sealed class PurchaseHistoryData
{
    [JsonPropertyName("_isOrganicUser"), JsonInclude]
    public bool IsOrganicUser { get; private set; }

    [JsonPropertyName("_historicPurchases"), JsonInclude]
    public List<PurchaseData> HistoricPurchases { get; private set; } = [];

    [JsonIgnore]
    public bool HasHistoricPurchases => HistoricPurchases.Count > 0;

    /// <summary>An answer without purchases keeps the known ones.</summary>
    public void Set(PurchaseHistory history)
    {
        IsOrganicUser = history.IsOrganicUser;
        // The flag is always taken over, the list only when the answer has one: with 3 known
        // purchases, an answer without any leaves all 3.
        if (history.HasHistoricPurchases)
        {
            HistoricPurchases = history.HistoricPurchases!.ConvertAll(purchase => new PurchaseData(purchase));
        }
    }
}

public sealed class PurchaseData
{
    public PurchaseData()
    {
    }

    public PurchaseData(MorlenConnector.PurchaseData purchase)
    {
        ProductName = purchase.ProductName;
        PurchaseCount = purchase.NumProductPurchases;
    }

    [JsonPropertyName("_productName"), JsonInclude]
    public string? ProductName { get; private set; }

    [JsonPropertyName("_purchaseCount"), JsonInclude]
    public int PurchaseCount { get; private set; }
}
