/*
 * Ends the player's round: SubmitOurWord takes a line and a word, or neither for a skip, and does
 * all the bookkeeping at once. Only then does it start ShowOurScoreLineAnim, which flies or drops
 * the tiles, moves the meter, celebrates and shows the chest, one after the other. The animation
 * reads the score and state that the bookkeeping left on the line and in the model, so the two
 * can't change places.
 */
namespace MatchMain;

/// <summary>Plays the player's word, or none, and closes the round.</summary>
public sealed partial class Controller
{
    /// <summary>
    /// Seconds, waited after a skipped round too, before the meter moves.
    /// </summary>
    private const float WordToCard = 2.6f;
    private const float BonusMessage = 3.6f;
    private const float Cheer = 1.2f;
    /// <summary>
    /// Added even when there is no celebration: a low word waits 0.2 seconds, a cheered one 1.4 and
    /// a full card 3.8.
    /// </summary>
    private const float AfterCheer = 0.2f;
    private const float ChestPoints = 0.5f;
    private const float ChestWon = 1;

    /// <summary>The word animation under way, the player's or the opponent's.</summary>
    private Routine? activeAnim;

    /// <summary>The round's time is up.</summary>
    public void SkipThisRound() => SubmitOurWord(null, null);

    /// <summary>
    /// The menu closes even when the round can't be skipped any more.
    /// </summary>
    public void SkipThisRoundClicked()
    {
        SubmitOurWord(null, null);
        topBar.HideMenu();
    }

    /// <summary>Called when a score has landed at the end of its line.</summary>
    public void PointBlockLandCallback() =>
        canvas.UpdateScore(model.IsItMyGo ? 1 : 2, includeBonus: false, tickUp: true);

    public void PlayerBonusAnimCallback() => canvas.UpdateScore(1, includeBonus: true, tickUp: true);

    /// <summary>Plays a word on a line; without both the round is skipped.</summary>
    public void SubmitOurWord(ScoreLineData? line, string? word)
    {
        // A click or a timeout that comes outside the player's building time changes nothing.
        if (!IsBuilding)
        {
            return;
        }

        input.Close();
        input.ForgetEarlyTaps();
        model.roundStage = MatchModel.RoundStage.submitting;
        // A skipped round is recorded as row -1 with 0 points and no word.
        var row = line == null ? -1 : model.scoreLines1.IndexOf(line);
        var points = line?.PointsFor(word, model.GetCurrentRoundMultiplier()) ?? 0;
        if (line != null)
        {
            line.SetNewWord(word, points, model.currentRound);
            line.lineState = ScoreLineData.LineState.used;
        }

        model.ClearScoreLines();
        // The round and the new total go into the report before SendRound, which builds its
        // message from that report.
        record.AddRoundToMatchReport(1, word, row, model.tilesDrawnThisRound, points);
        record.ClearDuplicateHints(word);
        record.UpdateMatchTotalScore(1);
        analytics.ReportRound(line, word, points, opponentPlaysFirst);
        tips.EndRound(hasWord: line != null);
        record.CloseRound();
        SendRound();
        ShowScoreLines(line);
        canvas.UpdateButtons();
        activeAnim = Run(ShowOurScoreLineAnim(line));
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_WORD_SUBMITTED);
        // Also stops the count in IdleTips towards the tip about submitting.
        OurWordIsValid = false;
        if (report.StatUpdateConditions || report.IsDailyChallenge)
        {
            PlayerCounts.CountWord(report, line, word, points);
        }

