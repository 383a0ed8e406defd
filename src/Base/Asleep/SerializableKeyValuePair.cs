namespace BoardEngine;

/// <summary>A pair as data files list it.</summary>
public sealed class SerializableKeyValuePair<K, V>
{
    public K? Key { get; set; }

    public V? Value { get; set; }
}
