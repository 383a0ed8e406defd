namespace Game.Start;

/// <summary>Stands in for a social network's part of the game, which a desktop lacks. It tells nobody anything.</summary>
public sealed class SocialLogin
{
    public static SocialLogin Current => World.Current.Get<SocialLogin>();

    public bool IsInitialized { get; private set; }

    /// <summary>Whether the player lets adverts be counted.</summary>
    public bool AdvertiserTrackingEnabled { get; set; }

    public void Init(Action started) => Stage.Current.Tweens.After(Stage.Current.Root, 0, () =>
    {
        IsInitialized = true;
        started();
    });
}
