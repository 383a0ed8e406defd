/*
 * Keeps the impression counts of games and placements apart for each campaign, in a shape that is
 * stored as JSON. Both getters go through GetOrCreateCampaign, which first drops campaigns that
 * have ended. They hand out the stored collections themselves, so a caller changes the statistics
 * by changing what it got, and has to save them itself.
 */
using System.Text.Json.Serialization;

namespace Kov.Core.CrossPromo;

/// <summary>How often each game and each placement was shown, for as long as its campaign runs.</summary>
public sealed class CrossPromoStatistics
{
    [JsonPropertyName("_campaigns")]
    public Dictionary<string, CampaignStatistics> Campaigns { get; init; } = [];

    public CampaignStatistics GetOrCreateCampaign(CampaignData campaign)
    {
        // Removing entries does not break a running enumeration of a Dictionary in modern .NET;
        // adding some here would.
        foreach (var (id, _) in Campaigns.Where(known => known.Value.EndTimeUtc <= Clock.Current.UtcNow))
        {
            Campaigns.Remove(id);
        }

        // Comes after the clearing, so the lookup below finds an entry whatever its end time. A
        // known campaign keeps its counts and its stored end time.
        Campaigns.TryAdd(campaign.UniqueId, new CampaignStatistics { EndTimeUtc = campaign.EndTimeUtc });
        return Campaigns[campaign.UniqueId];
    }

    /// <summary>By the games' ids.</summary>
    public Dictionary<string, int> GetOrCreateGamesImpressions(CampaignData campaign)
    {
        var impressions = GetOrCreateCampaign(campaign).GameImpressions;
        // Gives each promoted game an entry, so that CrossPromoModel can index by game without a
        // missing key.
        foreach (var game in campaign.CrossPromoteTo.Keys)
        {
            impressions.TryAdd(game, 0);
        }

        return impressions;
    }

    public List<PlacementStatistics> GetPlacementsStatistics(CampaignData campaign) => GetOrCreateCampaign(campaign).Placements;
}

public sealed class CampaignStatistics
{
    [JsonPropertyName("_gameImpressions")]
    public Dictionary<string, int> GameImpressions { get; init; } = [];

    [JsonPropertyName("_placements")]
    public List<PlacementStatistics> Placements { get; init; } = [];

    [JsonPropertyName("_endTimeUtc")]
    public DateTime EndTimeUtc { get; init; }
}

public sealed class PlacementStatistics
{
    [JsonPropertyName("_unitType")]
    public UnitType UnitType { get; init; }

    [JsonPropertyName("_placementId")]
    public string PlacementId { get; init; } = "";

    [JsonPropertyName("_lastShown")]
    public DateTime LastShown { get; set; }

    [JsonPropertyName("_impressions")]
    public int Impressions { get; set; }
}
