/*
 * Lays out two popups, one for a single tile back and one for a themed set of four. Album and Set
 * each create the controller with its live parts, then place those parts with PopupBuilder and
 * build the popup around the controller. What the parts show is left to the controllers. Both use
 * Source for the box that tells where cards are found, and each call makes a new one, since a part
 * can stand in one tree only.
 */
using KOV.Quintle.Popups;

namespace Game.Collections;

/// <summary>The popups of one tile back and of a set.</summary>
internal static class AlbumLook
{
    /// <summary>
    /// The width of the rows below the art. The positions inside them are plain numbers chosen to
    /// fit it, so they have to be changed along with it.
    /// </summary>
    private const float Width = 592;

    /// <summary>
    /// One letter for each tile of a set, and its length is the number of tiles. The box in Set
    /// holds two rows of two; a fifth letter would start a third row at 460, below the box's end at
    /// 446.
    /// </summary>
    private const string Wave = "WAVE";

    [Template("Prefabs/Popups/TileAlbumPopup")]
    public static SceneObject Album()
    {
        // The padlock, the mark and the equip button share the right end of the head: mark and
        // button both run from 392 to 582, and the padlock from 512 to 578. Shown together they
        // would overlap. The name ends at 382, just short of them.
        var popup = new TileAlbumPopupController
        {
            TileNameTitle = new Text { Font = Fonts.Score, Align = Align.Left, ShrinkTo = 0.6f },
            Rarity = new RarityMark(26, onPill: true, Place.Start),
            Background = new(),
            SetPicture = new() { Fit = PictureFit.Cover },
            TileItem = TileLook.Spinnable(Box.Around(new(308, 152), 210), 5),
            Cards = TileCardLook.Row(Box.At(0, 0, Width, 172), 130, 148),
            Padlock = House.Picture("own/padlock", Box.At(512, 0, 66, 66)),
            EquippedMark = new("InUse", Box.At(392, 8, 190, 52))
            {
                new Panel { Fill = Colours.OwnRow, Radius = Radii.Pill },
                House.Tick(Box.At(7, 7, 38, 38)),
                new SceneObject("Words", Box.At(50, 0, 130, 52)) { new Text { Key = "tile_in_use", Font = Fonts.Name, ShrinkTo = 0.7f } },
            },
            EquipButton = Buttons.Quiet("tile_album_equip"),
            Source = Source(),
            GoToEventButton = Buttons.Primary("tile_album_go_to_event"),
        };
        popup.EquipButton.Font = Fonts.Subheading;
        return new PopupBuilder()
            .Close()
            .Art(
                popup.Background,
                340,
                PrizeClips.TurningRays(Box.Sized(720, 720)),
                new SceneObject("Set") { popup.SetPicture },
                Blossom.Cloud((308, 165, 155), 80),
                TileLook.Stars((450, 64, 30), (168, 220, 26), (446, 236, 32)),
                popup.TileItem.Object,
                new SceneObject("Rarity", Box.At(18, 18, 220, 44)) { popup.Rarity })
            .Add(
                new SceneObject("Head", Box.Sized(Width, 68))
                {
                    new SceneObject("Name", Box.At(12, 0, 370, 68)) { popup.TileNameTitle },
                    popup.Padlock,
                    popup.EquippedMark,
                    new SceneObject("Equip", Box.At(392, 0, 190, 62)) { popup.EquipButton },
                },
                gap: 14)
            .Add(new SceneObject("Row", Box.Sized(Width, 214)) { popup.Cards.Object })
            .Add(popup.Source.Object, gap: 22)
            .Button(popup.GoToEventButton, "GoToEvent", 420)
            .Build(popup);
    }

