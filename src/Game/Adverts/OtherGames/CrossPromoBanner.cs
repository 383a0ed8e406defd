/*
 * Puts the next promoted game on a carousel card and opens its interstitial on a click.
 * ShowNextGame asks CrossPromoApi for the game and fills in name, crop and picture, while OnClick
 * goes through CrossPromoManager. The subclasses supply the placement id and the call that shows
 * it.
 */
using Game.Adverts;
using Kov.Core.AssetManager;
using Kov.Core.CrossPromo;

/// <summary>A card of the carousel with the game that its placement would show next.</summary>
public abstract class CrossPromoBanner(string placementId) : BaseBanner
{
    private const float UsualCropTop = 43;

    /// <summary>
    /// The picture asked for last. One that arrives late for an earlier game differs from it and is
    /// ignored.
    /// </summary>
    private Asset? wanted;

    public required Picture Art { get; init; }

    public required Text Name { get; init; }

    public void ShowNextGame()
    {
        var api = CrossPromoApi.Instance!;
        // Passes only without a refusal and with assets; otherwise the card keeps what it shows.
        if (api.IsPlacementReady(UnitType.Interstitial, placementId, CrossPromoManager.Language) is not (null, var game, { } assets))
        {
            return;
        }

        var known = HouseGame.Of(game);
        Name.Content = known?.Name ?? game;
        Art.Box.Shift = new(0, known?.CardCropTop ?? UsualCropTop);
        // Cleared so that the previous game's picture doesn't stand beside the new name while the
        // new one loads.
        Art.File = null;
        var image = (wanted = api.Assets.GetAssets([assets.OverlayImageUrl!]).FirstOrDefault()) as ImageAsset;
        image?.Arrival.Then(() => Art.File = wanted == image ? image.Texture : Art.File);
    }

    public override void OnClick()
    {
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        SendClickAnalytics();

        // A card stays for a moment after its pause has begun.
        var manager = CrossPromoManager.GetInstance();
        if (manager.IsReady(placementId))
        {
            ShowInterstitial(manager);
        }
    }

    protected abstract void ShowInterstitial(CrossPromoManager manager);
}

public sealed class TenYrBanner() : CrossPromoBanner(CrossPromoManager.PLACEMENT_ID_BIRTHDAY)
{
    protected override void ShowInterstitial(CrossPromoManager manager) => manager.ShowTenYrInterstitial();
}

public sealed class DUZECrossPromoBanner() : CrossPromoBanner(CrossPromoManager.PLACEMENT_ID_DUZE)
{
    protected override void ShowInterstitial(CrossPromoManager manager) => manager.ShowDUZEInterstitial();
}
