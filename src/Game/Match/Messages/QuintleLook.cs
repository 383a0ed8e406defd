/*
 * Builds the scene of the full card's celebration under the template name "Match/RoldoBonus". Make
 * first creates the parts that more than one owner needs, then nests them and hands the same
 * instances to CheerScript and QuintleBurst. The names of the children are the ones that the
 * tracks in QuintleClips look for, so a renamed child needs its tracks renamed too.
 */
using MatchMain;

namespace Game.Match.Messages;

/// <summary>A full card's celebration, over the whole window.</summary>
internal static class QuintleLook
{
    private const float PetalSize = 220;

    /// <summary>
    /// Petals, rays, confetti, hub and flash all centre here. The flying blossom must arrive here
    /// as well: it starts at (610, 284) and its clip shifts it by -235 and -236, where a positive
    /// shift goes up, so 610 - 235 = 375 and 284 + 236 = 520. Whoever moves this point must change
    /// those shifts.
    /// </summary>
    private static readonly SKPoint Middle = new(375, 520);

    [Template("Match/RoldoBonus")]
    public static SceneObject Make()
    {
        var (message, points) = (Headlines.Make(), new Text { Font = Fonts.Title with { Size = 90 } });
        // The bonus is written twice, small on the flying blossom and large on the hub that
        // replaces it. QuintleBurst gets both.
        var bonus = new[] { new Text { Font = Fonts.Heading with { Size = 36 } }, new Text { Font = Fonts.Title with { Size = 74 } } };
        var (dim, lines) = (CardDim.Make(), new SceneObject("Lines"));
        var petals = new SceneObject("Petals") { Enumerable.Range(0, 5).Select(Petal) };
        // The shower's own settings are replaced below, so that the pieces fly in all directions,
        // 0 to 360 degrees, from the middle.
        var confetti = Confetti.Shower();
        (confetti.Direction, confetti.Speed, confetti.Gravity) = (new(0, 360), new(400, 1500), 160);
        (confetti.Drag, confetti.Life) = (0.7f, new(2, 3));
        // The clip sets scale and angle on "Message" around this object, and scale on "Whoosh"
        // around the next one. No track names these inner two, so QuintleBurst, which receives
        // them as Words, can change them without a clip writing over it.
        var words = new SceneObject("Words") { new SceneObject("Fitted") { message } };
        var scaled = new SceneObject("Scaled")
        {
            new SceneObject("Blossom") { new Picture { Name = "own/quintle-plus", TakesHits = false } },
            new SceneObject("Points", Box.Inset(40, 0, 40, 10)) { points },
        };
        var clips = new ClipPlayer(QuintleClips.Pvp, QuintleClips.SinglePlayer, QuintleClips.SoloJourneys);
        return new SceneObject("RoldoBonus")
        {
            new Layer { Level = Levels.Quintle, TakesInput = false, SpansWindow = true },
            new SceneObject("Card") { dim, lines },
            new SceneObject("Gold") { new GoldenGround() },
            new SceneObject("Rays", Box.Around(Middle, 3800)) { new Rays { Count = 20, Fill = SKColors.White.WithAlpha(51) } },
            new SceneObject("Blossom", Box.Around(new(610, 284), 247))
            {
                new Picture { Name = "own/blossom-full", TakesHits = false },
                new SceneObject("Bonus") { bonus[0] },
            },
            petals,
            new SceneObject("Confetti", Box.Around(Middle, 200)) { confetti },
            new SceneObject("Hub", Box.Around(Middle, 216))
            {
                new Panel { Radius = Radii.Pill },
                new SceneObject("Face", Box.Inset(16, 16, 16, 16)) { new Panel { Fill = Colours.Cream, Radius = Radii.Pill } },
                new SceneObject("Bonus") { bonus[1] },
            },
            new SceneObject("Flash", Box.Around(Middle, 900))
            {
                new Ellipse { Fill = Fill.Round((0, SKColors.White), (0.4f, SKColors.White), (1, SKColors.White.WithAlpha(0))), TakesHits = false },
            },
            new SceneObject("Bag", Box.At(272, 1112, 206, 206)) { OpenBag.Make(206, OpenBag.Happy) },
            new SceneObject("Message", Box.Around(new(375, 532), 640, 220)) { words },
            new SceneObject("Whoosh", Box.Around(new(375, 785), 293, 302)) { scaled },
            clips,
            new CheerScript { Clips = clips, Message = message, Whoosh = points },
            new QuintleBurst
            {
                Dim = dim.Get<CardDim>()!,
                Lines = lines,
                Petals = petals,
                Confetti = confetti,
                Bonus = bonus,
                Words = [words, scaled],
            },
        };
    }

    private static SceneObject Petal(int index)
    {
        // Held by the middle of its round end.
        var petal = new SceneObject("Petal", Box.Around(Middle, PetalSize, 330).HeldAt(0.5f, 2 / 3f))
        {
            new Picture { Name = "own/quintle-petal", TakesHits = false },
        };
        // Five petals share the circle, 360 / 5 = 72 degrees apart; index 2 stands at -144.
        petal.Box.Angle = -72 * index;
        // No track in QuintleClips scales a petal, so it keeps this size until code that holds the
        // petals changes it.
        petal.Box.Scale = new(0.6f);
        return petal;
    }
}
