using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Store;

namespace Service.Documents;

/// <summary>What configures the game, and the time by which all its clocks run.</summary>
public sealed class GameSettings(SettingsFolder folder, Database database)
{
    private const double RefreshSeconds = 30;

    public void Map(Routes routes) => routes.Add<RequestSettings, Settings>(Read);

    private Settings.SettingProperty Terms(Caller caller) => new()
    {
        key = "HasAcceptedTerms",
        value = database.Read(tables => tables.Players.Find(caller.Id))?.TermsAccepted != null ? "true" : "false",
    };

    private Settings Read(RequestSettings request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        properties = [.. folder.Documents, Terms(caller)],
        timestamp = Utils.GetEpochTimestamp(),
        mainRefreshTime = RefreshSeconds,
        chatRefreshTime = RefreshSeconds,
        adConfig = "",
        bannerCampaigns = [],
    };
}
