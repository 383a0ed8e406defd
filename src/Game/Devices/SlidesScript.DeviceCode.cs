namespace Global;

public sealed partial class SlidesScript
{
    public void ShowLinkDeviceCodeDisplay() => ShowSlideNoInit(SlideType.LinkDeviceCodeDisplay);
}
