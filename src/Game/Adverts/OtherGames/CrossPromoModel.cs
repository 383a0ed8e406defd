/*
 * Weighs each request for a promotion against the campaign's rules and the impressions counted so
 * far. GetPlacementStatusAndAssets checks the placement, its pacing and its capping, then lets
 * GetNextGameIdForPlacement choose a game and looks up its pictures. UpdateShown adds to the
 * counts on which later answers rest. Campaign must be set for anything to be found or counted,
 * and Init must run before counts are read from or written to disk.
 */
using MorlenConnector;

namespace Kov.Core.CrossPromo;

/// <summary>Decides whether a placement may show something now, and which game is next.</summary>
public sealed class CrossPromoModel
{
    private const string StatisticsKey = "CrossPromoStatistics";

    private IPersistence? files;
    private CrossPromoStatistics statistics = new();

    public CampaignData? Campaign { get; set; }

    /// <summary>
    /// Replaces the statistics in memory with the stored ones, so impressions counted before this
    /// call are dropped. Until then files is null and Save does nothing.
    /// </summary>
    public void Init(string persistenceFolder)
    {
        files = PersistenceFactory.Create(Path.Combine(App.Current.DataFolder, persistenceFolder), DiskKey.Of(App.Current.DataFolder));
        statistics = files.Get<CrossPromoStatistics>(StatisticsKey) ?? new();
    }

    public HashSet<string> GetAssetsUrlsForPlacements(IEnumerable<string> placementIds, Locale locale)
    {
        // Without a campaign the result is an empty set. OfType drops urls that are null, and the
        // set keeps one copy of a url that several assets share.
        var assets = Campaign?.FindAssets(
            UnitType.Interstitial, placementIds, asset => asset.Locale.Equals(locale) || asset.Locale.Equals(Locale.Default));
        return [.. (assets ?? []).SelectMany(asset => new[] { asset.CreativeImageUrl, asset.OverlayImageUrl }).OfType<string>()];
    }

    public (PlacementStatus Status, GameId Game, AssetData? Assets) GetPlacementStatusAndAssets(
        UnitType unitType, string placementId, Locale locale)
    {
        var placement = Campaign is { HasFinished: false } ? Campaign.GetPlacement(unitType, placementId) : null;
        // The first rule that fails names the status. IsCapped may reset old counts, and it is
        // reached only when the placement is active and not paced.
        var status = placement == null ? PlacementStatus.Unknown
            : !placement.IsActive ? PlacementStatus.NotActive
            : IsPaced(placement) ? PlacementStatus.Paced
            : IsCapped(placement) ? PlacementStatus.Capped
            : PlacementStatus.Ready;
        if (status != PlacementStatus.Ready)
        {
            return (status, GameId.Unknown, null);
        }

        var game = GetNextGameIdForPlacement(unitType, placementId, locale);
        // Both pictures need a url. If either is missing the status falls back to Unknown, though
        // the chosen game is still returned.
        return game != GameId.Unknown
            && Campaign!.GetAsset(game, unitType, locale) is { CreativeImageUrl.Length: > 0, OverlayImageUrl.Length: > 0 } assets
                ? (PlacementStatus.Ready, game, assets)
                : (PlacementStatus.Unknown, game, null);
    }

    /// <summary>The one that is furthest behind the share it should have.</summary>
    public GameId GetNextGameIdForPlacement(UnitType unitType, string placementId, Locale locale)
    {
        if (Campaign is not { } campaign)
        {
            return GameId.Unknown;
        }

        var candidates = campaign.GetGameIdsForPlacement(unitType, placementId);
        // A lone candidate is returned without a look at its assets; GetPlacementStatusAndAssets
        // checks those afterwards.
        if (candidates is [var only])
        {
            return only;
        }

        var impressions = statistics.GetOrCreateGamesImpressions(campaign);
        // At least 1, so a fresh campaign does not divide by zero and the game with the largest
        // share comes first. With shares 0.6 and 0.4 and 5 impressions each, the keys are 0.5 -
        // 0.6 = -0.1 and 0.5 - 0.4 = 0.1, so the first game is next.
        var total = Math.Max(1f, impressions.Values.Sum());
        return campaign.CrossPromoteTo
            .Where(game => candidates.Contains(game.Key) && campaign.HasAsset(game.Key, unitType, locale))
            .OrderBy(game => impressions[game.Key] / total - game.Value)
            .Select(game => game.Key)
            .FirstOrDefault(GameId.Unknown);
    }

