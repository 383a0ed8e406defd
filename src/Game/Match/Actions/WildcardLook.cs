/*
 * Builds the wildcard confirmation as a tree of scene objects under a template name. The parts
 * that the sheet's logic needs are made first, because the same instances must go both into the
 * tree, where they are drawn, and into the WildcardConfirmation that drives them.
 */
using Game.Match.Menu;
using MatchMain;

namespace Game.Match.Actions;

internal static class WildcardLook
{
    [Template("Match/WildcardConfirmation")]
    public static SceneObject Make()
    {
        var header = new Text { Font = Fonts.Answer, Wraps = true, LineHeight = 1.15f };
        var use = Buttons.Primary("match_wildcard_use");
        var cancel = new Button { Kind = ButtonKind.Quiet };
        // Only a starting text: UpdateButtons replaces the key once it knows whether a wildcard
        // may be used.
        cancel.Text.Key = "popup_maybe_later";
        var paper = new PopupFrame();
        var ground = new Dim();
        var tile = new SceneObject("Tile", Box.Sized(180, 180, 0, 6)) { new LetterTile { Style = TileStyle.Wildcard, TakesHits = false } };
        tile.Box.Angle = 4;
        var art = MenuLook.SkyArt(260);
        art.Add(tile);
        // Places inside the paper count on its width of 640: cancel spans 36 to 310 and use 330 to
        // 604, which leaves 36 at either edge and 20 between them.
        return new SceneObject("WildcardConfirmation")
        {
            new Layer { Level = Levels.MatchMenu },
            ground,
            new SceneObject("Paper", Box.Sized(640, 648, 0, 19))
            {
                paper,
                art,
                new SceneObject("Header", Box.At(40, 288, 560, 100)) { header },
                new SceneObject("Help", Box.At(40, 398, 560, 76)) { new Text { Key = "tip_wildcard_words", Wraps = true } },
                new SceneObject("Cancel", Box.At(36, 500, 274, 104)) { cancel },
                new SceneObject("Use", Box.At(330, 500, 274, 104)) { use },
            },
            new WildcardConfirmation { Paper = paper, Ground = ground, Header = header, UseButton = use, CancelButton = cancel },
        };
    }
}
