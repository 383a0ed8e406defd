/*
 * Puts the service together, runs its web server and looks after it until it is disposed. Start
 * claims the data folder, builds everything in the constructor, opens the server and then begins a
 * loop that ticks each second. The loop applies room deadlines, starts the hourly tidying and
 * completes Alone when the service may end. It only signals this: the owner has to watch Alone and
 * call DisposeAsync, which stops the parts in the reverse order of their dependence.
 */
using Base;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using MorlenConnector;
using Service.Documents;
using Service.Files;
using Service.Help;
using Service.Http;
using Service.Money;
using Service.Players;
using Service.Push;
using Service.Rooms;
using Service.Social;
using Service.Statistics;
using Service.Store;

namespace Service;

/// <summary>The running service: its store, its rules, and the server in front of them.</summary>
public sealed class ServiceHost : IAsyncDisposable
{
    private const string PushPath = "push";

    private readonly ServiceOptions options;
    private readonly World world = new();
    private readonly DataClaim claim;
    private readonly WireSecrets secrets;
    private readonly Doors doors;
    private readonly Database database;
    private readonly Presence presence = new();
    private readonly Sessions sessions;
    private readonly Privacy privacy;
    private readonly PushChannel pushes;
    private readonly Budgets budgets;
    private readonly Accounts accounts;
    private readonly Gate gate;
    private readonly Pictures pictures;
    private readonly Pages pages;
    private readonly SharedLinks links;
    private readonly RoomKeeper rooms;
    private readonly WebApplication server;
    /// <summary>
    /// Cancelled first when the service ends; it stops push connections, the loop's timer and the
    /// forgetting of old data.
    /// </summary>
    private readonly CancellationTokenSource ending = new();
    private readonly TaskCompletionSource alone = new();
    /// <summary>
    /// Already complete, so that it can be awaited before Start has put the loop in its place.
    /// </summary>
    private Task chores = Task.CompletedTask;

    /// <summary>
    /// The order matters: each part is handed those it depends on, so they must exist before it.
    /// The routes must be filled before the gate gets them, and the server is built last because
    /// its handlers belong to parts made here.
    /// </summary>
    private ServiceHost(ServiceOptions options, DataClaim claim)
    {
        this.options = options;
        this.claim = claim;
        // Clock and luck are set before the world is entered, and both before the parts below are
        // built.
        world.Set(options.Clock);
        world.Set(options.Luck);
        world.Enter();
        secrets = Certificate.NameInSecrets(options.DataFolder);
        doors = new Doors(options, claim, secrets);
        database = new Database(InData("service.db"));
        budgets = new Budgets(database, options.KeepsBudgets);
        sessions = new Sessions(database);
        pushes = new PushChannel(world, secrets, database, sessions);
        // Links stored news to open connections without the database having to know the push
        // channel.
        database.Told += pushes.Wake;

        var wallets = new Wallets(File("wallets.json", Wallets.Read));
        var catalogue = File("products.json", Catalogue.Read);
        var statisticRules = File("statistics.json", StatisticRules.Read);
        var names = new Names(File("names.json", ContentJson.Read<NameRules>));
        var settings = new SettingsFolder(Path.Combine(options.ContentFolder, "settings"), InData("last-good/settings"));
        var outbox = new Outbox(InData("outbox"));
        var mails = new Mails(outbox, File("mails.json", MailTexts.Read));
        var leaderboards = new Leaderboards(database, statisticRules);
        var happenings = File("happenings.json", HappeningPlan.Read);
        // The only keeper: the routes, the privacy rules and the deadline loop share it, and with
        // it the same room settings.
        rooms = new RoomKeeper(database, File("rooms.json", RoomSettings.Read));
        pictures = new Pictures(database, budgets);
        pages = new Pages(Path.Combine(options.ContentFolder, "pages"));
        links = new SharedLinks(database, pages, doors);
        accounts = new Accounts(database, names, wallets, mails);
        privacy = new Privacy(database, rooms, outbox, mails, new DataCopies(database, mails, InData("copies.key")));

        // Each part adds its own requests to this one table, so a new part answers nothing until
        // its Map is called here.
        var routes = new Routes();
        accounts.Map(routes);
        new Profile(database, names).Map(routes);
        new Others(database, presence, rooms).Map(routes);
        new Ratings(database).Map(routes);
        pictures.Map(routes);
        privacy.Map(routes);
        new GameSettings(settings, database).Map(routes);
        new UserStates(database).Map(routes);
        new Happenings(database, happenings, rooms).Map(routes);
        new EventLog(database).Map(routes);
        var offers = new Offers(catalogue);
        new Shop(database, catalogue, wallets, offers, new Till(wallets, catalogue, offers)).Map(routes);
        new PlayerStatistics(database, statisticRules, leaderboards).Map(routes);
        leaderboards.Map(routes);
        new Friends(database, presence).Map(routes);
        new Chat(database).Map(routes);
        new Clans(database, names).Map(routes);
        new Invites(database).Map(routes);
        links.Map(routes);
        new Questions(database, File("questions.json", Questions.Read)).Map(routes);
        new Support(database, outbox, File("support.json", SupportSettings.Read)).Map(routes);
        new RoomDesk(database, rooms).Map(routes);
        new Matchmaker(database, rooms, new ContestCalendar(happenings, settings)).Map(routes);
        // Answers by the table filled above, and also counts how long it has been quiet, which the
        // loop asks for.
        gate = new Gate(world, secrets, options, routes, sessions, presence, budgets);
        server = Build();
    }

