using BrastelApi.Singleton;

/// <summary>Covers the screen while the player has to wait for the service.</summary>
public sealed class SpinnerCanvasScript : Singleton<SpinnerCanvasScript>
{
    /// <summary>Seconds without a connection after which the player is told, and freed.</summary>
    public const float LongestOutage = 5;

    private float outage;

    public required SceneObject Cover { get; init; }

    [Template(nameof(SpinnerCanvasScript))]
    public static SceneObject Make()
    {
        var cover = MakeCover();
        return new SceneObject("Spinner") { new Layer { Level = Levels.Spinner }, cover, new SpinnerCanvasScript { Cover = cover } };
    }

    internal static SceneObject MakeCover() => new SceneObject("Cover")
    {
        new EscapeShield(),
        new SceneObject("Dim") { new Dim() },
        new SceneObject("Disc", Box.Sized(164, 164)) { new Panel { Radius = Radii.Pill, Shadow = Shadows.Toast } },
        Spinner.Make(Box.Sized(92, 92)),
    }.Hidden();

    public void ShowSpinner() => Cover.Active = true;

    public void HideSpinner() => Cover.Active = false;

    /// <summary>A request waits for as long as the service is away. The player needn't.</summary>
    protected override void Frame()
    {
        outage = Cover.Active && !ConnectionManager.HasConnection ? outage + Clock.Current.FrameTime : 0;
        if (outage > LongestOutage)
        {
            HideSpinner();
            ConnectionManager.ShowPopup();
        }
    }
}
