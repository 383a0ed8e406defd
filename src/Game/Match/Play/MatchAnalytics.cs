/*
 * Sends finished rounds and finished matches to two receivers, AnalyticsInterface and TrackingApi,
 * with numbers taken from the model and the report at the moment of the call. So the order of
 * calls matters: ReportRound has to run while the model still holds the round's number and swaps,
 * which MatchRecord.CloseRound sets back to zero. SendGameFinishedAnalytics relies on the totals
 * and the winner standing in the report already. Only the event configuration is taken earlier,
 * when the object is created.
 */
using System.Globalization;
using Backend;
using Kov.Core.Tracking;

namespace MatchMain;

/// <summary>Tells analytics what happens in the match.</summary>
internal sealed class MatchAnalytics(MatchModel model, MatchReport report)
{
    // The end of a match that was given up is told later, when another may have begun.
    private readonly EventConfigurationBase? configuration = GameModel.getInstance().CurrentEventConfig;

    /// <summary>
    /// Joins the lengths of the player's lines in their order, so lines of 3, 4 and 5 letters give
    /// "345".
    /// </summary>
    private string BoardId => string.Concat(model.scoreLines1.Select(line => line.maxLetterCount));

    /// <summary>
    /// Worked out anew at each read from the report's WinnerId, so it means nothing until the
    /// outcome has been written.
    /// </summary>
    private bool HasWon => report.IsWon();

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    public void ReportRound(ScoreLineData? line, string? word, int points, bool opponentPlaysFirst)
    {
        var rounds = model.scoreLines1.Count;
        // A round counts as skipped if either the line or the word is missing. The tracking call
        // further down is made in both cases, with an empty word for a skipped round.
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

        var opponent = TrackedOpponent.Current;
        // Rounds count from 1 but the list from 0, hence currentRound - 1 for the opponent's
        // score. An opponent who hasn't played that round yet is sent as 0.
        TrackingApi.Trackgame_round_finished(
            BoardId,
            opponent.IsFriend,
            opponent.IsRecorded,
            report.Opponent.ToString(),
            opponent.UserId,
            report.AnalyticsGameStartState.ToString(),
            round_bonus: null,
            model.currentRound,
            round_opponent_bonus: null,
            Text(report.TotalScore2),
            report.RoundData2.ElementAtOrDefault(model.currentRound - 1)?.Score ?? 0,
            round_player_sequence: opponentPlaysFirst ? 2 : 1,
            Text(report.TotalScore1),
            points,
            word ?? "");
        ReportTutorialRound();
    }

    public void ReportMissingRoom() => AnalyticsInterface.Instance.OnMainSetupRoomFail(
        room: false, report.RoomId, report.RoundData1.Count, report.RoundData2.Count,
        report.CollectiblesID ?? "", report.Opponent.ToString());

    /// <summary>How far new players come in their first two matches.</summary>
    private void ReportTutorialRound()
    {
        // In the first match nothing is told before round 3, which sends 14 for both numbers. In
        // the second, round 1 sends 0 and 23.
        var (data, round) = (UserStateUtil.Data, model.currentRound);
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

    private bool HasPlayedBestWildcardLetter()
    {
        // A round without a wildcard counts as best played. Otherwise no possible letter may be
        // worth more than the chosen one, and a tie is good enough: with choices worth 1 and 4,
        // only a letter worth 4 gives true.
        if (model.GetCurrentWildcard() is not { } wildcard)
        {
            return true;
        }

        var dictionary = DictionaryManager.getInstance();
        var chosen = dictionary.GetLetterValue(wildcard.letter, 1);
        return wildcard.PossibleWildcardLetters.TrueForAll(letter => dictionary.GetLetterValue(letter.ToString(), 1) <= chosen);
    }

    public void SendGameFinishedAnalytics(QvRoom? room)
    {
        // Without an event configuration neither receiver hears of the match's end.
        if (configuration == null)
        {
            return;
        }

        AnalyticsInterface.Instance.OnGameFinished(
            configuration,
            report,
            model,
            CollectionEventMethods.Get().GetActiveEventContent<CollectionEventContent>(),
            HasWon,
            report.CompletionType.ToString(),
            UserStateUtil.Data.DailyChallengeStreak,
            room?.GetMyUpdatedRankings() ?? [],
            room?.OtherPlayer() == null ? [] : room.GetOpponentUpdatedRankings());
        var opponent = TrackedOpponent.Of(room);
        TrackingApi.Trackgame_finished(
            BoardId,
            report.HasRoldo1 ? report.RoldoBonus : 0,
            report.TotalScore1,
            opponent.IsFriend,
            opponent.IsRecorded,
            HasWon,
            report.HasRoldo2 ? report.RoldoBonus : 0,
            report.TotalScore2,
            report.Opponent.ToString(),
            opponent.UserId,
            report.AnalyticsGameStartState.ToString());
    }
}
