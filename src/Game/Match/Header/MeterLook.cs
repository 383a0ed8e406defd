/*
 * Builds two templates that work together. "Match/Meter" holds the dimming, the blossom with its
 * hub, and the trail, all wired to QuintleMeterScript. That script makes a "Match/ScoreLineGlow"
 * for a filled line and lays it over the line. The glow's clip then starts the trail, which flies
 * from TrailStart to the round's petal and fills it on landing.
 */
using Game.Match.Messages;
using MatchMain;

namespace Game.Match.Header;

/// <summary>The blossom of the full card, and what happens around it when a line is filled.</summary>
internal static class MeterLook
{
    [Template("Match/Meter")]
    public static SceneObject Make()
    {
        var petals = new BlossomMeter();
        var bonus = new Text { Font = Fonts.Heading };
        // Holds all the fill clips, since Meter looks them up by name and plays nothing when one
        // is missing. It must share an object with the petals, where the fill track looks for the
        // BlossomMeter.
        var clips = new ClipPlayer([MeterClips.Show, MeterClips.Hide, .. MeterClips.Fill]);
        var meter = new Meter { Petals = petals, Clips = clips };
        var info = new ClickArea();
        var blossom = new SceneObject("Blossom", Box.At(486, 36, 200, 200))
        {
            petals,
            clips,
            meter,
        };

        // It stays when the petals go.
        var hub = new SceneObject("Bonus", Box.At(486, 36, 200, 200))
        {
            new SceneObject("Face", Box.Inset(62, 62, 62, 62)) { new Panel { Fill = Colours.Cream, Radius = Radii.Pill, TakesHits = false } },
            new SceneObject("Points") { bonus },
            new SceneObject("Info") { info },
        };
        blossom.Tag = TutorialTerms.TAG_AREA_QUINTLE_GUIDE;
        var dimmed = CardDim.Make();
        var darkening = new ClipPlayer(MeterClips.DarkenerOn, MeterClips.DarkenerOff);
        var darkener = new Darkener { Dim = dimmed.Get<CardDim>()!, Clips = darkening };
        // CardDim.Make returns a finished object, so these are added afterwards. The darkener's
        // clips have empty paths and must therefore be played on the dimmed object itself.
        dimmed.Add(darkening);
        dimmed.Add(darkener);
        // TogglePosition moves this parent, so blossom and hub stay together when the score card
        // changes sides.
        var sliding = new SceneObject("Sliding") { blossom, hub };
        var trail = new BlossomTrail();
        // Only the sliding part lies under the card's mask. The trail stands outside it, so its
        // flight is not cut at the card's edge.
        return new SceneObject("Meter")
        {
            dimmed,
            new SceneObject("Card", Box.At(24, 148, 702, 520)) { new Mask { Radius = Radii.Panel }, sliding },
            new SceneObject("Trail") { trail },
            new QuintleMeterScript { Meter = meter, Darkener = darkener, Trail = trail, Sliding = sliding, BonusObject = hub, Bonus = bonus, Info = info },
        };
    }

    [Template("Match/ScoreLineGlow")]
    public static SceneObject MakeGlow()
    {
        // Anchored to the middle of the right edge and 70 inwards, so it follows the glow's width:
        // at 400 it lies at 330.
        var start = new SceneObject("TrailStart", new Box { AnchorMin = new(1, 0.5f), AnchorMax = new(1, 0.5f), Offset = new(-70, 0) });
        var clips = new ClipPlayer(MeterClips.Glow);
        return new SceneObject("ScoreLineGlow", Box.Sized(400, 110))
        {
            new LineFrame(),
            start,
            clips,
            new ScoreLineGlow { Clips = clips, TrailStartLocator = start },
        };
    }
}
