/*
 * Shows the opponent's known rounds and reacts to news from the room. BackendRefreshed ends the
 * match, or lets TakeOverOpponent copy new rounds into the report and start the next one if it is
 * awaited. StartOpponentsMove checks the next unseen round and runs ShowTheirMove, which enters
 * the word, animates it and hands over through MoveAnimsComplete to GoOn. The shared cursor is
 * model.roundsPresented2: it counts the rounds shown, and so is also the index of the next one in
 * report.RoundData2.
 */
using Backend;
using MorlenMultiplayer.RoundBased;

namespace MatchMain;

/// <summary>
/// The opponent never plays on this screen: its rounds are known and are shown one by one. The bot's are all worked
/// out when the match begins; a person's arrive while the match goes on.
/// </summary>
public sealed partial class Controller
{
    private const float BeforeTheirWord = 0.7f;
    private const float SlideToTheirCard = 0.3f;
    private const float AfterTheirWord = 1.65f;
    private const float BeforeTheirBonus = 1.7f;

    public void OpponentBonusAnimCallback() => canvas.UpdateScore(2, includeBonus: true, tickUp: true);

    /// <summary>
    /// The cases that end the match are tested before TakeOverOpponent, so no further word is
    /// started for a match that is over.
    /// </summary>
    private void BackendRefreshed()
    {
        // A refresh may come after the end, or while another report is the current one; acting on
        // it then would change the wrong match.
        if (model.matchState == MatchModel.MatchState.complete || report != globalModel.currentMatchReport)
        {
            return;
        }

        if (Room is not { } room)
        {
            AbandonMatch();
        }
        else if (room.GetStatus() == RoundStatus.Declined)
        {
            model.matchState = MatchModel.MatchState.complete;
            matches.LeaveDeclinedMatch(room);
        }
        else if (room.MatchFinishedViaResignOrTimeout())
        {
            // The report must be filled up and trimmed before the cards are drawn, because
            // AbortAnimationsAndResetScorecard rebuilds them from it.
            MatchReportUtil.AddMissedRounds(report, room.TheirRounds());
            DropLateWords(room);
            StopWaitingForOpponent();
            AbortAnimationsAndResetScorecard();
            GameOver();
        }
        else
        {
            TakeOverOpponent(room);
            if (isRoundAwaitingRoom)
            {
                // TestReady sets the flag anew, so a round that still has to wait is tried again
                // at the next refresh.
                TestReady();
            }
        }
    }

    /// <summary>A word that was laid without a connection, and came when the round's time was up, is known to nobody else.</summary>
    private void DropLateWords(QvRoom room)
    {
        if (room.GetMyPlayerStatus() == PlayerStatus.TimedOut)
        {
            // Keeps the rounds before the room's current index: with index 3 and four words in the
            // report, the fourth is dropped.
            report.RoundData1 = [.. report.RoundData1.Take(room.GetCurrentRoundIndex())];
        }
    }

    /// <summary>Takes over all that the opponent has done so far, and shows the next round if it is awaited.</summary>
    private void TakeOverOpponent(QvRoom room)
    {
        if (room.LiveOpponent() is not { } opponent)
        {
            return;
        }

        ChooseTileBacks();
        if (!model.hasPvPOpponentArrived)
        {
            model.hasPvPOpponentArrived = true;
            FriendsListController.Instance.NewOnlineStatusCheckList([opponent.UserId]);
            ChatController.Instance?.TestChatAvailability();
        }

        // They may take another one during the match.
        canvas.SetOpponentName();

        var theirRounds = room.TheirRounds();
        // With 3 rounds in the report and 4 in the room, one is added and saved. An equal count
        // changes nothing, so a repeated refresh doesn't show a word twice.
        if (theirRounds.Count > report.RoundData2.Count)
        {
            MatchReportUtil.AddMissedRounds(report, theirRounds);
            record.Save();
            if (model.amWaitingForOpponent)
            {
                StopWaitingForOpponent();
                StartOpponentsMove();
            }
        }
    }

    /// <summary>Called after each word has been shown.</summary>
    private void MoveAnimsComplete()
    {
        if (!report.IsDailyChallenge)
        {
            tileCanvas.KillTileSprites();
        }

        GoOn();
    }

