using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>One area of the service, as the game uses it. The root object drives all modules in the same order.</summary>
public abstract class BrastelMethods
{
    protected Utils Utils { get; private set; } = null!;

    protected IPersistence Persistence { get; private set; } = null!;

    protected QueueExecutor QueueExecutor { get; private set; } = null!;

    protected MorlenCache MorlenCache { get; private set; } = null!;

    protected UserMethods UserMethods { get; private set; } = null!;

    protected ClientPushHandler ClientPushHandler { get; private set; } = null!;

    /// <summary>Called once, when the root object is made.</summary>
    public virtual void Init(BrastelMethodsParams services)
    {
        Utils = services.Utils;
        Persistence = services.Persistence;
        MorlenCache = services.MorlenCache;
        UserMethods = services.UserMethods;
        ClientPushHandler = services.ClientPushHandler;
        QueueExecutor = services.QueueExecutor;
    }

    public virtual void OnLogin(LoginResult loginResult)
    {
    }

    /// <summary>What must happen while the player is still logged in; the logout waits for it, but not for long.</summary>
    public virtual Promise OnWillLogout() => Promise.Resolved();

    /// <summary>Called when stores, cache and queues are cleared already.</summary>
    public virtual void OnLogout(bool clearPersistence)
    {
    }

    /// <summary>Called once, before the first login.</summary>
    public virtual void Start()
    {
    }

    /// <summary>Called every frame.</summary>
    public virtual void Update()
    {
    }

    public virtual void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus)
        {
            TryRefreshData();
        }
    }

    /// <summary>Fetches what may have become old.</summary>
    public virtual void TryRefreshData()
    {
    }
}

/// <summary>A module that talks to the service through requests of its own.</summary>
public abstract class BrastelMethods<T> : BrastelMethods where T : BrastelRequests
{
    protected T Requests { get; private set; } = null!;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        Requests = (T)Activator.CreateInstance(typeof(T), QueueExecutor, Utils)!;
    }
}

/// <summary>What all modules share.</summary>
public sealed record BrastelMethodsParams(
    QueueExecutor QueueExecutor,
    IPersistence Persistence,
    Utils Utils,
    MorlenCache MorlenCache,
    ClientPushHandler ClientPushHandler,
    UserMethods UserMethods);
