using System.Diagnostics.CodeAnalysis;
using BrastelApi;
using BrastelApi.Happenings;

/// <summary>One leaderboard of one happening: that of the world, or that of a language.</summary>
/// <param name="regionPartition">"global", or the language's code.</param>
public sealed class GlobalLeaderboardHandler(HappeningData happening, GlobalLeaderboardEventContent content, string regionPartition)
{
    private Promise? fetch;

    public enum AggregationPeriod
    {
        Daily = 0,
        Weekly = 1,
        Monthly = 2,
    }

    public enum Size
    {
        Global = 0,
        Locale = 1,
    }

    public string LocalLeaderboardId { get; } = CreateLocalLeaderboardID(happening, regionPartition);

    /// <summary>Empty until the player has a score on it.</summary>
    public string ServerLeaderboardId { get; internal set; } = "";

    /// <summary>The leaderboard as it was last seen; it exists and is online.</summary>
    public LeaderboardView? ViewCache { get; private set; }

    /// <summary>The player's place as it was last seen.</summary>
    public int? Rank => (int?)ViewCache?.GetEntry()?.Rank;

    private static StatisticMethods Statistics => Brastel.Instance!.Get<StatisticMethods>()!;

    private static StatisticOwner Player => StatisticOwner.FromUserId(Brastel.Instance!.QueueExecutor.UserId);

    public static string CreateLocalLeaderboardID(HappeningData happening, string regionPartition) => $"{happening.Id}_{regionPartition}";

    public bool HasCachedLeaderboard([NotNullWhen(true)] out LeaderboardView? view) => (view = ViewCache) != null;

    /// <summary>
    /// Reads the leaderboard anew; who asks while that is under way shares the answer. It is refused while the player has no
    /// place on it.
    /// </summary>
    public Promise FetchEntriesFromServer()
    {
        if (fetch is { IsPending: true })
        {
            return fetch;
        }

        return fetch = ServerLeaderboardId.Length == 0
            ? FindPlace()
            : Statistics.GetLeaderboardPosition(ServerLeaderboardId, Player.Id!, Player.Type!).Then(answer =>
                Keep(new LeaderboardView(answer.leaderboardInfo, answer.positions, answer.online, answer.enabled, changed: false)));
    }

    /// <summary>Adds points; the answer brings the leaderboard.</summary>
    public Promise CommitValueToServer(int value)
    {
        var transaction = Statistics.CreateNewStatisticTransaction<GlobalLeaderboardTotalScoreStatsTransaction>(
            new UpdateStatisticsParameters { Suffix = StatisticSuffix.Create(regionPartition), StatisticOwner = Player });
        var answer = content.AggregationPeriod switch
        {
            AggregationPeriod.Daily => transaction.OnDailyUpdated<GlobalLeaderboardStats>(),
            AggregationPeriod.Weekly => transaction.OnWeeklyUpdated<GlobalLeaderboardStats>(),
            _ => transaction.OnMonthlyUpdated<GlobalLeaderboardStats>(),
        };
        transaction.GetStatTransaction().TotalScore += StatisticEntry.Create(value);
        transaction.Commit();
        return answer.Then(HandleUpdateValueTransactionResponse);
    }

    /// <summary>An earlier run may have sent points and ended before it learnt the leaderboard's id.</summary>
    private Promise FindPlace() =>
        Statistics.GetLeaderboards<GlobalLeaderboardStats>(new GetUserStatisticLeaderboardParameters
        {
            OwnerId = Player.Id,
            OwnerType = Player.Type,
            Retention = (StatisticAggregationPeriod)content.AggregationPeriod,
            Suffix = StatisticSuffix.Create(regionPartition),
            TopEntriesLimit = content.TopEntriesLimit,
            AboveEntriesLimit = content.AboveEntriesLimit,
            BelowEntriesLimit = content.BelowEntriesLimit,
        }).Then(found => found[0].TotalScoreLeaderboard is { } view && view.DoesExist() && view.IsOnline() && view.GetEntry() != null
            ? Keep(view)
            : Promise<LeaderboardView>.Rejected(new InvalidOperationException("The player is on no leaderboard yet.")));

    private Promise<LeaderboardView> HandleUpdateValueTransactionResponse(UpdateGetResponse<GlobalLeaderboardStats> response) =>
        Keep(response.After.TotalScoreLeaderboard);

    private Promise<LeaderboardView> Keep(LeaderboardView? view)
    {
        if (view == null || !view.DoesExist() || !view.IsOnline() || view.GetLeaderboardInfo() is not { } info)
        {
            return Promise<LeaderboardView>.Rejected(new InvalidOperationException("The leaderboard can't be had."));
        }

        // Points that arrive after the end land on the next period's leaderboard, whose places this happening mustn't pay.
        if (DateTime.UnixEpoch.AddMilliseconds(info.startTimeUtc) >= happening.EndTimeUtc)
        {
            return Promise<LeaderboardView>.Rejected(new LeaderboardClosedException());
        }

        ServerLeaderboardId = info.fullLeaderboardId ?? "";
        return Promise<LeaderboardView>.Resolved(ViewCache = view);
    }
}

internal sealed class LeaderboardClosedException() : InvalidOperationException("The leaderboard had closed when the points arrived.");
