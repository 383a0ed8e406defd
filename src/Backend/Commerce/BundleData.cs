/*
 * Holds the contents of a bundle in a form that can be stored as JSON, and converts them from and
 * back to the service's own type. The parameterless constructors are there for JsonSerializer,
 * which fills the private setters through JsonInclude.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>What may come out of a bundle. The service draws.</summary>
public sealed class BundleData
{
    public BundleData()
    {
    }

    public BundleData(CommerceBundleConfig config)
    {
        AllowDuplicates = config.allowDuplicates;
        NumberOfEntriesToPick = config.numberOfEntriesToPick;
        // A missing list becomes an empty one, so Entries can be read without a null check.
        Entries = [.. (config.bundleEntries ?? []).Select(entry => new BundleEntryData(entry))];
    }

    [JsonPropertyName("_allowDuplicates"), JsonInclude]
    public bool AllowDuplicates { get; private set; }

    [JsonPropertyName("_numberOfEntriesToPick"), JsonInclude]
    public int NumberOfEntriesToPick { get; private set; }

    [JsonPropertyName("_entries"), JsonInclude]
    public List<BundleEntryData> Entries { get; private set; } = [];

    /// <summary>
    /// Reverses the constructor: no entries go out as null, so a config that came with null entries
    /// leaves with null again.
    /// </summary>
    public CommerceBundleConfig ToCommerceBundleConfig() => new()
    {
        allowDuplicates = AllowDuplicates,
        numberOfEntriesToPick = NumberOfEntriesToPick,
        bundleEntries = Entries.Count == 0
            ? null
            : [.. Entries.Select(entry => new CommerceBundleConfigEntry { productName = entry.ProductName, amount = entry.Amount })],
    };
}

public sealed class BundleEntryData
{
    public BundleEntryData()
    {
    }

    public BundleEntryData(CommerceBundleConfigEntry entry)
    {
        ProductName = entry.productName;
        Amount = entry.amount;
    }

    [JsonPropertyName("_productName"), JsonInclude]
    public string? ProductName { get; private set; }

    [JsonPropertyName("_amount"), JsonInclude]
    public int Amount { get; private set; }
}
