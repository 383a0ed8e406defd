namespace Default;

/// <summary>The way to the home screen's header, for what flies to it or lifts it above itself.</summary>
public sealed class MainCanvasScript : SceneComponent
{
    /// <summary>Null outside the home screen.</summary>
    public static MainCanvasScript? Instance => InScene<MainCanvasScript>.Instance;

    public required HeaderContainerScript Header { get; init; }

    protected override void Wake() => InScene<MainCanvasScript>.Instance = this;
}
