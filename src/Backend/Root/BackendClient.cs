using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The whole client of the service, put together. Make one when the game starts, call <see cref="Start"/> once, then
/// <see cref="Frame"/> every frame and <see cref="Focus"/> when the window gains or loses focus.
/// </summary>
public sealed class BackendClient
{
    /// <summary>What the game calls tickets, gems and coins.</summary>
    private static readonly BrastelConfig.CurrencyId[] Currencies =
        [BrastelConfig.CurrencyId.Coin, BrastelConfig.CurrencyId.Gem, BrastelConfig.CurrencyId.CustomCurrency1];

    private readonly UserMethods user;
    private readonly List<WalletPersistedData> wallets;

    /// <param name="dataFolder">Belongs to this one running game, and to this service: see <see cref="ServiceFolder"/>.</param>
    /// <param name="serviceAddress">Ends with "/api/".</param>
    /// <param name="secrets">What the service shares with its clients.</param>
    /// <param name="gameModules">The game's own modules, among them its documents and its happenings; they keep their data in the store passed in.</param>
    public BackendClient(
        string dataFolder, string serviceAddress, WireSecrets secrets, Func<IPersistence, IEnumerable<BrastelMethods>>? gameModules = null)
    {
        var config = new BrastelConfig { ApiUrlOverride = serviceAddress };
        World.Current.Set(config);

        var key = DiskKey.Of(dataFolder);
        var folder = Path.Combine(dataFolder, config.GetEnvironmentDirectoryName());
        var files = new FileOnlyPersistence(Path.Combine(folder, "brastel"), key);
        var inventory = new InventoryPersistedData(files);
        wallets = [.. Currencies.Select(currency => new WalletPersistedData(files, currency))];
        user = new UserMethods(
            new CorePlayerPersistedData(files),
            inventory,
            new FacebookPersistedData(files),
            new ABTestPersistedData(files),
            new SegmentationPersistedData(files),
            secrets.PasswordSalt);

        Root = new Brastel(
            config,
            PersistenceFactory.Create(Path.Combine(folder, "brastel"), key),
            PersistenceFactory.Create(Path.Combine(folder, "cache", "brastel-cache"), key),
            new Utils(config, new FileOnlyPersistence(dataFolder, key)),
            HttpExecutorFactory.Create(secrets),
            secrets,
            [
                user,
                new CommonMethods(new SettingsPersistedData(files)),
                new CommerceMethods(new CommercePersistedData(files), wallets, inventory, new PurchaseHistoryPersistedData(files)),
                new EventMethods(),
                new StatisticMethods(),
                new FriendMethods(),
                new ChatMethods(),
                new PictureMethods(),
                new LinkMethods(),
                .. gameModules?.Invoke(files) ?? [],
                new FirebaseMessagingModule(),
            ]);
        World.Current.Set(Root);
    }

    public Brastel Root { get; }

    /// <summary>The player's name with its tag; null before the first account.</summary>
    public string? PlayerName => user.CorePlayerData.Get() is { } player ? (player.UsernameForTag ?? player.Username) + player.GetTag() : null;

    public long Tickets => Balance(BrastelConfig.CurrencyId.Coin);

    public long Gems => Balance(BrastelConfig.CurrencyId.Gem);

    public long Coins => Balance(BrastelConfig.CurrencyId.CustomCurrency1);

    public void Start() => Root.Start();

    public void Frame() => Root.Update();

    public void Focus(bool hasFocus) => Root.OnApplicationFocus(hasFocus);

    /// <summary>The last known one, also before the service has answered.</summary>
    private long Balance(BrastelConfig.CurrencyId currency) => wallets.Get(currency)!.GetAmount();
}
