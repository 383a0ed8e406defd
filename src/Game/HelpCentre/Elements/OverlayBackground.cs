namespace KovCenterTool;

/// <summary>Colours the panel of its object, behind the help centre's screens.</summary>
public sealed class OverlayBackground : SceneComponent
{
    private SKColor? own;

    /// <summary>The theme's, until one is set.</summary>
    public SKColor Color
    {
        get => own ?? KovCenterSettings.Theme.OverlayBackgroundColor;
        set
        {
            own = value;
            Start();
        }
    }

    protected override void Start() => Object.Get<Panel>()?.Fill = Color;
}
