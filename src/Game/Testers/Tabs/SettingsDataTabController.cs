/*
 * Lists what the client holds from the service, as rows that open to JSON. Each time the tab is
 * turned on, the routine waits a frame and then builds the rows anew from Read, which yields the
 * products, the tags and then the settings by name, ignoring case. Each text goes through
 * Redacted.Json before its row gets it.
 */
using System.Text.Json.Nodes;
using BrastelApi;
using Game.Testers;
using MorlenConnector;

namespace KOV.Quintle.Debug;

/// <summary>What the service has told this game: its products, the player's tags and every setting.</summary>
internal sealed class SettingsDataTabController : SceneComponent
{
    public required ScrollList Rows { get; init; }

    protected override void Enable() => Run(SetupSettingsButtons());

    private static IEnumerable<(string Key, string? Json)> Read(Brastel client)
    {
        yield return ("CommerceData (Drav Products)", WireJson.Write(client.Get<CommerceMethods>()!.CommerceData.GetProducts()));
        var tags = (Redacted.Read(client.Get<UserMethods>()!.SegmentationData.GetRaw()) as JsonObject)?["_tags"];
        // Data that is no JSON object, or has no tags, is shown as an empty list.
        yield return ("SegmentationData (Tags)", tags?.ToJsonString() ?? "[]");
        var settings = client.Get<CommonMethods>()!.SettingsData;
        foreach (var key in settings.PropertyKeys.Order(StringComparer.OrdinalIgnoreCase))
        {
            yield return (key, settings.TryGetClientPropertyRaw(key));
        }
    }

    private IEnumerable<Wait?> SetupSettingsButtons()
    {
        yield return Wait.Frame;
        // Without a client the list is shown empty.
        Rows.Show(Brastel.Instance is { } client ? Read(client) : [], setting =>
        {
            var row = SettingsDataLook.Row();
            row.Initialise(setting.Key, Redacted.Json(setting.Json));
            return row.Object;
        });
    }
}
