/*
 * Keeps the list of cross-promotion happenings, makes the best usable one the current campaign and
 * shows its promotions one at a time. Init must succeed first; from then on updates run through
 * UpdateCampaigns and SetCurrentCampaign, which serves a waiting warm-up and raises
 * OnCampaignsUpdated. For a showing, IsPlacementReady gets the game and assets from the model,
 * Show sets up the matching unit in Container, and Closed clears up when the promise resolves.
 * Refusals come back as rejected promises.
 */
using BrastelApi.Happenings;
using Game.Analytics;
using Kov.Core.AssetManager;
using Kov.Core.Utils;
using MorlenConnector;

namespace Kov.Core.CrossPromo;

/// <summary>Follows the service's campaigns for our other games, has their pictures at hand, and shows them.</summary>
public sealed class CrossPromoApi : Utils.Singleton.Singleton<CrossPromoApi>
{
    private const string NotInitialised = "CrossPromo was not successfully initialized or Init() was never called.";

    private readonly CrossPromoModel model = new();
    /// <summary>
    /// Set only once Init has got past the asset manager, so it doubles as the sign of being
    /// initialised.
    /// </summary>
    private HappeningsMethods? happeningsMethods;
    /// <summary>
    /// Holds the cross-promotion happenings by falling priority, running or not, so that a
    /// successor can be chosen without asking the service again.
    /// </summary>
    private List<HappeningData> campaigns = [];
    /// <summary>
    /// Only the latest request made before there was a campaign; a newer one replaces it.
    /// </summary>
    private (string[] PlacementIds, Locale Locale)? pendingWarmUp;
    /// <summary>
    /// The unit on show, otherwise null. Show refuses while it is set.
    /// </summary>
    private IUnit? unit;

    public event Action? OnCampaignsUpdated;

    /// <summary>Has a child for each kind of unit, named as the kind.</summary>
    public required SceneObject Container { get; init; }

    public IAssetManagerApi Assets { get; } = new AssetManagerApi();

    public bool IsInitialized => happeningsMethods != null;

    public bool IsShowing => unit != null;

    /// <summary>
    /// A new list each time, so that a caller who changes it doesn't change the one kept here.
    /// </summary>
    public List<HappeningData> CampaignList => [.. campaigns];

    public void Init(HappeningsMethods happenings)
    {
        if (IsInitialized)
        {
            return;
        }

        Assets.Init(CrossPromoConfig.AssetManagerConfig);
        // Leaving here keeps happeningsMethods null, so the api stays uninitialised and Init can
        // be tried again.
        if (Assets.HasInitializeError || !Assets.IsInitialized)
        {
            CoreLogger.LogError("AssetManager was not successfully initialized in Init() call", LogTag);
            return;
        }

        // Comes before the subscription and the request, because UpdateCampaigns writes to the
        // model.
        model.Init(Path.Combine(CrossPromoConfig.Id, "Model"));
        happeningsMethods = happenings;
        happenings.OnUpdated += UpdateCampaigns;
        happenings.RequestListHappenings().Then(UpdateCampaigns);
    }

    /// <summary>
    /// Does nothing before Init. The answer isn't handled here, so it takes effect only through the
    /// OnUpdated subscription.
    /// </summary>
    public void RequestRefreshCampaigns() => happeningsMethods?.RequestListHappenings();

    public CampaignData? TryGetCurrentCampaign() => model.Campaign;

    public void SetCurrentCampaign(CampaignData? campaign)
    {
        model.Campaign = campaign;
        // Matches only when a warm-up is waiting. It is cleared before the call, so the first
        // campaign to arrive serves it once; a null campaign leaves it waiting.
        if (campaign != null && pendingWarmUp is var (placementIds, locale))
        {
            pendingWarmUp = null;
            WarmUpPlacements(placementIds, locale);
        }

        // Raised last, and for a null campaign too, so that listeners find the new state in place.
        OnCampaignsUpdated.Raise("[CrossPromoApi] new campaigns");
    }

