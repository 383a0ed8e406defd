/*
 * Declares the two requests about questions: one fetches them by difficulty, the other reports
 * which answers were given. Both name the queue "questions", and the report expects no more than a
 * plain Response.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public static class QuestionRequests
{
    [API("questions/difficulty", queueId = "questions", description = "Fetch questions with difficulty")]
    public sealed class QuestionsWithDifficultyRequest : Request<QuestionsWithDifficultyResponse>
    {
        /// <summary>
        /// Each entry has its own category or tag, count and levels, so one request can ask for
        /// several sets.
        /// </summary>
        public List<QuestionsWithDifficulty>? questionSpecs { get; set; }
    }

    [API("questions/statistics-report", queueId = "questions", description = "Report user question response for statistics")]
    public sealed class QuestionsStatisticsRequest : Request<Response>
    {
        public List<QuestionStatistic>? questionData { get; set; }
    }
}

/// <summary>Which answer a player gave.</summary>
public sealed record QuestionStatistic(
    [property: JsonPropertyName("revisionId")] long RevisionId,
    [property: JsonPropertyName("correct")] bool Correct,
    [property: JsonPropertyName("wrong1")] bool Wrong1,
    [property: JsonPropertyName("wrong2")] bool Wrong2,
    [property: JsonPropertyName("wrong3")] bool Wrong3);
