using Base;
using KOV.Core.Utils.Caching;
using MorlenConnector;

namespace BrastelApi.Happenings;

/// <summary>What is going on in the game these days. Fetched at login, when the player comes back, and when asked for.</summary>
public class HappeningsMethods(HappeningsPersistedData persistedData) : BrastelMethods<HappeningsRequests>
{
    private const int SearchDurationInDays = 2;
    private const float RefreshIntervalSeconds = 20;

    private readonly PersistenceCacheManager<List<HappeningData>> cacheManager = new(RefreshIntervalSeconds, "Happenings");

    /// <summary>Raised with each list that was fetched because the last one was old.</summary>
    public event Action<List<HappeningData>>? OnUpdated;

    public HappeningsPersistedData PersistedData => persistedData;

    public override void OnLogin(LoginResult loginResult) => RequestListHappenings();

    public override void TryRefreshData() => RequestListHappenings();

    public override void OnLogout(bool clearPersistence)
    {
        if (clearPersistence)
        {
            persistedData.ClearMemoryAndFile();
        }
    }

    /// <summary>Whether this claim is the player's first for the prize. Asking again with the same id gives the same answer.</summary>
    public Promise<bool> ClaimPrize(string prize, string claimId) => Requests.ClaimPrize(prize, claimId).Select(reply => reply.isFirst);

    public Promise<List<HappeningData>> RequestListHappenings() =>
        RequestListHappenings(Clock.Current.LocalNow.Date, TimeSpan.FromDays(SearchDurationInDays), forceRefresh: false);

    public Promise<List<HappeningData>> RequestListHappenings(DateTime searchStart, TimeSpan searchDuration, bool forceRefresh)
    {
        var wasOld = cacheManager.IsTimeToRefresh;
        var list = cacheManager.Get(
            () => Requests.ListHappenings(searchStart, searchDuration)
                .Select(reply => (reply.Instances ?? []).Select(HappeningData.From).ToList()),
            persistedData,
            forceRefresh);
        if (wasOld)
        {
            list.Then(happenings => OnUpdated?.Invoke(happenings));
        }

        return list;
    }
}

public sealed class HappeningsPersistedData(IPersistence files) : PersistedData<List<HappeningData>>(files, "happenings");

public sealed class HappeningsRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    /// <summary>The start is a reading of this machine's wall clock.</summary>
    public Promise<HappeningsResponses> ListHappenings(DateTime searchStart, TimeSpan searchDuration) =>
        Send(new MorlenConnector.HappeningsRequests.ListHappeningsRequest
        {
            searchStartEpochSecondsClientTimeZone = (searchStart.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond,
            clientTimeZoneId = Utils.GetTimeZoneId(),
            searchDurationSeconds = (long)searchDuration.TotalSeconds,
        });

    public Promise<ClaimPrizeResponse> ClaimPrize(string prize, string claimId) =>
        Send(new MorlenConnector.HappeningsRequests.ClaimPrizeRequest { prize = prize, claimId = claimId });
}
