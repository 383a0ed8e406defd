/*
 * Answers who stands where in a ranked statistic during a period, reckoned in UTC. Requests are
 * turned into a Board, a name with its window, and Describe adds the board's size, its bounds and
 * the places that Position reads from the rankings. Code that updates statistics can call Place
 * before and Change after the update, to report how the caller's rank moved. The methods that take
 * Tables run inside the database access of whoever calls them.
 */
using System.Globalization;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Statistics;

/// <summary>Ranks players by a statistic over a period, the same one for the whole world.</summary>
public sealed class Leaderboards(Database database, ContentFile<StatisticRules> rules)
{
    /// <summary>
    /// Both the usual length of the top list and the most that a client gets in any of the three
    /// lists.
    /// </summary>
    private const int Top = 50;
    private const int Around = 5;

    public void Map(Routes routes)
    {
        routes.Add<RequestGetLeaderboardForStatistic, GetStatisticLeaderboardResponse>(Read);
        routes.Add<LeaderboardRequests.RequestGetLeaderboardPosition, GetLeaderboardPositionResponse>(ReadPosition);
    }

    /// <summary>Refuses a request for more than some. Statistics that aren't ranked cost little, and games name them along.</summary>
    public void Bound(IEnumerable<string?> names)
    {
        var asked = PlayerStatistics.Names([.. names.OfType<string>()]);
        // An unknown statistic has no rule and isn't counted. Of doesn't make this check itself.
        if (asked.Count(name => rules.Current.Find(name)?.Ranked == true) > Limits.Leaderboards)
        {
            throw Refused.Bad($"No more than {Limits.Leaderboards} leaderboards at once.");
        }
    }

    /// <summary>A record for each name, also where nobody has a place yet.</summary>
    public List<StatisticLeaderboard> Of(Tables tables, Caller caller, long playerId, string? period, List<string>? names) =>
        names.AtMost(Limits.StatisticNames).ConvertAll(name => Describe(tables, caller, playerId, new Board(name, Running(period)), Top, Around, Around));

    /// <summary>
    /// With all three limits at 0 it asks for no neighbours, because Change compares only the rank
    /// of the caller's own entry.
    /// </summary>
    public LeaderboardPositionResponse Place(Tables tables, Caller caller, string? name, string? period) =>
        Position(tables, caller, caller.Id, new Board(name!, Running(period)), 0, 0, 0);

    /// <summary>
    /// The value given as before must come from the same name and period, read ahead of the update.
    /// Only the rank decides: a better value at the same rank is no change, while a first place on
    /// the board is one, since null differs from any rank.
    /// </summary>
    public GetUpdatedLeaderboardPositionResponse Change(
        Tables tables, Caller caller, string? name, string? period, LeaderboardPositionResponse before)
    {
        var after = Describe(tables, caller, caller.Id, new Board(name!, Running(period)), Top, Around, Around);
        return new GetUpdatedLeaderboardPositionResponse
        {
            online = after.online,
            exists = after.exists,
            leaderboardInfo = after.leaderboardInfo,
            before = before,
            after = after.position,
            changed = before.entry?.rank != after.position?.entry?.rank,
        };
    }

    private GetStatisticLeaderboardResponse Read(RequestGetLeaderboardForStatistic request, Caller caller)
    {
        var queries = request.leaderboardRequestEntries.AtMost(Limits.StatisticQueries);
        // Counted over all queries together, so the limit can't be stretched by spreading names
        // over several entries. It comes before the database is read.
        Bound(queries.SelectMany(asked => asked.statisticNames ?? []));
        return database.Read(tables => new GetStatisticLeaderboardResponse
        {
            status = CachedResponse.Fresh,
            leaderboardEntries = queries.ConvertAll(asked => new GetLeaderboardResponseEntry
            {
                request = asked,
                leaderboards = asked.statisticNames.AtMost(Limits.StatisticNames).ConvertAll(name => Describe(
                    tables, caller, PlayerOf(asked.ownerId) ?? caller.Id, new Board(name, Running(asked.retention)),
                    asked.topEntriesLimit, asked.aboveEntriesLimit, asked.belowEntriesLimit)),
            }),
        });
    }

    private GetLeaderboardPositionResponse ReadPosition(LeaderboardRequests.RequestGetLeaderboardPosition request, Caller caller)
    {
        // The id carries its own period and start, so this can show a window that is over, where
        // Read shows the running one.
        var board = Board.Parse(request.fullLeaderboardId) ?? throw Refused.NotFound("Leaderboard");
        return database.Read(tables =>
        {
            var found = Describe(tables, caller, PlayerOf(request.ownerId) ?? caller.Id, board, Top, Around, Around);
            return new GetLeaderboardPositionResponse
            {
                status = CachedResponse.Fresh,
                online = found.online,
                enabled = found.exists,
                leaderboardInfo = found.leaderboardInfo,
                positions = found.position,
            };
        });
    }

