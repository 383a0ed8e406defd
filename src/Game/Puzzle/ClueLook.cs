/*
 * Lays out the puzzle card: the window with the clue, the round, the gems, and the guides and
 * confetti around the mat. Make creates the script's parts first and then places those same
 * objects in the tree, so that GTWClueCanvasScript can change them later. PlaceOf and MarkOf turn
 * a puzzle's numbers into boxes, and the script applies them for each round. The names in the tree
 * are also the paths by which ClueClips finds its targets.
 */
using GuessTheWord;

namespace Game.Puzzle;

/// <summary>The card with the picture, and what celebrates on the mat when it is guessed.</summary>
internal static class ClueLook
{
    /// <summary>
    /// The side of the picture on the card, and the measure in which a puzzle gives the place of
    /// its question mark.
    /// </summary>
    private const float Size = 400;

    private static readonly SKColor Shade = SKColor.Parse("#33449F");

    public static GTWClueCanvasScript Make(SceneObject mat)
    {
        // The picture has no name yet; BeginNewRound sets it.
        var (picture, mark) = (Silhouette(""), Mark());
        // A second ground and picture, which keep the last solved puzzle in view while the next
        // one slides in.
        var solved = new SolvedClue { Ground = new Picture { Fit = PictureFit.Cover }, Image = new Picture { TakesHits = false } };
        var rays = Rays.Make(Box.Sized(1100, 1100));
        // These rays aren't turned by a clip, so they are set to where the reveal leaves the
        // others.
        rays.Box.Angle = ClueClips.RaysEndAt;
        var round = new Chip { Kind = ChipKind.Info, Text = { Capitals = true } };
        // Clips must hold all four clips, as the script plays, queues or samples each of them.
        var clue = new GTWClueCanvasScript
        {
            Title = new Text { Font = Fonts.PopupTitle, ShrinkTo = 0.6f },
            Round = round.Text,
            Ground = new Picture { Fit = PictureFit.Cover },
            ClueImage = picture.Get<Picture>()!,
            QuestionMark = mark,
            Solved = solved,
            Gems = new Balance { Icon = Purse.Gems.Picture, Flat = SKColors.White },
            AddGems = new Button { Kind = ButtonKind.Quiet, Icon = "signs/plus-bold", IconSize = 24, Side = 3 },
            Confetti = Confetti.Shower(),
            Clips = new ClipPlayer(ClueClips.FirstIntro, ClueClips.Intro, ClueClips.Breathe, ClueClips.Reveal),
        };
        // The solved picture starts hidden, since the first round has none before it. Picture and
        // mark share the parent "Clue", so they drop, breathe and turn together. The ground and
        // both sets of rays are inside the window as well, whose mask belongs to the same object.
        return new SceneObject("Clue")
        {
            House.Picture("own/puzzle-card", Box.At(0, 0, 750, 690)),
            new SceneObject("Title", Box.At(220, 34, 310, 66)) { clue.Title },
            new SceneObject("Window", Box.At(36, 130, 678, 526))
            {
                new Mask { Radius = Radii.ActionButton },
                new SceneObject("Solved")
                {
                    new SceneObject("Land") { solved.Ground },
                    rays,
                    new SceneObject("Thing") { solved.Image },
                    solved,
                }.Hidden(),
                new SceneObject("Ground") { clue.Ground },
                Rays.Make(Box.Sized(1100, 1100)),
                new SceneObject("Clue") { picture, mark },
            },
            new SceneObject("Round", Box.At(275, 107, 200, 38)) { round },
            new SceneObject("Purse", Box.At(566, 44, 160, 50))
            {
                new Panel { Radius = Radii.Pill, Shadow = Shadows.Pill },
                new SceneObject("Gems", Box.At(0, 0, 122, 50)) { clue.Gems },
                new SceneObject("AddGems", Box.At(115, 3, 40, 40)) { clue.AddGems },
            },
            mat,
            new SceneObject("GoldenRack", Box.At(24, 706, 702, 124))
            {
                new Panel { Fill = Colours.Gold, Radius = Radii.Rack, TakesHits = false },
            },
            Guide("Thinker", "own/guide-think", Box.At(16, 466, 210, 210)),
            Guide("Cheerer", "own/guide-cheer", Box.At(175, 866, 400, 400)),
            new SceneObject("Confetti", Box.At(0, -40, Stage.Width, 20)) { clue.Confetti },
            clue.Clips,
            clue,
        }.Get<GTWClueCanvasScript>()!;
    }

    /// <summary>
    /// The puzzle gives the left and top edge within the window; the size is the same for each
    /// puzzle.
    /// </summary>
    public static Box PlaceOf(GTWPuzzle puzzle) => Box.At(puzzle.At[0], puzzle.At[1], Size, Size);

    /// <summary>
    /// Scales the mark along with a picture of another size. A mark at (200, 100) on a picture of
    /// 100 lies at (50, 25) and is 35 wide; at full size it stays at (200, 100) and is 140 wide.
    /// </summary>
    public static Box MarkOf(GTWPuzzle puzzle, float size = Size) =>
        Box.Around(new(puzzle.QuestionMark[0] * size / Size, puzzle.QuestionMark[1] * size / Size), 140 * size / Size);

    /// <summary>
    /// The tint makes the picture a flat shape, and the reveal clip takes its strength down to 0.
    /// </summary>
    public static SceneObject Silhouette(string picture) =>
        new("Picture") { new Picture { Name = picture, Tint = Shade, TakesHits = false } };

    /// <summary>
    /// Without a box the mark gets its place later, when the script copies the result of MarkOf
    /// into it.
    /// </summary>
    public static SceneObject Mark(Box? box = null) =>
        new("Mark", box) { new Text { Content = "?", Font = Fonts.Headline, Colour = Colours.Claimable, Fits = false } };

    /// <summary>
    /// The names passed in are the ones the reveal clip looks for. Guides take no hits, as they are
    /// only there to be seen.
    /// </summary>
    private static SceneObject Guide(string name, string picture, Box box) =>
        new(name, box) { new Picture { Name = picture, TakesHits = false } };
}
