using Backend;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Global;

/// <summary>Takes what the player does in one match to its room.</summary>
internal sealed class RoomPost(MatchReport report)
{
    private const int RoundWithQuality = 5;
    private const int MostResignations = 3;

    public static QvPlayer MyState => new() { TileBack = UserStateUtil.PublicData.CurrentTileback };

    private static QvBackend Rooms => QvBackend.getInstance()!;

    private QvRoom? OpenRoom => QvBackend.getInstance()?.GetRoom(report.RoomId) is { } room && !room.IsFinished() ? room : null;

    /// <summary>The report's round of that number, counted from 1, as the opponent learns of it.</summary>
    public static QvRound RoundOf(MatchReport report, int number)
    {
        var round = report.RoundData1[number - 1];
        var bonus = number == report.BoardRows?.Count && report.HasRoldo1 ? report.RoldoBonus : 0;
        return new QvRound
        {
            PlayedWord = round.Word,
            Row = round.Row,
            Score = round.Score,
            ScoreWithMatchBonuses = round.Score + bonus,
            DrawnTileCount = round.DrawnTileCount,
        };
    }

    /// <summary>The report's last round. It counts as the room's current one, so those before it must be there.</summary>
    public void SendRound(QvRound round, bool shouldSkipRecording)
    {
        SendMissing(upTo: report.RoundData1.Count - 1);
        Send(round, report.RoundData1.Count, shouldSkipRecording);
    }

    public void SendMissingRounds() => SendMissing(report.RoundData1.Count);

    /// <summary>A resignation that the service refuses while the match goes on is sent again.</summary>
    public void Resign(Action<QvRoom> resigned, int tries = MostResignations) => OpenRoom?.Resign(answer =>
    {
        if (!answer.HasError())
        {
            resigned(answer.Result);
        }
        else if (tries > 1)
        {
            AfterRefresh(() => Resign(resigned, tries - 1));
        }
        else
        {
            MatchController.getInstance().ShowMatchError(answer.Error!);
        }
    });

    private static void AfterRefresh(Action then)
    {
        Rooms.OnRefresh += Once;
        Rooms.Refresh();

        void Once()
        {
            Rooms.OnRefresh -= Once;
            then();
        }
    }

    private void SendMissing(int upTo)
    {
        for (var number = (OpenRoom?.GetMyRounds().Count ?? upTo) + 1; number <= upTo; number++)
        {
            Send(RoundOf(report, number), number, shouldSkipRecording: report.RoundData1.Exists(round => round.Score == 0));
        }
    }

    private void Send(QvRound round, int number, bool shouldSkipRecording)
    {
        if (OpenRoom is not { } room || room.GetMyRounds().Count != number - 1)
        {
            return;
        }

        if (room.IsRecordedGame() && number == 1)
        {
            room.AcceptInviteAndPlayRound(MyState, round, RoundPlayed);
        }
        else if (number == RoundWithQuality)
        {
            room.PlayRoundAndSubmitFinalGameQuality(round, report.TotalScore1, shouldSkipRecording, RoundPlayed);
        }
        else
        {
            room.PlayRound(round, RoundPlayed);
        }

        void RoundPlayed(MorlenResult<QvRoom> answer)
        {
            Log.Info("Round Played Response");
            if (answer.HasError())
            {
                AfterRefresh(() => RoundRefused(number, answer.Error!));
            }
        }
    }

    /// <summary>It is no failure when the room had the round already, or the match had just ended.</summary>
    private void RoundRefused(int number, string error)
    {
        if (OpenRoom is { } room && room.GetStatus() != RoundStatus.Declined && room.GetMyRounds().Count < number)
        {
            MatchController.getInstance().MatchFailed(report, error);
        }
    }
}
