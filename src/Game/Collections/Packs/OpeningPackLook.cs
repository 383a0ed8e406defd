/*
 * Draws the large closed pack and defines the three clips that OpeningPack plays by name: it drops
 * in, is torn open and falls away. Make cuts the foil into a body and a strip, so that the strip
 * can fly off alone, and gives the same widgets to the OpeningPack and to the scene tree. The
 * animator sits on the root, so track paths such as "Pack/Foil/Strip" start there and must match
 * the object names. Clips also call methods by name at set times, among them OpeningPack.Tear,
 * which throws the scraps.
 */
namespace Game.Collections;

internal static class OpeningPackLook
{
    private const float Width = 420;
    private const float Height = 583;
    private const float Strip = 87;
    /// <summary>
    /// Shared with OpeningPack, so that the keys around the tear stay in step with code that waits
    /// for TearsAfter.
    /// </summary>
    private const float Tear = OpeningPack.TearsAfter;

    /// <summary>
    /// The pack falls from 1000 above, dips 24 too low at 0.35 and settles by 0.7. It is stretched
    /// just before it lands and squashed just after, with height and width changing in opposite
    /// directions.
    /// </summary>
    private static readonly Clip Appear = new("CardPack_Appear", 0.75f)
    {
        ClipTrack.ShiftY("Pack", (0, 1000), (0.35f, -24, Ease.InSine), (0.7f, 0, Ease.OutBack)),
        ClipTrack.ScaleY("Pack", (0.3f, 1.06f), (0.4f, 0.9f), (0.75f, 1, Ease.OutBack)),
        ClipTrack.ScaleX("Pack", (0.3f, 0.95f), (0.4f, 1.08f), (0.75f, 1, Ease.OutBack)),
        ClipTrack.Scale("Halo", (0.25f, 0), (0.7f, 1, Ease.OutBack)),
        ClipTrack.Scale("Title", (0.3f, 0), (0.7f, 1, Ease.OutBack)),
        { 0.75f, nameof(CardPackPopup.ReadyForHints) },
    };

    /// <summary>
    /// The shaking grows until the tear: key i lies at i * 0.06 with angle i * 0.65, negative for
    /// even i, so 0.65 at i = 1, -1.3 at i = 2 and -6.5 at i = 10. That last key is at 0.6, so Tear
    /// has to stay above it for the keys to remain in order.
    /// </summary>
    private static readonly Clip Open = new("CardPack_Open", 1.25f)
    {
        ClipTrack.Angle("Pack", [.. Enumerable.Range(0, 11).Select(i => new ClipKey(i * 0.06f, i * (i % 2 - 0.5f) * 1.3f)), (Tear, 0)]),
        ClipTrack.ScaleX("Pack", (0, 1), (Tear - 0.05f, 1.14f), (Tear + 0.06f, 0.94f), (1.1f, 1, Ease.OutBack)),
        ClipTrack.ScaleY("Pack", (0, 1), (Tear - 0.05f, 0.92f), (Tear + 0.06f, 1.08f), (1.1f, 1, Ease.OutBack)),
        ClipTrack.ShiftY("Pack", (Tear, 0), (1.15f, -130, Ease.OutQuart)),
        ClipTrack.ShiftX("Pack/Foil/Strip", (Tear - 0.03f, 0), (1.25f, 720, Ease.OutSine)),
        ClipTrack.ShiftY("Pack/Foil/Strip", (Tear - 0.03f, 0), (1.25f, 380, Ease.OutQuad)),
        ClipTrack.Angle("Pack/Foil/Strip", (Tear - 0.14f, 0), (Tear, -9), (1.25f, -80)),
        ClipTrack.Opacity("Pack/Foil/Strip", (1.1f, 1), (1.25f, 0)),
        ClipTrack.Scale("Title", (0.3f, 1), (Tear, 0, Ease.InCubic)),
        ClipTrack.Scale("Halo", (0, 1), (Tear, 0.85f), (1.2f, 1.7f, Ease.OutQuart)),
        ClipTrack.Opacity("Halo", (Tear, 1), (1.2f, 0)),
        ClipTrack.Opacity("Flash", (Tear - 0.05f, 0), (Tear + 0.03f, 0.7f), (1.1f, 0, Ease.OutQuad)),
        { Tear, nameof(OpeningPack.Tear) },
    };