    /// <summary>What clients put before the paths of their requests.</summary>
    public string Address => doors.Address;

    /// <summary>Under which other machines reach it; none while it keeps to this one.</summary>
    public IReadOnlyList<string> SharedAddresses => doors.SharedAddresses;

    public string SecretsPath => InData(LocalService.SecretsFile);

    /// <summary>Completes when nobody has needed the service for as long as the options say, or another one wants its place.</summary>
    public Task Alone => alone.Task;

    /// <summary>Fails with a <see cref="DataInUseException"/> when another service runs on the same data.</summary>
    public static async Task<ServiceHost> Start(ServiceOptions options)
    {
        // A service that never ends by itself takes the data over from another. One that ends when
        // alone only tries to take it, and gives way in the loop when its claim is wanted.
        var claim = options.EndsWhenAlone == null ? await DataClaim.TakeOver(options.DataFolder) : DataClaim.Take(options.DataFolder);
        // Whatever fails from here on must release the claim, or the data folder would stay taken
        // after a failed start.
        try
        {
            var host = new ServiceHost(options, claim);
            await host.server.StartAsync();
            // Comes after StartAsync, so the address isn't announced before the server listens.
            host.doors.Announce();
            // Not awaited, as it runs for as long as the service does; DisposeAsync awaits it.
            host.chores = host.LookAfterItself(options.Clock.RealTime);
            return host;
        }
        catch
        {
            claim.Dispose();
            throw;
        }
    }

    /// <summary>Answers what is under way, refuses new connections and ends.</summary>
    public async ValueTask DisposeAsync()
    {
        // Must come first: open push connections end by this token, and the server would otherwise
        // wait for them while stopping.
        await ending.CancelAsync();
        await server.StopAsync();
        await server.DisposeAsync();
        // The loop and its tidying use the database, so they have to be finished before it is
        // disposed.
        await chores;
        database.Dispose();
        // Released last, so that no other service can take the data while this one still has it
        // open.
        claim.Dispose();
    }

    private string InData(string name) => Path.Combine(options.DataFolder, name);

    /// <summary>
    /// The name is looked for in the content folder; the folder for last good copies lies with the
    /// data, apart from the content.
    /// </summary>
    private ContentFile<T> File<T>(string name, Func<string, T> read) =>
        new(Path.Combine(options.ContentFolder, name), InData("last-good"), read);

