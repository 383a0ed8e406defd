/*
 * Plays the daily challenge, which the constructor has started before each test begins. The tests
 * cover hints and their price, what a restart keeps, what happens on a second start the same day,
 * and when the language still changes. They act through Screen and read the outcome from the
 * board, the report, the gems and the user's data.
 */
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class DailyChallengeMatchTests : IDisposable
{
    private readonly MatchTable table = new();

    public DailyChallengeMatchTests() => table.StartDailyChallenge();

    public void Dispose() => table.Dispose();

    [Fact]
    public void Hints_lead_through_the_whole_challenge()
    {
        Gems.Add(1000);
        // The statistics open at this level, and the tracked one checked at the end needs them.
        UserStateUtil.Data.CurrentLevel = StatsManager.GetUnlockLevel();
        var letters = Letters;
        for (var round = 1; round <= 5; round++)
        {
            table.UntilMyTurn();
            Assert.Equal((round, letters), (Board.currentRound, Letters));
            var line = Board.GetFirstUnusedScoreLine()!;
            // Each hint gives one more letter of the line's word for 5 gems, so a line of three
            // letters costs 15. This goes on until the whole word stands.
            while (Screen.IsHintAvailable)
            {
                Screen.BonusHintClick(5);
                table.UntilMyTurn();
            }

            Assert.Equal(line.hintWord, Board.GetCurrentBuildWord());
            // Other lines may show a preview too, so only the first one has to be this line.
            Assert.Equal([line], Board.scoreLines1.Where(Shows).Take(1));
            Screen.ScoreLineClick(line);
            Assert.Null(Report.CurrentHint);
        }

        table.Until(() => IsOver);
        Assert.Equal(5, Report.RoundData1.Select(round => round.Word).Distinct().Count());
        Assert.Equal(1000 - 5 * Board.scoreLines1.Sum(line => line.maxLetterCount), Gems.Count);
        Assert.Equal(1, UserStateUtil.Data.DailyChallengeStreak);
        Assert.Equal(1, UserStateUtil.Data.TrackedStatsUserstates["gameplay_playseven"].CurrentValue);

        table.Game.GoTo("Default");
        // The challenge is done for the day, so another start must stay on the home screen and
        // show a popup.
        Matches.StartDailyChallenge(StartLocation.HomeScreen);
        table.Wait(1);
        Assert.Equal("Default", table.Game.Stage.Scenes.Active);
        Assert.True(PopupManager.Instance!.HasPopup);

        static bool Shows(ScoreLineData line) => line.lineState == ScoreLineData.LineState.preview;
    }

    [Fact]
    public void Its_letters_hint_and_price_outlast_a_restart_and_swaps_are_never_given()
    {
        // Enough for exactly two hints at 5 gems, one before the restart and one after it.
        Gems.Add(10);
        var letters = Letters;
        Screen.SwapClick();
        Screen.BonusSwapClick(5);
        Screen.BonusHintClick(5);
        table.UntilMyTurn();
        var hint = Board.scoreLines1[0].hintWord;

        table.KillAndResume();
        table.UntilMyTurn();
        Screen.BonusHintClick(5);
        table.UntilMyTurn();

        Assert.Equal((letters, 0), (Letters, Report.SwapsUsedThisRound));
        // The second hint goes on from the first: two letters stand, and the gems are used up. Had
        // the restart lost the first hint, only one would.
        Assert.Equal(hint![..2], Board.GetCurrentBuildWord());
        Assert.Equal(0, Gems.Count);
    }

    [Fact]
    public void Whoever_gives_up_may_try_again_the_same_day()
    {
        var letters = Letters;
        Screen.ResignClicked(false);
        table.Game.GoTo("Default");
        Matches.StartDailyChallenge(StartLocation.HomeScreen);
        table.UntilMyTurn();

        Assert.Equal((letters, 1), (Letters, Board.currentRound));
        // The match given up and the new one both count as played.
        Assert.Equal(2, UserStateUtil.Data.TotalGamesPlayed);
    }

    [Fact]
    public void It_follows_the_players_language_until_something_was_done_in_it()
    {
        // Nothing has been done in the challenge yet, so each new start may take up the language
        // set just before.
        OpenIn(LocaleUtil.LOCALE.da);
        Assert.Equal(DictionaryCode.da, Report.DictionaryCode);
        OpenIn(LocaleUtil.LOCALE.en_GB);
        Assert.Equal(DictionaryCode.en, Report.DictionaryCode);

        table.UntilMyTurn();
        Gems.Add(5);
        // The hint counts as something done, and from here the challenge stays English although
        // the player changes to Danish.
        Screen.BonusHintClick(5);
        table.UntilMyTurn();
        OpenIn(LocaleUtil.LOCALE.da);
        Assert.Equal(DictionaryCode.en, Report.DictionaryCode);

        void OpenIn(LocaleUtil.LOCALE locale)
        {
            table.Game.GoTo("Default");
            UserStateUtil.Data.Preferences.PlayerLocale = locale;
            Matches.StartDailyChallenge(StartLocation.HomeScreen);
        }
    }
}
