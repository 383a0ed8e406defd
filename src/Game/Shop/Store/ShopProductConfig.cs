/*
 * Reads a product's own settings from JSON and falls back to the defaults, no name, no description
 * and zero ad-free days, when they are absent, null or malformed.
 */
using System.Text.Json;
using BrastelApi;

/// <summary>What a product's own settings tell the shop.</summary>
public sealed record ShopProductConfig(string? ShopName = null, string? ShopDescription = null, float AdFreeDays = 0)
{
    public static ShopProductConfig Of(ProductData product)
    {
        try
        {
            return (product.HasConfig ? product.GetConfig<ShopProductConfig>() : null) ?? new();
        }
        catch (JsonException error)
        {
            Log.Error($"[Shop] Can't use the settings of '{product.Name}': {error.Message}");
            return new();
        }
    }
}
