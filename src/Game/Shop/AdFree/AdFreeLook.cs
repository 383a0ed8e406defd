/*
 * Builds the two popups about time without adverts, each as a template that wires its controls
 * into the popup class that drives them. What depends on the player is left open here: the popup
 * classes fill in price, end time or text later.
 */
namespace Game.Shop;

internal static class AdFreeLook
{
    private const string Head = "own/head-no-adverts";

    [Template("Prefabs/Popups/AdFreeRenewal")]
    public static SceneObject Renewal()
    {
        var words = new Text { Marks = true };
        // Writes into the same Text that becomes the popup's body below. It counts by the
        // service's clock towards the End that RenewAdFreePopup sets in FirstShown, where the
        // price button gets its label too.
        var timeLeft = new Countdown(TimeBy.Server) { Text = words, Term = "repurchase_ads_description" };
        var price = new Button
        {
            Kind = ButtonKind.OnGold,
            Font = Fonts.ButtonLarge,
            Side = 12,
        };
        var later = Buttons.Later();
        var ring = new SceneObject("Ring", Box.Sized(416, 152))
        {
            new Panel { Fill = Fill.Down("#FFE09A", "#FFC65C"), Radius = Radii.Pill },
            new SceneObject("Buy", Box.At(18, 18, 380, 104)) { price },
            timeLeft,
        };
        return new PopupBuilder().Close().Art(Head, 250).Title("repurchase_ads_title").Body(words).Add(ring, gap: 26)
            .SmallButton(later)
            .Build(new RenewAdFreePopup { PurchaseButton = price, DismissButton = later, TimeLeft = timeLeft });
    }

    [Template("Prefabs/Popups/AdFreeAfterPurchase")]
    public static SceneObject AfterPurchase()
    {
        var (words, confirm) = (new Text(), Buttons.Primary("button_continue"));
        return new PopupBuilder().Close().Art(Head, 250).Title("purchased_ad_free_title").Body(words).Button(confirm)
            .Build(new AdFreeAfterPurchasePopup { BodyText = words, ConfirmButton = confirm });
    }
}
