using BrastelApi.Singleton;

/// <summary>Covers the screen while the player has to wait for the service.</summary>
public sealed class SpinnerCanvasScript : Singleton<SpinnerCanvasScript>
{
    public required SceneObject Cover { get; init; }

    [Template(nameof(SpinnerCanvasScript))]
    public static SceneObject Make()
    {
        var cover = new SceneObject("Cover")
        {
            new SceneObject("Dim") { new Dim() },
            new SceneObject("Disc", Box.Sized(164, 164)) { new Panel { Radius = Radii.Pill, Shadow = Shadows.Toast } },
            Spinner.Make(Box.Sized(92, 92)),
        };
        cover.Active = false;
        return new SceneObject("Spinner") { new Layer { Level = Levels.Spinner }, cover, new SpinnerCanvasScript { Cover = cover } };
    }

    public void ShowSpinner() => Cover.Active = true;

    public void HideSpinner() => Cover.Active = false;
}
