using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Base;
using Engine;
using Game;
using Game.Look;
using Game.Start;
using Global;
using MorlenConnector;
using Service;

namespace Journeys;

/// <summary>
/// Where players sit: their games run side by side and share one service, and time passes for all of them at once.
/// </summary>
public abstract class Table(Clock time) : IDisposable
{
    /// <summary>A scene with nothing but the sky, for whoever looks at one piece alone.</summary>
    public const string EmptyScene = "Empty";

    private static readonly WordShelf Words = new();

    // Most tables begin alike, and the first player's earlier visit costs more than the test.
    private static readonly ConcurrentDictionary<object, Lazy<Snapshot>> FirstVisits = new();

    private readonly List<Player> players = [];

    // By name, as they may leave and come back.
    private readonly HashSet<string> ungreeted = [];
    private ServiceHost? service;
    private string? ownContent;
    private int joined;

    /// <summary>Holds the data of the service and of all games, and goes with the table.</summary>
    public string Folder { get => field ??= MakeFolder(); init => field = Directory.CreateDirectory(value).FullName; }

    /// <summary>Pictures that journeys take end up here.</summary>
    public string PictureFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "pictures");

    /// <summary>Drawing costs more than playing. A journey that fails always leaves its picture.</summary>
    public bool TakesPictures { get; init; } = Environment.GetEnvironmentVariable("TAKE_PICTURES") != null;

    /// <summary>Off where a test reads the errors itself.</summary>
    public bool FailsOnErrors { get; init; } = true;

    /// <summary>Off unless a journey is about them, so that none comes between a story and its next match.</summary>
    public bool ShowsInterstitials { get; set; }

    /// <summary>Off unless a journey is about them: their posters take a while to fetch.</summary>
    public bool ShowsOtherGames { get; set; }

    /// <summary>Off unless a journey is about them: with it, events greet whoever comes home with their popups.</summary>
    public bool AnnouncesEvents { get; set; }

    /// <summary>Off unless a journey is about them, so that no campaign pops up in a story about something else.</summary>
    public bool ShowsOffers { get; set; }

    /// <summary>Off unless a journey is about it: others can reach the service too, so players can invite them.</summary>
    public bool IsShared { get; set; }

    /// <summary>Off where a crowd comes at once, which the service would otherwise slow down.</summary>
    public bool KeepsBudgets { get; init; } = true;

    /// <summary>What the players' machines speak, and so what newcomers read, wherever the table itself stands.</summary>
    public CultureInfo MachineLanguage { get; init; } = CultureInfo.InvariantCulture;

    /// <summary>Seeds the luck of the service and of all games, so that a story goes the same way each time.</summary>
    public Random Fate { get; init; } = new(1);

    /// <summary>A service that runs as a program of its own, in place of the table's.</summary>
    public (string Address, string SecretsPath)? OutsideService { get; init; }

    /// <summary>Seats somebody who has played before, and waits until the game is open.</summary>
    /// <param name="dataFolder">What an earlier game has left: it is started as it is, and nothing is waited for.</param>
    /// <param name="isAlone">Nobody answers at the service's address.</param>
    public Player Join(string name = "Robin", Prepared? prepared = null, string? dataFolder = null, bool isAlone = false)
    {
        prepared ??= new Prepared();
        if (dataFolder != null)
        {
            return Start(name, dataFolder, isAlone, prepared.Scene);
        }

        if (!prepared.GetsDailyReward)
        {
            ungreeted.Add(name);
        }

        var player = Start(name, Prepare(name, prepared), isAlone, prepared.Scene, prepared.WriteDocuments);
        player.Until("the game is open", () => player.Stage.Scenes.Active == prepared.Scene, 60);
        return player;
    }

    /// <summary>Starts a game for the very first time, and waits for nothing: see <see cref="Newcomer"/>.</summary>
    public Player JoinAsNewcomer(string name = "Robin", bool isAlone = false) => Start(name, NewFolder(), isAlone, SceneNames.Home);

    /// <summary>Somebody who has an account and nothing else, and doesn't sit at the table. Gives their id.</summary>
    public long Register(string name)
    {
        using var visit = new QuintleGame(time, NewFolder());
        Connect(visit, isAlone: false);
        new Prepared { Coins = null }.Visit(visit, name);
        return visit.Service!.Client.Root.QueueExecutor.UserId;
    }

    /// <summary>Brings back the service that was stopped; it runs anyway once somebody has joined.</summary>
    /// <param name="oldestProtocol">What it understands, after an update perhaps less than before.</param>
    public ServiceHost StartService(int oldestProtocol = Envelope.OldestProtocol)
    {
        var options = new ServiceOptions(Path.Combine(Folder, "service"))
        {
            Clock = time,
            Https = IsShared,
            KeepsBudgets = KeepsBudgets,
            OldestProtocol = oldestProtocol,
        };
        return service ??= Task.Run(() =>
            ServiceHost.Start(options with { ContentFolder = ownContent ?? options.ContentFolder, Luck = NewLuck() })).Result;
    }

    /// <summary>
    /// Changes a file of this table's service, as in "happenings.json". Games learn of it as they do of any change:
    /// at their start, or when they next ask.
    /// </summary>
    public void EditContent(string file, Action<JsonNode> edit)
    {
        ownContent ??= new Snapshot(Path.Combine(Content.Folder, "service")).WriteTo(Path.Combine(Folder, "content"));
        var path = Path.Combine(ownContent, file);
        var content = ReadJson(path);
        edit(content);
        File.WriteAllText(path, content.ToJsonString());
        if (service != null)
        {
            StopService();
            StartService();
        }
    }

    /// <summary>Changes one settings document: <c>EditSetting("SwapSettings", swaps => swaps["Cost"] = 5)</c>.</summary>
    public void EditSetting(string key, Action<JsonNode> edit)
    {
        var file = Content.List("service/settings", "*.json").FirstOrDefault(file => ReadJson(Content.PathOf(file)!)[key] != null)
            ?? throw new JourneyException($"There is no setting '{key}'.");
        EditContent(file["service/".Length..], documents => edit(documents[key]!));
    }

    public void StopService()
    {
        Task.Run(() => service?.DisposeAsync().AsTask() ?? Task.CompletedTask).Wait();
        service = null;
    }

    /// <summary>Closes a game as its window's close button does.</summary>
    public void Leave(Player player)
    {
        players.Remove(player);
        player.Dispose();
    }

    /// <summary>The lid of the player's machine is closed: the game stays as it is, and takes no steps until it is woken.</summary>
    public void PutToSleep(Player player)
    {
        player.Enter().Stage.Focus(false);
        player.Stage.Pause(true);
        player.Wait(0.2f);
        players.Remove(player);
    }

    public void Wake(Player player)
    {
        players.Add(player);
        player.Enter().Stage.Pause(false);
        player.Stage.Focus(true);
    }

    /// <summary>Ends a game as a power cut does. Only what it had written until then is in the folder that this returns.</summary>
    public string Kill(Player player)
    {
        var rest = CopyData(player);
        Leave(player);
        return rest;
    }

    /// <summary>The player's data folder as it is at this moment: what a kill would leave, or a second device.</summary>
    public string CopyData(Player player) => new Snapshot(player.DataFolder).WriteTo(NewFolder());

    /// <summary>Lets hours or days pass at once, for the service and all games, as if their machines had slept.</summary>
    public abstract void Skip(TimeSpan span);

    /// <summary>Somebody changes the calendar of the machine on which the service and all games run. No time passes.</summary>
    public abstract void SetCalendar(TimeSpan by);

    public virtual void Dispose()
    {
        foreach (var player in players)
        {
            player.Dispose();
        }

        players.Clear();
        StopService();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Lets a sixtieth of a second pass for everybody.</summary>
    internal void Step()
    {
        Pass();
        foreach (var player in players)
        {
            player.Step();
            if (FailsOnErrors)
            {
                player.CheckLog();
            }
        }
    }

    protected abstract Player Open(string name, string dataFolder);

    /// <summary>Moves what the games share.</summary>
    protected virtual void Pass()
    {
    }

    [Template(SceneNames.Folder + EmptyScene)]
    private static SceneObject MakeEmptyScene() => new(EmptyScene) { new Panel { Fill = Colours.Sky } };

    /// <summary>In memory where the system offers that: the service waits for the disk at every change.</summary>
    private static string MakeFolder()
    {
        var parent = Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath();
        return Directory.CreateDirectory(Path.Combine(parent, $"quintle-journey-{Guid.NewGuid():N}")).FullName;
    }

    private static JsonNode ReadJson(string path) => JsonNode.Parse(
        File.ReadAllText(path), documentOptions: new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true })!;

    private Luck NewLuck() => new() { Random = new Random(Fate.Next()) };

    private string NewFolder() => Path.Combine(Folder, $"player-{++joined}");

    private string Prepare(string name, Prepared prepared)
    {
        var isFirst = joined == 0 && service == null && ownContent == null && OutsideService == null;
        var dataFolder = NewFolder();
        if (isFirst)
        {
            var kind = (name, prepared.Tickets, prepared.Gems, prepared.Coins, time.UtcNow);
            FirstVisits.GetOrAdd(kind, _ => new(VisitAndKeep)).Value.WriteTo(Folder);
        }
        else
        {
            Visit();
        }

        return dataFolder;

        void Visit()
        {
            using var earlier = new QuintleGame(time, dataFolder);
            Connect(earlier, isAlone: false);
            prepared.Visit(earlier, name);
        }

        // Without the service's address: each table finds a port of its own.
        Snapshot VisitAndKeep()
        {
            Visit();
            StopService();
            return new Snapshot(Folder, file => !file.StartsWith("service") || Path.GetFileName(file) is "service.db" or "certificate.pfx" or LocalService.SecretsFile);
        }
    }

    private Player Start(string name, string dataFolder, bool isAlone, string scene, Action? before = null)
    {
        Templates.Scan(typeof(Table).Assembly);
        CultureInfo.CurrentUICulture = MachineLanguage;
        var player = Open(name, dataFolder);
        players.Add(player);
        player.Game.World.Set(NewLuck());
        Connect(player.Game, isAlone);
        DictionaryManager.getInstance().Shelf = Words;
        AdNetwork.Current.Interstitials.IsWithheld = !ShowsInterstitials;
        CrossPromoManager.GetInstance().IsWithheld = !ShowsOtherGames;
        EventAnnouncements.Current.IsWithheld = !AnnouncesEvents;
        CampaignsController.Instance.WithholdsPopups = !ShowsOffers;
        DailyRewardController.Instance.IsWithheld = ungreeted.Contains(name);
        before?.Invoke();
        player.Game.Start(scene);
        return player;
    }

    private void Connect(QuintleGame game, bool isAlone)
    {
        var address = isAlone ? ServiceLine.Nowhere : OutsideService?.Address ?? StartService().Address;
        var secrets = OutsideService?.SecretsPath ?? Path.Combine(Folder, "service", LocalService.SecretsFile);
        game.World.Enter();
        game.Connect(address, WireSecrets.LoadOrCreate(secrets));
    }
}