    /// <summary>The running one of the highest priority becomes the campaign.</summary>
    public void UpdateCampaigns(List<HappeningData> happenings)
    {
        campaigns = [.. happenings.Where(one => one.BaseType == HappeningBaseType.CrossPromotion).OrderByDescending(one => one.Priority)];
        // The chain is lazy, so happenings are built in order of priority only until one succeeds.
        // With running ones of priority 5 and 3, an unreadable 5 is logged and the 3 becomes the
        // campaign. If none can be used, the campaign becomes null.
        SetCurrentCampaign(campaigns.Where(one => one.IsRunning()).Select(TryBuild).FirstOrDefault(built => built != null));
    }

    /// <summary>Fetches the placements' pictures, now or as soon as there is a campaign.</summary>
    public void WarmUpPlacements(string[] placementIds, Locale locale)
    {
        if (!IsInitialized)
        {
            CoreLogger.LogError(NotInitialised + " Not processing the WarmUpPlacements().", LogTag);
        }
        else if (model.Campaign == null)
        {
            pendingWarmUp = (placementIds, locale);
        }
        else
        {
            Assets.WarmupAssets(model.GetAssetsUrlsForPlacements(placementIds, locale));
        }
    }

    public bool IsInterstitialReady(string placementId, Locale locale) =>
        IsPlacementReady(UnitType.Interstitial, placementId, locale).Refusal == null;

    /// <summary>
    /// A null Refusal means ready, and ShowInterstitial then relies on Assets being there.
    /// Otherwise Refusal is a promise already rejected with the reason, which can be returned as it
    /// is.
    /// </summary>
    public (Promise<CrossPromoResult>? Refusal, GameId Game, AssetData? Assets) IsPlacementReady(
        UnitType unitType, string placementId, Locale locale)
    {
        if (!IsInitialized)
        {
            CoreLogger.LogError(NotInitialised, LogTag);
            return (Refuse(NotInitialised, CrossPromoResultStatus.Error), GameId.Unknown, null);
        }

        if (model.Campaign is { HasFinished: true })
        {
            // Chooses a successor from the kept list. This raises OnCampaignsUpdated, so merely
            // asking whether a placement is ready can set off a refresh.
            UpdateCampaigns(campaigns);
        }

        if (model.Campaign == null)
        {
            return (Refuse("No campaign available."), GameId.Unknown, null);
        }

        var (status, game, assets) = model.GetPlacementStatusAndAssets(unitType, placementId, locale);
        var reason = $"Placement '<color=white>{placementId}</color>' was not ready "
            + $"and had PlacementStatus '<color=yellow>{status}</color>'";
        return (status == PlacementStatus.Ready ? null : Refuse(reason), game, assets);
    }

    public Promise<CrossPromoResult> ShowInterstitial(string placementId, Locale locale)
    {
        var (refusal, game, assets) = IsPlacementReady(UnitType.Interstitial, placementId, locale);
        return refusal ?? Show(UnitType.Interstitial, placementId, locale, game, assets!);
    }

    /// <summary>Resolves when the player has closed it, one way or the other.</summary>
    public Promise<CrossPromoResult> Show(UnitType unitType, string placementId, Locale locale, GameId game, AssetData assets)
    {
        if (IsShowing)
        {
            return Refuse("CrossPromo is already being shown");
        }

        model.UpdateShown(game, unitType, placementId);
        foreach (var child in Container.Children)
        {
            // Matched by the enum's name, so the child for interstitials must be called
            // Interstitial. The others are switched off.
            child.Active = child.Name == unitType.ToString();
        }

        unit = Container.Children.FirstOrDefault(child => child.Active)?.Get<IUnit>();
        if (unit == null)
        {
            return Refuse($"There is no unit of the type {unitType}.", CrossPromoResultStatus.Error);
        }

        var result = new Promise<CrossPromoResult>(placementId);
        var showing = new Showing(model.Campaign, placementId, game, unitType, locale);
        unit.SetupForShowing(result, assets, game, showing.AttributionUrl);
        showing.Track("CrosspromoShow");
        result.Then(outcome => Closed(showing, outcome));
        // The pictures needn't have arrived: the container is shown at once, and each slot is
        // filled when its picture comes.
        FillPictures(unit, assets, result);
        Container.Active = true;
        return result;
    }

