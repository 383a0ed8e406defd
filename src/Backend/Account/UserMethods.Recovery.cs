using MorlenConnector;
using static MorlenConnector.Utils;

namespace BrastelApi;

/// <summary>What happens when a login fails or the service has forgotten it. Only a ban is final.</summary>
public sealed partial class UserMethods
{
    private const int MaxRecoveries = 3;

    private readonly LoginRetry retry = new();
    private int recoveries;

    public override void Update() => retry.Update();

    private static Error? ReasonOf(Exception error) => (error as BrastelRequestException)?.Error;

    /// <summary>An account that the service doesn't know this way is forgotten, and this machine identified anew.</summary>
    private void RecoverFrom(Exception error)
    {
        Utils.LogError(Tag, error);
        OnLoginError?.Invoke(error);
        var reason = ReasonOf(error);
        var unknown = IsServerError(reason, ServerError.UNKOWN_USERNAME) || IsServerError(reason, ServerError.WRONG_PASSWORD);
        if (unknown && recoveries < MaxRecoveries)
        {
            recoveries++;
            UpdateLocalPlayerData(new SessionUser());
            IdentifyUser();
        }
        else if (IsServerError(reason, ServerError.PLAYER_BANNED))
        {
            QueueExecutor.Login.MoveTo(LoginState.Banned);
        }
        else
        {
            TryAgain(LoginOrRegister);
        }
    }

    private void TryAgain(Action attempt)
    {
        recoveries = 0;
        retry.Plan(attempt);
        if (!QueueExecutor.IsLoggedIn)
        {
            QueueExecutor.Login.MoveTo(LoginState.TurnedAway);
        }
    }

    private void StopTrying()
    {
        recoveries = 0;
        retry.Cancel();
    }
}
