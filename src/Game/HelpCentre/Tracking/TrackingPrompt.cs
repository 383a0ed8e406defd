/*
 * Puts the tracking question in a prompt of the game's own and keeps the answer in the
 * preferences. A request either reports a stored answer at once, or returns with the prompt open
 * and calls back when a button is pressed.
 */
namespace KovCenterTool;

/// <summary>Asks once, as a phone's system does, and remembers the answer on this machine.</summary>
public sealed class TrackingPrompt : ITrackingUtils
{
    private const string Key = "TrackingAuthorization";

    public AuthorizationStatus GetStatus() => (AuthorizationStatus)Preferences.Current.Get(Key, (int)AuthorizationStatus.NotDetermined);

    public void RequestTrackingPermission(AuthorizationEvent? callback)
    {
        if (GetStatus() != AuthorizationStatus.NotDetermined)
        {
            callback?.Invoke(GetStatus());
            return;
        }

        // Only English can have its question overridden; null leaves TrackingLook.Prompt with its
        // usual text.
        var english = Localisation.GetCurrentLanguage() == Language.EN_US ? KovCenterSettings.OverrideAttIosMessageEnglish : null;
        var (deny, allow) = (Buttons.Quiet(), Buttons.Quiet());
        (deny.Label, allow.Label) = (Localisation.GetNativeString("deny"), Localisation.GetNativeString("allow"));
        var prompt = TrackingLook.Prompt(english, deny, allow);
        Stage.Current.Scenes.Keep(prompt);
        deny.Clicked += () => Answer(AuthorizationStatus.Denied);
        allow.Clicked += () => Answer(AuthorizationStatus.Authorized);

        // The answer is stored before the callback runs, so a callback that asks for the status
        // already gets the new one.
        void Answer(AuthorizationStatus status)
        {
            prompt.Destroy();
            Preferences.Current.Set(Key, (int)status);
            callback?.Invoke(status);
        }
    }
}
