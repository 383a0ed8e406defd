using System.Text.Json.Nodes;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Store;

namespace Service.Documents;

/// <summary>What configures the game, and the time by which all its clocks run.</summary>
public sealed class GameSettings(SettingsFolder folder, Database database)
{
    private const double RefreshSeconds = 30;
    private const string Testers = "SuperUserList";

    public void Map(Routes routes) => routes.Add<RequestSettings, Settings>(Read);

    private static Settings.SettingProperty Terms(Player? player) =>
        new() { key = "HasAcceptedTerms", value = player?.TermsAccepted != null ? "true" : "false" };

    /// <summary>A player learns whether they are a tester, and never who else is: a name that is known could be aimed for.</summary>
    private static Settings.SettingProperty OwnEntry(Settings.SettingProperty testers, Player? player)
    {
        var names = JsonNode.Parse(testers.value ?? "null") as JsonArray ?? [];
        var isListed = player != null && names.Any(name => player.Username.Equals($"{name}", StringComparison.OrdinalIgnoreCase));
        return new() { key = Testers, value = isListed ? new JsonArray(player!.Username).ToJsonString() : "[]" };
    }

    private List<Settings.SettingProperty> DocumentsFor(Player? player) =>
        [.. folder.Documents.Select(document => document.key == Testers ? OwnEntry(document, player) : document), Terms(player)];

    private Settings Read(RequestSettings request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        properties = DocumentsFor(database.Read(tables => tables.Players.Find(caller.Id))),
        timestamp = Utils.GetEpochTimestamp(),
        mainRefreshTime = RefreshSeconds,
        chatRefreshTime = RefreshSeconds,
        adConfig = "",
        bannerCampaigns = [],
    };
}
