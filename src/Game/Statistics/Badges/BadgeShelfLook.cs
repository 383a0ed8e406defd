/*
 * Builds the sheet around a BadgeShelf: the shelf's parts are made first, then hung into scene
 * objects for the switch and the three badges. The shelf keeps references to those same parts, so
 * it can refill and move them later without searching the scene.
 */
using static Game.Statistics.StatsParts;

namespace Game.Statistics;

internal static class BadgeShelfLook
{
    public static BadgeShelf Make(RivalSide you, RivalSide them)
    {
        var shelf = new BadgeShelf
        {
            YoursButton = new ClickArea(),
            TheirsButton = new ClickArea(),
            Knob = new Panel { Radius = Radii.Pill },
            Places = [Place(), Place(), Place()],
        };
        // Each half is 164 wide and together they fill the 328 of the switch. The knob begins in
        // the left half because a new shelf shows your side; change both together.
        var toggle = new SceneObject("Switch", Box.At(354, 16, 328, 58))
        {
            new Panel { Fill = PeopleColours.Field, Radius = Radii.Pill },
            new SceneObject("Knob", Half(0)) { shelf.Knob },
            Choice("YourBadges", Half(0), shelf.YoursButton, you, new Text { Key = "stats_you", Font = Fonts.Name, Align = Align.Left }),
            Choice("TheirBadges", Half(164), shelf.TheirsButton, them, them.Name(Fonts.Name, Align.Left)),
        };
        // Badges 200 wide stand 226 apart, at 25, 251 and 477. Each picture has its own object, so
        // its flip leaves the words alone.
        var badges = shelf.Places.Select((badge, place) => new SceneObject("Badge", Box.At(25 + 226 * place, 80, 200, 284))
        {
            new SceneObject("Picture", Box.At(10, -4, 180, 180)) { badge.Picture },
            Words(badge.Name, Box.At(0, 176, 200, 40)),
            Words(badge.Level, Box.At(0, 210, 200, 32)),
            new SceneObject("Progress", Box.At(0, 248, 200, 36)) { badge.Progress },
        });
        // The shelf runs its flips on its own Object, so it has to join the sheet too.
        Sheet("Badges", 392, [Heading("stats_badges"), toggle, .. badges]).Add(shelf);
        return shelf;
    }

    private static Box Half(float x) => Box.At(x, 0, 164, 54);

    private static (Picture, Text, Text, Bar) Place() => (
        new Picture(),
        new Text { Font = Fonts.Subheading },
        new Text { Font = Fonts.Label },
        new Bar { Back = Colours.Track, Shadow = null, Text = { Font = Fonts.Small } });

    private static SceneObject Choice(string name, Box box, Clickable button, RivalSide side, Text words) =>
        new(name, box) { button, side.Face(Box.At(16, 7, 40, 40)), Words(words, Box.At(64, 7, 92, 40)) };
}
