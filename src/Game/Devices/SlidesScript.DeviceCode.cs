/*
 * Opens the pages of device linking, each by passing its SlideType to ShowSlideNoInit. The menu's
 * buttons lead here, and so does LinkDeviceRecoverFromEmail once its code was sent.
 */
namespace Global;

public sealed partial class SlidesScript
{
    public void ShowLinkDeviceMain() => ShowSlideNoInit(SlideType.LinkDeviceMain);

    public void ShowLinkDeviceCodeInput() => ShowSlideNoInit(SlideType.LinkDeviceCodeInput);

    public void ShowLinkDeviceRegisterEmail() => ShowSlideNoInit(SlideType.LinkDeviceRegisterEmail);

    public void ShowLinkDeviceRecoverFromEmail() => ShowSlideNoInit(SlideType.LinkDeviceRecoverFromEmail);

    public void ShowLinkDeviceCodeDisplay() => ShowSlideNoInit(SlideType.LinkDeviceCodeDisplay);
}
