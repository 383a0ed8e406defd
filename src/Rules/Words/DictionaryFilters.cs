namespace Global;

/// <summary>Words added to and taken from the word lists without a new version of the game.</summary>
public sealed class DictionaryFilters
{
    public OverrideCollection Include { get; init => field = value ?? new(); } = new();

    public OverrideCollection Exclude { get; init => field = value ?? new(); } = new();
}
