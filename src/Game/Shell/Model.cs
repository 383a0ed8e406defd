/*
 * Holds what the scenes share: the match in play, badge levels and the remote settings. Callers
 * reach it through getInstance, which asks the current World. The constructor calls ReadSettings,
 * and the handler added in Join calls it again on SettingsChanged, so a settings object may be
 * replaced while the game runs: read it through its property instead of keeping a reference. Match
 * data enters through InPlay, and the current report, rules and happening are just views of it.
 */
using BrastelApi.Happenings;

namespace Global;

/// <summary>What all scenes share while the game runs.</summary>
public sealed class Model
{
    /// <summary>
    /// Property initializers run before this body, so the values that ReadSettings hands back as
    /// fallbacks are already objects, not null.
    /// </summary>
    public Model() => ReadSettings();

    public static Model getInstance() => World.Current.Get<Model>();

    public MatchInPlay InPlay
    {
        get;
        set
        {
            // Compared before the field changes, so the crash log gets a line when the rules
            // differ, but none when only the report or happening does. The initial new() goes
            // straight into the field and logs nothing.
            if (field.Rules != value.Rules)
            {
                // Without rules the log says "null"; with rules whose event name is null or "" it
                // says "empty". Both add the stack trace, which shows who set them.
                var name = value.Rules?.EventName is { Length: > 0 } known
                    ? known
                    : $"{(value.Rules == null ? "null" : "empty")}\n{Environment.StackTrace}";
                ServiceWrappers.CrashReportWrapper.Log("CurrentEventConfig=" + name);
            }

            field = value;
        }
    } = new();

    public MatchReport? currentMatchReport => InPlay.Report;

    public EventConfigurationBase? CurrentEventConfig => InPlay.Rules;

    public HappeningData? CurrentHappeningData => InPlay.Happening;

    /// <summary>By their ids; read from the local save when first asked for.</summary>
    public Dictionary<string, MatchReport> activeMatchReports => field ??= SaveDataManager.Instance.ActiveMatches;

    /// <summary>What badges show; nothing below 1.</summary>
    public Dictionary<BadgeType, int> BadgeAlertLevels { get; } = new()
    {
        [BadgeType.Home] = -1,
        [BadgeType.TilesHub] = -1,
        [BadgeType.Events] = -1,
        [BadgeType.Rewards] = -1,
        [BadgeType.Shop] = -1,
        [BadgeType.Social] = -1,
        [BadgeType.Giftbox] = -1,
    };

    public IOSPermissionChecks iOSPermissionChecks => SaveDataManager.Instance.IosPermissionChecks;

    /// <summary>Until the player first leaves the home screen.</summary>
    public bool FreshStart { get; set; } = true;

    public List<DisplayUser> FriendSuggestions { get; set; } = [];

    public StartupSettings StartupSettings { get; private set; } = new();

    public ScheduledNotificationSettings ScheduledNotificationSettings { get; private set; } = new();

    public PlayerOrderSetting PlayerOrderSetting { get; private set; } = new();

    public ResignCooldownSettings ResignCooldownSettings { get; private set; } = new();

    public OnboardingSettings OnboardingSettings { get; private set; } = new();

    public GuessTheWordSettings GuessTheWordSettings { get; private set; } = new();

    public MoreGamesPopupSettings MoreGamesPopupSettings { get; private set; } = new();

    /// <summary>The tags of the banners that may stand on the home screen, in their order.</summary>
    public List<string> CarouselSortOrderList { get; private set; } = [];

    /// <summary>The level from which on a banner stands there, by its tag. Others are for everybody.</summary>
    public Dictionary<string, int> CarouselBannerLevels { get; private set; } = [];

    public CarouselAutoScroll CarouselAutoScroll { get; private set; } = new();

    public HomeViewLayout HomeViewLayout { get; private set; } = new();

    public SwapSettings SwapSettings { get; private set; } = new();

    public DailyTasksSettings DailyTasksSettings { get; private set; } = new();

    public WildcardSettings WildcardSettings { get; private set; } = new();

    public MiniShopSettings MiniShopSettings { get; private set; } = new();

    public MyUpsellOffer MyUpsellOffer { get; private set; } = new();

    /// <summary>
    /// The instance is looked up when the event fires, not on joining. GameEvents holds this event
    /// back until the game has started; up to then the values read by the constructor serve.
    /// </summary>
    internal static void Join(GameEvents game) => game.SettingsChanged += () => getInstance().ReadSettings();

    /// <summary>Takes over the settings as they are now.</summary>
    public void ReadSettings()
    {
        // The fallback differs by line. With a new object, a key that is no longer sent returns to
        // its defaults; with the property itself, as for CarouselBannerOrder, the last value
        // stays. Keep the difference when adding a setting.
        GuessTheWordSettings = ClientProperties.Get("GuessTheWordSettings", new GuessTheWordSettings());
        CarouselSortOrderList = ClientProperties.Get("CarouselBannerOrder", CarouselSortOrderList);
        CarouselBannerLevels = ClientProperties.Get("CarouselBannerLevels", CarouselBannerLevels);
        CarouselAutoScroll = ClientProperties.Get("CarouselAutoScroll", CarouselAutoScroll);
        HomeViewLayout = ClientProperties.Get("HomeViewLayout", HomeViewLayout);
        StartupSettings = ClientProperties.Get("StartupSettings", StartupSettings);
        ScheduledNotificationSettings = ClientProperties.Get("ScheduledNotificationSettings", new ScheduledNotificationSettings());
        MoreGamesPopupSettings = ClientProperties.Get("MoreGamesPopupSettings", MoreGamesPopupSettings);
        PlayerOrderSetting = ClientProperties.Get("PlayerOrderSetting", new PlayerOrderSetting());
        ResignCooldownSettings = ClientProperties.Get("ResignCooldownSettings", new ResignCooldownSettings());
        OnboardingSettings = ClientProperties.Get("OnboardingSettings", new OnboardingSettings());
        MiniShopSettings = ClientProperties.Get("MiniShopSettings", new MiniShopSettings());
        MyUpsellOffer = ClientProperties.Get("MyUpsellOffer", new MyUpsellOffer());
        SwapSettings = ClientProperties.Get("SwapSettings", new SwapSettings());
        DailyTasksSettings = ClientProperties.Get("DailyTasksSettings", new DailyTasksSettings());
        WildcardSettings = ClientProperties.Get("WildcardSettings", new WildcardSettings());
    }
}

/// <summary>
/// BadgeAlertLevels starts with an entry for each value but None, so indexing it with None throws
/// unless one was added.
/// </summary>
public enum BadgeType
{
    None = 0,
    Rewards = 1,
    Events = 2,
    Home = 3,
    Social = 4,
    Shop = 5,
    TilesHub = 6,
    Giftbox = 7,
}
