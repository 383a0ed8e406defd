/*
 * Leads the player through the tracking question and reports the answer. TryOpen checks whether to
 * ask, and Open then goes one of three ways by the stored popup type. OnlyNative requests
 * permission without opening this view, Plate opens and requests at once, and CustomPopup opens
 * and waits for its button. The last two end in AskAndClose, which reports through ProcessResult
 * and then closes.
 */
namespace KovCenterTool;

/// <summary>Explains the system's question about tracking: before it, around it, or not at all.</summary>
public sealed class TrackingWrapper : AbstractViewWrapper, ITakesEscape
{
    /// <summary>
    /// Holds the callback until the answer comes; another Open before then replaces it.
    /// </summary>
    private AuthorizationEvent? answered;

    public required PrivacyManager PrivacyManager { get; init; }

    public required OverlayBackground Overlay { get; init; }

    public required TrackingPopupContainer Popup { get; init; }

    public required TrackingPlateContainer Plate { get; init; }

    public bool ShouldBePresented() => PrivacyManager.ShouldPresentTracking();

    public bool HasConsented() => PrivacyManager.HasConsented();

    public bool GetAdNetworkAdvertiserTrackingEnabledFlag() => HasConsented();

    public void RequestTrackingPermission(AuthorizationEvent? callback) => PrivacyManager.RequestTrackingPermission(callback);

    /// <summary>False when there is nothing to ask; the callback then hears how things stand.</summary>
    public bool TryOpen(Language language, AuthorizationEvent? callback)
    {
        if (!ShouldBePresented())
        {
            callback?.Invoke(PrivacyManager.GetTrackingStatus());
            return false;
        }

        Open(language, callback);
        return true;
    }

    /// <summary>
    /// Doesn't check whether asking is due; TryOpen does that first.
    /// </summary>
    public void Open(Language language, AuthorizationEvent? callback)
    {
        answered = callback;
        // Both start hidden, so that only the one chosen below can show.
        Popup.Object.Active = Plate.Object.Active = false;
        if (PrivacyManager.IdfaPopupType == IdfaPopupType.OnlyNative)
        {
            RequestTrackingPermission(ProcessResult);
            return;
        }

        var isPlate = PrivacyManager.IdfaPopupType == IdfaPopupType.Plate;
        // With one argument this is the override below, which opens the base view and reports it.
        Open(language);
        KovCenter.TrackCustomEvent(isPlate ? "IdfaGamePlateShow" : "IdfaGameShow");
        (isPlate ? Plate.Object : Popup.Object).Active = true;
        if (isPlate)
        {
            // The plate has no button of its own, so the request follows as soon as it is visible
            // and can frame the question.
            AskAndClose();
        }
    }

    public override void Open(Language language)
    {
        base.Open(language);
        KovCenter.Report("tracking_view");
    }

    public bool Escaped() => true;

    protected override void Wake()
    {
        Popup.OnApproved += AskAndClose;
        // Settings can arrive while the view is open, so its texts and colours are filled in
        // again.
        PrivacyManager.OnServerSettingsReceived += WhileAlive(UpdateUi);
    }

    protected override void Enable() => UpdateUi();

    private void UpdateUi()
    {
        var config = PrivacyManager.IdfaOptInRemoteConfig;
        Overlay.Color = config.overlay.GetColor();
        Plate.UpdateUi(config, Language);
        Popup.UpdateUi(config, Language);
    }

    /// <summary>
    /// The callback hears the answer before the view is hidden and closed.
    /// </summary>
    private void AskAndClose() => RequestTrackingPermission(status =>
    {
        ProcessResult(status);
        Popup.Object.Active = Plate.Object.Active = false;
        Close();
    });

    private void ProcessResult(AuthorizationStatus status)
    {
        // Sent when the answer arrives, not when the question appears.
        KovCenter.TrackCustomEvent("IdfaNativeShow");
        // A number outside the enum sends no second event. Authorized gives "IdfaNativeAccept",
        // Denied "IdfaNativeDeny", and Restricted "IdfaNativeRestricted".
        if (Enum.IsDefined(status))
        {
            KovCenter.TrackCustomEvent("IdfaNative" + status switch
            {
                AuthorizationStatus.Authorized => "Accept",
                AuthorizationStatus.Denied => "Deny",
                _ => status.ToString(),
            });
        }

        answered?.Invoke(status);
    }
}