    /// <summary>
    /// Needs an unseen round: roundsPresented2 must be below report.RoundData2.Count, or the lookup
    /// throws.
    /// </summary>
    private void StartOpponentsMove()
    {
        model.Step = MatchStep.TheirWord;
        var round = report.RoundData2[model.roundsPresented2];
        var lengths = model.scoreLines2.Select(line => line.maxLetterCount).ToList();
        if (round.FitsBoard(lengths, report.RoundData2.Take(model.roundsPresented2)))
        {
            activeAnim = Run(ShowTheirMove(round));
        }
        else
        {
            matches.CorruptGameAbort();
        }
    }

    /// <summary>
    /// A negative Row means a skipped round: line stays null, so no score is entered and no tiles
    /// fly.
    /// </summary>
    private IEnumerable<Wait?> ShowTheirMove(RoundData round)
    {
        yield return Wait.Seconds(BeforeTheirWord);
        var line = round.Row < 0 ? null : model.scoreLines2[round.Row];
        // Entered and saved before the card moves, so the report has the score even if the
        // animation is cut short. It also raises roundsPresented2, on which the multiplier for the
        // tiles below relies.
        SubmitTheirWord(line, round.Word);
        scoreCard.SetView(watchMe: false, isSlow: true);
        yield return Wait.Seconds(SlideToTheirCard);

        var countUp = 0f;
        if (line == null)
        {
            topBar.ShowOpponentSkippedRound();
        }
        else
        {
            var tiles = playedWords.TilesOf(line.word, model.GetRoundMultiplier(model.roundsPresented2));
            scoreCard.AnimateOpponentTilesToScoreCard(tileCanvas.QuickCreateTileSprites(tiles, 2), line);
            countUp = ScoreUtil.GetScoreTickUpTime(0, line.score);
            if (model.HasAchievedRoldoBonus(2) && model.roldeeBonus > 0)
            {
                // The word's points finish ticking and 1.7 s pass before the bonus appears;
                // countUp then holds the bonus's own ticking time for the last wait.
                yield return Wait.Seconds(countUp + BeforeTheirBonus);
                scoreCard.ShowOpponentQuintleBonus();
                countUp = ScoreUtil.GetScoreTickUpTime(0, model.roldeeBonus);
            }
        }

        yield return Wait.Seconds(countUp + AfterTheirWord);
        MoveAnimsComplete();
    }

    private void SubmitTheirWord(ScoreLineData? line, string? word)
    {
        Log.Info($"SubmitTheirWord() currentWord: {word}   currentRound: {model.currentRound}");
        // Raised before the multiplier is looked up, since that goes by a round number counted
        // from 1: the round at index 2 is scored as round 3.
        model.roundsPresented2++;
        if (line != null)
        {
            var points = line.PointsFor(word, model.GetRoundMultiplier(model.roundsPresented2));
            line.SetNewWord(word, points, model.roundsPresented2);
            line.lineState = ScoreLineData.LineState.used;
        }

        record.UpdateMatchTotalScore(2);
        record.Save();
    }

    private void WaitForOpponent()
    {
        canvas.ShowOpponentThinking(isIndefinite: true);
        record.UpdateMatchTimes();
        if (globalModel.MoreGamesPopupSettings.ShowMoreGamesPopup)
        {
            topBar.ShowMoreGames();
        }
        else
        {
            topBar.ShowReturnToHome();
        }

        input.Open();
    }

    /// <summary>
    /// Takes back what WaitForOpponent showed. Both top bar offers are hidden, since which of them
    /// was shown isn't remembered.
    /// </summary>
    private void StopWaitingForOpponent()
    {
        topBar.HideAndDeactivateMoreGames();
        topBar.HideReturnToHome();
        canvas.StopThinking();
    }

    /// <summary>Ends all movement at once and draws both cards as the report knows them.</summary>
    private void AbortAnimationsAndResetScorecard()
    {
        // The running routine is stopped first, or it would go on moving tiles over the redrawn
        // cards.
        activeAnim?.Stop();
        activeAnim = null;
        input.Close();
        scoreCard.AbortAnimations();
        scoreCard.ClearTiles();
        model.ClearCards();
        // Set aside and put back below, so that refilling the cards leaves the round number as it
        // was.
        var round = model.currentRound;
        // The larger count is taken, so that a word already shown doesn't vanish: with 3 shown and
        // 2 that count, 3 are drawn.
        playedWords.PopulatePreviousScores(Math.Max(model.roundsPresented2, OpponentRoundsThatCount()));
        model.currentRound = round;
        canvas.UpdateScore(1, includeBonus: true, tickUp: false);
        canvas.UpdateScore(2, includeBonus: true, tickUp: false);
        scoreCard.ResetView();
    }
}
