namespace KovCenterTool;

public interface ICacheableContent<T>
{
    /// <summary>Of the model whose content is there; 0 while there is none.</summary>
    long CacheId { get; set; }

    void RequestContent();

    void OnContentReceived(IFuture<T> future);

    void OnContentError(IFuture<T> future);

    bool IsContentCached();
}

/// <summary>A screen whose content comes from the service. It asks only when its model is another than last time.</summary>
public abstract class ApiViewController<T> : ViewController, ICacheableContent<T>
{
    private IFuture<T>? awaited;

    public long CacheId { get; set; }

    public bool IsContentCached() => CacheId == Model.Id;

    public override void Show()
    {
        if (!IsContentCached())
        {
            RequestContent();
        }

        // Content that was there at once may have led on to another screen.
        if (Navigation.CurrentView == this)
        {
            base.Show();
        }
    }

    public override void Hide()
    {
        awaited = null;
        base.Hide();
    }

    public void RequestContent()
    {
        Navigation.ShowPreloader(Model.Name);
        Collection.Clear();
        CacheId = 0;
        (awaited = PerformRequest()).OnSuccess(OnContentReceived).OnError(OnContentError);
    }

    public void OnContentReceived(IFuture<T> future)
    {
        if (IsAwaited(future))
        {
            Navigation.HidePreloader();
            ReceivedContent(future.Value);
        }
    }

    public void OnContentError(IFuture<T> future)
    {
        if (IsAwaited(future))
        {
            Navigation.HidePreloader();
            ReceivedError(future.Error);
        }
    }

    protected abstract IFuture<T> PerformRequest();

    protected abstract void ReceivedContent(T content);

    /// <summary>Going back hides the preloader, so the error is shown afterwards.</summary>
    protected virtual void ReceivedError(Exception error)
    {
        Navigation.Pop();
        Navigation.ShowPreloader(PreloaderState.Error);
    }

    /// <summary>Not so for an answer that comes when the player has gone elsewhere.</summary>
    private bool IsAwaited(IFuture<T> future) => future == awaited && this.Alive() && Navigation.IsOn;
}
