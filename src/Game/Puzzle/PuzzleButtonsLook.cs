/*
 * Builds the row of buttons below the tray and hands its parts to one GTWMainCanvasScript, which
 * decides what is shown. The hint buttons overlap on purpose: the wide free hint gives way to the
 * video and gem hints, which never show beside it.
 */
using GuessTheWord;
using static Game.Match.Actions.ActionBarLook;

namespace Game.Puzzle;

internal static class PuzzleButtonsLook
{
    public static GTWMainCanvasScript Make()
    {
        var (hint, video, gems, shuffle) = (Plain(), Plain(), Paid(), Plain());
        var dots = new SceneObject("Dots", Above(236, 46, 36))
        {
            new Row { Along = Place.Middle, Spacing = 8 },
            House.Picture("objects/light-bulb", Box.Sized(46, 46)),
        };
        var icon = House.Picture("signs/shuffle-bold", Above(42, 42, 36));
        // The same component goes into the scene below and to the main script, which shows or
        // hides it through its object.
        var forVideo = new GTWDualSwapHintButton { Button = video };
        var row = new SceneObject("Buttons")
        {
            new SceneObject("Hint", At(96, 272)) { hint, dots, Word("match_hint", out _) },
            new SceneObject("VideoHint", At(24, 225))
            {
                video,
                House.Picture(Buttons.VideoSign, Above(46, 46, 36)),
                Word("match_free_hint", out _),
                forVideo,
            },
            new SceneObject("GemHint", At(263, 224)) { gems, Price(out var price, SKColors.White), Word("match_hint", out var paidLabel) },
            new SceneObject("ShuffleClear", ShuffleClearPlace(false)) { shuffle, icon, Word("match_shuffle", out var label) },
        };
        paidLabel.Colour = SKColors.White;
        row.Add(new GTWMainCanvasScript
        {
            HintButton = hint,
            HintDots = dots,
            GemHintButton = gems,
            HintPrice = price,
            VideoHint = forVideo,
            ShuffleClearButton = shuffle,
            ShuffleClearIcon = icon.Get<Picture>()!,
            ShuffleClearLabel = label,
        });
        return row.Get<GTWMainCanvasScript>()!;
    }

    /// <summary>
    /// Both layouts leave gaps of 14. Two buttons: 96 + 272 + 14 = 382. Three: 24 + 225 + 14 = 263,
    /// then 263 + 224 + 14 = 501.
    /// </summary>
    public static Box ShuffleClearPlace(bool isBesideTwo) => isBesideTwo ? At(501, 225) : At(382, 272);

    /// <summary>
    /// Each button shares this top and height, so only the x and the width tell them apart.
    /// </summary>
    private static Box At(float x, float width) => Box.At(x, 1178, width, 104);
}
