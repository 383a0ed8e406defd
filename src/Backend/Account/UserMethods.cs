using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// Gets the player logged in without any typing: with what this machine remembers, else with the account that the
/// service knows for this machine, else with a new one once the player has accepted the terms.
/// </summary>
public sealed partial class UserMethods(
    CorePlayerPersistedData corePlayerData,
    InventoryPersistedData inventoryData,
    FacebookPersistedData facebookData,
    ABTestPersistedData abTestData,
    SegmentationPersistedData segmentationData,
    string passwordSalt) : BrastelMethods<UserRequests>
{
    private const string Tag = "UserMethods";

    private Action? onRegistrationRequired;

    public event Action<LoginResult>? OnLoginSuccess;

    /// <summary>Raised before any attempt to recover.</summary>
    public event Action<Exception>? OnLoginError;

    public event Action? OnLoggedOut;

    /// <summary>The service knows several accounts for this machine; the listener logs one of them in.</summary>
    public event Action<List<SessionUserAndWallet>>? OnUserSelectionRequired;

    /// <summary>There is no account yet. Somebody who listens too late is told at once.</summary>
    public event Action? OnRegistrationRequired
    {
        add
        {
            onRegistrationRequired += value;
            if (RegistrationRequired)
            {
                TryRaiseOnRegistrationRequired();
            }
        }
        remove => onRegistrationRequired -= value;
    }

    /// <summary>True while nobody has heard that a registration is needed.</summary>
    public bool RegistrationRequired => QueueExecutor.Login.State == LoginState.Unregistered;

    public CorePlayerPersistedData CorePlayerData => corePlayerData;

    public FacebookPersistedData FacebookData => facebookData;

    public InventoryPersistedData InventoryData => inventoryData;

    public ABTestPersistedData AbTestData => abTestData;

    public SegmentationPersistedData SegmentationData => segmentationData;

    public bool HasLocalUserData => GetUserId() != 0;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        QueueExecutor.TakeLateAnswers<RequestUpdateUsername, SessionUser>(UpdateLocalPlayerData);
        QueueExecutor.TakeLateAnswers<RequestUpdateUserDict, SessionUser>(UpdateLocalPlayerData);
        QueueExecutor.TakeLateAnswers<RequestBlockUser, SessionUser>(UpdateLocalPlayerData);
        QueueExecutor.TakeLateAnswers<RequestUnblockUser, SessionUser>(UpdateLocalPlayerData);
        QueueExecutor.SessionLost += () => retry.Plan(LoginOrRegister);
    }

    public long GetUserId() => corePlayerData.GetUserId();

    public bool HasLocalCredentials() =>
        !string.IsNullOrEmpty(corePlayerData.GetUsername()) && !string.IsNullOrEmpty(corePlayerData.GetPassword());

    public void TryRaiseOnRegistrationRequired()
    {
        if (onRegistrationRequired != null)
        {
            QueueExecutor.Login.MoveTo(LoginState.Registering);
            onRegistrationRequired();
        }
    }

    public void LoginOrRegister()
    {
        if (HasLocalCredentials())
        {
            RequestLogin(new SessionUser
            {
                username = corePlayerData.GetUsername(),
                password = corePlayerData.GetPassword(),
                email = corePlayerData.GetEmail(),
            });
        }
        else
        {
            IdentifyUser();
        }
    }

    /// <summary>Asks the service which account belongs to this machine, and logs in with it.</summary>
    public void RequestIdentifyUser()
    {
        Utils.Log(Tag, "Attempting to identify user using multi user method.");
        var social = facebookData.Get();
        Utils.GetAdvertisingId()
            .Then(id => Requests.IdentifyUser(Utils.GetDeviceId(), id, social?.Id, social?.TokenForBusiness, [], includeUserStates: false))
            .Then(
                users => ChooseAccount(users ?? []),
                error => RequireRegistration("Identify user error: " + error.Message));
    }

    public void RequestAutoRegister(bool acceptedTermsOfService)
    {
        Utils.Log(Tag, "Auto registering player");
        Requests.AutoRegister(Utils.GetDeviceId(), acceptedTermsOfService, applicationSpecific: false).Then(
            account =>
            {
                Utils.Log(Tag, "Saving auto registered player");
                UpdateLocalPlayerData(account);
                RequestLogin(account);
            },
            error =>
            {
                Utils.LogError(Tag, "Auto register error: " + error.Message);
                TryAgain(() => RequestAutoRegister(acceptedTermsOfService));
            });
    }

    public Promise<CorePlayerData> RequestLogin(SessionUser sessionUser)
    {
        Utils.Log(Tag, "Logging in player");
        corePlayerData.SetCredentials(sessionUser.userId, sessionUser.username, sessionUser.email, sessionUser.password);
        return Utils.GetAdvertisingId()
            .Then(id => Requests.Login(sessionUser, id))
            .Then(
                account =>
                {
                    StopTrying();
                    UpdateLocalPlayerData(account);
                    OnLoginSuccess?.Invoke(LoginResult.Morlen(account.userId, account.session));
                },
                RecoverFrom)
            .Select(_ => corePlayerData.GetOrCreateNew());
    }

    /// <summary>Finds out whether the service lets that account in. Whoever is logged in stays so.</summary>
    public Promise<SessionUser> TryLogin(SessionUser sessionUser) => Utils.GetAdvertisingId().Then(id => Requests.Login(sessionUser, id));

    /// <summary>The password leaves this machine only as a salted hash.</summary>
    public Promise<CorePlayerData> RequestLogin(string username, string password) =>
        RequestLogin(new SessionUser
        {
            username = username,
            password = Encryption.Encode(password, passwordSalt),
            deviceId = Utils.GetDeviceId(),
        });

    /// <summary>Takes over an account as the service returned it.</summary>
    public void UpdateLocalPlayerData(SessionUser sessionUser)
    {
        corePlayerData.Set(sessionUser);
        inventoryData.Set(sessionUser.inventory ?? []);
        abTestData.Set(sessionUser.abTests ?? []);
        segmentationData.Set(sessionUser.morlenTags ?? []);
        facebookData.Set(sessionUser);
    }

    /// <summary>A code with which the player can open this account on another machine.</summary>
    public Promise<AccountTokenResponse> GenerateAccountToken() => Requests.GenerateAccountToken();

    /// <summary>The account behind a code from another machine. Log out, then log in with it.</summary>
    public Promise<SessionUser> ReadUserWithAccountToken(string accountToken) => Requests.ReadUserWithAccountToken(accountToken);

    public Promise<Response> RecoverUserWithEmailAndAccountToken(string email) => Requests.RecoverUserWithEmailAndAccountToken(email);

    public override void OnLogout(bool clearPersistence)
    {
        StopTrying();
        if (clearPersistence)
        {
            corePlayerData.ClearMemoryAndFile();
            inventoryData.ClearMemoryAndFile();
            facebookData.ClearMemoryAndFile();
            abTestData.ClearMemoryAndFile();
            segmentationData.ClearMemoryAndFile();
        }

        OnLoggedOut?.Invoke();
    }

    private void ChooseAccount(List<SessionUserAndWallet> accounts)
    {
        if (accounts.Count == 0)
        {
            RequireRegistration("The service knows no account for this machine.");
        }
        else if (accounts.Count == 1)
        {
            var account = accounts[0].user!;
            UpdateLocalPlayerData(account);
            RequestLogin(account);
        }
        else if (OnUserSelectionRequired != null)
        {
            OnUserSelectionRequired(accounts);
        }
        else
        {
            Utils.LogError(Tag, "You're attempting to use the new multi user identification without registering a 'OnUserSelectionRequired' action in UserMethods.'");
        }
    }

    private void RequireRegistration(string reason)
    {
        Utils.Log(Tag, reason);
        QueueExecutor.Login.MoveTo(LoginState.Unregistered);
        TryRaiseOnRegistrationRequired();
    }
}
