/*
 * Saves the typed address through UpdateEmail: straight away if the account has none, and after a
 * yes to Warn if another would be replaced. The address it already has leads to an error popup and
 * no request.
 */
using BrastelApi;
using Game.Devices;
using MorlenConnector;

/// <summary>Gives the account an address, to which a code can be sent later.</summary>
public sealed class LinkDeviceRegisterEmail : LinkDeviceEmailForm
{
    protected override void Send(string text)
    {
        // The form hands over trimmed text, so the stored address is trimmed as well before the
        // two are compared, letter case included.
        var current = User.CorePlayerData.GetEmail()?.Trim();
        if (current == text)
        {
            Popups.ShowError("syncing_already_registered");
        }
        else if (string.IsNullOrEmpty(current))
        {
            UpdateEmail(text);
        }
        else
        {
            Warn(Texts.Get("syncing_update_email", current, text), () => UpdateEmail(text));
        }
    }

    private static void EmailUpdated(CorePlayerData player) =>
        Popups.ShowGenericPopup(Texts.Get("syncing_email_success"), Texts.Get("syncing_success"), showError: false);

    /// <summary>
    /// Only the server's answer that the address is taken has a message of its own; every other
    /// error shows the general one.
    /// </summary>
    private static void EmailUpdateFailed(Exception error) => Popups.ShowError(
        error is BrastelRequestException { Error: ServerError { ServerMessage: ServerError.EMAIL_ALREADY_REGISTERED } }
            ? "syncing_email_in_use"
            : "syncing_email_failed");

    private void UpdateEmail(string email) => Ask(User.RequestUpdateUser(new() { ["email"] = email }), EmailUpdated, EmailUpdateFailed);
}
