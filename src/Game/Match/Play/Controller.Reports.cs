/*
 * Gathers numbers from the model and the report and sends them to analytics, tracking and the
 * player's statistics. ReportRound reports one round, skipped or played, and ends with the
 * progress of new players; CountWord adds a word to the saved statistics; ReportEnd reports the
 * result. ReportRound reads model.currentRound, so it has to run before BeginRound raises that
 * number.
 */
using System.Globalization;
using Kov.Core.Tracking;

namespace MatchMain;

/// <summary>Tells analytics and the player's statistics what happens in the match.</summary>
public sealed partial class Controller
{
    /// <summary>
    /// Names the board by its line lengths in order: lines of 3, 4 and 5 letters give 345.
    /// </summary>
    private string BoardId => string.Concat(model.scoreLines1.Select(line => line.maxLetterCount));

    private bool HasWon => report.WinnerId == matches.MyUserId;

    /// <summary>
    /// The invariant culture keeps the sent numbers the same whatever language the device is set
    /// to.
    /// </summary>
    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A null line or word stands for a skipped round. Analytics gets a different call for it,
    /// while tracking gets an empty word and the swap hint and tutorial progress are handled as for
    /// a played round.
    /// </summary>
    [Awaits(Feature.Rooms, "friend, recorded and the opponent's id, also in ReportEnd")]
    private void ReportRound(ScoreLineData? line, string? word, int points)
    {
        var rounds = model.scoreLines1.Count;
        if (line == null || word == null)
        {
            AnalyticsInterface.Instance.OnRoundSkipped(model.currentRound, rounds);
        }
        else
        {
            AnalyticsInterface.Instance.OnWordEntered(
                word,
                word.Length,
                line.maxLetterCount,
                model.SwapsUsedThisRound,
                points,
                model.currentRound,
                rounds,
                model.IsWildCardActive,
                HasPlayedBestWildcardLetter());
        }

        // Rounds count from 1, so the opponent's score is looked up at currentRound - 1. While the
        // opponent hasn't played this round there is no entry, and 0 is sent.
        TrackingApi.Trackgame_round_finished(
            BoardId,
            game_is_friend: false,
            game_is_recorded: false,
            report.Opponent.ToString(),
            game_opponent_userid: "0",
            report.AnalyticsGameStartState.ToString(),
            round_bonus: "",
            model.currentRound,
            round_opponent_bonus: "",
            Text(report.TotalScore2),
            report.RoundData2.ElementAtOrDefault(model.currentRound - 1)?.Score ?? 0,
            round_player_sequence: opponentPlaysFirst ? 2 : 1,
            Text(report.TotalScore1),
            points,
            word ?? "");

        // The hint about swaps counts the rounds without one.
        var hasSwapped = model.SwapsUsedThisRound > 0;
        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_MAKE_SWAPS, hasSwapped ? 0 : 1, hasSwapped, checkShow: false, UserStateUtil.Data);
        ReportTutorialRound();
    }

    /// <summary>How far new players come in their first two matches.</summary>
    private void ReportTutorialRound()
    {
        var (data, round) = (UserStateUtil.Data, model.currentRound);
        // In the first match rounds 1 and 2 report nothing, and round 3 sends PlayedRound3 with 14
        // twice. In the second match round 1 already reports, with 0 and 23.
        if (!data.CompletedGameTutorial && round >= 3)
        {
            AnalyticsInterface.Instance.OnTutorialStageCompleted(
                TutorialTerms.Section.Game, $"PlayedRound{round}", round + 11, round + 11);
        }
        else if (data is { CompletedGameTutorial: true, CompletedMenuMatchTutorial: false })
        {
            AnalyticsInterface.Instance.OnTutorialStageCompleted(
                TutorialTerms.Section.SecondGameTobiro, $"PlayedRound{round}", round - 1, round + 22);
        }
    }

    /// <summary>
    /// True when no possible letter is worth more than the chosen one, so a tie counts as best: a
    /// chosen value of 4 passes against 1 and 4, but not against 8. Without a wildcard there was no
    /// choice to get wrong.
    /// </summary>
    private bool HasPlayedBestWildcardLetter()
    {
        if (model.GetCurrentWildcard() is not { } wildcard)
        {
            return true;
        }

        var dictionary = DictionaryManager.getInstance();
        var chosen = dictionary.GetLetterValue(wildcard.letter, 1);
        return wildcard.PossibleWildcardLetters.TrueForAll(letter => dictionary.GetLetterValue(letter.ToString(), 1) <= chosen);
    }

    /// <summary>Adds the word to the player's tasks and achievements.</summary>
    private void CountWord(ScoreLineData? line, string? word, int points)
    {
        if (line == null || string.IsNullOrEmpty(word))
        {
            return;
        }

        var data = UserStateUtil.Data;
        // The squares are taken from the start of the line, as many as the word has letters: a
        // word of five on a line of seven counts the first five.
        var covered = line.bonuses.Take(word.Length).ToList();
        Count("gameplay_playdouble", covered.Count(square => square == TileType.DW));
        Count("gameplay_playtriple", covered.Count(square => square == TileType.TW));
        Count("achievement_pointsscored", points);
        Count("gameplay_pointsscored", points);
        string[] byLength = ["three", "four", "five", "six", "seven"];
        if (word.Length is >= 3 and <= 7)
        {
            // The index is the length less 3, so five letters count as gameplay_playfive. The
            // range test keeps the index inside the array; other lengths have no counter here.
            Count("gameplay_play" + byLength[word.Length - 3], 1);
        }

        if (report.LeaderBoardType == LeaderBoardTypes.AdditiveScore)
        {
            Count("gameplay_scoretotaliser", points);
        }

        // Written once, after the counters have been updated with this same data object.
        UserStateUtil.WriteDataToDisk(data);

        void Count(string stat, int amount)
        {
            // Zero is left out, so a word that covers no double square doesn't touch that
            // statistic.
            if (amount > 0)
            {
                StatsManager.Instance.UpdateTrackedStat(stat, amount, data);
            }
        }
    }

    /// <summary>
    /// Without an event configuration neither analytics nor tracking hears of the end. In tracking,
    /// a side that hasn't earned the bonus is sent with 0.
    /// </summary>
    [Awaits(Feature.Events, "the collection's configuration and lists")]
    private void ReportEnd()
    {
        if (globalModel.CurrentEventConfig is not { } configuration)
        {
            return;
        }

        AnalyticsInterface.Instance.OnGameFinished(
            configuration,
            report,
            model,
            collectionConfiguration: null,
            HasWon,
            report.CompletionType.ToString(),
            UserStateUtil.Data.DailyChallengeStreak,
            [],
            []);
        TrackingApi.Trackgame_finished(
            BoardId,
            report.HasRoldo1 ? report.RoldoBonus : 0,
            report.TotalScore1,
            game_is_friend: false,
            game_is_recorded: false,
            HasWon,
            report.HasRoldo2 ? report.RoldoBonus : 0,
            report.TotalScore2,
            report.Opponent.ToString(),
            game_opponent_userid: "0",
            report.AnalyticsGameStartState.ToString());
    }
}