    [Template("Prefabs/Popups/TileThemedSetPopup")]
    public static SceneObject Set()
    {
        // Enumerable.Range gives the places 0 to 3, and SetTile turns each into a finished tile
        // with its letter, so TileButtons is in the order of the word.
        var popup = new TileThemedSetPopupController
        {
            Head = new(),
            Sticker = new(),
            Title = new Text { Font = Fonts.Title, ShrinkTo = 0.6f },
            TileButtons = [.. Enumerable.Range(0, Wave.Length).Select(SetTile)],
            DescAvailable = Source(),
            DescComingSoon = new("ComingSoon", Box.Sized(Width, 100))
            {
                House.QuietRow(),
                House.Label("themed_set_availability_soon", Box.Fill, Fonts.Heading),
            },
            GoToEventButton = Buttons.Primary("tile_album_go_to_event"),
        };
        // The head picture starts 46 above the art and is 340 high, so it ends at 294, level with
        // the art's lower edge. The title is centred: 122 is free on either side of its 372 in a
        // width of 616.
        return new PopupBuilder()
            .Close()
            .Art(
                new Panel(),
                294,
                new SceneObject("Head", Box.At(0, -46, 616, 340)) { popup.Head },
                new SceneObject("Title", Box.At(122, 12, 372, 72)) { popup.Title },
                new SceneObject("Sticker", Box.Around(new(308, 174), 180)) { popup.Sticker })
            .Add(new SceneObject("Tiles", Box.Sized(Width, 446)) { popup.TileButtons.Select(button => button.Object) }, gap: 22)
            .Add(popup.DescAvailable.Object, gap: 22)
            .Add(popup.DescComingSoon, gap: 22)
            .Button(popup.GoToEventButton, "GoToEvent", 420)
            .Build(popup);
    }

    /// <summary>
    /// Makes the tile for one place, counted from 0, row by row. Place 3 has the letter E, the name
    /// SetTile4, and stands at 304, 230, in the second column of the second row. That column ends
    /// at 304 + 288 = 592, the full Width.
    /// </summary>
    private static TileThemedSetButtonController SetTile(int place)
    {
        // Places 0 and 3 lean by 4 and places 1 and 2 by -4, so tiles across a diagonal lean alike
        // and neighbours don't.
        var tile = new TileThemedSetButtonController
        {
            Button = new Button { Radius = Radii.Panel, Side = 6 },
            TileItem = TileLook.Tile(Box.Around(new(144, 76), 124), place % 3 == 0 ? 4 : -4, Wave[place]),
            Name = new RarityMark(24, onPill: false) { Font = Fonts.Name },
            Animator = new ClipPlayer(TileLook.IdleSpin),
        };
        // The player goes on the tile's own object, not on the one around it, so that the spin
        // leaves the button and the name where they are.
        tile.TileItem.Object.Add(tile.Animator);
        _ = new SceneObject($"SetTile{place + 1}", Box.At(place % 2 * 304, place / 2 * 230, 288, 210))
        {
            tile.Button,
            tile.TileItem.Object,
            new SceneObject("Name", Box.At(8, 162, 272, 38)) { tile.Name },
            tile,
        };
        return tile;
    }

    private static CardSource Source()
    {
        var source = new CardSource
        {
            Pack = new(),
            FindInTitle = new Text { Font = Fonts.Subheading, Align = Align.Left },
            FindInDesc = new Text { Font = Fonts.Body with { Size = 24 }, Align = Align.Left, Wraps = true, LineHeight = 1.2f },
        };
        // Centred at 74, half the height of 148. The angle is set on the box before the object
        // takes it.
        var pack = Box.Around(new(72, 74), 90, 125);
        pack.Angle = 6;
        // Title and description have no boxes of their own: the column stretches them to its width
        // and keeps them in the middle together, so a description that wraps moves the title up
        // and not out of line.
        _ = new SceneObject("Source", Box.Sized(Width, 148))
        {
            House.QuietRow(),
            new SceneObject("Pack", pack) { source.Pack },
            new SceneObject("Words", Box.At(140, 0, 430, 148))
            {
                new Column { Along = Place.Middle, Beside = Place.Stretch },
                new SceneObject("Title") { source.FindInTitle },
                new SceneObject("Description") { source.FindInDesc },
            },
            source,
        };
        return source;
    }
}
