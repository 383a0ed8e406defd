/*
 * Shows the request to accept the terms and passes the player's consent on to the PrivacyManager
 * and to whoever opened it. The texts are drawn on enabling and by UpdateUi. Accept is the one
 * path here that closes the view.
 */
namespace KovCenterTool;

/// <summary>Asks the player to accept the terms. Nothing else closes it.</summary>
public sealed class TermsWrapper : AbstractViewWrapper
{
    /// <summary>
    /// Called with true on acceptance. There is no call with false, so a caller must not wait for a
    /// refusal.
    /// </summary>
    private Action<bool>? accepted;

    /// <summary>
    /// Handlers are kept by the PrivacyManager and not here, so they have to be removed again even
    /// if this view goes away.
    /// </summary>
    public event Action OnNeedsAccepting
    {
        add => PrivacyManager.OnTermsOfServiceNeedsAccepting += value;
        remove => PrivacyManager.OnTermsOfServiceNeedsAccepting -= value;
    }

    public required PrivacyManager PrivacyManager { get; init; }

    public required TitleElement Title { get; init; }

    public required TextElement Description { get; init; }

    public required ButtonElement OpenTermsButton { get; init; }

    public required ButtonElement AcceptButton { get; init; }

    /// <summary>The account that was here is gone, which is told along with the terms for the next one.</summary>
    public bool FollowsRemoval { get; set; }

    public bool HasBeenAccepted => PrivacyManager.HasAcceptedTermsOfService;

    public void Open(Language language, Action<bool>? onAccepted)
    {
        Open(language);
        accepted = onAccepted;
    }

    public void UpdateUi()
    {
        Title.Localise("terms_title");
        // The news gets a line of its own above the question. FollowsRemoval has to be set before
        // the drawing, or UpdateUi called after it.
        var news = FollowsRemoval ? Localisation.GetString("account_removed") + "\n" : "";
        Description.Text = news + Localisation.GetString("terms_description_a");
        OpenTermsButton.Localise("terms_of_service");
        AcceptButton.Localise("ok");
    }

    protected override void Wake()
    {
        OpenTermsButton.OnClick += OpenTermsPage;
        AcceptButton.OnClick += Accept;
    }

    protected override void Enable() => UpdateUi();

    /// <summary>Where no browser opens, the player gets the address.</summary>
    private void OpenTermsPage()
    {
        KovCenter.Report("terms_browser_page_from_popup");
        var address = KovCenterSettings.TermsPageUrl;
        if (!Links.Current.Open(address))
        {
            Clipboard.Current.Text = address;
            Description.Text = string.Format(Localisation.GetString("terms_address"), address);
        }
    }

    private void Accept()
    {
        // Cleared so that a later drawing no longer tells of the removed account.
        FollowsRemoval = false;
        PrivacyManager.AcceptTermsOfService();
        accepted?.Invoke(true);
        Close();
    }
}
