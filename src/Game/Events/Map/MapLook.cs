/*
 * Builds the object tree of the map page: the scrolling way with the player's pin, the sky, the
 * veil, the header and the places where balances land. Make creates each working part once, then
 * puts it in the tree and also hands it to MapEventSlide, so that what the slide moves is what is
 * drawn. Header joins its parts before it returns, because Make places the object that they hang
 * on.
 */
namespace Game.Maps;

internal static class MapLook
{
    [Template(SlidesScript.SLIDE_RES_DIR + SlidesScript.MAP_EVENT_GAME_FILE)]
    public static SceneObject Make()
    {
        // The inset leaves a coloured rim: 6 on each side of a disc of 114 makes a face of 102.
        var face = new SceneObject("Face", Box.Inset(6, 6, 6, 6)) { new Avatar { IsMine = true, ForceBasic = true, Ring = 3 } };
        face.Tag = "areaJourneysXP";
        var pin = NodeLook.Pin("Traveller", 0, 0, 114, Colours.Claimable, face).At(MapDepth.Player);
        // Body is found by the name that NodeLook.Pin gives it, so the two must change together.
        // The traveller itself sits on the whole pin: StandAt moves pin and shade, while a hop
        // lifts Body alone.
        var traveller = new MapTraveller { Body = pin.Find("Body")! };
        pin.Add(traveller);

        // Its depth is set to the negative of the sky's to cancel that of the Map object around
        // it, so the depths of what lies on the way count from zero.
        var way = new SceneObject("Rounds", Box.At(0, 0, Stage.Width, Stage.Height)) { pin };

        // The scroll view lies as deep as the sky, but what it moves has depths of its own.
        way.Box.Depth = -(int)MapDepth.Sky;
        var scroll = new ScrollView { Content = way, TakesDrags = false };
        var decoration = new JourneyDecoration { Scroll = scroll, Sky = new Panel(), Veil = new Panel { TakesHits = false } };
        var header = Header();
        return new SceneObject("MapEventSlide")
        {
            new Layer { Level = Levels.Page, ByDepth = true },
            new Mask(),
            new SceneObject("Map") { scroll, decoration.Sky, way }.At(MapDepth.Sky),
            new SceneObject("Sky") { decoration }.At(MapDepth.Sky),
            new SceneObject("Veil") { decoration.Veil },
            PageLook.Back(),
            header.Object,
            Landing("areaJourneysSlideGems", 412),
            Landing(TutorialTerms.TAG_AREA_SLIDE_DUST, 581),
            new MapEventSlide { Header = header, Scroll = scroll, Decoration = decoration, MyAvatar = traveller },
        };
    }

    /// <summary>Where a balance lies above the page.</summary>
    private static SceneObject Landing(string tag, float x) => new("Balance", Box.Around(new(x, 50), 158, 50)) { Tag = tag };

    private static MapEventSlideHeader Header()
    {
        var kind = new Chip { Kind = new(Colours.Track, Colours.Text), IconSize = 30 };
        var balance = new Balance { Flat = Colours.Track };
        balance.IconObject.Tag = "miniGamesSlideAreaTicketsIcon";
        var header = new MapEventSlideHeader
        {
            Title = new Text { Font = Fonts.Points with { Size = 42 }, Align = Align.Left, ShrinkTo = 0.7f },
            Rounds = new Bar { Back = Colours.Track, Shadow = null, Text = { ShrinkTo = 0.7f } },
            Prize = new PrizePicture(),
            Timer = EventTimer.Make(Box.At(560, 14, 124, 44).HeldAt(1, 0.5f)),
            TooltipSetter = new JourneysTooltipSetter { Pill = kind },
            Currency = new InventoryCurrencyItem { Balance = balance },
        };
        // The counter shares this object with the balance, so switching off Currency.Object hides
        // both.
        var tickets = new SceneObject("Currency", Box.Sized(120, 40)) { balance, header.Currency };
        tickets.Tag = "miniGamesSlideAreaTickets";
        // The tree needs no variable: adding the header to it as a component is what gives
        // header.Object its value, which Make reads. In the row only the bar may grow, into the
        // room that the tickets and the chip leave.
        _ = new SceneObject("Header", Box.At(24, 96, 702, 124))
        {
            new Panel { Radius = Radii.Panel, Shadow = Shadows.Card },
            new SceneObject("Title", Box.At(26, 8, 480, 54)) { header.Title },
            header.Timer.Object,
            new SceneObject("Progress", Box.At(22, 68, 662, 40))
            {
                new Row { Spacing = 22 },
                new SceneObject("Bar", Box.Sized(100, 36))
                {
                    header.Rounds,
                    new SceneObject("Prize", Box.Pinned(new(1, 0.5f), offset: new(-12, 4), size: new(64))) { header.Prize },
                    new LayoutPart { Grows = 1 },
                },
                tickets,
                kind.Fitted("Kind", Box.Sized(190, 40)),
            },
            header,
        };
        // The setter joins the chip's own object, so the chip disappears when the header switches
        // off TooltipSetter.Object.
        kind.Object.Add(header.TooltipSetter);
        return header;
    }
}
