using Game.Start;
using MorlenConnector;

namespace Game;

/// <summary>One running game: its world, its stage and its first scene.</summary>
public sealed class QuintleGame : IDisposable
{
    private readonly Action beside;

    public QuintleGame(Clock? clock = null, string? dataFolder = null)
    {
        World = new World().Enter();
        World.Set(clock ?? new SystemClock());
        if (dataFolder != null)
        {
            App.Current.DataFolder = dataFolder;
        }

        Templates.Scan(typeof(QuintleGame).Assembly);
        Stage = World.Get<Stage>();
        Stage.Root.Add(FirstSky());
        beside = () => Service?.Step();
        beside += () => Notices.Current.Step();
        beside += () => GameShell.getInstance().Update();
    }

    public World World { get; }

    public Stage Stage { get; }

    /// <summary>Null until the game is connected.</summary>
    public ServiceLine? Service { get; private set; }

    /// <summary>Joins the service at that address. Call it before the game starts.</summary>
    public void Connect(string address, WireSecrets secrets) => Service = ServiceLine.To(address, secrets);

    /// <summary>Joins this machine's own service, which is started when it doesn't run. Call it before the game starts.</summary>
    public void Connect()
    {
        try
        {
            Service = ServiceLine.ToLocal(LocalService.DefaultFolder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"[Service] The game plays without it: {error.Message}");
            Connect(ServiceLine.Nowhere, WireSecrets.Create());
        }
    }

    /// <param name="firstScene">Where a player arrives who has played before.</param>
    public void Start(string firstScene = SceneNames.Home)
    {
        Analytics.Reporting.Begin();
        ServicePages.Guide();
        GameShell.getInstance().Start(firstScene);
        var sounds = new AudioManager { IsMuted = () => UserStateUtil.Data.Preferences.MuteSound };
        Stage.Root.Add(new SceneObject("Sound") { sounds, new SceneMusic() });
        Stage.Scenes.Keep(new SceneObject("Reminders") { new LocalNotificationController() });
        Stage.Scenes.LoadNow(SceneNames.Loading);
    }

    /// <summary>Moves the whole game on by one step.</summary>
    public void Step()
    {
        BeforeStep();
        Stage.Step();
    }

    /// <summary>What runs beside the scenes, also while the window is hidden.</summary>
    public void BeforeStep() => beside.Raise("[QuintleGame] beside the scenes");

    /// <summary>The home screen's sky, until there is a home screen.</summary>
    private static SceneObject FirstSky() => new("Sky")
    {
        new Layer { Level = Levels.FirstSky, TakesInput = false },
        new Panel { Fill = Colours.HomeSky },
    };

    public void Dispose()
    {
        World.Enter();
        Stage.Quit();
        World.Dispose();
    }
}
