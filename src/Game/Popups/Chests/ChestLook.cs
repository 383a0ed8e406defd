/*
 * Builds the popup that explains the day's chests and names each chest's picture. Make lays out
 * the chests in columns 188 apart and hands the very texts and ticks it placed to
 * PvPChestExplanationPopup, whose Init fills them by index.
 */
namespace Game.Popups;

internal static class ChestLook
{
    /// <summary>
    /// The place in this list is the chest's level. PictureOf clamps to it: -1 gives bronze, 5
    /// gives gold.
    /// </summary>
    private static readonly string[] Chests = ["bronze", "silver", "gold"];

    [Template("Prefabs/Popups/PvPChestExplanation")]
    public static SceneObject Make()
    {
        var (description, ok) = (new Text(), Buttons.Primary("popup_got_it"));
        var reset = new CountdownChip(TimeBy.Local, "daily_chest_popup_reset");
        // Made into an array at once: a lazy Select would create new texts at each pass, and the
        // popup would fill others than those in the scene.
        var scores = Chests.Select(_ => new Text { Font = Fonts.Chip }).ToArray();
        var ticks = Chests.Select((_, i) => House.Tick(Box.At(150 + 188 * i, 16, 56, 56))).ToArray();
        return new PopupBuilder()
            .Art(new Panel { Fill = Colours.Sky }, 216,
            [
                .. Chests.Select((_, i) => House.Picture(PictureOf(i), Box.At(44 + 188 * i, 24, 152, 136))),
                .. scores.Select((score, i) => new SceneObject("Score", Box.At(30 + 188 * i, 166, 180, 36)) { score }),
                .. ticks,
            ])
            .Title("daily_chest_popup_title")
            .Body(description)
            .Add(new SceneObject("Reset", Box.Sized(0, 44)) { reset })
            .Button(ok)
            .Build(new PvPChestExplanationPopup
            {
                YesButton = ok,
                Description = description,
                Reset = reset.Countdown,
                Scores = scores,
                Ticks = ticks,
            });
    }

    /// <summary>The chest of that level; the first one where there is none.</summary>
    public static string PictureOf(int level) => $"own/chest-{Chests[Math.Clamp(level, 0, Chests.Length - 1)]}-closed";
}
