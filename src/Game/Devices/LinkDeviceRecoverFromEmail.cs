/*
 * Sends the address to the service and, once that has succeeded, tells of the sent code in a
 * popup; dismissing this popup opens the page for typing the code.
 */
using Game.Devices;

/// <summary>Has a code sent to an account's address.</summary>
public sealed class LinkDeviceRecoverFromEmail : LinkDeviceEmailForm
{
    private bool awaitsPopup;

    protected override void Wake() => Popups.OnPopupDismissed += WhileAlive<PopupTypes>(ShowLinkDeviceInputCode);

    protected override void Send(string text) =>
        Ask(User.RecoverUserWithEmailAndAccountToken(text), _ => EmailRecovered(text), _ => Popups.ShowError("syncing_no_progress"));

    private void EmailRecovered(string email)
    {
        awaitsPopup = true;
        Popups.ShowGenericPopup(Texts.Get("syncing_code_sent", email));
    }

    private void ShowLinkDeviceInputCode(PopupTypes dismissed)
    {
        // Other popups, such as the error, can be dismissed here too, so the flag picks out the
        // one about the sent code.
        if (awaitsPopup)
        {
            awaitsPopup = false;
            SlidesScript.getInstance().ShowLinkDeviceCodeInput();
        }
    }
}
