/*
 * Asks the service for online players and reshapes its reply for the game. Each requested period
 * goes out as its id and each statistic name as text; on the way back ToEntry turns every entry
 * into a StatisticEntry. Lists that are null inside a request or the reply become empty ones,
 * while the list of requests itself must not be null.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The search for players who are online, with some of their statistics.</summary>
public sealed partial class UserMethods
{
    /// <param name="referenceValue">Those near it are found first, for example a rating.</param>
    public Promise<List<UserWithStatEntries>> RequestFindUsersOnline(
        string onlineNamespace, long referenceValue, List<OnlineUserStatisticsRequest> statisticsRequests, int desiredNumberOfUsers) =>
        Requests.FindOnlineUsers(
                onlineNamespace,
                referenceValue,
                statisticsRequests.ConvertAll(request => new FindOnlineUsersStatisticsRequest
                {
                    aggregation = EnumUtils.GetId(request.StatisticAggregationPeriod),
                    statisticNames = [.. (request.StatisticNames ?? []).Select(name => name.ToString())],
                }),
                desiredNumberOfUsers)
            .Select(reply => (reply.users ?? []).ConvertAll(found => new UserWithStatEntries
            {
                User = found.user,
                StatisticEntries = (found.statisticEntries ?? []).ConvertAll(ToEntry),
            }));

    private static StatisticEntry ToEntry(GetStatisticsEntry entry)
    {
        var created = StatisticEntry.Create(unchecked((int)entry.value), MorlenConnector.Utils.ToDictionary(entry.metadata));
        // Create gets only the value and the metadata, so the name is set here; EntryForName finds
        // the entry by it.
        created.Name = StatisticName.FromName(entry.name);
        return created;
    }
}

public sealed class OnlineUserStatisticsRequest
{
    /// <summary>
    /// Null is sent as an empty list of names.
    /// </summary>
    public List<StatisticName>? StatisticNames { get; set; }

    public StatisticAggregationPeriod StatisticAggregationPeriod { get; set; }
}

public sealed class UserWithStatEntries
{
    /// <summary>
    /// Taken from the reply as it came, so it can be null.
    /// </summary>
    public User? User { get; set; }

    public List<StatisticEntry> StatisticEntries { get; set; } = [];

    /// <summary>
    /// The first entry with this name in list order, or null when none has it.
    /// </summary>
    public StatisticEntry? EntryForName(StatisticName name) => StatisticEntries.Find(entry => entry.Name == name);
}
