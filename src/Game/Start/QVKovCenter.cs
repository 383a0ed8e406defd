using BrastelApi;
using BrastelApi.Singleton;
using Game.Start;
using KovCenterTool;
using MorlenConnector;

/// <summary>Asks for what a player must agree to before the game begins. No account is made before the terms are accepted.</summary>
public sealed class QVKovCenter : Singleton<QVKovCenter>
{
    private Action<bool>? onAccepted;

    public event Action? OnIDFAOptInComplete;

    /// <summary>The game's language as the help centre knows it: open its screens in this.</summary>
    public static Language PlayerLanguage => Localisation.ToLanguage(Texts.Current.Language[..2]);

    public bool KOVCenterHasAcceptedToS => KovCenter.TermsOfService.HasBeenAccepted;

    public bool KOVCenterHasCompletedIDFA { get; private set; }

    private static UserMethods User => Brastel.Instance!.Get<UserMethods>()!;

    private static string DeviceLocale => Brastel.Instance!.Utils.GetLocale();

    public static void SetAdvertiserTrackingFlag(bool isEnabled) => SocialLogin.Current.AdvertiserTrackingEnabled = isEnabled;

    private static RemoveDataModel Removal => new(KovCenter.Instance!.PrivacyManager);

    /// <summary>From now on the terms are shown whenever they are due, also if that was found out already.</summary>
    public void DoTermsOfService()
    {
        KovCenter.TermsOfService.OnNeedsAccepting += WhileAlive(OpenTermsOfServiceForExistingPlayer);
        User.OnRegistrationRequired += WhileAlive(OpenTermsOfServiceForNewPlayer);
        if (KovCenter.Instance!.PrivacyManager.HasHeardSettings && !KOVCenterHasAcceptedToS)
        {
            OpenTermsOfServiceForExistingPlayer();
        }
    }

    /// <summary>True when the player is asked, so that the step ends later.</summary>
    public bool DoIDFAOptInCheck()
    {
        KOVCenterHasCompletedIDFA = false;
        return KovCenter.Tracking.TryOpen(CultureName.GetLanguage(DeviceLocale), status =>
        {
            SetAdvertiserTrackingFlag(status == AuthorizationStatus.Authorized);
            KOVCenterHasCompletedIDFA = true;
            FollowLanguage();
            OnIDFAOptInComplete.Raise("[QVKovCenter] consent to tracking");
        });
    }

    /// <summary>A screen takes its texts before it is told its language, so the help centre keeps up with the game's.</summary>
    protected override void Wake()
    {
        Texts.Current.LanguageChanged += WhileAlive(FollowLanguage);
        User.OnLoginError += WhileAlive<Exception>(NoteRemoval);
    }

    private static void FollowLanguage() => Localisation.SetLanguage(PlayerLanguage);

    /// <summary>The player may have asked for it on another computer.</summary>
    private static void NoteRemoval(Exception error)
    {
        if (error is BrastelRequestException { Error: ServerError { ServerDescription: ServerError.ACCOUNT_REMOVED } })
        {
            Removal.HasCome();
        }
    }

    /// <summary>What the service has removed must not come back from this machine into a new account.</summary>
    private static void ForgetRemovedPlayer()
    {
        if (Removal is { IsDue: true } removal)
        {
            UserStateUtil.PersistedData.ClearMemoryAndFile();
            UserStateUtil.PublicPersistedData.ClearMemoryAndFile();
            SaveDataManager.Instance.WipeAllData();
            removal.Forget();
            KovCenter.TermsOfService.FollowsRemoval = true;
        }
    }

    private void OpenTermsOfServiceForExistingPlayer() => OpenTerms("EXISTING");

    private void OpenTermsOfServiceForNewPlayer()
    {
        PrivacyManager.HasAcceptedTermsOfService = false;
        if (GameShell.getInstance().Initialized && Removal.IsDue)
        {
            // The screens and the waiting requests are still the removed player's, and must not reach a new account.
            PopupManager.Instance?.ShowQuitRestartPopup();
            return;
        }

        ForgetRemovedPlayer();
        onAccepted = _ =>
        {
            Log.Info("Initialising Auto Register");
            User.RequestAutoRegister(acceptedTermsOfService: true);
        };
        OpenTerms("NEW");
    }

    /// <summary>Opened twice, the prompt would have to be closed twice.</summary>
    private void OpenTerms(string player)
    {
        if (!KovCenter.TermsOfService.Object.Active)
        {
            Log.Info($"<color=magenta> KovCenterController: Opened terms for {player} player.</color> locale: {DeviceLocale}");
            KovCenter.TermsOfService.Open(CultureName.GetLanguage(DeviceLocale), OnInteractedTermsOfService);
        }
    }

    private void OnInteractedTermsOfService(bool hasAccepted)
    {
        (var next, onAccepted) = (onAccepted, null);
        next?.Invoke(hasAccepted);
        FollowLanguage();
    }
}
