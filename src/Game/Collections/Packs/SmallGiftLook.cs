/*
 * Lays out two small claim popups, one for coins given for spare cards and one for gems. Each
 * method creates the widgets its popup fills in, places those same widgets on a shared sheet and
 * lets the builder finish the popup around them.
 */
namespace Game.Collections;

/// <summary>An amount of coins or gems to claim.</summary>
internal static class SmallGiftLook
{
    [Template("Prefabs/Popups/AwardShardRefundPopup")]
    public static SceneObject SpareCards()
    {
        var popup = new AwardShardRefundPopup
        {
            CardBacks = new(),
            RewardAmountText = new(),
            ClaimButton = Buttons.Primary("button_claim"),
        };
        // Reads from left to right as cards, arrow and coin; the amount shares the coin's centre
        // at 460 and sits below it.
        return Sheet(
                new SceneObject("Cards", Box.Around(new(160, 117), 170)) { popup.CardBacks },
                House.Picture("signs/arrow-right-bold", Box.Around(new(318, 117), 46)),
                House.Picture("own/coin", Box.Around(new(460, 96), 124)),
                Amount(popup.RewardAmountText, 460, 188))
            .Title("shard_refund_title")
            .Body("shard_refund_desc")
            .Button(popup.ClaimButton, "Claim", 380)
            .Build(popup);
    }

    [Template("Prefabs/Popups/AwardGemsPopup")]
    public static SceneObject Gems()
    {
        // Title and description are text widgets here, not fixed terms, because the caller of the
        // popup supplies them.
        var popup = new AwardGemsPopup
        {
            TitleText = new(),
            DescriptionText = new(),
            RewardAmountText = new(),
            ClaimButton = Buttons.Primary("button_claim"),
        };
        return Sheet(
            House.Picture("own/gem", Box.Around(new(308, 96), 160)).Playing(PrizeClips.Hop), Amount(popup.RewardAmountText, 308, 196))
            .Title(popup.TitleText)
            .Body(popup.DescriptionText)
            .Button(popup.ClaimButton, "Claim", 380)
            .Build(popup);
    }

    /// <summary>
    /// The rays and stars come before the given things, so they lie behind them.
    /// </summary>
    private static PopupBuilder Sheet(params SceneObject[] things) => new PopupBuilder().Art(
        new Panel { Fill = TileLook.Ground(new RarityUiData(Rarity.Common).Ground) },
        234,
        [PrizeClips.TurningRays(Box.Sized(700, 700)), TileLook.Stars((520, 26, 26), (28, 204, 24)), .. things]);

    private static SceneObject Amount(Text text, float x, float y)
    {
        // Changes the font of the text it is given and puts it in the pill, so each amount needs a
        // text of its own.
        text.Font = Fonts.Heading;
        return new("Amount", Box.Around(new(x, y), 96, 48)) { new Panel { Radius = Radii.Pill }, text };
    }
}