    private StatisticLeaderboard Describe(Tables tables, Caller caller, long playerId, Board board, int top, int above, int below)
    {
        // Counts the whole board, not just the entries sent along.
        var size = tables.Rankings.Count(board.Window, board.Name);
        var (from, to) = StatisticCalendar.Bounds(board.Window, TimeZoneInfo.Utc);
        return new StatisticLeaderboard
        {
            online = true,
            exists = rules.Current.Find(board.Name)?.Ranked == true,
            leaderboardInfo = new LeaderboardInfo
            {
                name = board.Name,
                fullLeaderboardId = board.Id,
                startTimeUtc = from,
                endTimeUtc = to,
                retention = board.Window.Period,
                size = size,
            },
            position = Position(tables, caller, playerId, board, top, above, below),
        };
    }

    private static LeaderboardPositionResponse Position(
        Tables tables, Caller caller, long playerId, Board board, int top, int above, int below)
    {
        var (name, window) = board;
        // A player without a place has no neighbours, so entry is null and the lists above and
        // below are empty. The top list is sent all the same.
        var own = tables.Rankings.Of(playerId, window, name);
        return new LeaderboardPositionResponse
        {
            entry = own == null ? null : Entry(own),
            topList = tables.Rankings.Top(Math.Min(top, Top), window, name).ConvertAll(Entry),
            aboveEntries = own == null ? [] : tables.Rankings.Above(own, Math.Min(above, Top), window, name).ConvertAll(Entry),
            belowEntries = own == null ? [] : tables.Rankings.Below(own, Math.Min(below, Top), window, name).ConvertAll(Entry),
        };

        // The wire has an int where the store has a long, so a value of 3000000000 is shown as
        // 2147483647. The rank is taken from the stored row and isn't touched by that.
        LeaderboardEntryResponse Entry(RankedPlayer player) => new()
        {
            ownerType = "user",
            ownerId = player.PlayerId.ToString(CultureInfo.InvariantCulture),
            value = (int)Math.Clamp(player.Value, int.MinValue, int.MaxValue),
            rank = player.Rank,
            timestamp = player.LastUpdate,
            metadata = Utils.ToKeyValueArray(Aggregation.Read(player.Metadata)),
            ownerAsUser = new LeaderboardUser
            {
                userId = player.PlayerId,
                username = player.Username,
                usernameForTag = player.NameForTag,
                usernameDigitTag = player.DigitTag,
                avatarId = player.AvatarId2,
                avatarUrl = People.PictureAddress(player.PictureId, caller.Address),
                publicClientReadState = player.ReadState,
                publicClientReadWriteState = player.ReadWriteState,
            },
        };
    }

    /// <summary>
    /// UTC is given both as the name and as the zone, so a period begins and ends at the same
    /// moment for everybody.
    /// </summary>
    private static StatisticWindow Running(string? period) => StatisticCalendar.Window(period, "utc", TimeZoneInfo.Utc, 0);

    /// <summary>
    /// Anything but a whole number gives null, and the callers then take the asking player.
    /// </summary>
    private static long? PlayerOf(string? ownerId) =>
        long.TryParse(ownerId, CultureInfo.InvariantCulture, out var playerId) ? playerId : null;

    /// <summary>One leaderboard. Its id names the period, so that it can be asked for after its end.</summary>
    private sealed record Board(string Name, StatisticWindow Window)
    {
        /// <summary>
        /// Parse has to read what this writes, so the two change together. The invariant culture
        /// keeps the number the same on every machine.
        /// </summary>
        public string Id => string.Create(CultureInfo.InvariantCulture, $"{Name}/{Window.Period}/{Window.Start}");

        /// <summary>
        /// Takes exactly three parts, the last a day number counted from 1 January of year 1:
        /// 739251 is 1 January 2025. The running window supplies the period, and only its start is
        /// replaced. The upper bound leaves 366 days before the last date there is, room for a
        /// window of a leap year. Anything else gives null, which ReadPosition answers as not
        /// found.
        /// </summary>
        public static Board? Parse(string? id) =>
            id?.Split('/') is [var name, var period, var start] && int.TryParse(start, CultureInfo.InvariantCulture, out var day)
                && day >= 0 && day <= DateOnly.MaxValue.DayNumber - 366
                ? new Board(name, Running(period) with { Start = day })
                : null;
    }
}
