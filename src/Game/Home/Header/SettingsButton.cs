/// <summary>Opens the settings, and lies flat on their page.</summary>
public sealed class SettingsButton : SceneComponent
{
    public required Button Button { get; init; }

    [Awaits(Feature.Startup, "SlidesScript.ShowSettings, without asking for the template")]
    public void SettingsClick()
    {
        if (Templates.Has(SlidesScript.SLIDE_RES_DIR + SlideType.Settings))
        {
            SlidesScript.getInstance().ShowSlideNoInit(SlideType.Settings);
        }
    }

    protected override void Wake()
    {
        var pages = SlidesScript.getInstance();
        var follow = WhileAlive<SlideType>(_ => Button.Shadow = pages.CurrentSlideType == SlideType.Settings ? null : Shadows.Toast);
        Button.Clicked += SettingsClick;
        pages.SlideLoaded += follow;
        pages.SlideUnloaded += follow;
    }
}
