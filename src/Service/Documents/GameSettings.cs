using MorlenConnector;
using Service.Files;
using Service.Http;

namespace Service.Documents;

/// <summary>What configures the game, and the time by which all its clocks run.</summary>
public sealed class GameSettings(SettingsFolder folder)
{
    private const double RefreshSeconds = 30;

    public void Map(Routes routes) => routes.Add<RequestSettings, Settings>(Read);

    private Settings Read(RequestSettings request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        properties = folder.Documents,
        timestamp = Utils.GetEpochTimestamp(),
        mainRefreshTime = RefreshSeconds,
        chatRefreshTime = RefreshSeconds,
        adConfig = "",
        bannerCampaigns = [],
    };
}
