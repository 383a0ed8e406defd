/// <summary>One value of the local save: read when first asked for, then kept in memory.</summary>
internal sealed class SavedValue<T>(string key, T initial)
{
    private bool isLoaded;
    private T? value;

    public T Value
    {
        get
        {
            if (!isLoaded)
            {
                Hold(LocalStore.Current.Get(key, initial) ?? initial);
            }

            return value!;
        }
    }

    /// <summary>Keeps the value in memory even if it can't be written.</summary>
    public void Save(T newValue)
    {
        Hold(newValue);
        LocalStore.Current.Put(key, newValue);
    }

    /// <summary>Changes the value in memory only.</summary>
    public void Hold(T newValue)
    {
        isLoaded = true;
        value = newValue;
    }
}
