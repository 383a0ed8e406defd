using BrastelApi;

namespace Global;

/// <summary>Watches whether the service can be reached, and tells when that changes.</summary>
public sealed class ConnectionManager
{
    private const double SecondsBetweenChecks = 5;
    private const int FailuresOfALoss = 4;

    private int failures;
    private double nextCheck;
    private bool hasCoreData = true;

    public event Action? AppLostConnection;

    /// <summary>Raised after any break; <see cref="Connected"/> is still false after one that was told as a loss.</summary>
    public event Action? AppReConnected;

    public static ConnectionManager getInstance() => World.Current.Get<ConnectionManager>();

    /// <summary>As far as anybody knows; asking never waits.</summary>
    public static bool HasConnection => App.Current.NetworkReachable;

    /// <summary>To a game that has nothing to start with, a service that takes none of its requests is no connection.</summary>
    public bool CanGoOn => HasConnection && (hasCoreData || Brastel.Instance is not { QueueExecutor.IsHeldUp: true });

    public bool Connected { get; private set; }

    public bool HasBeenConnected { get; private set; }

    /// <summary>Tells the player too when there is no connection.</summary>
    public static bool HasConnectionElsePopup()
    {
        if (!HasConnection)
        {
            ShowPopup();
        }

        return HasConnection;
    }

    public static void ShowPopup() => PopupManager.Instance?.ShowOfflineErrorPopup();

    /// <summary>While the game has nothing to start with, a loss is told to the player.</summary>
    public void CoreDataLoadingStart(bool hasCoreData) => this.hasCoreData = hasCoreData;

    public void CoreDataLoadingComplete() => hasCoreData = true;

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        if (!App.Current.IsNetworkKnown)
        {
            return;
        }

        if (CanGoOn)
        {
            AllClear();
        }
        else if (failures == 0 || Clock.Current.GameTime >= nextCheck)
        {
            nextCheck = Clock.Current.GameTime + SecondsBetweenChecks;
            ReportProblem();
        }
    }

    private void ReportProblem()
    {
        if (++failures != FailuresOfALoss)
        {
            return;
        }

        if (!hasCoreData)
        {
            ShowPopup();
        }

        if (Connected)
        {
            AppLostConnection.Raise("[ConnectionManager] lost connection");
            AnalyticsInterface.Instance.OnConnectionStatusChanged(false);
            Connected = false;
        }
    }

    private void AllClear()
    {
        var isBack = failures > 0;
        failures = 0;

        // However short the break was, somebody may have looked just then, and waits for this.
        if (isBack)
        {
            AppReConnected.Raise("[ConnectionManager] returned connection");
        }

        if (!Connected && HasBeenConnected)
        {
            AnalyticsInterface.Instance.OnConnectionStatusChanged(true);
        }

        Connected = HasBeenConnected = true;
    }
}
