namespace Global;

/// <summary>
/// Remembers in the player's document what of a match was booked, in the same write as what it gave. The match itself
/// lies in another file, or with the service, and a game that is killed may find it still open.
/// </summary>
internal static class BookedMatches
{
    private const int Kept = 60;

    /// <summary>A room can be opened again with a new report, so it goes by its own id.</summary>
    public static string IdOf(MatchReport report) => MatchController.getInstance().GetCurrentRoom()?.Id ?? OwnIdOf(report);

    /// <summary>A report gets it before it is first stored.</summary>
    public static string OwnIdOf(MatchReport report) => report.BookingId ??= Guid.NewGuid().ToString("N");

    public static bool Has(string id) => UserStateUtil.Data.BookedMatches.Contains(id);

    /// <summary>False when it was booked before. The caller writes the document.</summary>
    public static bool Add(string id)
    {
        if (Has(id))
        {
            return false;
        }
        UserStateUtil.Data.BookedMatches = [.. UserStateUtil.Data.BookedMatches.Append(id).TakeLast(Kept)];
        return true;
    }
}
