using Game.Start;

namespace KOV.Quintle.Init;

/// <summary>Starts the social network's side of the game, and with it the links that lead into the game.</summary>
public sealed class InitSocialLoginModule
{
    public InitSocialLoginModule()
    {
        if (SocialLogin.Current.IsInitialized)
        {
            Activate();
        }
        else
        {
            SocialLogin.Current.Init(Activate);
        }
    }

    public bool keepWaiting { get; private set; } = true;

    public bool WaitForDoneProcess() => !keepWaiting;

    [Awaits(Feature.Profiles, "initialise the deep-link receiver")]
    private void Activate()
    {
        Log.Info($"[{nameof(InitSocialLoginModule)}]: The social login has started.");
        keepWaiting = false;
    }
}
