namespace Game.Adverts;

/// <summary>Has one advert of a format at hand, and after a failure tries again less and less often.</summary>
internal sealed class AdLoader(string format, Func<bool> isLoaded, Action load)
{
    private const int MostDoublings = 6;

    private bool isLoading;
    private int failures;
    private Tween? retry;

    public void LoadIfNeeded(string reason)
    {
        if (!isLoading && !isLoaded())
        {
            Log.Info($"[AdManager]: Load {format} on {reason}");
            Load();
        }
    }

    public void Load()
    {
        if (isLoading)
        {
            return;
        }

        if (isLoaded())
        {
            Log.Info($"[AdManager]: Loading {format} when already available");
        }

        retry?.Stop();
        isLoading = true;
        load();
    }

    public void Loaded() => (isLoading, failures) = (false, 0);

    /// <summary>Without a connection the next try waits for its return.</summary>
    public void Failed()
    {
        isLoading = false;
        if (ConnectionManager.HasConnection)
        {
            retry?.Stop();
            retry = Stage.Current.Tweens.After(Stage.Current.Root, 1 << Math.Min(MostDoublings, ++failures), Load);
        }
    }

    /// <summary>What was asked for before the line broke may never be answered.</summary>
    public void Forget() => isLoading = false;
}
