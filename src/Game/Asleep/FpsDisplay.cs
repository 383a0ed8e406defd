namespace KovCenterTool;

/// <summary>Shows how many steps the game makes in a second of real time.</summary>
public sealed class FpsDisplay : SceneComponent
{
    private double since;
    private int frames;

    public required Text Label { get; init; }

    public float UpdateInterval { get; init; } = 0.5f;

    protected override void Start() => since = Clock.Current.RealTime;

    protected override void Frame()
    {
        frames++;
        if (Clock.Current.RealTime - since is var passed && passed >= UpdateInterval)
        {
            Label.Content = (frames / passed).ToString("F1", Texts.Current.Culture);
            (since, frames) = (since + passed, 0);
        }
    }
}
