using Backend;

namespace Global;

/// <summary>
/// Remembers in the player's document which matches were booked, in the same write as what they gave. The match itself
/// lies in another file, or with the service, and may be opened again.
/// </summary>
internal static class BookedMatches
{
    private const int Kept = 60;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>Finished matches with that person that this game has yet to count.</summary>
    public static int Awaited(long opponentId) =>
        Duels.Rooms.Count(room => room.IsFinished() && room.LiveOpponent()?.UserId == opponentId && !Has(room))
        + SaveDataManager.Instance.UnbookedDuels.Count(duel => duel.OpponentId == opponentId && !duel.HasWon);

    /// <summary>A report gets it before it is first stored.</summary>
    public static string OwnIdOf(MatchReport report) => report.BookingId ??= Guid.NewGuid().ToString("N");

    /// <summary>A room can be opened again with a new report, so it goes by its own id.</summary>
    public static bool Has(MatchReport report, QvRoom? room) =>
        room != null ? Has(room) : Data.BookedMatches.Contains(OwnIdOf(report));

    /// <summary>It may have been booked on another of the player's machines.</summary>
    public static bool Has(QvRoom room) => Data.BookedMatches.Contains(room.Id) || room.HasClaimedRewards();

    /// <summary>The caller writes the document.</summary>
    public static void Add(MatchReport report, QvRoom? room)
    {
        if (room != null)
        {
            report.BookingId = room.Id;
            Add(room);
        }
        else
        {
            Add(OwnIdOf(report));
        }
    }

    /// <summary>The room is told as well, for the player's other machines. The caller writes the document.</summary>
    public static void Add(QvRoom room)
    {
        Add(room.Id);
        UserStateUtil.OnceWritten(() =>
        {
            if (!room.HasClaimedRewards())
            {
                room.SetMyEndState(new(room.GetMyEndState()) { [EndState.HasCollectedRewards] = "1" });
            }
        });
    }

    /// <summary>Nothing more will come of the match: it has nothing to give, and no card.</summary>
    public static void Close(QvRoom room)
    {
        Add(room);
        UserStateUtil.WriteDataToDisk(Data);
    }

    private static void Add(string id) => Data.BookedMatches = [.. Data.BookedMatches.Union([id]).TakeLast(Kept)];
}
