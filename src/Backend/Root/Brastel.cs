using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The root of everything that talks to the service: owns the stores and the request queues, and drives the modules
/// through start, frames, focus, login and logout, always in their order.
/// </summary>
public sealed class Brastel : IDisposable
{
    private const string Tag = "Brastel";
    private const double LongestLogoutWait = 5;

    private readonly List<BrastelMethods> modules = [];
    private (double Deadline, Action GoOn)? logout;

    public Brastel(BrastelConfig config, IPersistence persistence, IPersistence cachePersistence, Utils utils, HttpExecutor http, WireSecrets secrets, IEnumerable<BrastelMethods> modules)
    {
        Persistence = persistence;
        CachePersistence = cachePersistence;
        Utils = utils;
        MorlenCache = new MorlenCache(cachePersistence);
        QueueExecutor = new QueueExecutor(config.GetServerUrl(), config.ApplicationKey, persistence, http, secrets)
        {
            Locale = utils.GetLocale(),
            TimeZoneId = utils.GetTimeZoneId(),
            Version = utils.GetVersion(),
            DeviceModel = utils.GetDeviceModel(),
            OSVersion = utils.GetOperatingSystem(),
            Platform = utils.GetPlatform(),
            UserAgent = utils.GetUserAgent(),
            DeviceId = utils.GetDeviceId(),
        };
        utils.GetAdvertisingId().Then(id => QueueExecutor.AdvertisingId = id, error => Utils.LogError(Tag, error));

        foreach (var module in modules)
        {
            if (this.modules.Any(known => known.GetType() == module.GetType()))
            {
                throw new ArgumentException($"There are two modules {module.GetType().Name}.", nameof(modules));
            }

            this.modules.Add(module);
        }

        UserMethods = this.modules.OfType<UserMethods>().Single();
        var services = new BrastelMethodsParams(QueueExecutor, Persistence, Utils, MorlenCache, ClientPushHandler, UserMethods);
        this.modules.ForEach(module => module.Init(services));
        QueueExecutor.UserId = UserMethods.GetUserId();
        UserMethods.OnLoginSuccess += OnLogin;
    }

    /// <summary>Raised as the last step of every logout.</summary>
    public event Action? OnLoggedOut;

    /// <summary>The root object of the running game, or null before there is one.</summary>
    public static Brastel? Instance => World.HasCurrent ? World.Current.Find<Brastel>() : null;

    public QueueExecutor QueueExecutor { get; }

    /// <summary>What must outlive the program.</summary>
    public IPersistence Persistence { get; }

    public IPersistence CachePersistence { get; }

    public MorlenCache MorlenCache { get; }

    public ClientPushHandler ClientPushHandler { get; } = new();

    public Utils Utils { get; }

    public bool IsLoggedIn => QueueExecutor.IsLoggedIn;

    private UserMethods UserMethods { get; }

    /// <summary>The module of this very type, else the first that is one.</summary>
    public T? Get<T>() where T : class
    {
        var found = modules.Find(module => module.GetType() == typeof(T)) as T ?? GetInterface<T>();
        if (found == null)
        {
            Utils.LogError(Tag, $"Methods {typeof(T).Name} not found!");
        }

        return found;
    }

    /// <summary>The first module that is one; its absence is no error.</summary>
    public T? GetInterface<T>() where T : class => modules.OfType<T>().FirstOrDefault();

    /// <summary>Starts the modules, then logs the player in.</summary>
    public void Start()
    {
        modules.ForEach(module => module.Start());
        UserMethods.LoginOrRegister();
    }

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        QueueExecutor.Update();
        modules.ForEach(module => module.Update());
        if (logout is { } waiting && Clock.Current.RealTime > waiting.Deadline)
        {
            waiting.GoOn();
        }
    }

    /// <summary>Lets each module fetch what it finds too old.</summary>
    public void RefreshData() => modules.ForEach(module => module.TryRefreshData());

    public void OnApplicationFocus(bool hasFocus) => modules.ForEach(module => module.OnApplicationFocus(hasFocus));

    public void SetAttributionProviderId(string? id) => QueueExecutor.AttributionProviderId = id;

    /// <summary>Lets the modules say goodbye to the service, but doesn't wait for ever when it can't be reached.</summary>
    public void Logout(
        bool clearPersistence, bool clearCache, bool clearQueueExecutorJobs, bool clearQueueExecutorListeners, Action? onLoggedOut = null)
    {
        var open = modules.Count;
        var done = false;
        logout = (Clock.Current.RealTime + LongestLogoutWait, GoOn);
        foreach (var module in modules)
        {
            module.OnWillLogout().Then(One, _ => One());
        }

        void One()
        {
            if (--open == 0)
            {
                GoOn();
            }
        }

        void GoOn()
        {
            if (done)
            {
                return;
            }

            done = true;
            logout = null;
            if (clearPersistence)
            {
                Persistence.Keys().ForEach(key => Persistence.Remove(key));
            }

            if (clearPersistence || clearCache)
            {
                MorlenCache.Clear();
            }

            QueueExecutor.Logout(clearQueueExecutorJobs, clearQueueExecutorListeners);
            modules.ForEach(module => module.OnLogout(clearPersistence));
            OnLoggedOut?.Invoke();
            onLoggedOut?.Invoke();
        }
    }

    /// <summary>Hangs up. What is stored stays.</summary>
    public void Dispose()
    {
        foreach (var module in modules.OfType<IDisposable>())
        {
            module.Dispose();
        }
    }

    private void OnLogin(LoginResult login)
    {
        QueueExecutor.UserId = login.UserId;
        QueueExecutor.Login.MoveTo(LoginState.LoggedIn, login.Session);
        QueueExecutor.QueuePersistedRequests();
        QueueExecutor.QueueWaitingForLogin();
        modules.ForEach(module => module.OnLogin(login));
    }
}
