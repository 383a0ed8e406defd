namespace Game.Events;

/// <summary>The toasts into which a match's collectables and points fly. There are none outside the home screen.</summary>
internal static class EventToasts
{
    private const float Tick = 0.08f;

    public static CollectionToastsManager? Collections => ToastsContainer.Instance?.GetManager<CollectionToastsManager>();

    /// <summary>That of the running collection, made if it is missing.</summary>
    public static CollectionToastController? Collection() =>
        Collections?.GetOrCreateToastForHappening(CollectionEventMethods.Get().GetActiveHappening());

    public static GlobalLeaderboardToastController? GlobalLeaderboard() => ToastsContainer.Instance
        ?.GetManager<GlobalLeaderboardToastsManager>()?.GetOrCreateToastForHappening(GlobalLeaderboardEventMethods.Get().GetActiveHappening());

    /// <summary>Makes sure that a reward finds the toast that it flies to.</summary>
    public static void Await(EventCurrencies currency)
    {
        if (currency == EventCurrencies.Collectable)
        {
            Collection();
        }
        else if (currency == EventCurrencies.GlobalLeaderboardPoint)
        {
            GlobalLeaderboard();
        }
    }

    /// <summary>Shakes the toast, with a rising tick for each piece.</summary>
    public static void Receive(this ToastControllerBase toast, int amount, string sound, float longest)
    {
        var seconds = Math.Clamp(amount * Tick, Tick, longest);
        AudioManager.instance?.RepeatPlayOverTime(sound, seconds, Tick, 0.1f, AudioSourceChannel.Secondary, 0.3f, 1, 0.1f);
        toast.PlayShakeAnimation();
    }
}