    /// <summary>
    /// Starts at -130, where Open leaves the pack; a change to one end needs the same change to the
    /// other, or the pack jumps.
    /// </summary>
    private static readonly Clip Drop = new("CardPack_Drop", 0.35f)
    {
        ClipTrack.ShiftY("Pack", (0, -130), (0.35f, -1150, Ease.InCubic)),
        ClipTrack.Angle("Pack", (0, 0), (0.35f, 14)),
        ClipTrack.Active("Pack", (0.33f, 1), (0.35f, 0)),
    };

    /// <summary>Placed on the whole canvas.</summary>
    public static OpeningPack Make()
    {
        var scraps = Confetti.Shower();
        (scraps.Direction, scraps.Speed, scraps.Life) = (new(20, 160), new(500, 1400), new(1.3f, 2.1f));
        (scraps.Gravity, scraps.Drag) = (800, 0.85f);
        var pack = new OpeningPack
        {
            Foil = [new(), new()],
            Sticker = new(),
            Title = House.Headline(),
            Subtitle = new Text { Font = Fonts.Heading, Colour = SKColors.White },
            Animator = new ClipPlayer(Appear, Open, Drop),
            Rocking = new ClipPlayer(PrizeClips.Sway) { PlaysAtOnce = true },
            Scraps = scraps,
            Button = new ClickArea(),
        };
        // The with expression makes a copy, so the shared headline font keeps its size.
        pack.Title.Font = Fonts.Headline with { Size = 96 };
        var body = new SceneObject("Pack", Box.Around(new(375, 600), Width, Height))
        {
            new SceneObject("Foil")
            {
                // The body starts one unit above the strip's lower edge, at 86 instead of 87, so
                // that no gap shows between the two while the pack is closed.
                Piece("Body", pack.Foil[0], Box.At(0, Strip - 1, Width, Height - Strip + 1), Strip - 1),
                Piece("Strip", pack.Foil[1], Box.At(0, 0, Width, Strip).HeldAt(0.9f, 0), 0),
                new SceneObject("Sticker", Box.Around(new(Width / 2, 289), 232)) { pack.Sticker },
                pack.Rocking,
            },
            pack.Button,
        };
        body.Tag = TutorialTerms.TAG_AREA_CARD_PACK;
        // Later children are drawn over earlier ones: the halo lies behind the pack, and the flash
        // covers everything.
        _ = new SceneObject("ClosedPack")
        {
            new SceneObject("Halo", Box.Around(new(375, 600), 750))
            {
                Blossom.Cloud((375, 390, 330), 90),
                TileLook.Stars((110, 172, 60), (190, 54, 26), (588, 64, 34), (648, 244, 72), (66, 392, 26), (120, 592, 44), (628, 622, 46)),
                new SceneObject("Shadow", Box.At(185, 752, 380, 40))
                {
                    new Ellipse { Fill = Colours.DarkBlue.WithAlpha(40), TakesHits = false },
                },
            },
            new SceneObject("Title", Box.At(55, 76, 640, 150))
            {
                pack.Title,
                new SceneObject("Subtitle", Box.At(0, 150, 640, 48)) { pack.Subtitle },
            },
            body,
            new SceneObject("Scraps", Box.At(215, 380, 320, 30)) { scraps },
            new SceneObject("Flash") { new Panel { TakesHits = false } },
            pack.Animator,
            pack,
        };
        // Shows the pack whole and at rest before a clip is played. It also makes the flash
        // transparent, which Appear doesn't do, as it has no track for it.
        pack.Animator.Sample(Open, 0);
        return pack;
    }

    /// <summary>
    /// Shows a slice of a full-size foil picture through a mask. The picture is moved up by the
    /// slice's own offset, so top must equal the box's y; then both slices line up as one pack.
    /// </summary>
    private static SceneObject Piece(string name, Picture foil, Box box, float top)
    {
        // Lets clicks on the foil reach the pack's click area.
        foil.TakesHits = false;
        return new(name, box) { new Mask(), new SceneObject("Picture", Box.At(0, -top, Width, Height)) { foil } };
    }
}
