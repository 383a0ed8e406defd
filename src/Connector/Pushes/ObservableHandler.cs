using Base;

namespace MorlenConnector;

public delegate void NotifyListener(ObservablePath path);

/// <summary>
/// Tells its listeners when something under a path may have changed: when the service says so, when the owner does, after
/// a break in the line, or when nothing was heard for too long.
/// </summary>
public class ObservableHandler : IDisposable
{
    private readonly ClientPushHandler clientPushHandler;
    private readonly float? minimumNotifyInSec;
    private float timeSinceLastNotify;
    private bool stopped;
    private bool destroyed;

    public ObservableHandler(ClientPushHandler clientPushHandler, ObservablePath? prefix, float? minimumNotifyInSec = null)
    {
        this.clientPushHandler = clientPushHandler;
        this.minimumNotifyInSec = minimumNotifyInSec;
        ObservablePathPrefix = prefix;
        clientPushHandler.RegisterListener<NotifyObservableMessage>(OnPush);
        clientPushHandler.Reconnected += Notify;
    }

    public event NotifyListener? NotfiyListeners;

    public ObservablePath? ObservablePathPrefix { get; }

    /// <summary>Holds back only what time alone would cause.</summary>
    public bool IsPaused { get; private set; }

    public void Pause() => IsPaused = true;

    public void Unpause() => IsPaused = false;

    public void Start() => stopped = false;

    public void Stop() => stopped = true;

    public void Notify()
    {
        if (ObservablePathPrefix != null)
        {
            Notify(ObservablePathPrefix);
        }
    }

    public void Notify(ObservablePath path)
    {
        if (!stopped && !destroyed)
        {
            timeSinceLastNotify = 0;
            NotfiyListeners?.Invoke(path);
        }
    }

    /// <summary>Called by the owner every frame.</summary>
    public void Update()
    {
        if (minimumNotifyInSec == null)
        {
            return;
        }

        timeSinceLastNotify += Clock.Current.FrameTime;
        if (timeSinceLastNotify > minimumNotifyInSec && !IsPaused)
        {
            Notify();
        }
    }

    public void Destroy()
    {
        destroyed = true;
        clientPushHandler.DeregisterListener<NotifyObservableMessage>(OnPush);
        clientPushHandler.Reconnected -= Notify;
    }

    void IDisposable.Dispose()
    {
        Destroy();
        GC.SuppressFinalize(this);
    }

    private void OnPush(NotifyObservableMessage message)
    {
        if (ObservablePathPrefix != null && message.ObservablePath.BeginsWith(ObservablePathPrefix))
        {
            Notify(message.ObservablePath);
        }
    }
}
