/*
 * Builds question requests by category or by tag, checking counts and difficulty ranges on the
 * way. The overload for one category wraps its values in lists and calls the one for several, and
 * the fetches all end in Fetch, which sends their specifications as one request. A failed check
 * throws an ArgumentException straight to the caller instead of rejecting the promise. Reported
 * answers go out separately.
 */
using Base;
using MorlenConnector;
using static MorlenConnector.QuestionRequests;

namespace BrastelApi;

/// <summary>What can't be meant is refused at once, before anything is sent.</summary>
public sealed class QuestionRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, string tag, string questionType, int count, int from, int to, List<int> blacklist)
    {
        CheckRange(from, to);
        return Fetch([new(locale, tag, questionType, CheckCount(count), from, to, blacklist)]);
    }

    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, int categoryId, string questionType, int count, int from, int to, List<int> blacklist) =>
        GetQuestionsWithDifficulty(locale, [categoryId], questionType, [count], from, to, [blacklist]);

    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithDifficulty(
        string locale, List<int> categoryIds, string questionType, List<int> counts, int from, int to, List<List<int>> blacklists)
    {
        CheckRange(from, to);
        // Zip pairs the lists by position and ends with the shortest, so three categories with two
        // counts give two specifications.
        return Fetch(categoryIds.Zip(counts, blacklists).Select(wanted =>
            new QuestionsWithDifficulty(locale, wanted.First, questionType, CheckCount(wanted.Second), from, to, wanted.Third)));
    }

    /// <summary>
    /// Here from and to are read by index, not zipped, so both must be at least as long as the
    /// shortest of the other three lists; otherwise the index is out of range.
    /// </summary>
    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithVaryingDifficulty(
        string locale, int[] categoryIds, string questionType, int[] counts, int[] from, int[] to, List<List<int>> blacklists) =>
        Fetch(categoryIds.Zip(counts, blacklists).Select((wanted, i) =>
        {
            var (categoryId, count, blacklist) = wanted;
            CheckCount(count);
            CheckRange(from[i], to[i]);
            return new QuestionsWithDifficulty(locale, categoryId, questionType, count, from[i], to[i], blacklist);
        }));

    public Promise<QuestionsWithDifficultyResponse> GetQuestionsWithVaryingDifficulty(
        string locale, string[] tags, string questionType, int[] counts, int[] from, int[] to, List<List<int>> blacklists) =>
        Fetch(tags.Zip(counts, blacklists).Select((wanted, i) =>
        {
            var (tag, count, blacklist) = wanted;
            // The tag goes into the message so that the caller can tell which of several entries
            // was refused.
            CheckCount(count, $" with tag: {tag}");
            CheckRange(from[i], to[i], $" with tag: {tag}");
            return new QuestionsWithDifficulty(locale, tag, questionType, count, from[i], to[i], blacklist);
        }));

    public Promise<Response> ReportUserAnswersToQuestions(List<QuestionStatistic> answers) =>
        Send(new QuestionsStatisticsRequest { questionData = answers }.CountOnce());

    /// <summary>
    /// Returns the count so that the check can stand inside an argument list. 1 passes, 0 and
    /// negative numbers throw.
    /// </summary>
    private static int CheckCount(int count, string which = "") =>
        count > 0 ? count : throw new ArgumentException($"Questions to fetch{which} must be higher than zero");

    /// <summary>
    /// Equal bounds pass, so 3 to 3 asks for a single difficulty, while 4 to 3 throws.
    /// </summary>
    private static void CheckRange(int from, int to, string which = "")
    {
        if (from > to)
        {
            throw new ArgumentException($"fromDifficulty{which} should be lower than toDifficulty");
        }
    }

    /// <summary>
    /// Copying the sequence into the request is what runs the deferred checks of the callers'
    /// Select. It happens before Send is called, so one bad entry stops the whole request.
    /// </summary>
    private Promise<QuestionsWithDifficultyResponse> Fetch(IEnumerable<QuestionsWithDifficulty> wanted) =>
        Send(new QuestionsWithDifficultyRequest { questionSpecs = [.. wanted] });
}
