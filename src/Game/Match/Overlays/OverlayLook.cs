using Engine;

namespace Game.Match.Overlays;

internal static class OverlayLook
{
    /// <summary>In front of the match's menus, behind popups.</summary>
    private const int Level = 60;

    [Template(nameof(MatchOverlayController))]
    public static SceneObject Make() => new("MatchOverlays") { new Layer { Level = Level }, new MatchOverlayController(), new RewardFlights() };
}
