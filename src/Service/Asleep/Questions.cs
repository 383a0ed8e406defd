/*
 * Draws random questions to fit what a game asks for, and tallies which of the four answers
 * players chose. Read checks the question file when its text is parsed; Draw and Count then work
 * on the current list. The two meet in the Answers table, where tallies are kept by a question's
 * revision and the position of the answer, 0 being the right one. Count writes those tallies and
 * Describe reads them into the statistics sent with each question, so both must keep the same
 * order of answers.
 */
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Store;
using static MorlenConnector.QuestionRequests;

namespace Service.Documents;

/// <param name="Revision">Changes with the wording; answers are counted by it.</param>
/// <param name="Answers">Four, the right one first.</param>
public sealed record Question(
    int Id, int Revision, string Locale, int Category, List<string> Tags, string Type, int Difficulty, string Text, List<string> Answers);

/// <summary>Hands out questions with four answers, and counts how they are answered.</summary>
public sealed class Questions(Database database, ContentFile<List<Question>> questions)
{
    public static List<Question> Read(string text)
    {
        var all = ContentJson.Read<List<Question>>(text);
        // Finds the first question that breaks a rule. Revisions must be unique because tallies
        // and black lists refer to questions by revision alone.
        return all.Find(question => question.Answers.Count != 4 || all.Count(other => other.Revision == question.Revision) > 1) is { } bad
            ? throw ContentJson.Bad(text, bad.Text, "A question needs four answers and a revision of its own.")
            : all;
    }

    public void Map(Routes routes)
    {
        routes.Add<QuestionsWithDifficultyRequest, QuestionsWithDifficultyResponse>(Draw);
        routes.Add<QuestionsStatisticsRequest, Response>(Count);
    }

    /// <summary>
    /// Each spec is filtered, shuffled and cut on its own, and the results are then grouped across
    /// all specs. Two specs that draw from one category therefore share one entry, and a category
    /// without a match has none.
    /// </summary>
    private QuestionsWithDifficultyResponse Draw(QuestionsWithDifficultyRequest request, Caller caller) => database.Read(tables =>
        new QuestionsWithDifficultyResponse
        {
            status = CachedResponse.Fresh,
            Categories =
            [
                .. from wanted in request.questionSpecs.AtMost(Limits.QuestionsAtOnce)
                   from question in questions.Current.Where(question => Fits(question, wanted)).Shuffle()
                       .Take(Math.Min(wanted.QuestionCount, Limits.QuestionsAtOnce))
                   group Describe(tables, question) by question.Category into category
                   select new QuestionResponse { categoryId = category.Key, Questions = [.. category] },
            ],
        });

    private Task<Response> Count(QuestionsStatisticsRequest request, Caller caller) => database.Change(tables =>
    {
        var given = request.questionData.AtMost(Limits.AnswersAtOnce);
        // A request that was already counted is answered like a new one but adds nothing, so a
        // game can send it again.
        if (tables.Attempts.IsFirst(caller.Id, request))
        {
            // Answers to revisions that the current list doesn't have are skipped.
            foreach (var answer in given.Where(answer => questions.Current.Exists(question => question.Revision == answer.RevisionId)))
            {
                // The position of the first flag that is set becomes the key of the tally: with
                // only Wrong2 set it is 2. With none set IndexOf gives -1, and nothing is counted.
                if (Array.IndexOf([answer.Correct, answer.Wrong1, answer.Wrong2, answer.Wrong3], true) is >= 0 and var chosen)
                {
                    tables.Answers.Count(answer.RevisionId, chosen);
                }
            }
        }

        return new Response { status = CachedResponse.Fresh };
    });

    /// <summary>
    /// With a tag the category is ignored. Without a level nothing fits, as comparing with null is
    /// false; that also keeps the second comparison from reaching a missing level. A missing black
    /// list excludes nothing.
    /// </summary>
    private static bool Fits(Question question, QuestionsWithDifficulty wanted) =>
        question.Locale == wanted.Locale && question.Type == wanted.QuestionType
        && (wanted.Tag == null ? question.Category == wanted.CategoryId : question.Tags.Contains(wanted.Tag))
        && question.Difficulty >= wanted.QuestionLevel?.From && question.Difficulty <= wanted.QuestionLevel.To
        && wanted.QuestionBlackList?.Contains(question.Revision) != true;

    private static QuestionWithDifficulty Describe(Tables tables, Question question)
    {
        // Positions that nobody chose may be missing and count as 0. The percentage is cut, not
        // rounded: 3 right of 7 gives 300 / 7, so 42. Max avoids dividing by zero before the first
        // answer.
        var counts = tables.Answers.Of(question.Revision);
        return new QuestionWithDifficulty
        {
            id = question.Id,
            RevisionId = question.Revision,
            Type = question.Type,
            Question = question.Text,
            Correct = question.Answers[0],
            Wrong1 = question.Answers[1],
            Wrong2 = question.Answers[2],
            Wrong3 = question.Answers[3],
            Stats = new QuestionStats
            {
                CorrectCount = counts.GetValueOrDefault(0),
                Wrong1Count = counts.GetValueOrDefault(1),
                Wrong2Count = counts.GetValueOrDefault(2),
                Wrong3Count = counts.GetValueOrDefault(3),
                PercentCorrect = (int)(100 * counts.GetValueOrDefault(0) / Math.Max(1, counts.Values.Sum())),
            },
        };
    }
}
