/// <summary>Opens the settings, and lies flat on their page.</summary>
public sealed class SettingsButton : SceneComponent
{
    public required Button Button { get; init; }

    public void SettingsClick() => SlidesScript.getInstance().ShowSettings();

    protected override void Wake()
    {
        var pages = SlidesScript.getInstance();
        // One handler does for loading and unloading, since it ignores the slide it is told of and
        // asks which is current: on Settings the shadow goes, otherwise it returns.
        var follow = WhileAlive<SlideType>(_ => Button.Shadow = pages.CurrentSlideType == SlideType.Settings ? null : Shadows.Toast);
        Button.Clicked += SettingsClick;
        pages.SlideLoaded += follow;
        pages.SlideUnloaded += follow;
    }
}
