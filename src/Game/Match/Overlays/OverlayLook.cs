using Engine;
using Game.Look;

namespace Game.Match.Overlays;

internal static class OverlayLook
{
    /// <summary>In front of the match's menus, behind popups.</summary>
    private const int Level = 60;
    private const int CoverLevel = 90;

    [Template(nameof(MatchOverlayController))]
    public static SceneObject Make() => new("MatchOverlays") { new Layer { Level = Level }, new MatchOverlayController(), new RewardFlights() };

    [Template(nameof(PreMatchOverlay))]
    public static SceneObject MakeCover()
    {
        var cover = new Panel { Fill = Colours.Sky };
        return new SceneObject("PreMatchOverlay")
        {
            new Layer { Level = CoverLevel },
            new SceneObject("Cover") { cover },
            new PreMatchOverlay { Cover = cover },
        };
    }
}
