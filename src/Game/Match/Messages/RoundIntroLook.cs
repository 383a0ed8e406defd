/*
 * Builds the message that opens a round, under the template name "Match/RoundIntro". One clip
 * player moves the whole message, and a second one inside "Petals" turns the petals gold.
 * RoundIntroScript receives the texts, petals and players made here, fills them in ShowIntro and
 * starts the second player when the first clip calls it. Names such as "Petal3/Gold/Ring" are
 * paths in RoundIntroClips and must agree with it.
 */
using MatchMain;

namespace Game.Match.Messages;

internal static class RoundIntroLook
{
    /// <summary>
    /// Half the blossom's box, which is 394 wide; the petals' distance from the middle follows from
    /// it.
    /// </summary>
    private const float Radius = 197;
    private const float PetalSize = 97;

    [Template("Match/RoundIntro")]
    public static SceneObject Make()
    {
        var title = Headlines.Make();
        title.Capitals = true;
        var multiplier = new Text { Font = Fonts.BigNumber, Colour = SKColors.White };
        SceneObject[] petals = [.. Enumerable.Range(0, RoundIntroClips.Petals).Select(Petal)];
        // It sits in "Petals" because its tracks name "Petal1" and so on from there. The script
        // also switches that object off through it until the petals' turn comes.
        var petalClips = new ClipPlayer(RoundIntroClips.Values);
        var clips = new ClipPlayer(RoundIntroClips.RoundOne, RoundIntroClips.RoundTwoPlus);
        var area = new ClickArea();
        return new SceneObject("RoundIntro")
        {
            area,
            CardDim.Make(coversLabel: true),
            new SceneObject("Blossom", Box.Around(new(375, 459), 2 * Radius))
            {
                new SceneObject("Shadow", Box.Inset(34, 34, 34, 34))
                {
                    // The fill is transparent, so the ellipse gives only the shadow beneath the
                    // blossom.
                    new Ellipse { Fill = SKColors.Transparent, Shadow = Shadows.Popup, TakesHits = false },
                },
                new SceneObject("Shape")
                {
                    new Blossom { Colour = Colours.Purple, Side = Colours.SidePurple, SideHeight = 15, TakesHits = false },
                },
                new SceneObject("Petals") { petals, petalClips },
                new SceneObject("Multiplier") { multiplier },
            },
            new SceneObject("Title", Box.At(55, 132, 640, 116)) { new SceneObject("Words") { title } },
            clips,
            new RoundIntroScript
            {
                Clips = clips,
                Title = title,
                Multiplier = multiplier,
                Petals = [.. petals.Select(petal => petal.Get<RoundPetal>()!)],
                PetalClips = petalClips,
                Area = area,
            },
        };
    }

    private static SceneObject Petal(int number)
    {
        // Number 0 gives sine 0 and cosine 1, the petal on top. The distance is 0.69 × 197, about
        // 136, so number 1 stands about 129 to the right and 42 up.
        var (sin, cos) = MathF.SinCos(number * MathF.Tau / RoundIntroClips.Petals);
        // Two texts with the same content, which RoundPetal.Show writes together; the clip only
        // has to switch "Gold" on.
        var (later, gold) = (Number(SKColors.White), Number(Colours.Text));
        // Names count from 1, as RoundIntroClips does.
        return new SceneObject($"Petal{number + 1}", Box.Sized(PetalSize, PetalSize, sin * 0.69f * Radius, cos * 0.69f * Radius))
        {
            new Ellipse { Fill = MatchColours.LaterPetal, TakesHits = false },
            new SceneObject("Later") { later },
            new SceneObject("Gold")
            {
                new SceneObject("Ring", Box.Inset(-6, -6, -6, -6)) { new Ellipse { TakesHits = false } },
                new SceneObject("Disc") { new Ellipse { Fill = Colours.Gold, TakesHits = false } },
                new SceneObject("Number") { gold },
            },
            new RoundPetal { Later = later, Gold = gold },
        };
    }

    private static Text Number(SKColor colour) => new() { Font = Fonts.Points, Colour = colour };
}
