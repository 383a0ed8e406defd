public static class DictionaryExtensions
{
    /// <summary>Appends the value to the key's list, which is made when the key is new.</summary>
    public static void AddOrCreate<TKey, TValue>(
        this IDictionary<TKey, List<TValue>> dictionary, TKey key, TValue value)
    {
        if (dictionary.TryGetValue(key, out var values))
        {
            values.Add(value);
        }
        else
        {
            dictionary[key] = [value];
        }
    }
}
