/*
 * Opens the privacy, licence and tracking screens and leads them to a given state. The removal
 * samples form a chain, Removal, Question, Pending, each adding one tap to the one before. Copy
 * and CopyReady share their taps in the same way.
 */
using KovCenterTool;

namespace Game.HelpCentre;

internal static class PrivacySamples
{
    [Sample("Privacy")]
    public static void Controls() => KovCenter.DataManagement.Open(QVKovCenter.PlayerLanguage);

    [Sample("PrivacyCopy")]
    public static void Copy(Player robin)
    {
        Controls();
        robin.Tap("RequestData");
    }

    [Sample("PrivacyCopyReady")]
    public static void CopyReady(Player robin)
    {
        // The request is made before the screen is opened, so that Copy's tap meets one already
        // made. The answer is ignored.
        KovCenter.Instance!.PrivacyManager.RequestDataDump("robin@example.org", _ => { });
        Copy(robin);
    }

    [Sample("PrivacyRemoval")]
    public static void Removal(Player robin)
    {
        Controls();
        robin.Tap("RemoveData");
        robin.Tap("TellMe");
        // The path names the parent too, which picks the field inside RemoveDataView.
        robin.Tap("RemoveDataView/Email");
        robin.Type("robin@example.org");
    }

    [Sample("PrivacyRemovalQuestion")]
    public static void Question(Player robin)
    {
        Removal(robin);
        robin.Tap("RemoveDataView/Remove");
    }

    [Sample("PrivacyRemovalPending")]
    public static void Pending(Player robin)
    {
        Question(robin);
        robin.Tap("ConfirmRemoval");
    }

    [Sample("Licences")]
    public static void Licences() => KovCenter.Licenses.Open(QVKovCenter.PlayerLanguage);

    [Sample("TrackingConsent", Scene = SceneNames.Home)]
    public static void Tracking() => new TrackingPrompt().RequestTrackingPermission(null);

    [Sample("TrackingPlate")]
    public static void Plate()
    {
        KovCenter.Tracking.Open(QVKovCenter.PlayerLanguage);
        // Open comes first, as Popup is reached through it; the popup is then made inactive before
        // the prompt is requested.
        KovCenter.Tracking.Popup.Object.Active = false;
        new TrackingPrompt().RequestTrackingPermission(null);
    }
}
