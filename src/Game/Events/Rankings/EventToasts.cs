namespace Game.Events;

/// <summary>The toasts into which a match's collectables and points fly. There are none outside the home screen.</summary>
internal static class EventToasts
{
    public static CollectionToastsManager? Collections => ToastsContainer.Instance?.GetManager<CollectionToastsManager>();

    /// <summary>That of the running collection, made if it is missing.</summary>
    public static CollectionToastController? Collection() =>
        Collections?.GetOrCreateToastForHappening(CollectionEventMethods.Get().GetActiveHappening());

    public static GlobalLeaderboardToastController? GlobalLeaderboard() => ToastsContainer.Instance
        ?.GetManager<GlobalLeaderboardToastsManager>()
        ?.GetOrCreateToastForHappening(GlobalLeaderboardEventMethods.Get().GetActiveHappening());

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
}
