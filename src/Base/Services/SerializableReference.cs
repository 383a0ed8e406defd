using System.Text.Json.Serialization;

namespace Kov.Core.Utils;

/// <summary>Stands in stored data for something that lives elsewhere.</summary>
public class SerializableReference
{
    public string Id { get; set; } = "";
}

/// <summary>A reference that knows its instance once somebody has found it.</summary>
public class SerializableReference<T> : SerializableReference where T : class
{
    [JsonIgnore]
    public T? Instance { get; set; }
}
