/*
 * Builds a dot from a grey panel with an amber one over it, and switches it by two clips that fade
 * the amber one and change the dot's width. The clips are shared, but each dot has its own player,
 * which is both a component of its object and its Anim.
 */
namespace Game.Widgets;

/// <summary>One dot of a <see cref="PaginationContainer"/>. That of the current page is a gold pill.</summary>
public sealed class PaginationDot : SceneComponent
{
    private const float Side = 12;
    private const float Long = 34;

    /// <summary>
    /// The amber is full at 0.15 while the width goes on to 0.25, passing 34 briefly because of
    /// OutBack.
    /// </summary>
    private static readonly Clip Activate = new("PaginationDot_Activate", 0.25f)
    {
        ClipTrack.Opacity("Active", (0, 0), (0.15f, 1)),
        Length((0, Side), (0.25f, Long, Ease.OutBack)),
    };

    private static readonly Clip Deactivate = new("PaginationDot_Deactivate", 0.2f)
    {
        ClipTrack.Opacity("Active", (0, 1), (0.2f, 0)),
        Length((0, Long), (0.2f, Side, Ease.OutQuad)),
    };

    public required ClipPlayer Anim { get; init; }

    public static SceneObject Make()
    {
        var player = new ClipPlayer(Activate, Deactivate);
        return new SceneObject("Dot", Box.Sized(Side, Side))
        {
            new Panel { Fill = Colours.SwitchOff, Radius = Radii.Pill },
            new SceneObject("Active") { new Panel { Fill = Colours.Amber, Radius = Radii.Pill } },
            player,
            new PaginationDot { Anim = player },
        };
    }

    public void SwitchToActiveState() => Anim.Play(Activate.Name);

    /// <summary>One that was grey stays so.</summary>
    public void SwitchToGreyedState() => Anim.Play(Deactivate.Name, from: Box.Width > Side ? 0 : Deactivate.Length);

    private static ClipTrack Length(params ClipKey[] keys) => ClipTrack.Of("Length", "", (dot, length) => dot.Box.Width = length, keys);
}
