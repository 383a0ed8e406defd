/*
 * Builds two overlay trees as templates: the layer with the match overlays' controller, and a
 * sky-coloured cover for PreMatchOverlay.
 */
namespace Game.Match.Overlays;

internal static class OverlayLook
{
    [Template(nameof(MatchOverlayController))]
    public static SceneObject Make() => new("MatchOverlays") { new Layer { Level = Levels.MatchOverlay }, new MatchOverlayController() };

    [Template(nameof(PreMatchOverlay))]
    public static SceneObject MakeCover()
    {
        // Sits on a child object, so hiding the cover leaves PreMatchOverlay's own object active.
        var cover = new Panel { Fill = Colours.Sky };
        return new SceneObject("PreMatchOverlay")
        {
            new Layer { Level = Levels.SceneCover },
            new SceneObject("Cover") { cover },
            new PreMatchOverlay { Cover = cover },
        };
    }
}
