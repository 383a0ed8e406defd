/*
 * Keeps the owned items as a list of names and quantities, where every change goes through
 * UpdateData, which alters the data in place and stores the whole list again.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>What the player owns.</summary>
public sealed class InventoryPersistedData(IPersistence files) : PersistedData<InventoryData>(files, "inventory")
{
    /// <summary>
    /// With nothing stored, this is the list of a new object that nobody keeps, so change the
    /// inventory through Add or Set instead.
    /// </summary>
    public List<InventoryItemData> GetItems() => GetOrCreateNew().Items;

    public void Add(Item item, int quantity) => UpdateData(data => data.AddItem(item, quantity));

    public void AddOne(Item item) => Add(item, 1);

    public void Set(IEnumerable<Item> items) => UpdateData(data => data.SetItems(items));
}

public sealed class InventoryData
{
    [JsonPropertyName("_items"), JsonInclude]
    public List<InventoryItemData> Items { get; private set; } = [];

    public void AddItem(Item item, int quantity)
    {
        if (Items.Find(known => known.Name == item.name) is { } owned)
        {
            owned.Quantity += quantity;
        }
        else
        {
            Items.Add(new InventoryItemData { Name = item.name, Quantity = quantity });
        }
    }

    public void SetItems(IEnumerable<Item> items)
    {
        ClearItems();
        foreach (var item in items)
        {
            // Going through AddItem folds entries of one name together: counts of 2 and 3 become
            // one entry of 5.
            AddItem(item, item.count);
        }
    }

    public void ClearItems() => Items.Clear();
}

public sealed class InventoryItemData
{
    [JsonPropertyName("_name")]
    public string? Name { get; set; }

    [JsonPropertyName("_quantity")]
    public int Quantity { get; set; }
}
