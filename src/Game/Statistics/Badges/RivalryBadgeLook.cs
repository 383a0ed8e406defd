/*
 * Builds the popup for a badge's new level and defines its two clips. Make creates the parts,
 * places them with PopupBuilder and hands the same ones to RivalryBadgePopup, which fills them and
 * plays the clips by name. The clips' times and the delays in RivalryBadgePopup depend on each
 * other, so change them together.
 */
namespace Game.Statistics;

internal static class RivalryBadgeLook
{
    /// <summary>
    /// Tracks find their pieces by path, so these names must match those of the scene objects in
    /// Make.
    /// </summary>
    private const string Badge = "Sheet/Art/Badge";

    /// <summary>
    /// The badge is largest at 0.35 seconds, just as the flash peaks at 0.36. The words and the
    /// button follow in turn; the last starts at 0.69 and is done at 1.04, inside the clip's 1.1.
    /// </summary>
    private static readonly Clip Appear = new("Appear", 1.1f)
    {
        ClipTrack.Scale(Badge, (0, 0.3f), (0.35f, 1.12f, Ease.InCubic), (0.6f, 1, Ease.OutBack)),
        ClipTrack.Opacity("Sheet/Art/Flash", (0, 0), (0.33f, 0), (0.36f, 0.8f), (0.7f, 0)),
        Follows("Title", 0.45f),
        Follows("Level", 0.57f),
        Follows("Description", 0.57f),
        Follows("Great", 0.69f),
    };

    /// <summary>
    /// The badge swings 40 one way while growing a little, then 60 to the other side of its place
    /// while shrinking to nothing.
    /// </summary>
    private static readonly Clip Disappear = new("Disappear", 0.57f)
    {
        ClipTrack.ShiftY(Badge, (0, 0), (0.22f, 40, Ease.OutQuad), (0.57f, -60, Ease.InCubic)),
        ClipTrack.Scale(Badge, (0, 1), (0.22f, 1.05f), (0.57f, 0, Ease.InCubic)),
    };

    [Template("Prefabs/Popups/RivalryBadge")]
    public static SceneObject Make()
    {
        var (picture, name, level, opponent) = (new Picture(), new Text(), new Chip { Font = Fonts.Subheading }, new Text { Marks = true });
        var (great, confetti, clips) = (Buttons.Primary("stats_rivalry_popup_great"), Confetti.Shower(), new ClipPlayer(Appear, Disappear));
        var headline = House.Headline("stats_rivalry_popup_title");
        (headline.Font, headline.OutlineWidth) = (Fonts.SmallNumber, 14);
        var popup = new PopupBuilder()
            .Art(
                "own/head-badge",
                460,
                new SceneObject("Badge", Box.At(123, 92, 370, 370)) { picture },
                new SceneObject("Flash") { new Panel() },
                new SceneObject("Headline", Box.At(24, 14, 568, 96)) { headline },
                new SceneObject("Confetti", Box.At(0, -60, 616, 40)) { confetti })
            .Title(name)
            .Add(new SceneObject("Level", Box.Sized(150, 48)) { level }, gap: 6)
            .Body(opponent, gap: 10)
            .Button(great, "Great")
            .Build(new RivalryBadgePopup
            {
                BadgeName = name,
                BadgeLevel = level.Text,
                BadgeOpponent = opponent,
                BadgeImage = picture,
                DismissButton = great,
                Confetti = confetti,
                Clips = clips,
            });
        popup.Add(clips);
        return popup;
    }

    /// <summary>
    /// The second key holds the piece at no size until its time; without it, it would grow from the
    /// start. With 0.45 it grows from 0.45 to 0.8 seconds.
    /// </summary>
    private static ClipTrack Follows(string piece, float at) =>
        ClipTrack.Scale("Sheet/" + piece, (0, 0), (at, 0), (at + 0.35f, 1, Ease.OutBack));
}
