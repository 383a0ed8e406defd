/// <summary>Lets a button lead to the road.</summary>
public sealed class ProgressionRoadButton : SceneComponent
{
    public required Clickable Button { get; init; }

    protected override void Start()
    {
        Button.ForgetListeners();
        Button.Clicked += () => SlidesScript.getInstance().ShowProgressionRoad();
    }
}
