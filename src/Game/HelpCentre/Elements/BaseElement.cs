namespace KovCenterTool;

/// <summary>A piece of a help screen, which takes its colours and type from the theme when it is first shown.</summary>
public abstract class BaseElement : SceneComponent
{
    /// <summary>Off where the look, or a remote setting, has chosen them.</summary>
    public bool AutoApplyTheme { get; init; } = true;

    public Panel? Background { get; init; }

    public virtual SKColor BackgroundColor { set => Background?.Fill = value; }

    protected static KovCenterTheme Theme => KovCenterSettings.Theme;

    public void Init()
    {
        if (AutoApplyTheme)
        {
            ApplyTheme();
        }
    }

    public abstract void ApplyTheme();

    public virtual void Show() => Object.Active = true;

    public virtual void Hide() => Object.Active = false;

    protected virtual void OnStart() { }

    protected sealed override void Start()
    {
        OnStart();
        Init();
    }
}

public sealed class SpaceElement : BaseElement
{
    public override void ApplyTheme() => BackgroundColor = Theme.GenericElementBackgroundColor;
}
