/*
 * Builds the popup that explains the chests: three pictures in a row, each with a score below and
 * a tick at its corner. Scores and ticks go to the popup as arrays in the order of Chests, so one
 * index means the same chest in both.
 */
namespace Game.Popups;

internal static class ChestLook
{
    /// <summary>
    /// The position is the level. PictureOf clamps to it, so -1 gives bronze and 5 gives gold.
    /// </summary>
    private static readonly string[] Chests = ["bronze", "silver", "gold"];

    [Template("Prefabs/Popups/PvPChestExplanation")]
    public static SceneObject Make()
    {
        var button = MessageLook.Continue("popup_got_it");
        var scores = Chests.Select(_ => new Text { Font = Fonts.Chip, Colour = Colours.Text }).ToArray();
        var ticks = Chests.Select((_, i) => Tick(i)).ToArray();
        var art = new SceneObject("Art", Box.At(12, 12, 616, 216)) { new Panel { Fill = Colours.Sky, Radius = Radii.MatchCard } };
        for (var i = 0; i < Chests.Length; i++)
        {
            // Chests begin at 44, 232 and 420; the last ends at 572, which leaves 44 on the right
            // of the 616 as well. The score is wider but shares the chest's middle, 120 for the
            // first.
            art.Add(new SceneObject("Chest", Box.At(44 + 188 * i, 24, 152, 136)) { new Picture { Name = PictureOf(i) } });
            art.Add(new SceneObject("Score", Box.At(30 + 188 * i, 166, 180, 36)) { scores[i] });
            art.Add(ticks[i]);
        }

        var sheet = MessageLook.Sheet(MessageLook.Foot(button), art: art);
        return MessageLook.Popup("PvPChestExplanation", sheet, new PvPChestExplanationPopup
        {
            Message = sheet,
            YesButton = button,
            Scores = scores,
            Ticks = ticks,
        });
    }

    /// <summary>The chest of that level; the first one where there is none.</summary>
    public static string PictureOf(int level) => $"own/chest-{Chests[Math.Clamp(level, 0, Chests.Length - 1)]}-closed";

    /// <summary>
    /// Lies over the chest's upper right corner: the first covers 150 to 206, and its chest ends at
    /// 196.
    /// </summary>
    private static SceneObject Tick(int place) => new("Tick", Box.At(150 + 188 * place, 16, 56, 56))
    {
        new Panel { Fill = Colours.DarkBlue, Radius = Radii.Pill },
        new SceneObject("Sign", Box.Sized(34, 34)) { new Picture { Name = "signs/check-bold", Tint = SkiaSharp.SKColors.White } },
    };
}
