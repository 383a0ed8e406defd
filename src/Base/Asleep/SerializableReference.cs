using System.Text.Json;
using System.Text.Json.Serialization;
using Base;

namespace Kov.Core.Utils;

/// <summary>Stands in stored data for something that lives elsewhere.</summary>
public class SerializableReference
{
    public string Id { get; set; } = "";
}

/// <summary>A reference that knows its instance once it was read.</summary>
public class SerializableReference<T> : SerializableReference where T : class
{
    [JsonIgnore]
    public T? Instance { get; private set; }

    /// <summary>Reads references of any deriving type and binds each to the instance known by its id.</summary>
    /// <param name="instances">All that can be referred to.</param>
    /// <param name="plain">Reads and writes a reference's own members; without this converter, or it would ask itself.</param>
    public sealed class JsonConverter(IReadOnlyDictionary<string, T> instances, JsonSerializerOptions plain)
        : JsonConverter<SerializableReference<T>>
    {
        public override bool CanConvert(Type type) => type.IsSubclassOf(typeof(SerializableReference<T>));

        public override SerializableReference<T>? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var reference = (SerializableReference<T>?)JsonSerializer.Deserialize(ref reader, type, plain);
            if (!string.IsNullOrEmpty(reference?.Id))
            {
                reference.Instance = instances.GetValueOrDefault(reference.Id);
                if (reference.Instance == null)
                {
                    Log.Warning($"Encountered unknown identifier '{reference.Id}' while deserializing a SerializedReference.");
                }
            }

            return reference;
        }

        public override void Write(Utf8JsonWriter writer, SerializableReference<T> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, value.GetType(), plain);
    }
}
