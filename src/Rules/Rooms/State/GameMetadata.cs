namespace MorlenMultiplayer;

/// <summary>What is fixed when a room is made.</summary>
public interface IGameMetadata
{
    long? InitializationUtcTimeInMilliseconds { get; }

    IParameters ServerParameters { get; }

    IParameters ClientParameters { get; }
}

public sealed class CommonGameMetadata : IGameMetadata
{
    public long? InitializationUtcTimeInMilliseconds { get; set; }

    public IParameters ServerParameters { get; set; } = new DictionaryParameters();

    public IParameters ClientParameters { get; set; } = new DictionaryParameters();
}

public interface IParameters
{
    string? Get(string key);

    /// <summary>A copy.</summary>
    Dictionary<string, string> GetDictionary();
}

public sealed class DictionaryParameters(Dictionary<string, string>? values = null) : IParameters
{
    private readonly Dictionary<string, string> values = values ?? [];

    public string? Get(string key) => values.GetValueOrDefault(key);

    public Dictionary<string, string> GetDictionary() => new(values);
}
