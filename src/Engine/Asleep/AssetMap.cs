namespace Kov.Core.Utils;

/// <summary>An entry of an <see cref="AssetMap{TValue}"/> as its author lists it.</summary>
public sealed record AssetMapItem(string? Key, object? Value);

public interface IAssetMap<out TValue> where TValue : class
{
    Type ValueType { get; }

    TValue? GetValue(string key);
}

/// <summary>Assets of one kind by their keys. Of two entries with the same key the first holds.</summary>
public class AssetMap<TValue> : IAssetMap<TValue> where TValue : class
{
    private readonly Dictionary<string, TValue?> _map = [];

    public AssetMap(params IEnumerable<AssetMapItem> items)
    {
        foreach (var item in items)
        {
            try
            {
                _map.Add(item.Key!, item.Value as TValue);
            }
            catch (ArgumentException error)
            {
                CoreLogger.LogError($"{item.Key},{item.Value}: Argument Exception.\n{error.Message}");
            }
        }
    }

    public Type ValueType => typeof(TValue);

    /// <summary>Null when the key is unknown or its asset is of another kind.</summary>
    public TValue? GetValue(string key) =>
        _map.GetValueOrDefault(key ?? throw new ArgumentNullException(nameof(key), "Asset map key can't be null."));

    /// <summary>Takes the place of what the key had before.</summary>
    public void Add(string key, TValue value) => _map[key] = value;
}
