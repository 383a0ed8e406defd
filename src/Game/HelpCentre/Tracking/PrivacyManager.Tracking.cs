/*
 * Decides whether the player is asked about tracking, and mirrors the remote switches into the
 * preferences. UpdateIdfaOptInSetting keeps the whole document in memory for its texts and colours
 * and stores the switches one by one. The properties read those stored values, so they answer from
 * the last settings received even before new ones arrive. ShouldPresentTracking joins them with
 * the player's state and the status from trackingUtils, which also takes the requests for
 * permission.
 */
using System.Text.Json;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>Whether the player is to be asked about tracking. What the settings said last is kept on this machine.</summary>
public sealed partial class PrivacyManager
{
    private const string OnlyEnableForNewUsersKey = IdfaOptInConfig.Key + "_OnlyEnableForNewUsers";
    private const string OnlyOpenNativePopupKey = IdfaOptInConfig.Key + "_OnlyOpenNativePopup";
    private const string PopupTypeKey = IdfaOptInConfig.Key + "_IdfaPopupType";
    private const string AdNetworkIdfaBypassEnabledKey = IdfaOptInConfig.Key + "_FanIdfaBypassEnabled";
    private const string AdNetworkIdfaBypassMaxIosVersionKey = IdfaOptInConfig.Key + "_FanIdfaBypassMaxIosVersion";
    private const string AttemptedKey = "AttemptedTrackingPresentation";

    /// <summary>
    /// While the stub is in place the status is Authorized, so ShouldPresentTracking gives false.
    /// </summary>
    private ITrackingUtils trackingUtils = new TrackingUtilsStub();

    /// <summary>
    /// Not restored from the preferences: until settings arrive, texts and colours are the
    /// defaults, whatever the stored switches say.
    /// </summary>
    public IdfaOptInConfig IdfaOptInRemoteConfig { get; private set; } = new();

    public bool HasIdfaOptInPopupEnabled => IsSet(IdfaOptInConfig.Key);

    public bool IdfaOnlyEnableForNewUsers => IsSet(OnlyEnableForNewUsersKey, otherwise: true);

    public bool IdfaOnlyOpenNativePopup => IsSet(OnlyOpenNativePopupKey);

    public IdfaPopupType IdfaPopupType => (IdfaPopupType)Preferences.Current.Get(PopupTypeKey, 0);

    public bool AdNetworkIdfaBypassEnabled => IsSet(AdNetworkIdfaBypassEnabledKey);

    /// <summary>
    /// The stored text has been through the parser once already, as UpdateIdfaOptInSetting writes
    /// the parsed form.
    /// </summary>
    public Version AdNetworkIdfaBypassMaxIosVersion => new VersionConfig(
        Preferences.Current.Get(AdNetworkIdfaBypassMaxIosVersionKey, AdNetworkIdfaBypassConfig.DefaultMaxIosVersion)).GetVersion();

    public bool HasAttemptedTrackingPresentation { get => IsSet(AttemptedKey); set => Store(AttemptedKey, value); }

    /// <summary>
    /// All four must hold. The first shuts out older players only while the switch for new users is
    /// on, and the last ends the asking once an answer exists.
    /// </summary>
    public bool ShouldPresentTracking() =>
        (!IdfaOnlyEnableForNewUsers || IsNewUser)
        && HasIdfaOptInPopupEnabled
        && HasAcceptedTermsOfService
        && GetTrackingStatus() == AuthorizationStatus.NotDetermined;

    public AuthorizationStatus GetTrackingStatus() => trackingUtils.GetStatus();

    public bool HasConsented() => GetTrackingStatus() == AuthorizationStatus.Authorized;

    public void RequestTrackingPermission(AuthorizationEvent? callback) => trackingUtils.RequestTrackingPermission(callback);

    private void UpdateIdfaOptInSetting(Settings settings)
    {
        if (settings.GetProperty(IdfaOptInConfig.Key) is not { } setting)
        {
            KovLogger.LogError($"Could not find a '{IdfaOptInConfig.Key}' setting. Make sure you have it in the service's settings.", this);
            return;
        }

        try
        {
            // An entry that reads as null gives the defaults, whose enabled is false, so asking is
            // switched off.
            var config = IdfaOptInRemoteConfig = setting.GetValue<IdfaOptInConfig>() ?? new();
            Store(OnlyEnableForNewUsersKey, config.onlyEnableForNewUsers);
            Store(OnlyOpenNativePopupKey, config.onlyOpenNativePopup);
            Store(IdfaOptInConfig.Key, config.enabled);
            Preferences.Current.Set(PopupTypeKey, (int)config.GetPopupType());
            Store(AdNetworkIdfaBypassEnabledKey, config.fanIdfaBypass.enabled);
            // ToString parses the version and throws on bad text. As this comes last, the five
            // values above are then already stored and only the earlier version stays. "14.4 beta"
            // is stored as "14.4".
            Preferences.Current.Set(AdNetworkIdfaBypassMaxIosVersionKey, config.fanIdfaBypass.maxIos.ToString());
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            KovLogger.LogError($"Can't use all of '{IdfaOptInConfig.Key}': {error.Message}", this);
        }
    }
}
