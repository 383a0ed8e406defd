/*
 * Reads and changes the CurrencyInventory list in the player's document, where amounts are kept by
 * currency and item id. The public methods check the currency first, then bring the item id into
 * one form with ValidateItemId, and only then look for an entry, so that requested and stored ids
 * agree. A change alters the entry in place and then writes the document to disk. Calls with a
 * wrong currency or amount are logged and change nothing; only an award raises the event.
 */
namespace Global;

/// <summary>Wildcards, and the tickets and boosters of mini-games, which the player's own document holds.</summary>
public sealed class InventoryController
{
    /// <summary>Raised with what was added, not with the new total.</summary>
    public event Action<InventoryCurrencyData>? OnInventoryCurrencyUpdate;

    public static InventoryController Instance => World.Current.Get<InventoryController>();

    public bool IsValidInventoryCurrency(EventCurrencies currency) =>
        currency is EventCurrencies.MiniGameTicket or EventCurrencies.MiniGameBooster or EventCurrencies.Wildcard;

    /// <summary>
    /// Returns 0 both for a refused currency, which is logged, and for an entry that doesn't exist,
    /// which isn't.
    /// </summary>
    public int GetCurrencyAmount(EventCurrencies currency, string? itemId = null)
    {
        if (!IsValidInventoryCurrency(currency))
        {
            Log.Error($"Trying to get amount of an invalid inventory currency type ({currency})");
            return 0;
        }

        // Without an item id only an entry that has none itself can match, so tickets stored under
        // ids are not summed up here.
        return GetCurrencyInventoryItem(currency, ValidateItemId(currency, itemId))?.Amount ?? 0;
    }

    public void SetCurrencyAmount(EventCurrencies currency, int amount, string? itemId = null)
    {
        if (!IsValidInventoryCurrency(currency))
        {
            Log.Error($"Trying to set amount of an invalid inventory currency type ({currency})");
        }
        else if (amount < 0)
        {
            Log.Error($"Trying to set amount of less than zero to inventory currency type ({currency})");
        }
        else
        {
            // Replaces the amount instead of adding to it. Zero is allowed and leaves an entry
            // with nothing in it.
            FindOrAdd(currency, ValidateItemId(currency, itemId)).Amount = amount;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }

    public void AwardCurrency(EventCurrencies currency, int amount, string? itemId = null)
    {
        if (!IsValidInventoryCurrency(currency))
        {
            Log.Error($"Trying to award amount of an invalid inventory currency type ({currency})");
        }
        else if (amount < 1)
        {
            Log.Error($"Trying to award amount of less than 1 to inventory currency type ({currency})");
        }
        else
        {
            var id = ValidateItemId(currency, itemId);
            FindOrAdd(currency, id).Amount += amount;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
            // Raised after the write, so listeners that ask for the amount already get the new
            // total. The id passed on is the prefixed one.
            OnInventoryCurrencyUpdate.Raise("[InventoryController] award", new InventoryCurrencyData(currency, amount, id));
        }
    }

    /// <summary>Takes all of the amount or nothing.</summary>
    public bool TrySpendAmount(EventCurrencies currency, int amount, string? itemId = null)
    {
        if (!IsValidInventoryCurrency(currency))
        {
            Log.Error($"Trying to spend invalid currency type ({currency}) in inventory");
            return false;
        }

        if (amount < 1)
        {
            Log.Error($"Trying to spend an amount of less than 1 of inventory currency ({currency})");
            return false;
        }

        // A missing entry and too small an amount are ordinary refusals, so neither is logged.
        // Holding 3, a request for 3 succeeds and leaves 0, while one for 4 takes nothing.
        if (GetCurrencyInventoryItem(currency, ValidateItemId(currency, itemId)) is not { } held || held.Amount < amount)
        {
            return false;
        }

        held.Amount -= amount;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        return true;
    }

    /// <summary>An entry without an item answers for every item of its currency.</summary>
    private static InventoryCurrencyData? GetCurrencyInventoryItem(EventCurrencies currency, string itemId) =>
        UserStateUtil.Data.CurrencyInventory.Find(held =>
            held.Currency == currency && (string.IsNullOrEmpty(held.ItemId) || held.ItemId == itemId));

    /// <summary>
    /// Returns the object that lies in the list, so callers change the document through it and must
    /// write it afterwards. A new entry starts at 0, which lets an award simply add to it.
    /// </summary>
    private static InventoryCurrencyData FindOrAdd(EventCurrencies currency, string itemId)
    {
        if (GetCurrencyInventoryItem(currency, itemId) is { } held)
        {
            return held;
        }

        var added = new InventoryCurrencyData(currency, 0, itemId);
        UserStateUtil.Data.CurrencyInventory.Add(added);
        return added;
    }

    /// <summary>Callers may leave out the prefix of an item's id, or give it twice.</summary>
    private static string ValidateItemId(EventCurrencies currency, string? itemId)
    {
        var prefix = currency switch
        {
            EventCurrencies.MiniGameTicket => "MiniGameTicket_",
            EventCurrencies.MiniGameBooster => "MiniGameBooster_",
            _ => "",
        };
        // Wildcards have no prefix, so their id passes unchanged; a null id becomes empty.
        if (string.IsNullOrEmpty(itemId) || prefix.Length == 0)
        {
            return itemId ?? "";
        }

        // For tickets, "7" becomes "MiniGameTicket_7", and "MiniGameTicket_MiniGameTicket_7" is
        // cut down to the same id.
        return itemId.Contains(prefix, StringComparison.Ordinal)
            ? itemId.Replace(prefix + prefix, prefix, StringComparison.Ordinal)
            : prefix + itemId;
    }
}
