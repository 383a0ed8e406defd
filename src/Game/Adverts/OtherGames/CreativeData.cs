namespace Kov.Core.CrossPromo;

/// <summary>The pictures and words of a promotion in one language.</summary>
public sealed record AssetData(
    Locale Locale, string? OverlayImageUrl, string? CreativeImageUrl, string TitleText, string DescriptionText, string CtaText);

/// <summary>One game's promotion: where it may be shown, where it leads, and its languages.</summary>
public sealed record CreativeData(string[] PlacementIds, string? AttributionUrl, Dictionary<Locale, AssetData> Assets)
{
    public IEnumerable<AssetData> FindAssets(Func<AssetData, bool> predicate) => Assets.Values.Where(predicate);

    public bool HasAsset(Locale locale) => Assets.ContainsKey(locale);

    public AssetData? GetAsset(Locale locale) => Assets.GetValueOrDefault(locale);
}

public sealed record GameCreativeData(GameId GameId, Dictionary<UnitType, CreativeData> Creatives)
{
    public string? GetUserAttributionUrl(UnitType unitType) => Creatives.GetValueOrDefault(unitType)?.AttributionUrl;

    public string[] GetEligiblePlacements(UnitType unitType) => Creatives.GetValueOrDefault(unitType)?.PlacementIds ?? [];
}
