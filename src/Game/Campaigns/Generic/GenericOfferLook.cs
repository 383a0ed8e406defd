/*
 * Builds the scene objects of the generic shop offer in code: the popup and two headers for it.
 * Make lays out the frame with an empty header container and empty rows, and gives the same
 * objects to CampaignGenericShopOfferPopup, which fills them once a campaign is known. The headers
 * are templates of their own, and the campaign's settings choose one by its path below
 * CampaignFolders.Headers, such as "Cards".
 */
namespace Game.Campaigns;

internal static class GenericOfferLook
{
    [Template(CampaignFolders.Popups + "GenericShopOffer")]
    public static SceneObject Make()
    {
        var look = new OfferLook();
        var rows = OfferLook.Rows();
        var ground = new Panel { Fill = Colours.Gold };
        var header = new SceneObject("HeaderContainer");
        // The pairs are matched to palette ids by position, so their order decides which is
        // "Gold", "Pink" or "Blue". Zip stops at the shorter side, so a fourth pair would be
        // dropped without an id of its own.
        var palettes = Palettes(ground, ("#FFE09A", "#FFC65C"), ("#FFD9EA", "#F4ACCD"), ("#D4F0FF", "#8FD3F7"));
        var frame = look.Begin(ground, 290, OfferLook.Rays(200), header).Add(rows, gap: 16);
        var popup = look.WithLater(frame).Build(new CampaignGenericShopOfferPopup
        {
            Parts = look.Parts(),
            SubOffersContainer = rows,
            HeaderContainer = header,
            PaletteCollection = palettes,
            MakeSharedRow = () => new SceneObject("Packs", Box.Sized(OfferRowsLook.Width, 276))
            {
                new Row { Along = Place.Middle, Spacing = 14 },
            },
        });
        popup.Add(palettes);
        return popup;
    }

    [Template(CampaignFolders.Headers + "Cards")]
    public static SceneObject Cards() =>
        Header("own/tile-card-back-common", "own/tile-card-back-rare", "own/tile-card-back-epic");

    [Template(CampaignFolders.Headers + "Party")]
    public static SceneObject Party() => Header("objects/balloon", "objects/party-popper", "objects/birthday-cake");

    /// <summary>"Gold", "Pink" and "Blue", for a ground whose colours the settings know as "Ground_One" and "Ground_Two".</summary>
    public static DynamicPaletteCollection Palettes(Panel ground, params (string Top, string Bottom)[] colours) => new()
    {
        Palettes =
        [
            .. colours.Zip(["Gold", "Pink", "Blue"], (pair, id) =>
                new DynamicPalette(id) { GradientPalette = [new("Ground", ground, SKColor.Parse(pair.Top), SKColor.Parse(pair.Bottom))] }),
        ],
    };

    /// <summary>
    /// The popup finds a header's texts through its CampaignGenericShopHeader, so that component
    /// must hold the same two Text objects that are placed here.
    /// </summary>
    private static SceneObject Header(params string[] pictures)
    {
        var title = new Text { Font = Fonts.ArtTitle, ShrinkTo = 0.6f };
        var description = new Text { Font = Fonts.Subheading, Align = Align.Left, Wraps = true };
        return new SceneObject("Header")
        {
            pictures.Select((picture, i) =>
            {
                // Fans the pictures out: for indexes 0, 1 and 2 the centres are (78, 212), (130,
                // 204) and (182, 212), with angles 14, 0 and -14.
                var box = Box.Around(new(78 + 52 * i, i == 1 ? 204 : 212), 124);
                box.Angle = 14 - 14 * i;
                return House.Picture(picture, box);
            }),
            new SceneObject("Title", Box.At(70, 16, 476, 70)) { title },
            new SceneObject("Description", Box.At(268, 146, 330, 130)) { description },
            new CampaignGenericShopHeader { TitleText = title, DescText = description },
        };
    }
}
