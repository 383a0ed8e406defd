/*
 * Specifies one set of questions inside a QuestionsWithDifficultyRequest. The two public
 * constructors choose between a category and a tag; the private one serves deserialization.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Which questions are wanted, of one category or with one tag.</summary>
public sealed class QuestionsWithDifficulty
{
    /// <summary>
    /// Levels 2 to 4 become DifficultyLevel(2, 4). The blacklist is kept by reference, so changes
    /// that the caller makes before serialization are sent too.
    /// </summary>
    public QuestionsWithDifficulty(string locale, int categoryId, string questionType, int count, int from, int to, List<int> blacklist)
    {
        (Locale, CategoryId, QuestionType, QuestionCount) = (locale, categoryId, questionType, count);
        (QuestionLevel, QuestionBlackList) = (new DifficultyLevel(from, to), blacklist);
    }

    /// <summary>
    /// Passes category 0 on and then sets Tag; the other constructor leaves Tag null.
    /// </summary>
    public QuestionsWithDifficulty(string locale, string tag, string questionType, int count, int from, int to, List<int> blacklist)
        : this(locale, 0, questionType, count, from, to, blacklist) => Tag = tag;

    /// <summary>
    /// With two public constructors that take parameters, the serializer can't choose by itself;
    /// the attribute points it here, and the setters fill the rest.
    /// </summary>
    [JsonConstructor]
    private QuestionsWithDifficulty()
    {
    }

    [JsonPropertyName("locale")]
    public string? Locale { get; set; }

    [JsonPropertyName("categoryId")]
    public int CategoryId { get; set; }

    [JsonPropertyName("tag")]
    public string? Tag { get; set; }

    [JsonPropertyName("questionType")]
    public string? QuestionType { get; set; }

    [JsonPropertyName("questionCount")]
    public int QuestionCount { get; set; }

    [JsonPropertyName("questionLevel")]
    public DifficultyLevel? QuestionLevel { get; set; }

    /// <summary>The revisions that the player knows already.</summary>
    [JsonPropertyName("questionBlackList")]
    public List<int>? QuestionBlackList { get; set; }
}

/// <summary>Both ends belong to it.</summary>
public sealed record DifficultyLevel(
    [property: JsonPropertyName("from")] int From,
    [property: JsonPropertyName("to")] int To);