    public void Dismiss() => unit?.Dismiss();

    protected override void DisposeOriginal()
    {
        base.DisposeOriginal();
        // Without this the happenings would keep this object alive and go on calling it after its
        // disposal.
        happeningsMethods?.OnUpdated -= UpdateCampaigns;
        OnCampaignsUpdated = null;
    }

    private static Promise<CrossPromoResult> Refuse(string reason, CrossPromoResultStatus status = CrossPromoResultStatus.Failed) =>
        Promise<CrossPromoResult>.Rejected(new CrossPromoException(status, reason));

    private static CampaignData? TryBuild(HappeningData happening)
    {
        try
        {
            return new CampaignData(happening);
        }
        catch (Exception error)
        {
            // Logged and turned into null, so that one unreadable happening doesn't keep the next
            // from being used.
            CoreLogger.LogError($"'{happening.Name}' is no campaign that can be used: {error.Message}", LogTag);
            return null;
        }
    }

    /// <summary>A picture may come at any time; one that comes after its promotion has closed is not wanted any more.</summary>
    private void FillPictures(IUnit shown, AssetData assets, Promise open)
    {
        Fill(assets.CreativeImageUrl, shown.GetCreativeImage());
        // Equal addresses, which includes both being null, leave the overlay's slot untouched.
        if (assets.OverlayImageUrl == assets.CreativeImageUrl)
        {
            CoreLogger.LogError($"Url key '{assets.OverlayImageUrl}' already exists in 'url to image' dictionary, not adding to "
                + "dictionary. In Dravot OverlayImageUrl and CreativeImageUrl should not be the same for a given asset.");
        }
        else
        {
            Fill(assets.OverlayImageUrl, shown.GetOverlayImage());
        }

        void Fill(string? url, Picture slot)
        {
            // Needs exactly one result, and an image at that; anything else leaves the slot as it
            // was.
            if (Assets.GetAssets([url ?? ""]) is [ImageAsset image])
            {
                image.Arrival.Then(() => slot.File = open.IsPending ? image.Texture : slot.File);
            }
        }
    }

    private void Closed(Showing showing, CrossPromoResult outcome)
    {
        // Ends IsShowing before the event is sent, so that another promotion can be shown from
        // here on.
        unit = null;
        Container.Active = false;
        if (outcome.ResultStatus == CrossPromoResultStatus.Dismissed)
        {
            showing.Track("CrosspromoDismiss");
        }
        else if (outcome.ResultStatus == CrossPromoResultStatus.Converted)
        {
            // OpenedApp is reported as isInstalled. Outcomes other than these two send no event.
            showing.Track("CrosspromoConvert", outcome.OpenedApp);
        }
    }

    /// <summary>Its events name the campaign that it began with, which may be over by its end.</summary>
    private sealed record Showing(CampaignData? Campaign, string PlacementId, GameId Game, UnitType UnitType, Locale Locale)
    {
        /// <summary>
        /// Made once for each showing, so that its opening and closing events can be matched.
        /// </summary>
        private readonly string linkId = Guid.NewGuid().ToString();

        public string? AttributionUrl => Campaign?.GetUserAttributionUrl(Game, UnitType);

        public void Track(string eventName, bool? isInstalled = null) => Reports.Safely(eventName, () =>
        {
            var values = TrackVars.Create()
                .Add("linkId", linkId)
                .Add("campaignName", Campaign?.Name)
                .Add("campaignId", Campaign?.UniqueId)
                .Add("trigger", PlacementId)
                .Add("type", UnitType.ToString())
                .Add("targetLocation", Game.GetAbbreviation())
                .Add("language", Locale.ToString());
            // Takes both values: the show and dismiss events pass no isInstalled, and a game
            // without an attribution address gets neither field.
            if (isInstalled is { } installed && AttributionUrl is { } url)
            {
                values.Add("trackerUrl", url).Add("isInstalled", installed);
            }

            Reports.Current.Send(ReportChannel.EventLog, eventName, values);
        });
    }
}
