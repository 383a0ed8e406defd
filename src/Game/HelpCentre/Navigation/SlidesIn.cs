namespace KovCenterTool;

/// <summary>Its object comes in from the side whenever it is shown, as a page does.</summary>
public sealed class SlidesIn : SceneComponent
{
    private const float Way = 750;

    private readonly Glide aside;

    public SlidesIn() => aside = new Glide(this, by => Box.Shift = new Vector2(by, 0));

    /// <summary>1 for the right, -1 for the left, 0 where it is simply there.</summary>
    public int From { get; set; } = 1;

    protected override void Enable()
    {
        aside.Jump(From * Way);
        aside.To(0, Motion.Page, Ease.OutQuart);
    }
}
