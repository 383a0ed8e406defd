using MorlenConnector;
using static MorlenConnector.Utils;

namespace BrastelApi;

/// <summary>What happens when a login fails or the service has forgotten it. Only a ban is final.</summary>
public sealed partial class UserMethods
{
    private const int MaxRecoveries = 3;

    private readonly LoginRetry retry = new();
    private int recoveries;
    private bool hasToldOfWrongSecrets;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        QueueExecutor.SessionLost += () => retry.Plan(LoginOrRegister);
    }

    public override void Update() => retry.Update();

    private static Error? ReasonOf(Exception error) => (error as BrastelRequestException)?.Error;

    private static bool IsWrongSecrets(Exception error) =>
        ReasonOf(error) is ConnectorError { Status: 400 } || IsServerError(ReasonOf(error), ServerError.INVALID_TICKET);

    /// <summary>An account that the service doesn't know this way is forgotten, and this machine identified anew.</summary>
    private void RecoverFrom(Exception error)
    {
        Report(error, error.ToString());
        OnLoginError?.Invoke(error);
        var reason = ReasonOf(error);
        var unknown = IsServerError(reason, ServerError.UNKOWN_USERNAME) || IsServerError(reason, ServerError.WRONG_PASSWORD);
        if (unknown && recoveries < MaxRecoveries)
        {
            recoveries++;
            UpdateLocalPlayerData(new SessionUser());
            IdentifyUser();
        }
        else if (!IsServerError(reason, ServerError.PLAYER_BANNED))
        {
            TryAgain(LoginOrRegister);
        }
    }

    /// <summary>Where nothing is understood, a registration would fare no better.</summary>
    private void IdentificationFailed(Exception error, string line)
    {
        if (IsWrongSecrets(error))
        {
            Report(error, line);
            TryAgain(IdentifyUser);
        }
        else
        {
            Utils.Log(Tag, line);
            RequireRegistration();
        }
    }

    private void Report(Exception error, string line)
    {
        if (!IsWrongSecrets(error))
        {
            Utils.LogError(Tag, line);
        }
        else if (!hasToldOfWrongSecrets)
        {
            hasToldOfWrongSecrets = true;
            Utils.LogError(Tag, $"The secrets file doesn't belong to the service at {QueueExecutor.ApiUrl}. Ask its host for the right one.");
        }
    }

    private void TryAgain(Action attempt)
    {
        recoveries = 0;
        QueueExecutor.IsTurnedAway = !QueueExecutor.IsLoggedIn;
        retry.Plan(attempt);
    }

    private void StopTrying()
    {
        recoveries = 0;
        QueueExecutor.IsTurnedAway = false;
        retry.Cancel();
    }
}
