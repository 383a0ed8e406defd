using System.Globalization;
using System.Text.Json.Serialization;

namespace LuneroCommon;

/// <summary>A date that may be missing, kept as text so that stored documents read the same everywhere.</summary>
public sealed class SerializableDateTime
{
    private const string Form = "dd/MM/yyyy HH:mm:ss";

    [JsonInclude, JsonPropertyName("m_dateString")]
    private string? m_dateString;

    /// <summary>To the second and without a time zone; the writer and the reader agree on what it means.</summary>
    [JsonIgnore]
    public DateTime? Date
    {
        get
        {
            if (string.IsNullOrEmpty(m_dateString))
            {
                return null;
            }

            return DateTime.TryParse(m_dateString, CultureInfo.GetCultureInfo("en-GB"), out var date)
                ? date
                : throw new InvalidCastException("Unable to parse _serialDateTime");
        }
        set => m_dateString = value?.ToString(Form, CultureInfo.InvariantCulture);
    }

    [JsonIgnore]
    public string? DateString => m_dateString;
}
