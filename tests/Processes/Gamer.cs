using Base;
using Journeys;

namespace Processes.Tests;

/// <summary>Somebody at the whole game, without a window: it plays by tapping tiles, as the journeys do.</summary>
public sealed class Gamer : IPlaying
{
    private readonly QuickTable table;
    private readonly Duellist me;

    public Gamer(string dataFolder, string serviceAddress, string secretsPath)
    {
        table = new QuickTable(new ManualClock(DateTime.UtcNow)) { OutsideService = (serviceAddress, secretsPath), Folder = dataFolder };
        var earlier = Directory.GetDirectories(dataFolder, "player-*").SingleOrDefault();
        me = Duellist.Join(table, Path.GetFileName(dataFolder), dataFolder: earlier);
    }

    /// <summary>Good words fill a chest and a win brings a badge; the match waits until they are taken.</summary>
    public void Frame()
    {
        me.Player.Wait(0.01f);
        if (Global.PopupManager.IsPopupOpen)
        {
            me.Player.Press(Engine.Key.Escape);
        }
    }

    public void Dispose() => table.Dispose();

    public long Id() => me.Id;

    public void Challenge(long opponentId) => me.Challenge(opponentId);

    public bool IsInvited() => me.Rooms.GetAllReceivedInvites().Count > 0;

    public void Accept() => me.Accept();

    public void Rejoin() => me.Rejoin();

    public bool HasTurn() => me.HasTurn;

    public string Board() => me.Board;

    public string Card(int playerNum) => me.Card(playerNum);

    public void PlayRound(int longest) => me.PlayRound(longest);

    public bool SeesResult() => me.Player.Sees("OutroNewGame") != null;

    public long[] Result() => [me.Report.TotalScore1, me.Report.TotalScore2, me.Report.WinnerId];

    public int GamesPlayed() => UserStateUtil.Data.TotalGamesPlayed;
}
