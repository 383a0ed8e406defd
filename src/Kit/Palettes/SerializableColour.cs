/*
 * Keeps a colour as comma-separated text and converts it to and from SKColorF when Colour is used.
 * The converter takes what it reads through both conversions, so equal colours come out as equal
 * text. AllColoursGrey needs that, since it compares strings.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>A colour as settings hold it: red, green, blue and alpha from 0 to 1, as in "1,0.5,0,1".</summary>
[JsonConverter(typeof(SerializableColourConverter))]
public sealed class SerializableColour
{
    public const string DEFAULT_COLOUR_STRING = "0.5,0.5,0.5,1";

    public SerializableColour() { }

    /// <summary>
    /// The text is kept as given, neither checked nor rounded; only reading Colour parses it.
    /// </summary>
    public SerializableColour(string text) => ColourStr = text;

    public string ColourStr { get; private set; } = DEFAULT_COLOUR_STRING;

    public SKColorF Colour { get => ColourFromString(ColourStr); set => ColourStr = StringFromColour(value); }

    /// <summary>What can't be read gives grey and a line in the log; numbers that are missing keep grey's.</summary>
    public static SKColorF ColourFromString(string? text)
    {
        // These are the values of missing numbers: "1,0" gives 1, 0, 0.5, 1.
        float[] values = [0.5f, 0.5f, 0.5f, 1];
        // Null or blank text has no parts, so it gives grey without a line in the log.
        var parts = string.IsNullOrWhiteSpace(text) ? [] : text.Split(',');
        // Parts after the fourth are ignored.
        for (var i = 0; i < Math.Min(parts.Length, values.Length); i++)
        {
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out values[i]))
            {
                Log.Error($"ERROR: Error when attempting to convert string array {text} to color");
                return new SKColorF(0.5f, 0.5f, 0.5f);
            }
        }

        return new SKColorF(values[0], values[1], values[2], values[3]);
    }

    /// <summary>With at most three decimals.</summary>
    public static string StringFromColour(SKColorF colour) =>
        string.Join(',', new[] { colour.Red, colour.Green, colour.Blue, colour.Alpha }.Select(Write));

    public override string ToString() => ColourStr;

    /// <summary>
    /// 0.0625 becomes 62.5, rounds to the even 62 and is written as 0.062. The invariant culture
    /// keeps a decimal comma from being taken for a separator.
    /// </summary>
    private static string Write(float value) =>
        (MathF.Round(value * 1000, MidpointRounding.ToEven) / 1000).ToString(CultureInfo.InvariantCulture);
}

public sealed class SerializableColourConverter : JsonConverter<SerializableColour>
{
    public override bool HandleNull => true;

    public override SerializableColour Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        // Takes in one whole value of whatever kind, so the reader ends where the serializer
        // expects it. The number 1 is read like the text "1".
        using var value = JsonDocument.ParseValue(ref reader);
        var text = value.RootElement.ValueKind == JsonValueKind.Null ? null : value.RootElement.ToString();
        return new SerializableColour(SerializableColour.StringFromColour(SerializableColour.ColourFromString(text)));
    }

    public override void Write(Utf8JsonWriter writer, SerializableColour? value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value?.ColourStr ?? SerializableColour.DEFAULT_COLOUR_STRING);
}
