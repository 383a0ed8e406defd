namespace MatchMain;

/// <summary>Rebuilds the match from its report, be it new or played for a while.</summary>
public sealed partial class Controller
{
    private bool opponentPlaysFirst;

    [Awaits(Feature.Events, "collectables are never active")]
    public void BeginNewMatch()
    {
        opponentPlaysFirst = report.EventGameType == EventGameType.Journey
            && report.Opponent == OpponentType.Bot
            && globalModel.PlayerOrderSetting.OpponentPlaysFirstJourneysTobiro;

        model.CreateScoreLines(report, collectiblesActive: false);
        model.Setup(
            report.RoundMultipliers ?? [],
            report.RoldoBonus,
            report.TimeRemaining,
            report.TimeLimit,
            matches.GetScoreTarget());
        ChooseTileBacks();
        scoreCard.BeginNewMatch();
        scoreCard.UpdateDiamondsText(Purse.Gems.Amount);

        if (!playedWords.PopulatePreviousScores(OpponentRoundsToStart()))
        {
            return;
        }

        playedWords.PopulatePreviousHints();
        dealer.GeneratePots();
        BotRounds.Play(model, report, record);
        ShowStanding();
        canvas.BeginNewMatch(isMenuAvailable: true);
        TestInitialState();
        tips.Start();
    }

    private void ChooseTileBacks()
    {
        if (UserStateUtil.PublicData.CurrentTileback is { Length: > 0 } mine)
        {
            model.playerTileBack = mine;
        }

        if (LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().PublicWriteData?.CurrentTileback is { Length: > 0 } theirs)
        {
            model.opponentTileback = theirs;
        }
    }

    /// <summary>Called by the intro when it has played.</summary>
    public void IntroAnimComplete()
    {
        if (!IsIntroFinished)
        {
            IsIntroFinished = true;
            TestReady();
        }
    }

    /// <summary>The opponent's answer to the player's last word is shown once more, so nobody misses it.</summary>
    private int OpponentRoundsToStart()
    {
        var (mine, theirs) = (report.RoundData1.Count, report.RoundData2.Count);
        var isOver = report.CompletionType != CompletionType.incomplete;
        return isOver || opponentPlaysFirst || theirs < mine ? Math.Min(mine, theirs) : Math.Max(0, mine - 1);
    }

    /// <summary>How far the player is, for a match that goes on.</summary>
    private void ShowStanding()
    {
        scoreCard.UpdateRoundNumText();
        if (IsTutorialCompleted && !report.IsDailyChallenge && model.CanAchieveBonus(1))
        {
            QuintleMeterScript.getInstance().ShowQuintleMeter();
        }

        if (model.currentRound > 0)
        {
            PvPChestMeter.getInstance().TestShowPvPChest();
            scoreCard.DisplayCollectibles(shouldAnimate: false);
            IsIntroFinished = true;
        }
    }

    private void TestInitialState()
    {
        var theirs = report.RoundData2.Count;
        var isMissingTheirWord = model.roundsPresented2 + 1 < theirs
            || (model.roundsPresented2 < theirs && theirs == report.RoundData1.Count);
        if (report.CompletionType != CompletionType.incomplete)
        {
            GameOver();
        }
        else if (!opponentPlaysFirst && report.RoundData1.Count > 0 && isMissingTheirWord)
        {
            StartOpponentsMove();
        }
        else if (record.AreAllRoundsPlayed)
        {
            GameOver();
        }
        else if (IsOpponentAwaited())
        {
            WaitForOpponent();
        }
        else
        {
            BeginRound();
        }
    }
}