        // Nobody has to wait for the result, and an event may end meanwhile.
        if (report.IsOfflineMatch && IsPlayedOut)
        {
            Book();
        }
    }

    private void SendRound()
    {
        if (report.IsOfflineMatch)
        {
            return;
        }

        // The number of rounds in the report picks the one to send, so this must run after the
        // round was added.
        var round = RoomPost.RoundOf(report, report.RoundData1.Count);
        // Only a recorded game in its last round can be poor, and one score of 0 among the
        // player's lines is enough. Without a room it is false.
        var isPoorRecording = Room?.IsRecordedGame() == true && model.IsLastRound && model.GetDescendingScores(1).Contains(0);
        matches.SendRound(round, isPoorRecording);
        // Offline matches have returned above, so they add no chest points here, and neither do
        // Journey matches.
        if (report.EventGameType != EventGameType.Journey)
        {
            RewardUtil.PvPChestController.AddPoints(round.ScoreWithMatchBonuses);
        }
    }

    /// <summary>
    /// Each wait begins when the one before is over. A word with a base score of 12 and no meter
    /// step takes 2.6 + 0 + 1.2 + 0.2 = 4 seconds before the chest. In a daily challenge the tray
    /// stays, as Dealer deals from the same tiles again.
    /// </summary>
    private IEnumerable<Wait?> ShowOurScoreLineAnim(ScoreLineData? line)
    {
        scoreCard.SetView(watchMe: true, isSlow: false);
        tileCanvas.AnimateRackGlint();
        if (!report.IsDailyChallenge)
        {
            tileCanvas.AnimateTilesOff();
            model.GetTrayTiles().ForEach(tile => tile.location = TileData.Location.off);
        }

        if (line != null)
        {
            FlyWordToCard(line);
        }
        else
        {
            DropWord();
        }

        yield return Wait.Seconds(WordToCard);
        yield return Wait.Seconds(UpdateMeter(line));
        if (line != null && !report.IsDailyChallenge)
        {
            yield return Wait.Seconds(Celebrate(line) + AfterCheer);
        }

        yield return Run(ShowChest());
    }

    /// <summary>The round ends without a word.</summary>
    private void DropWord()
    {
        if (!report.IsDailyChallenge)
        {
            tileCanvas.AnimateRackOff();
            model.GetRackTiles().ForEach(tile => tile.location = TileData.Location.off);
        }

        // Only a time below 0 counts as run out; at exactly 0 the message is that of a skipped
        // round.
        if (model.timeLeft < 0)
        {
            topBar.ShowOutOfTime();
        }
        else
        {
            topBar.ShowSkippedRound();
        }
    }

    /// <summary>
    /// Wildcards are turned into plain tiles before the animation starts, so that they fly with
    /// their new look. The model moves the tiles to the card last, after their sprites have been
    /// handed over.
    /// </summary>
    private void FlyWordToCard(ScoreLineData line)
    {
        var sprites = tileCanvas.RemoveRackTileSprites();
        foreach (var sprite in sprites.Where(sprite => sprite.tileData.IsWildcard))
        {
            // On the card a wildcard is the letter that it stood for.
            var tile = sprite.tileData;
            tile.SetNewTileUnlockable(model.playerTileBack);
            tile.WildCardType = TileData.WildType.none;
            sprite.SetRenderer();
            sprite.SetTileData(tile);
        }

        scoreCard.AnimateOurTilesToScoreCard(sprites, line);
        model.GetRackTiles().ForEach(tile => tile.location = TileData.Location.scoreCard);
    }

    /// <summary>
    /// Needs a bonus above 0 as well; UpdateMeter then leaves the step to Celebrate, which shows
    /// the bonus instead of a cheer.
    /// </summary>
    private bool IsCardFull => model.HasAchievedRoldoBonus(1) && model.roldeeBonus > 0;

    /// <summary>Takes the player a step nearer to the full card, or ends that hope. Returns the seconds it takes.</summary>
    private float UpdateMeter(ScoreLineData? line)
    {
        if (!IsTutorialCompleted || report.IsDailyChallenge)
        {
            return 0;
        }

        var meter = QuintleMeterScript.getInstance();
        // Only a word that fills its line keeps the hope alive: 4 letters on a line for 5 abandon
        // the meter, as does a skipped round.
        if (line == null || (line.word?.Length ?? 0) < line.maxLetterCount)
        {
            meter.AbandonQuintleMeter();
            return 0;
        }

        // The last petal turns gold in the celebration.
        if (!model.CanAchieveBonus(1) || IsCardFull)
        {
            return 0;
        }

        meter.QuintleMeterUpdate(line, model.scoreLines1.IndexOf(line));
        return QuintleMeterScript.Seconds;
    }

    private float Celebrate(ScoreLineData line)
    {
        if (IsCardFull)
        {
            topBar.ShowRoldoBonus(CheerType.Roldo, report.EventGameType);
            return BonusMessage;
        }

        // Takes the round's multiplier out again, so that the word itself is judged: 30 points in
        // a triple round count as 10 and earn a cheer, 27 count as 9 and don't. Math.Max keeps a
        // multiplier of 0 from dividing.
        var baseScore = line.score / Math.Max(1, model.GetCurrentRoundMultiplier());
        if (baseScore <= 9)
        {
            return 0;
        }

        if (!model.HasAchievedRoldoBonus(1))
        {
            topBar.ShowCheer(ScoreUtil.GetCheerType(baseScore), report.EventGameType);
        }

        return Cheer;
    }
}
