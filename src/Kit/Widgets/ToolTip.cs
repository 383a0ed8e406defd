/// <summary>A bubble that a button opens, and the next click anywhere closes.</summary>
public class ToolTip : SceneComponent
{
    // The release that opened it shall not close it.
    private const float GuardSeconds = 0.05f;

    private float guard = GuardSeconds;
    private bool isShowing;

    public Clickable? Button { get; init; }

    public required SceneObject Tooltip { get; init; }

    public void ShowToolTip() => Show(true);

    public void HideToolTip() => Show(false);

    protected override void Enable() => Button?.Clicked += ShowToolTip;

    /// <summary>No click could close the bubble then.</summary>
    protected override void Disable()
    {
        Button?.Clicked -= ShowToolTip;
        if (isShowing)
        {
            Tooltip.Active = isShowing = false;
        }
    }

    protected override void Frame()
    {
        guard = Math.Max(0, guard - Clock.Current.FrameTime);
        if (isShowing && Stage.Input.ReleasedNow)
        {
            HideToolTip();
        }
    }

    private void Show(bool shown)
    {
        if (Tooltip.ActiveInScene != shown && guard <= 0)
        {
            guard = GuardSeconds;
            Tooltip.Active = isShowing = shown;
        }
    }
}
