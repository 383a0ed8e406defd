/*
 * Sets up model, dealer and cards from the report, so that new and resumed matches take the same
 * path. BeginNewMatch adds rounds that came meanwhile, puts the finished ones on the cards and
 * ends in TestInitialState, which leaves, ends or goes on with the match. In a new match TestReady
 * holds the first round back until IntroAnimComplete; in a resumed one ShowStanding marks the
 * intro as finished. opponentPlaysFirst must be set before OpponentRoundsToStart reads it.
 */
using MorlenMultiplayer.RoundBased;

namespace MatchMain;

/// <summary>Rebuilds the match from its report, be it new or played for a while.</summary>
public sealed partial class Controller
{
    private bool opponentPlaysFirst;

    /// <summary>
    /// An offline match or one that isn't multiplayer needs no room, so a null Room is no reason to
    /// abandon it.
    /// </summary>
    private bool IsRoomMissing => report is { IsOfflineMatch: false, IsMultiPlayerMatch: true } && Room == null;

    private bool IsBrokenOff =>
        report.CompletionType != CompletionType.incomplete || report.UnseenResult != null || Room?.MatchFinishedViaResignOrTimeout() == true;

    public void BeginNewMatch()
    {
        if (IsRoomMissing)
        {
            analytics.ReportMissingRoom();
            AbandonMatch();
            return;
        }

        // What came while the match's opening played.
        if (Room is { } room)
        {
            MatchReportUtil.AddMissedRounds(report, room.TheirRounds());
            matches.SendMissingRounds();
            model.hasPvPOpponentArrived = room.HasOtherSide();
        }

        var order = globalModel.PlayerOrderSetting;
        // Bots on a journey follow their own setting. Otherwise the opponent begins just in a
        // standalone online match against a recording, and if the setting says so.
        opponentPlaysFirst = report is { EventGameType: EventGameType.Journey, Opponent: OpponentType.Bot }
            ? order.OpponentPlaysFirstJourneysTobiro
            : report.MatchType == MatchType.standAloneOnline && Room?.IsRecordedGame() == true && order.OpponentPlaysFirstInstants;

        model.CreateScoreLines(report, Collectibles.AreActive(report));
        model.Setup(
            report.RoundMultipliers ?? [],
            report.RoldoBonus,
            report.TimeRemaining,
            report.TimeLimit,
            matches.GetScoreTarget());
        ChooseTileBacks();
        scoreCard.BeginNewMatch();
        scoreCard.UpdateDiamondsText(Purse.Gems.Amount);

        // Counts the rounds the player has finished, not the one to come: after 3 it is 3, and
        // BeginRound raises it to 4.
        model.currentRound = report.RoundData1.Count;
        dealer.GeneratePots();

        // False ends the start here, so neither the standing nor a first step follows.
        if (!playedWords.PopulatePreviousScores(OpponentRoundsToStart()))
        {
            return;
        }

        playedWords.PopulatePreviousHints();
        ShowStanding();
        canvas.BeginNewMatch(isMenuAvailable: Room?.IsFinished() != true);
        TestInitialState();
        tips.Start();
    }

    /// <summary>
    /// An empty or missing choice leaves the tile back that the model already has.
    /// </summary>
    private void ChooseTileBacks()
    {
        if (UserStateUtil.PublicData.CurrentTileback is { Length: > 0 } mine)
        {
            model.playerTileBack = mine;
        }

        var opponents = report.IsOfflineMatch
            ? LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().PublicWriteData?.CurrentTileback
            : matches.GetOpponent()?.TileBack;
        if (opponents is { Length: > 0 } theirs)
        {
            model.opponentTileback = theirs;
        }
    }

    /// <summary>Called by the intro when it has played.</summary>
    public void IntroAnimComplete()
    {
        // A second call has no effect, nor has one that comes after ShowStanding or TestReady has
        // marked the intro as finished.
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
        // With 4 rounds each and the player beginning, 3 are put on the card and the fourth is
        // shown again. If the opponent begins, or has 3 against 4, the smaller count is taken and
        // nothing is repeated. Math.Max keeps a new match at 0.
        return IsBrokenOff ? OpponentRoundsThatCount()
            : opponentPlaysFirst || theirs < mine ? Math.Min(mine, theirs)
            : Math.Max(0, mine - 1);
    }

    /// <summary>When a match is broken off: all that a person has played, but no more of a recording than was met.</summary>
    private int OpponentRoundsThatCount() =>
        Room?.IsBetweenPeople() == true ? report.RoundData2.Count : Math.Min(report.RoundData1.Count, report.RoundData2.Count);

    /// <summary>How far the player is, for a match that goes on.</summary>
    private void ShowStanding()
    {
        scoreCard.UpdateRoundNumText();
        if (IsTutorialCompleted && !report.IsDailyChallenge)
        {
            var meter = QuintleMeterScript.getInstance();
            meter.ShowBonus();
            if (model.CanAchieveBonus(1))
            {
                meter.ShowQuintleMeter();
            }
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
        // Tested first, so that a declined match is left without GameOver even if it also counts
        // as broken off.
        if (Room is { } room && room.GetStatus() == RoundStatus.Declined)
        {
            matches.LeaveDeclinedMatch(room);
        }
        else if (IsBrokenOff)
        {
            GameOver();
        }
        else
        {
            GoOn();
        }
    }
}