    private WebApplication Build()
    {
        // The usual builder watches the folder that the program was started in, which may be the whole disk.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        // The empty builder brings no routing and no server, so both are added by hand. The
        // lifetime replaces the host's usual one.
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, OwnLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;

            // Clients give up after half a minute and try again. Whoever still sends after a whole one isn't a client.
            kestrel.Limits.MinRequestBodyDataRate = new MinDataRate(Envelope.MaxBodyLength / 60.0, gracePeriod: TimeSpan.FromMinutes(1));
            doors.Open(kestrel);
        });
        var app = builder.Build();
        // Stands before the WebSocket middleware and the mapped handlers, so it sees a request
        // ahead of them.
        app.Use(gate.Guard);
        // Needed ahead of Listen, which can't recognise or accept a WebSocket without it.
        app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = PushFrame.Pulse, KeepAliveTimeout = PushFrame.Pulse });
        app.MapGet(Gate.Root, gate.Greet); // How games of version 2.5 look for it.
        app.MapGet(Gate.Root + Pictures.Folder + "{id}", pictures.Download);
        app.MapPost(Gate.Root + Pictures.Folder + "{id}", pictures.Upload);
        app.MapGet(Gate.Root + "pages/{name}", pages.Show);
        app.MapGet(Gate.Root + ShortLinks.Folder + "{code}", links.Explain);
        app.MapGet(Gate.Root + "posters/{edition}/{name}", new Posters(Path.Combine(options.ContentFolder, "posters")).Show);
        new Articles(Path.Combine(options.ContentFolder, "help"), InData("last-good/help"), budgets).Map(app);
        app.MapGet(Gate.Root + PushPath, Listen);
        // Takes the posts that no narrower pattern claims. Routing prefers the more specific
        // pattern whatever the order here, so picture uploads don't end up in it.
        app.MapPost(Gate.Root + "{**path}", gate.Answer);
        return app;
    }

    /// <summary>
    /// Stays in the request for as long as the connection lives, because the server closes the
    /// socket when the handler returns.
    /// </summary>
    private async Task Listen(HttpContext http)
    {
        if (!http.WebSockets.IsWebSocketRequest)
        {
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        using var socket = await http.WebSockets.AcceptWebSocketAsync();
        // The token lets a stopping service end connections that clients would keep open.
        await pushes.Serve(socket, ending.Token);
    }

    /// <summary>
    /// Takes the start as a time in seconds. The body runs before the first wait, so deadlines that
    /// passed while the service was off are applied at once.
    /// </summary>
    private async Task LookAfterItself(double started)
    {
        // The first time a little after the start, when those who waited for it have been served.
        var nextTidying = started + 60;
        // Starts out complete, so that the first tidying isn't held up by one that never ran.
        var tidying = Task.CompletedTask;
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        try
        {
            do
            {
                // Awaited, so two sweeps never overlap; a long one merely delays the next tick. It
                // logs its own errors, which keeps the loop alive.
                await rooms.Sweep();
                // A tidying that takes longer than an hour isn't joined by a second one; the next
                // begins on the first tick after it is done.
                if (Clock.Current.RealTime > nextTidying && tidying.IsCompleted)
                {
                    // Counted from now and not from the planned time. Started at 100, the first
                    // run comes after 160; if that is at 161, the next comes after 3761.
                    nextTidying = Clock.Current.RealTime + 3600;
                    // Runs beside the loop, so that slow housekeeping doesn't hold up the
                    // deadlines of rooms.
                    tidying = Task.Run(TidyUp);
                }

                // Without a patience the service never offers to end, even when its claim is
                // wanted. With one, a wanted claim suffices at once; otherwise there must be no
                // push connection and a long enough quiet.
                if (options.EndsWhenAlone is { } patience && (claim.IsWanted || (pushes.Count == 0 && gate.Quiet > patience)))
                {
                    // The loop goes on until disposal and may get here each second, so a repeated
                    // result must not throw.
                    alone.TrySetResult();
                }
            }
            while (await timer.WaitForNextTickAsync(ending.Token));
        }
        catch (OperationCanceledException)
        {
            // The service ends.
        }

        // A tidying under way still uses the database, so the loop isn't over until it is.
        await tidying;
    }

    /// <summary>Done every hour.</summary>
    public async Task TidyUp()
    {
        // Entered again here, because this runs as a task of its own and can be called from
        // outside the loop.
        world.Enter();
        try
        {
            // The steps run one after another, and a failure skips those after it until the next
            // run.
            await privacy.RemoveDue();
            await privacy.SendCopies();
            await sessions.NoteUse();
            presence.TidyUp();
            budgets.TidyUp();
            accounts.TidyUp();
            // The only step that is given the token; the others run to their end even while the
            // service is stopping.
            await Housekeeping.Forget(database, ending.Token);
            privacy.ForgetOldCopies();
        }
        catch (OperationCanceledException)
        {
            // The service ends; the rest keeps until the next time.
        }
        catch (Exception e)
        {
            // Logged and not passed on, as the loop awaits this task at its end and would fail
            // with it, and so would DisposeAsync.
            Log.Exception("[Service] Housekeeping", e);
        }
    }

    /// <summary>Whoever runs the service decides when it ends, not the web server.</summary>
    private sealed class OwnLifetime : IHostLifetime
    {
        /// <summary>
        /// Complete at once, so the host starts without waiting for a signal. Nothing here listens
        /// for Ctrl+C or a request to terminate.
        /// </summary>
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
