/*
 * Holds the measures of a score line and builds its objects. Make puts letter slots, a points
 * block and an empty holder for tiles into one line and gives them to a ScoreLineSprite, which
 * shows the data later. LineBox, SlotBox and MarkBox are shared with SlotOverlayLook, so a change
 * here moves lines and overlays alike.
 */
using Game.Match.Tiles;
using MatchMain;

namespace Game.Match.Card;

/// <summary>One line of a score card: slots, tiles and points.</summary>
internal static class ScoreLineLook
{
    /// <summary>
    /// Side of a square slot. TileScale is derived from it, so tiles follow when it changes.
    /// </summary>
    public const float Slot = 74;
    /// <summary>
    /// Distance from one slot's left edge to the next, leaving a gap of 6.
    /// </summary>
    public const float SlotStep = 80;

    /// <summary>From a tile in the tray to one on the card.</summary>
    public const float TileScale = Slot / TileLook.Size;

    /// <summary>
    /// Five lines end at 40 + 4 * 92 + 74 = 482 on a card 520 high. More are shrunk by ScaleFor:
    /// ten lines end at 942, and at scale 0.5 that is 471.
    /// </summary>
    private const float LineStep = 92;

    /// <summary>Cards of more than five lines are drawn smaller.</summary>
    public static float ScaleFor(int lines) => Math.Min(1, 5f / Math.Max(1, lines));

    /// <summary>A line's place on its card.</summary>
    public static Box LineBox(int index, int slots) => Box.At(17, 40 + LineStep * index, SlotStep * slots + 108, Slot);

    /// <summary>
    /// Position counts from 0 at the left, so position 2 starts at 160.
    /// </summary>
    public static Box SlotBox(int position) => Box.At(SlotStep * position, 0, Slot, Slot);

    /// <summary>The place of a bonus's small mark on a slot, or on what is larger by this scale.</summary>
    public static Box MarkBox(float scale = 1) => Box.At(46 * scale, -10 * scale, 36 * scale, 28 * scale);

    /// <summary>
    /// The width of LineBox ends exactly at the points block: with 7 slots it is 7 * 80 + 108 =
    /// 668, from 17 to 685 on a card 702 wide.
    /// </summary>
    public static SceneObject Make(int index, int slots)
    {
        SceneObject[] blocks = [.. Enumerable.Range(0, slots).Select(MakeSlot)];
        // Added after the slots, so that the tiles of a played word can cover the letters tried
        // out there.
        var tiles = new SceneObject("Tiles");
        var points = MakePoints(index, slots);
        return new SceneObject($"Line{index}", LineBox(index, slots))
        {
            blocks,
            points,
            tiles,
            new ScoreLineSprite
            {
                LetterBlocks = [.. blocks.Select(block => block.Get<LetterBlockSprite>()!)],
                PointsBlock = points.Get<PointsBlockSprite>()!,
                Tiles = tiles,
            },
        };
    }

    /// <summary>
    /// The burst goes to the LetterBlockSprite as its hint effect and sits in a child object of its
    /// own beside the slot.
    /// </summary>
    private static SceneObject MakeSlot(int position)
    {
        var slot = new LetterSlot { ShowsMark = false, TakesHits = false };
        var burst = new PetalBurst();
        return new SceneObject($"Slot{position}", SlotBox(position))
        {
            slot,
            new SceneObject("Burst") { burst },
            new LetterBlockSprite { Slot = slot, HintEffect = burst },
        };
    }

    /// <summary>
    /// Builds both faces of the points block in one place, the Play button and the Used panel with
    /// score and tick. PointsBlockSprite receives the parts of both.
    /// </summary>
    private static SceneObject MakePoints(int index, int slots)
    {
        var button = new Button
        {
            Sound = "",
            Kind = ButtonKind.Primary,
            Font = Fonts.Points,
            Radius = Radii.PointsBlock,
            Side = 8,
            IconSize = 46,
            Shadow = MatchColours.BelowPoints,
        };

        // Numbers hang a little high in their line.
        button.Text.Box.Shift = new(0, -2);
        // Hangs over the upper right corner of the 104 wide button, 11 to the right and 13 above
        // its own parent. It takes no hits, leaving clicks to the button.
        var blossom = new SceneObject("Blossom", Box.At(81, -13, 34, 34))
        {
            new Blossom
            {
                Colour = Colours.Amber, Centre = SKColors.White, Border = SKColors.White, BorderWidth = 3, TakesHits = false,
            },
        };
        var play = new SceneObject($"Play{index}", Box.At(0, -2, 104, 70)) { button, blossom };
        // Goes by the number of slots, not by the index, so lines of equal length share a tag. A
        // length without a case, such as 5, gets the empty tag.
        play.Tag = slots switch
        {
            4 => TutorialTerms.TAG_AREA_SCOREBOARD_SCORE_FOUR,
            6 => TutorialTerms.TAG_AREA_SCOREBOARD_SCORE_SIX,
            7 => TutorialTerms.TAG_AREA_SCOREBOARD_SCORE_SEVEN,
            _ => "",
        };
        var score = new Text { Font = Fonts.Points };
        var tick = new Picture { Name = "signs/check-fat-fill", Tint = Colours.Text, TakesHits = false };
        var used = new SceneObject("Used")
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.PointsBlock, TakesHits = false },
            new SceneObject("Score") { score },
            new SceneObject("Tick", Box.Sized(40, 40)) { tick },
        };
        // Sticks out of the points block by 21 to the right (83 + 42 - 104) and 21 upwards.
        var hourglass = new SceneObject("Hourglass", Box.At(83, -21, 42, 42))
        {
            new Ellipse { Fill = Colours.Pale, Border = SKColors.White, BorderWidth = 3, TakesHits = false },
            House.Picture("signs/hourglass-medium-fill", Box.Sized(24, 24)),
        };
        var clips = new ClipPlayer(PointsClips.Scored, PointsClips.Static);
        // The last slot ends at 80 * slots - 6, so starting at 4 + 80 * slots leaves a gap of 10.
        return new SceneObject("Points", Box.At(4 + SlotStep * slots, 0, 104, Slot))
        {
            used,
            play,
            hourglass,
            clips,
            new PointsBlockSprite
            {
                Button = button,
                Blossom = blossom,
                Used = used,
                Score = score,
                UsedTick = tick,
                Hourglass = hourglass,
                Clips = clips,
            },
        };
    }
}