    /// <summary>
    /// Duration drops the sign, so a clock set back a little still counts as a short gap. After a
    /// reset LastShown is the earliest date, which ends the pause.
    /// </summary>
    public bool IsPaced(PlacementData placement) => placement.Pacing.IsActive
        && TryGetPlacementStatistics(placement.UnitType, placement.PlacementId) is { } shown
        && (Clock.Current.UtcNow - shown.LastShown).Duration().TotalMinutes <= placement.Pacing.Minutes;

    /// <summary>The hour or day counts from the last impression; once it has passed, counting begins again.</summary>
    public bool IsCapped(PlacementData placement)
    {
        if (!placement.Capping.IsActive || TryGetPlacementStatistics(placement.UnitType, placement.PlacementId) is not { } shown)
        {
            return false;
        }

        var window = placement.Capping.TimeUnit == CappingTimeUnit.Day ? TimeSpan.FromDays(1) : TimeSpan.FromHours(1);
        // Each impression moves LastShown and so the window. With 3 an hour, shown at 10:00, 10:40
        // and 11:20, the placement is capped until 12:20.
        if ((Clock.Current.UtcNow - shown.LastShown).Duration() < window)
        {
            return shown.Impressions >= placement.Capping.Impressions;
        }

        ResetPlacementStatistics(placement);
        return false;
    }

    public void UpdateShown(GameId game, UnitType unitType, string placementId)
    {
        if (Campaign?.GetPlacement(unitType, placementId) is { } placement)
        {
            AddOrUpdatePlacementStatistics(placement);
            AddOrUpdateGameStatistics(game);
        }
    }

    /// <summary>
    /// Null without a campaign or before the first impression. What is found is the stored object
    /// itself, so changing it changes the statistics.
    /// </summary>
    public PlacementStatistics? TryGetPlacementStatistics(UnitType unitType, string placementId) => Campaign == null
        ? null
        : statistics.GetPlacementsStatistics(Campaign).Find(known => known.UnitType == unitType && known.PlacementId == placementId);

    private void AddOrUpdateGameStatistics(GameId game)
    {
        var impressions = statistics.GetOrCreateGamesImpressions(Campaign!);
        // A game outside CrossPromoteTo has no entry yet and starts from 0.
        impressions[game] = impressions.GetValueOrDefault(game) + 1;
        Save();
    }

    private void AddOrUpdatePlacementStatistics(PlacementData placement)
    {
        if (TryGetPlacementStatistics(placement.UnitType, placement.PlacementId) is not { } shown)
        {
            shown = new PlacementStatistics { UnitType = placement.UnitType, PlacementId = placement.PlacementId };
            statistics.GetPlacementsStatistics(Campaign!).Add(shown);
        }

        shown.LastShown = Clock.Current.UtcNow;
        shown.Impressions++;
        Save();
    }

    private void ResetPlacementStatistics(PlacementData placement)
    {
        // Skips counts that are already 0, so repeated checks do not write to disk again.
        if (TryGetPlacementStatistics(placement.UnitType, placement.PlacementId) is { Impressions: > 0 } shown)
        {
            (shown.Impressions, shown.LastShown) = (0, DateTime.MinValue);
            Save();
        }
    }

    private void Save() => files?.Put(StatisticsKey, statistics);
}
