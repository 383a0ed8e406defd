/*
 * Turns a JSON object into one of the question classes, picked by comparing the name in the
 * document with the full names in Kinds.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Global.PlayerSurvey;

/// <summary>Reads a question by its "$type", which can name one of five kinds and nothing else.</summary>
internal sealed class QuestionReader : JsonConverter<QuestionConfig>
{
    /// <summary>
    /// A new kind of question must be added here, and renaming a class or its namespace changes the
    /// name that documents must use.
    /// </summary>
    private static readonly Type[] Kinds =
    [
        typeof(TextQuestionConfig),
        typeof(BinaryQuestionConfig),
        typeof(MultipleChoiceQuestionConfig),
        typeof(SliderQuestionConfig),
        typeof(DropDownQuestionConfig),
    ];

    public override QuestionConfig? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var question = JsonElement.ParseValue(ref reader);
        // Without a type the question is null and reading can go on, while an unknown name throws.
        if (question.ValueKind != JsonValueKind.Object || !question.TryGetProperty("$type", out var type))
        {
            return null;
        }

        // Drops an assembly name after the comma: "A.B, C" leaves "A.B".
        var name = type.ToString().Split(',')[0];
        var kind = Array.Find(Kinds, known => known.FullName == name) ?? throw new JsonException($"'{name}' is no kind of question.");
        // This converter answers only for QuestionConfig itself, so asking for the derived class
        // doesn't lead back here.
        return (QuestionConfig?)question.Deserialize(kind, options);
    }

    public override void Write(Utf8JsonWriter writer, QuestionConfig value, JsonSerializerOptions options) =>
        throw new NotSupportedException("The game only reads surveys.");
}
