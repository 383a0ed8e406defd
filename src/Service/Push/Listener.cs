namespace Service.Push;

/// <summary>One client on the push channel.</summary>
internal sealed class Listener(long playerId, string sessionKey, CancellationTokenSource gone)
{
    private readonly SemaphoreSlim news = new(0);

    /// <summary>Completes when nothing more will be sent.</summary>
    public TaskCompletionSource Over { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public long PlayerId => playerId;

    public string SessionKey => sessionKey;

    public void Wake() => news.Release();

    public void End()
    {
        try
        {
            gone.Cancel();
        }
        catch (ObjectDisposedException)
        {
            // It has just ended by itself.
        }
    }

    /// <summary>Several changes that came together are looked at together.</summary>
    public async Task WaitForNews(CancellationToken gone)
    {
        await news.WaitAsync(gone);
        while (news.Wait(0, CancellationToken.None))
        {
        }
    }
}
