/*
 * Draws questions from a real service and checks that recent ones are held back and that answers
 * reach their statistics. Each draw changes the blacklist that the next one meets, so the order of
 * the steps decides the expected questions.
 */
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public sealed class QuestionTests : WiredTest
{
    [Fact]
    public void Questions_do_not_come_again_soon_and_their_answers_are_counted()
    {
        var ann = Join("ann", _ => new QuestionMethods());
        // With room for two, the draw of 102 and 103 pushes the easy question out again, which is
        // why the last draw finds it alone.
        ann.Module.SetBlacklistSize(2);
        var easy = Assert.Single(Draw(from: 1, to: 1));
        Assert.Equal([102, 103], Draw(from: 1, to: 3).Select(question => question.RevisionId).Order());

        ann.Module.AnswerQuestion(easy, 0);
        ann.Module.ReportUserAnswersToQuestions();
        // This answer comes while the first report is still under way and must go out with the
        // next: one right and one wrong make 50 percent.
        ann.Module.AnswerQuestion(easy, 2);
        ann.Settle();
        ann.Ask(questions => questions.ReportUserAnswersToQuestions());
        var stats = Assert.Single(Draw(from: 1, to: 3)).Stats!;
        Assert.Equal((1, 1, 50), (stats.CorrectCount, stats.Wrong2Count, stats.PercentCorrect));

        ann.Ask(questions => questions.GetQuestionsWithDifficulty("en", "numbers", "text", 5, 1, 1));
        Assert.Equal([104], ann.Module.GetBlacklistForCategoryId(2));
        // The second category asks for 0 questions, which is refused on the spot by an exception
        // and not through the promise.
        Assert.Equal(
            "Questions to fetch must be higher than zero",
            Assert.Throws<ArgumentException>(() => ann.Module.GetQuestionsWithDifficulty("en", [1, 2], "text", [1, 0], [1, 1], [2, 2])).Message);

        List<QuestionWithDifficulty> Draw(int from, int to) =>
            ann.Ask(questions => questions.GetQuestionsWithDifficulty("en", 1, "text", 5, from, to)).Categories!.Single().Questions!;
    }
}
