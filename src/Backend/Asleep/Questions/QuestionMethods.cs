/*
 * Asks for questions through QuestionRequests and holds two things in memory: the revision ids
 * received for each category, and the answers not yet reported. A fetch by category sends the
 * blacklists along, and Remember passes the reply to HandleQuestions, which extends them. Answers
 * gather through AnswerQuestion until ReportUserAnswersToQuestions sends them. Nothing is
 * persisted here, so both are lost with the instance.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// Fetches questions with four answers, not the same ones again soon, and reports how they were answered. A game that asks
/// questions adds this to its modules.
/// </summary>
public sealed class QuestionMethods : BrastelMethods<QuestionRequests>
{
    /// <summary>
    /// Keyed by category id, with an entry made the first time a category is asked for.
    /// </summary>
    private readonly Dictionary<int, List<int>> blacklists = [];
    private List<QuestionStatistic> questionAnswers = [];
    private int maxBlacklistSize = 30;

    /// <summary>
    /// HandleQuestions alone reads the limit, so the lists held now aren't cut by this call.
    /// </summary>
    public void SetBlacklistSize(int size) => maxBlacklistSize = size;

    public void ClearBlacklist() => blacklists.Clear();

    /// <summary>The revisions that were received, oldest first.</summary>
    public List<int> GetBlacklistForCategoryId(int categoryId) => blacklists.GetValueOrDefault(categoryId) ?? (blacklists[categoryId] = []);

    /// <param name="answerIndex">0 is the right answer, 1 to 3 are the wrong ones.</param>
    public void AnswerQuestion(QuestionWithDifficulty question, int answerIndex) =>
        questionAnswers.Add(new QuestionStatistic(question.RevisionId, answerIndex == 0, answerIndex == 1, answerIndex == 2, answerIndex == 3));

    /// <summary>Answers that are given meanwhile wait for the next report, and so do these when this one fails.</summary>
    public Promise<Response> ReportUserAnswersToQuestions()
    {
        // The list itself is handed over and an empty one takes its place, so answers given while
        // the request runs don't mix with those sent. If A and B are sent, C is added and the
        // request fails, the front insert gives A, B, C again.
        var reported = questionAnswers;
        questionAnswers = [];
        return ReportUserAnswersToQuestions(reported).Catch(_ => questionAnswers.InsertRange(0, reported));
    }

    /// <summary>
    /// Sends the caller's list as it is. The waiting answers aren't touched, and a failure puts
    /// nothing back into them.
    /// </summary>
    public Promise<Response> ReportUserAnswersToQuestions(List<QuestionStatistic> answers) => Requests.ReportUserAnswersToQuestions(answers);

    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, int categoryId, string questionType, int count, int from, int to) =>
        Remember(Requests.GetQuestionsWithDifficulty(locale, categoryId, questionType, count, from, to, GetBlacklistForCategoryId(categoryId)));

    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, List<int> categoryIds, string questionType, List<int> counts, int from, int to) =>
        Remember(Requests.GetQuestionsWithDifficulty(locale, categoryIds, questionType, counts, from, to, BlacklistsOf(categoryIds)));

    /// <summary>
    /// The arrays give each category its own count and difficulty range, matched by position.
    /// </summary>
    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, int[] categoryIds, string questionType, int[] counts, int[] from, int[] to) =>
        Remember(Requests.GetQuestionsWithVaryingDifficulty(locale, categoryIds, questionType, counts, from, to, BlacklistsOf(categoryIds)));

    /// <summary>
    /// A tag has no blacklist, so an empty one is sent. The questions received are still remembered
    /// under the categories named in the reply.
    /// </summary>
    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, string tag, string questionType, int count, int from, int to) =>
        Remember(Requests.GetQuestionsWithDifficulty(locale, tag, questionType, count, from, to, []));

    /// <summary>
    /// Adds each new revision at the end and drops the oldest when the list grows past the limit:
    /// with 30 held and a limit of 30, a new one makes 31 and the first goes. A revision that comes
    /// again keeps its old place.
    /// </summary>
    public void HandleQuestions(List<QuestionResponse> categories)
    {
        foreach (var category in categories)
        {
            var blacklist = GetBlacklistForCategoryId(category.categoryId);
            foreach (var question in category.Questions ?? [])
            {
                if (!blacklist.Contains(question.RevisionId))
                {
                    blacklist.Add(question.RevisionId);
                }

                if (blacklist.Count > maxBlacklistSize)
                {
                    blacklist.RemoveAt(0);
                }
            }
        }
    }

    /// <summary>
    /// One list per id in the same order, because the request pairs ids and blacklists by position.
    /// </summary>
    private List<List<int>> BlacklistsOf(IEnumerable<int> categoryIds) => [.. categoryIds.Select(GetBlacklistForCategoryId)];

    /// <summary>
    /// A reply without categories counts as an empty one and changes no blacklist.
    /// </summary>
    private Promise<QuestionsWithDifficultyResponse> Remember(Promise<QuestionsWithDifficultyResponse> fetch) =>
        fetch.Then(reply => HandleQuestions(reply.Categories ?? []));
}
