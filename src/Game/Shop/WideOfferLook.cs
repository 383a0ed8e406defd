namespace Game.Shop;

/// <summary>The golden card at the top of the shop, 702 x 236: a title, goods on the left, the price on the right.</summary>
internal sealed class WideOfferLook(string? term = null)
{
    public Picture Ground { get; } = new() { Name = "own/shop-offer", Fit = PictureFit.Cover };

    public Text Title { get; } = new() { Key = term, Font = Fonts.Points, Align = Align.Left, ShrinkTo = 0.6f };

    public Button Price { get; } = new()
    {
        Kind = ButtonKind.OnGold,
        Font = Fonts.Answer,
    };

    /// <summary>Crossed out, above the price.</summary>
    public static SceneObject OldPrice(Text text)
    {
        text.Font = Fonts.Subheading;
        return new SceneObject("OldPrice", Box.At(458, 70, 200, 38)) { text, new StrikeThrough() };
    }

    /// <param name="things">They lie on the gold, and are placed from its upper left corner.</param>
    public SceneObject Build(
        SceneComponent offer, params IEnumerable<SceneObject> things) => new("Offer", Box.Sized(ShopLook.Width, 236))
    {
        new Panel { Radius = Radii.Mat, Shadow = Shadows.Card },
        new SceneObject("Art", Box.At(10, 10, 682, 216))
        {
            new Mask { Radius = Radii.EventCard },
            Ground,
            new SceneObject("Title", Box.At(26, 8, 450, 58)) { Title },
            things,
            new SceneObject("Accept", Box.At(458, 112, 200, 84)) { Price },
        },
        offer,
    };
}
