/// <summary>An offer that says how much less it costs, or how much more it holds.</summary>
public sealed class CampaignDiscountedOffer : CampaignOfferBase
{
    public required SceneObject Badge { get; init; }

    public required Text BadgePercent { get; init; }

    public required Text BadgeType { get; init; }

    public required Text OldPrice { get; init; }

    public required Text OldQuantity { get; init; }

    protected override void SetupTexts()
    {
        base.SetupTexts();
        // A price cut wins over extra content: 20 off and 50 more shows 20 with the "off" wording.
        // With both below 1 the badge is hidden.
        var (off, more) = (CampaignVariant.PercentageOff, CampaignVariant.PercentageMore);
        Badge.Active = off >= 1 || more >= 1;
        BadgePercent.Content = Texts.Percent(off >= 1 ? off : more);
        BadgeType.Key = off >= 1 ? "generic_campaign_offer_percent_off" : "generic_campaign_offer_percent_more";

        var usual = Campaign.GetPreDiscountProductDataFromVariant(CampaignVariant);
        // The old price needs both a current product and a store entry for the undiscounted one.
        if (ProductData != null && PracticeStore.EntryOf(usual) is { } entry)
        {
            OldPrice.Content = entry.PriceText;
            OldQuantity.Content = usual!.WalletData is { } wallet ? Texts.Number(wallet.Amount) : "";
        }
        else if (Campaign.Type == CampaignConfig.CampaignPurchaseType.GameCurrency && off is >= 1 and < 100)
        {
            // Works the old price back from the reduced one: 300 at 25 off gives 300 * 100 / 75 =
            // 400. The range above excludes 100, which would divide by zero.
            OldPrice.Number = CampaignVariant.GameCurrencyAmount * 100d / (100 - off);
        }

        OldPrice.Colour = Parts.Accept?.Kind.Text.WithAlpha(200) ?? Colours.TextSoft;
        // An old value that stayed empty is hidden.
        OldPrice.Object.Active = OldPrice.Content != "";
        OldQuantity.Object.Active = OldQuantity.Content != "";
    }
}
