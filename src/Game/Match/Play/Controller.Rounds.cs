/*
 * Drives the match from step to step. GoOn asks Standing what comes next and starts it, and is
 * called again when a word has been shown. BeginRound raises the round number and calls TestReady,
 * which waits for intro and room and then has the round announced. Then the tiles are drawn, after
 * the opponent's word where that comes first, and TrayTilesAnimationComplete opens input.
 * roundStage guards this path: it is dealing from BeginRound until DrawTiles makes it swapping.
 */
using MorlenMultiplayer.RoundBased;

namespace MatchMain;

/// <summary>Opens each round: its announcement, the opponent's word where it comes first, and the tiles.</summary>
public sealed partial class Controller
{
    private const float PauseBeforeRoundIntro = 0.66f;

    /// <summary>The round could begin, but the room is not so far yet.</summary>
    private bool isRoundAwaitingRoom;

    /// <summary>
    /// Built anew at each read, so Next follows from the counts of that moment; a copy kept while
    /// round or report changes would be out of date.
    /// </summary>
    private MatchStanding Standing => new()
    {
        Round = model.currentRound,
        Rounds = model.scoreLines1.Count,
        Mine = report.RoundData1.Count,
        Known = report.RoundData2.Count,
        Shown = model.roundsPresented2,
        TheyBegin = opponentPlaysFirst,
        MayAnswerLater = report is { IsOfflineMatch: false, Opponent: OpponentType.Human },
    };

    /// <summary>
    /// Even when another round would be next, none is opened once the goal is reached or the room
    /// is finished.
    /// </summary>
    private bool IsPlayedOut => Standing.Next == MatchStep.Over
        || (Standing.Next == MatchStep.NextRound && (model.HasReachedGoal || Room?.IsFinished() == true));

    private void GoOn()
    {
        model.Step = Standing.Next;
        switch (model.Step)
        {
            case MatchStep.MyWord:
                StartMyMove();
                break;
            case MatchStep.TheirWord:
                canvas.ShowOpponentThinking(isIndefinite: false);
                StartOpponentsMove();
                break;
            case MatchStep.Await:
                WaitForOpponent();
                break;
            // If the match is played out, the condition fails and the step falls through to
            // default, which ends the match.
            case MatchStep.NextRound when !IsPlayedOut:
                BeginRound();
                break;
            default:
                GameOver();
                break;
        }
    }

    public void BeginRound()
    {
        model.roundStage = MatchModel.RoundStage.dealing;
        record.OpenRound();
        model.currentRound++;
        dealer.BeginRound();
        tips.BeginRound();
        scoreCard.BeginNewRound();
        canvas.UpdateButtons();
        model.ClearScoreLines();
        ShowScoreLines();
        // Read after currentRound was raised, so that the step belongs to the new round.
        model.Step = Standing.Next;
        TestReady();
    }

    /// <summary>Called by the round's announcement when it has played.</summary>
    public void RoundIntroAnimComplete()
    {
        // An announcement that ends late is ignored: once the tiles are drawn the stage is no
        // longer dealing, and going on could start a step twice.
        if (model.matchState == MatchModel.MatchState.complete || model.roundStage != MatchModel.RoundStage.dealing)
        {
            return;
        }

        GoOn();
    }

    /// <summary>Called by the tray when all tiles are dealt.</summary>
    public void TrayTilesAnimationComplete()
    {
        if (!IsBuilding)
        {
            return;
        }

        input.Open();
        PvPChestMeter.getInstance().TestShowPvPChest();
        canvas.UpdateButtons();
    }

    /// <summary>Starts the round as soon as the match's intro is over and the room allows it.</summary>
    private void TestReady()
    {
        // Round 0 means that BeginRound hasn't run yet. The intro is waited for just while the
        // player has no finished round.
        if (model.roundStage != MatchModel.RoundStage.dealing
            || model.currentRound == 0
            || (!IsIntroFinished && report.RoundData1.Count == 0))
        {
            return;
        }

        if (IsRoomMissing)
        {
            AbandonMatch();
            return;
        }

        // A recording or a match without a room doesn't wait. For a live room the flag makes
        // BackendRefreshed call this method again.
        isRoundAwaitingRoom = Room is { } room && !room.IsRecordedGame() && room.GetStatus() != RoundStatus.NextRoundPlayable;
        if (isRoundAwaitingRoom)
        {
            return;
        }

        IsIntroFinished = true;
        input.Close();
        // Without an announcement there is no RoundIntroAnimComplete to go on from, so the
        // tutorial and the daily challenge draw at once. Otherwise round 1 is announced
        // immediately and later rounds after 0.66 s.
        if (!IsTutorialCompleted || report.IsDailyChallenge)
        {
            TestDrawTiles();
        }
        else if (model.currentRound == 1)
        {
            topBar.ShowRoundIntro();
        }
        else
        {
            // Kept in activeAnim so that the delay can be stopped when the match is broken off.
            activeAnim = Run(ShowRoundIntroSoon());
        }
    }

    private IEnumerable<Wait?> ShowRoundIntroSoon()
    {
        yield return Wait.Seconds(PauseBeforeRoundIntro);
        topBar.ShowRoundIntro();
    }

    private void StartMyMove()
    {
        scoreCard.SetView(watchMe: true, isSlow: true);
        TestDrawTiles();
    }

    private void TestDrawTiles()
    {
        if (model.matchState == MatchModel.MatchState.prelim)
        {
            model.matchState = MatchModel.MatchState.active;
        }

        canvas.UpdateButtons();
        if (model.currentRound == 1)
        {
            scoreCard.DisplayCollectibles(shouldAnimate: true);
        }

        input.Close();
        ShowDealtTiles(DrawTiles());
    }

    /// <summary>Draws letters for the tiles in the tray and keeps them with the match; nothing moves yet.</summary>
    private IReadOnlyList<TileData> DrawTiles()
    {
        // A swap draws here too, but by then the stage is swapping, so isDeal is false and the
        // stage stays.
        var isDeal = model.roundStage == MatchModel.RoundStage.dealing;
        if (isDeal)
        {
            model.roundStage = MatchModel.RoundStage.swapping;
            PlaySound("TilePopIn");
        }

        var isRepeated = dealer.IsJustResumed;
        var (dealt, drawn) = dealer.Draw(isDeal);
        // After a resume the draw isn't recorded again; a wildcard that the report names is put
        // back on the rack instead.
        if (!isRepeated)
        {
            record.RecordDraw(drawn);
        }
        else if (report.CurrentWildCard != TileData.WildType.none)
        {
            PutWildcardOnRack(report.CurrentWildCard);
        }

        return dealt;
    }

    /// <summary>
    /// Separate from DrawTiles because CompleteSwap waits between the two until the old tiles have
    /// gone.
    /// </summary>
    private void ShowDealtTiles(IReadOnlyList<TileData> dealt)
    {
        UpdateActiveScoreCard(recalculateWildcard: true);
        tileCanvas.AnimateTilesOn(dealt);
        canvas.UpdateButtons();
        Run(ShowTips());
    }

    /// <summary>
    /// Checks again and again until the round's announcement is over, so that tips don't appear
    /// during it.
    /// </summary>
    private IEnumerable<Wait?> ShowTips()
    {
        while (topBar.IsAnnouncingRound)
        {
            yield return null;
        }

        tips.ShowTipsAboutTiles();
    }

    private void ShowScoreLines(ScoreLineData? except = null)
    {
        scoreCard.UpdateScoreLines();
        scoreCard.UpdateCollectibleLines(except);
    }
}
