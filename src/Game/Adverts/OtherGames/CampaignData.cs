/*
 * Turns the JSON text of a cross-promotion happening into lookups by game, unit type, placement
 * and language. The constructor does all the parsing and fails as a whole, so there is no
 * half-read campaign to deal with. The lookups chain dictionary reads and answer null or an empty
 * list where a link is missing. Interstitial is the only unit type that gets filled in.
 */
using BrastelApi.Happenings;
using MorlenConnector;

namespace Kov.Core.CrossPromo;

/// <summary>Which of our other games are promoted these days, where, and with what.</summary>
public sealed class CampaignData
{
    /// <summary>Throws when the happening's text can't be read, or names something twice.</summary>
    public CampaignData(HappeningData happening)
    {
        if (happening.BaseType != HappeningBaseType.CrossPromotion)
        {
            throw new ArgumentException(
                "Can not create a CrossPromo CampaignData from a HappeningData that is not of type CrossPromotion!");
        }

        var written = (WireJson.Read<HappeningCrossPromoData>(happening.CustomJson ?? "") ?? new()).campaign;
        // Shuffled anew for each object, before the dictionary is built. ToDictionary throws if
        // two entries parse to the same game.
        CrossPromoteTo = written.crossPromoteTo.OrderBy(_ => Random.Shared.Next())
            .ToDictionary(game => GameId.ParseGameIdString(game.gameId), game => game.priority);
        UnitTypeToPlacements = new()
        {
            [UnitType.Interstitial] = written.availablePlacements.interstitial.Select(ToPlacement).ToDictionary(spot => spot.PlacementId),
        };
        // The happening goes along because it resolves the addresses of the pictures.
        GameCreatives = written.campaignCreatives.games.Select(game => ToCreatives(game, happening)).ToDictionary(game => game.GameId);
        (UniqueId, Name, EndTimeUtc) = (happening.Id ?? "", happening.Name ?? "", happening.EndTimeUtc);
    }

    public string UniqueId { get; }

    public string Name { get; }

    public DateTime EndTimeUtc { get; }

    /// <summary>The share of all impressions that each game should get. The order is chance, and breaks ties.</summary>
    public Dictionary<GameId, float> CrossPromoteTo { get; }

    public Dictionary<UnitType, Dictionary<string, PlacementData>> UnitTypeToPlacements { get; }

    public Dictionary<GameId, GameCreativeData> GameCreatives { get; }

    /// <summary>
    /// The end itself counts as over: a campaign that ends at 12:00:00 has finished at exactly
    /// 12:00:00. The clock is read on each call, so the answer can change between two reads.
    /// </summary>
    public bool HasFinished => EndTimeUtc <= Clock.Current.UtcNow;

    /// <summary>
    /// Null for a unit type without placements as well as for an unknown id.
    /// </summary>
    public PlacementData? GetPlacement(UnitType unitType, string placementId) =>
        UnitTypeToPlacements.GetValueOrDefault(unitType)?.GetValueOrDefault(placementId);

    /// <summary>
    /// Goes by the placements named in the games' creatives and doesn't consult
    /// UnitTypeToPlacements, so whether a placement is active plays no part here.
    /// </summary>
    public List<GameId> GetGameIdsForPlacement(UnitType unitType, string placementId) =>
        [.. GameCreatives.Values.Where(game => game.GetEligiblePlacements(unitType).Contains(placementId)).Select(game => game.GameId)];

    public bool HasAsset(GameId game, UnitType unitType, Locale locale) => GetAsset(game, unitType, locale) != null;

    public AssetData? GetAsset(GameId game, UnitType unitType, Locale locale) =>
        GameCreatives.GetValueOrDefault(game)?.Creatives.GetValueOrDefault(unitType)?.GetAsset(locale);

    /// <summary>
    /// A game counts when it shares at least one placement with the given ones. The index into
    /// Creatives can't fail, because a game without that unit type has no eligible placements and
    /// is dropped before it. The result is lazy: the predicate runs when the caller enumerates.
    /// </summary>
    public IEnumerable<AssetData> FindAssets(UnitType unitType, IEnumerable<string> placementIds, Func<AssetData, bool> predicate) =>
        GameCreatives.Values
            .Where(game => game.GetEligiblePlacements(unitType).Intersect(placementIds).Any())
            .SelectMany(game => game.Creatives[unitType].FindAssets(predicate));

    public string? GetUserAttributionUrl(GameId game, UnitType unitType) =>
        GameCreatives.GetValueOrDefault(game)?.GetUserAttributionUrl(unitType);

    private static PlacementData ToPlacement(HappeningCrossPromoData.Placement written)
    {
        // Capping or pacing that is left out becomes default data. Below, a time unit other than
        // "day" counts as hours, and the minutes are held within 0 to 65535, so 70000 becomes
        // 65535 instead of wrapping round to 4464.
        var (capping, pacing) = (written.capping ?? new(), written.pacing ?? new());
        return new PlacementData(
            UnitType.Interstitial,
            written.placementId,
            written.isActive,
            new CappingData(capping.active, capping.impressions, capping.timeUnit == "day" ? CappingTimeUnit.Day : CappingTimeUnit.Hour),
            new PacingData(pacing.active, ushort.CreateSaturating(pacing.minutes)));
    }

    private static GameCreativeData ToCreatives(HappeningCrossPromoData.Game game, HappeningData happening)
    {
        var written = game.interstitialCreatives ?? new();
        var assets = written.localisedAssets.Select(language => new AssetData(
            Locale.Parse(language.locale),
            Address(happening.TryGetResourceAssetUrl(language.overlayImage)),
            Address(happening.TryGetResourceAssetUrl(language.creativeImage)),
            language.creativeTitle,
            language.creativeDescription,
            language.creativeCta));
        // The lazy sequence of assets runs here, once. A language that occurs twice throws, which
        // fails the whole campaign.
        var creative = new CreativeData(written.placements, Address(written.adjustUrl), assets.ToDictionary(asset => asset.Locale));
        return new GameCreativeData(GameId.ParseGameIdString(game.gameId), new() { [UnitType.Interstitial] = creative });
    }

    /// <summary>A service doesn't know under which name its players reach it, so its own files are named from there.</summary>
    private static string? Address(string? written) => string.IsNullOrEmpty(written) ? null : ServicePages.Resolve(written);
}
