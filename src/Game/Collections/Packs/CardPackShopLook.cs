/*
 * Builds the popup that sells a pack: the turning pack above a ribbon with its name, a
 * description, one box per rarity with its chance, and the buy button. The texts and pictures are
 * left empty here, and CardPackShopPopup fills them through the properties once it knows the pack
 * and the price.
 */
namespace Game.Collections;

internal static class CardPackShopLook
{
    [Template("Prefabs/Popups/CardPackShopPopup")]
    public static SceneObject Make()
    {
        var popup = new CardPackShopPopup
        {
            Ground = new(),
            Pack = new(),
            BannerImage = new(),
            BannerText = new Text { Font = Fonts.PopupTitle, ShrinkTo = 0.6f },
            DescriptionText = new(),
            CommonChance = new(),
            RareChance = new(),
            EpicChance = new(),
            Price = new GameCurrencyButton { Button = new Button { IconSize = 56, IconGap = 12 } },
        };
        var made = new PopupBuilder()
            .Close()
            .Art(
                popup.Ground,
                398,
                PrizeClips.TurningRays(Box.Sized(760, 760)),
                Blossom.Cloud((308, 200, 185), 90),
                TileLook.Stars((110, 90, 44), (124, 270, 26), (508, 120, 34), (494, 270, 50)),
                new SceneObject("Pack", Box.Around(new(308, 180), 236, 328)) { popup.Pack }.Playing(PrizeClips.Sway))
            .Over(new SceneObject("Ribbon", Box.At(40, 352, 560, 100))
            {
                popup.BannerImage,
                new SceneObject("Name", Box.At(76, 6, 408, 66)) { popup.BannerText },
            })
            .Body(popup.DescriptionText, gap: 62)
            .Add(new SceneObject("Chances", Box.Sized(592, 230))
            {
                Chance(Rarity.Common, popup.CommonChance),
                Chance(Rarity.Rare, popup.RareChance),
                Chance(Rarity.Epic, popup.EpicChance),
            })
            .Button(popup.Price.Button, "BuyPack", 420)
            .Build(popup);
        // The price is a component that goes onto the object of its own button, so it is added
        // after the builder has placed that button.
        popup.Price.Button.Object.Add(popup.Price);
        return made;
    }

    private static SceneObject Chance(Rarity rarity, Text chance)
    {
        var look = new RarityUiData(rarity);
        chance.Font = Fonts.Points;
        // The rarity's number picks the column: 0, 1 and 2 stand at 0, 202 and 404. Boxes 188 wide
        // leave gaps of 14, and the last ends at 592, the full width of the row. A fourth rarity
        // would fall outside it.
        return new SceneObject($"{rarity}", Box.At((int)rarity * 202, 0, 188, 230))
        {
            new Panel { Fill = look.Pale, Radius = Radii.Rack },
            House.Picture(look.Card3D_BackMaterial3D, Box.At(54, 16, 80, 113)),
            new SceneObject("Chance", Box.At(8, 138, 172, 56)) { chance },
            House.Label(look.NameTranslationKey, Box.At(8, 188, 172, 32), Fonts.Label),
        };
    }
}
