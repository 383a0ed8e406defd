namespace Game.Widgets;

/// <summary>One dot of a <see cref="PaginationContainer"/>.</summary>
public sealed class PaginationDot : SceneComponent
{
    private static readonly Clip Activate = new("PaginationDot_Activate", 0.25f)
    {
        ClipTrack.Opacity("Active", (0, 0), (0.15f, 1)),
        ClipTrack.Scale("", (0, 1), (0.25f, 1.25f, Ease.OutBack)),
    };

    private static readonly Clip Deactivate = new("PaginationDot_Deactivate", 0.2f)
    {
        ClipTrack.Opacity("Active", (0, 1), (0.2f, 0)),
        ClipTrack.Scale("", (0, 1.25f), (0.2f, 1, Ease.OutQuad)),
    };

    public required ClipPlayer Anim { get; init; }

    public static SceneObject Make()
    {
        var player = new ClipPlayer(Activate, Deactivate);
        return new SceneObject("Dot", Box.Sized(16, 16))
        {
            new Panel { Fill = Colours.SwitchOff, Radius = Radii.Pill },
            new SceneObject("Active") { new Panel { Fill = Colours.DarkBlue, Radius = Radii.Pill } },
            player,
            new PaginationDot { Anim = player },
        };
    }

    public void SwitchToActiveState() => Anim.Play(Activate.Name);

    public void SwitchToGreyedState() => Anim.Play(Deactivate.Name);
}
