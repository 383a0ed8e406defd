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

    /// <summary>Pages slide over it and bring a ground of their own: dark at once, it would flash up before them.</summary>
    protected override void Enable()
    {
        Object.Opacity = 0;
        Object.FadeTo(1, Motion.Dim);
    }

    protected override void Start() => Object.Get<Panel>()?.Fill = Color;
}
