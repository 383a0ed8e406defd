using BrastelApi;
using MorlenConnector;

namespace Game.Start;

/// <summary>
/// The game's line to its service. The game never waits for it: what was known last time is there at once, and the
/// rest follows when the service answers.
/// </summary>
public sealed class ServiceLine
{
    /// <summary>An address at which nobody answers.</summary>
    public const string Nowhere = "http://127.0.0.1:9/api/";

    private const double ShortestPause = 5;
    private const double LongestPause = 300;

    private readonly string? localFolder;
    private readonly Contact contact = Contact.Current;
    private readonly Heartbeat heartbeat;
    private readonly HourlyNews news;
    private Task<LocalService>? search;
    private double nextSearch;
    private double pause = ShortestPause;
    private bool hasStarted;

    private ServiceLine(string address, WireSecrets secrets, string? localFolder)
    {
        this.localFolder = localFolder;
        Client = new BackendClient(App.Current.DataFolder, address, secrets, GameAreas.Modules);
        heartbeat = new Heartbeat(Client.Root.QueueExecutor, secrets);
        news = new HourlyNews(Client.Root);
        var scene = new SceneObject("Service") { new ServiceFocus(Client) };
        Stage.Current.Root.Add(scene);
        Stage.Current.Scenes.Keep(scene);
        (contact.Host, contact.SecretsFile) = (address is "" or Nowhere ? null : new Uri(address).Authority, secrets.FileName);
        contact.Hurried += LookNow;
    }

    public BackendClient Client { get; }

    /// <summary>Whether an answer is still to come.</summary>
    public bool IsWaiting =>
        search is { IsCompleted: false } || heartbeat.IsWaiting || Client.Root.QueueExecutor.IsWaitingForAnswer
        || Client.Root.Get<PictureMethods>()!.IsTransferring;

    /// <summary>A line to the service at that address, which ends with "/api/".</summary>
    public static ServiceLine To(string address, WireSecrets secrets) => new(address, secrets, null);

    /// <summary>A line to the service that all games of this machine's user share; it is started when it doesn't run.</summary>
    public static ServiceLine ToLocal(string folder) =>
        new("", WireSecrets.LoadOrCreate(Path.Combine(folder, LocalService.SecretsFile)), folder);

    /// <summary>Called before each step of the game, also while the window is hidden.</summary>
    public void Step()
    {
        if (localFolder != null)
        {
            LookFor(localFolder);
        }
        else
        {
            Start();
        }

        if (hasStarted)
        {
            Client.Frame();
            if (search == null)
            {
                heartbeat.Step();
            }

            news.Step();
        }
    }

    private void LookFor(string folder)
    {
        if (search == null)
        {
            var isLost = !hasStarted || !App.Current.NetworkReachable;
            if (isLost && Clock.Current.RealTime >= nextSearch)
            {
                search = Search(folder);
                contact.Look();
            }
        }
        else if (search.IsCompleted)
        {
            if (search.IsCompletedSuccessfully)
            {
                pause = ShortestPause;
                Client.Root.QueueExecutor.ApiUrl = search.Result.Address;
                heartbeat.Hurry();
                Start();
            }
            else
            {
                App.Current.NetworkReachable = false;
                var reason = search.Exception!.InnerException!;
                contact.Hear(reason is OutdatedException ? ServiceAnswer.NeedsNewerGame : ServiceAnswer.NothingRuns);
                Log.Warning($"[Service] The game plays without it: {reason.Message}");
                pause = Math.Min(pause * 2, LongestPause);
            }

            search = null;
            nextSearch = Clock.Current.RealTime + pause;
        }
    }

    private void LookNow()
    {
        nextSearch = 0;
        heartbeat.Hurry();
    }

    private static Task<LocalService> Search(string folder) => Task.Run(() => LocalService.FindOrStart(folder));

    private void Start()
    {
        if (!hasStarted)
        {
            hasStarted = true;
            Client.Start();
        }
    }

    private sealed class ServiceFocus(BackendClient client) : SceneComponent
    {
        protected override void Focused(bool focused) => client.Focus(focused);
    }
}
