/*
 * Follows real matches past their last word, into the next match or through a restart. MatchTable
 * drives play and time, and its static members read the running game, so they speak for the new
 * match or program as soon as one has begun.
 */
using Global;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match.Overlays;

public sealed class NextMatchTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void One_click_leads_into_one_next_match()
    {
        table.StartBotMatch();
        for (var round = 1; round <= 5; round++)
        {
            table.UntilMyTurn();
            table.Play();
        }

        table.Until(() => IsOver);
        table.Wait(3);
        Assert.Empty(Matches.RunningMatches);
        var first = Report;
        var outro = MatchOverlayController.Instance!.Outro!.Get<NewOutroScreenMultiplayer>()!;
        // Both clicks fall in the same moment, before the scene can change. A second start would
        // leave two running matches, or an error.
        outro.NewGameButton.Click();
        outro.NewGameButton.Click();
        table.UntilMyTurn();
        Assert.NotSame(first, Report);
        Assert.Same(Report, Assert.Single(Matches.RunningMatches));
        Assert.False(MatchOverlayController.Instance.IsOutroActive);

        Assert.Empty(table.Errors);
    }

    [Fact]
    public void A_daily_challenge_that_was_closed_after_its_last_word_still_shows_its_result()
    {
        SaveDataManager.Instance.SaveLocalTimeOffset(TimeSpan.FromSeconds(1));
        DailyChallengeController.GetInstance().CheckResetDate();
        Gems.Add(1000);
        Matches.StartDailyChallenge(StartLocation.HomeScreen);
        while (!DailyChallengeController.GetInstance().HasCompletedToday())
        {
            table.UntilMyTurn();
            // The line is chosen before the hints are used and played once they run out, so each
            // pass fills one line.
            var line = Board.GetFirstUnusedScoreLine()!;
            while (Screen.IsHintAvailable)
            {
                Screen.BonusHintClick(5);
                table.UntilMyTurn();
            }

            Screen.ScoreLineClick(line);
        }

        // The rewards are kept as text, which can be compared by content after the restart has
        // loaded them anew. Resuming the finished match must neither add to them nor raise the
        // streak beyond 1.
        var rewards = UserStateUtil.Data.UnclaimedMatchRewards.ConvertAll(reward => $"{reward}");
        table.KillAndResume();
        table.Until(() => MatchOverlayController.Instance!.IsOutroActive);

        Assert.NotEmpty(rewards);
        Assert.Equal(rewards, UserStateUtil.Data.UnclaimedMatchRewards.ConvertAll(reward => $"{reward}"));
        Assert.Equal(1, UserStateUtil.Data.DailyChallengeStreak);
        table.Wait(4);
        Assert.Empty(Matches.RunningMatches);
    }
}
