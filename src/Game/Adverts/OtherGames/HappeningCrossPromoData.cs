/*
 * Mirrors the campaign's data in plain types, with lower-case names that follow the source's
 * spelling. Lists start empty and record parameters have defaults, so a part that is left out
 * reads as nothing to show or as switched off.
 */
namespace Kov.Core.CrossPromo;

/// <summary>What a happening says about its campaign, as it is written there.</summary>
internal sealed class HappeningCrossPromoData
{
    public Campaign campaign { get; set; } = new();

    public sealed class Campaign
    {
        public List<Promoted> crossPromoteTo { get; set; } = [];

        public Placements availablePlacements { get; set; } = new();

        public Creatives campaignCreatives { get; set; } = new();
    }

    /// <summary>
    /// The priority is a float, as are the shares that CrossPromoModel compares with each game's
    /// part of the impressions.
    /// </summary>
    public sealed record Promoted(string gameId = "", float priority = 0);

    public sealed class Placements
    {
        public List<Placement> interstitial { get; set; } = [];
    }

    /// <summary>
    /// Capping and pacing may be null, which is distinct from being present but not active.
    /// </summary>
    public sealed record Placement(string placementId = "", bool isActive = false, Capping? capping = null, Pacing? pacing = null);

    public sealed record Capping(bool active = false, ushort impressions = 0, string timeUnit = "");

    /// <summary>
    /// Fractions are possible here, while PacingData holds whole minutes.
    /// </summary>
    public sealed record Pacing(bool active = false, float minutes = 0);

    public sealed class Creatives
    {
        public List<Game> games { get; set; } = [];
    }

    public sealed record Game(string gameId = "", Creative? interstitialCreatives = null);

    public sealed class Creative
    {
        public string[] placements { get; set; } = [];

        public string adjustUrl { get; set; } = "";

        public List<Localised> localisedAssets { get; set; } = [];
    }

    public sealed record Localised(
        string locale = "",
        string overlayImage = "",
        string creativeImage = "",
        string creativeTitle = "",
        string creativeDescription = "",
        string creativeCta = "");
}
