/*
 * Shows one promotion at a time and reports through a promise how it ended. SetupForShowing fills
 * in the texts and keeps the promise; the close button, the escape key and the call to action then
 * all end in ProcessClose. That method acts only while the promise is pending, so a second click
 * or a late callback changes nothing.
 */
using Game.Adverts;
using Kov.Core.Utils;

namespace Kov.Core.CrossPromo;

/// <summary>A way of showing a promotion. It resolves the promise when it closes.</summary>
public interface IUnit
{
    void SetupForShowing(Promise<CrossPromoResult> promise, AssetData assets, GameId game, string? attributionUrl);

    Picture GetOverlayImage();

    Picture GetCreativeImage();

    void Dismiss();
}

/// <summary>Another game's poster over the whole screen, with a button that leads to it.</summary>
public sealed class Interstitial : SceneComponent, IUnit, ITakesEscape
{
    private Promise<CrossPromoResult>? promiseBeingShown;
    private (PictureFile? Creative, PictureFile? Overlay) fallback;
    private string? userAttributionUrl;
    private string appIdOrScheme = "";

    public required Picture OverlayImage { get; init; }

    public required Picture CreativeImage { get; init; }

    public required Button CloseButton { get; init; }

    public required Button CtaButton { get; init; }

    public required Text TitleText { get; init; }

    public required Text DescriptionText { get; init; }

    public void SetupForShowing(Promise<CrossPromoResult> promise, AssetData assets, GameId game, string? attributionUrl)
    {
        (promiseBeingShown, userAttributionUrl, appIdOrScheme) = (promise, attributionUrl, game.GetAppIdOrScheme());
        (CtaButton.Label, TitleText.Content, DescriptionText.Content) = (assets.CtaText, assets.TitleText, assets.DescriptionText);
        // Remembers the pictures in place at this moment, which ProcessClose puts back. The
        // promotion's own pictures therefore belong in after this call, or they would become the
        // fallback themselves.
        fallback = (CreativeImage.File, OverlayImage.File);
    }

    public Picture GetOverlayImage() => OverlayImage;

    public Picture GetCreativeImage() => CreativeImage;

    public void Dismiss() => ProcessClose(new(CrossPromoResultStatus.Dismissed));

    public void OnCta() => CrossPromoUtils.TryOpenApplication(appIdOrScheme, CanOpenApp);

    public bool Escaped()
    {
        Dismiss();
        return true;
    }

    protected override void Wake()
    {
        CloseButton.Clicked += Dismiss;
        CtaButton.Clicked += OnCta;
    }

    protected override void Enable()
    {
        Object.Opacity = 0;
        Object.FadeTo(1, Motion.Dim);
    }

    private void CanOpenApp(bool canOpen)
    {
        // Read before ProcessClose resolves the promise, since whoever listens could set up
        // another showing and change the field.
        var page = userAttributionUrl;
        // The promise is resolved as Converted whether or not a page follows. The page opens only
        // if this call did the closing, the game could not be started and the address is valid; on
        // the desktop canOpen is always false.
        if (ProcessClose(new(CrossPromoResultStatus.Converted, canOpen)) && !canOpen && page != null && page.IsValidUri())
        {
            Links.Current.Open(page);
        }
    }

    /// <summary>False when it was closed already.</summary>
    private bool ProcessClose(CrossPromoResult result)
    {
        if (promiseBeingShown is not { IsPending: true } promise)
        {
            return false;
        }

        (CreativeImage.File, OverlayImage.File) = fallback;
        // Comes after the pictures are restored, so listeners find the unit in its neutral state.
        promise.Resolve(result);
        return true;
    }
}
