using MorlenConnector;

namespace KovCenterTool;

public interface IPrivacyManager
{
    void RequestDataRemoval(Action<PrivacyResponseModel>? receiver, string? email);

    void CancelDataRemoval(Action<PrivacyResponseModel>? receiver);
}

/// <summary>Knows whether the player has accepted the terms, and what they have asked about their data.</summary>
public sealed partial class PrivacyManager : SceneComponent, IPrivacyManager
{
    public const string HasAcceptedTermsSettingsKey = "HasAcceptedTerms";

    /// <summary>Raised by every settings reply while they are not accepted.</summary>
    public event Action? OnTermsOfServiceNeedsAccepting;

    public event Action? OnServerSettingsReceived;

    /// <summary>On this machine. The service's word overwrites it, either way.</summary>
    public static bool HasAcceptedTermsOfService
    {
        get => IsSet(HasAcceptedTermsSettingsKey);
        set => Store(HasAcceptedTermsSettingsKey, value);
    }

    public bool IsInitialized { get; private set; }

    /// <summary>The terms were not accepted when the game started.</summary>
    public bool IsNewUser { get; private set; } = true;

    /// <summary>The service has had its say about the terms since the start.</summary>
    public bool HasHeardSettings { get; private set; }

    public PrivacyMethods PrivacyMethods { get => field ?? throw new InvalidOperationException("Call Init first."); private set; }

    /// <summary>A failure doesn't take the place of what was known before it.</summary>
    public PrivacyResponseModel? LatestDataRequestStatus { get; private set; }

    public bool HasLatestDataRequestStatus => LatestDataRequestStatus != null;

    public void Init(IQueueExecutor queueExecutor, Type? customSettingsRequest)
    {
        PrivacyMethods = new PrivacyMethods(queueExecutor);
        trackingUtils = KovCenterSettings.AskForTracking ? new TrackingPrompt() : new TrackingUtilsStub();
        IsNewUser = !HasAcceptedTermsOfService;
        Type[] requests = customSettingsRequest == null ? [typeof(RequestSettings)] : [typeof(RequestSettings), customSettingsRequest];
        queueExecutor.ListenToRequests((_, reply) => OnSettingsReceived((Settings)reply), requests);
        IsInitialized = true;
    }

    /// <summary>Counts at once, and no longer if the service refuses.</summary>
    public void AcceptTermsOfService(Action<PrivacyResponseModel>? callback = null)
    {
        HasAcceptedTermsOfService = true;
        PrivacyMethods.AcceptTermsOfService(answer =>
        {
            HasAcceptedTermsOfService = answer.Success;
            callback?.Invoke(answer);
        });
    }

    public void RequestDataDump(string email, Action<PrivacyResponseModel> receiver) => PrivacyMethods.RequestDataDump(email, receiver);

    public void RequestDataRemoval(Action<PrivacyResponseModel>? receiver, string? email) =>
        PrivacyMethods.RequestDataRemoval(receiver, email);

    public void CancelDataRemoval(Action<PrivacyResponseModel>? receiver) => PrivacyMethods.CancelDataRemoval(receiver);

    public void GetPrivacyRequestStatus(Action<PrivacyResponseModel> receiver) =>
        PrivacyMethods.GetPrivacyRequestStatus(answer =>
        {
            LatestDataRequestStatus = answer.Success ? answer : LatestDataRequestStatus ?? answer;
            receiver(answer);
        });

    private static bool IsSet(string key, bool otherwise = false) => Preferences.Current.Get(key, otherwise ? 1 : 0) == 1;

    private static void Store(string key, bool value) => Preferences.Current.Set(key, value ? 1 : 0);

    private void OnSettingsReceived(Settings settings)
    {
        HasHeardSettings = true;
        UpdateTermsOfServiceState(settings);
        UpdateIdfaOptInSetting(settings);
        OnServerSettingsReceived.Raise("[PrivacyManager] settings");
    }

    private void UpdateTermsOfServiceState(Settings settings)
    {
        if (bool.TryParse(settings.GetProperty(HasAcceptedTermsSettingsKey)?.value, out var hasAccepted))
        {
            HasAcceptedTermsOfService = hasAccepted;
        }

        if (!HasAcceptedTermsOfService)
        {
            OnTermsOfServiceNeedsAccepting.Raise("[PrivacyManager] terms to accept");
        }
    }
}
