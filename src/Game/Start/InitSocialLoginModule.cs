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

    private void Activate()
    {
        Log.Info($"[{nameof(InitSocialLoginModule)}]: The social login has started.");
        FacebookDynamicLinkReceiver.Instance.Init();
        keepWaiting = false;
    }
}
