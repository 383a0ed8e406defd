/*
 * Maps ids to colours, held in JSON as one object with an id for each property name. The converter
 * reads that object into ColourOverrides and writes the list back in the same form. Find and
 * AllColoursGrey work on the list alone.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Colours by their ids, with which settings from afar repaint an offer.</summary>
[JsonConverter(typeof(DynamicPaletteColoursOverrideConverter))]
public sealed class DynamicPaletteColoursOverride
{
    public List<ColourOverride> ColourOverrides { get; init; } = [];

    /// <summary>Settings that were never filled in send grey for everything.</summary>
    public bool AllColoursGrey =>
        ColourOverrides.Count > 0
        && ColourOverrides.TrueForAll(change => change.SerialColour?.ColourStr == SerializableColour.DEFAULT_COLOUR_STRING);

    /// <summary>
    /// The first match counts. Null means that the id is not there, or that its entry has no
    /// colour.
    /// </summary>
    public SerializableColour? Find(string id) => ColourOverrides.Find(change => change.ID == id)?.SerialColour;

    public sealed record ColourOverride(string ID, SerializableColour? SerialColour);
}

public sealed class DynamicPaletteColoursOverrideConverter : JsonConverter<DynamicPaletteColoursOverride>
{
    /// <summary>
    /// Without this the serializer would handle a JSON null itself and never call Read, leaving a
    /// null object instead of an empty list.
    /// </summary>
    public override bool HandleNull => true;

    public override DynamicPaletteColoursOverride Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var colours = JsonSerializer.Deserialize<Dictionary<string, SerializableColour>>(ref reader, options) ?? [];
        return new DynamicPaletteColoursOverride
        {
            ColourOverrides = [.. colours.Select(colour => new DynamicPaletteColoursOverride.ColourOverride(colour.Key, colour.Value))],
        };
    }

    /// <summary>
    /// Two entries with one ID make ToDictionary throw. A null value is written as JSON null, which
    /// Read turns into an empty list.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, DynamicPaletteColoursOverride? value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value?.ColourOverrides.ToDictionary(change => change.ID, change => change.SerialColour), options);
}
