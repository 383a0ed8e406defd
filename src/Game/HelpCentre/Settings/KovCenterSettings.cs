/*
 * Holds the settings of the help centre behind static properties. Each of those goes through Now
 * to the Values of the instance that the current World gives out. The Values are read from the
 * shipped JSON once, when that instance is made. Setting a property changes them in memory, and
 * nothing here writes them back. The theme and the text of the licences are made when first asked
 * for and then kept.
 */
namespace KovCenterTool;

/// <summary>How the help centre is set up for this game. Without its file, the defaults hold.</summary>
public sealed class KovCenterSettings
{
    /// <summary>The folder of the shipped content that all its files lie in.</summary>
    public const string Resources = "help";

    public const string SettingsFolder = "KovCenter";
    public const string SettingsAssetName = "KovCenterSettings";
    public const string DefaultSupportEmailAddress = "support@quintle.example";

    private static readonly Dictionary<Game, string> GameStringIdByGameId = new() { [Game.QuinTle] = "quintle" };

    /// <summary>
    /// Read from help/KovCenter/KovCenterSettings.json.
    /// </summary>
    private readonly Values values = Read<Values>($"{SettingsFolder}/{SettingsAssetName}");
    private KovCenterTheme? theme;

    public enum Game
    {
        QuinTle = 11,
    }

    /// <summary>
    /// The settings belong to the current World, so what is set through the static properties lasts
    /// as long as its instance.
    /// </summary>
    public static KovCenterSettings Instance => World.Current.Get<KovCenterSettings>();

    public static Game GameId { get => Now.GameId; set => Now.GameId = value; }

    public static KovCenterSocialSettings SocialSettings { get => Now.SocialSettings; set => Now.SocialSettings = value; }

    public static string SupportEmailAddress { get => Now.SupportEmailAddress; set => Now.SupportEmailAddress = value; }

    public static bool UseDontDestroyOnLoad { get => Now.UseDontDestroyOnLoad; set => Now.UseDontDestroyOnLoad = value; }

    /// <summary>In place of the English question about tracking.</summary>
    public static string? OverrideAttIosMessageEnglish
    {
        get => Now.OverrideAttIosMessageEnglish;
        set => Now.OverrideAttIosMessageEnglish = value;
    }

    public static List<License> IndividualLicenses
    {
        get => Now.IndividualLicenses;
        set => Now.IndividualLicenses = value;
    }

    public static Company Company { get => Now.Company; set => Now.Company = value; }

    public static int MinSearchAttemptsToShowFooter
    {
        get => Now.MinSearchAttemptsToShowFooter;
        set => Now.MinSearchAttemptsToShowFooter = value;
    }

    public static int MaxSearchResultsToShowFooter
    {
        get => Now.MaxSearchResultsToShowFooter;
        set => Now.MaxSearchResultsToShowFooter = value;
    }

    /// <summary>For developers: a desktop never asks whether a game may track. With this it pretends to.</summary>
    public static bool AskForTracking { get => Now.AskForTracking; set => Now.AskForTracking = value; }

    public static IReadOnlyList<Language> SupportedLanguages => Now.SupportedLanguages;

    public static SupportChatConfig SupportChatConfig => Now.SupportChatConfig;

    /// <summary>A theme of any other name gives way to the shipped one.</summary>
    public static KovCenterTheme Theme
    {
        // Both no theme yet and one of another name fail the pattern. The shipped theme is then
        // read and kept, so a theme set under a different name is gone at the next read.
        get => Instance.theme is { Name: KovCenterTheme.ThemeAssetName } known
            ? known
            : Instance.theme = Read<KovCenterTheme>($"{SettingsFolder}/{KovCenterTheme.ThemeFolder}/{KovCenterTheme.ThemeAssetName}");
        set => Instance.theme = value;
    }

    /// <summary>All licences as one text.</summary>
    public static string Licenses
    {
        // Joined at the first read and kept, so IndividualLicenses has to be complete by then. An
        // empty list gives an empty text.
        get => Now.Licenses ??= string.Join("\n\n", IndividualLicenses.Select(license => license.Read()));
        set => Now.Licenses = value;
    }

    /// <summary>Of the player for whom the help centre was opened last, like the name and the language.</summary>
    public static long UserId { get => Now.UserId; set => Now.UserId = value; }

    public static string? Username { get => Now.Username; set => Now.Username = value; }

    public static Language Language { get => Now.Language; set => Now.Language = value; }

    /// <summary>
    /// Any company but Kov gets the publisher's terms.
    /// </summary>
    public static string TermsPageUrl => ServicePages.AddressOf(Company == Company.Kov ? ServicePages.Terms : ServicePages.PublisherTerms);

    private static Values Now => Instance.values;

    /// <summary>
    /// Throws for a game that has no entry in the dictionary, so a new Game needs one there too.
    /// </summary>
    public static string GetGameStringId(Game game) => GameStringIdByGameId[game];

    /// <summary>
    /// Put together at each call, so that it follows a change of language.
    /// </summary>
    public static string GetHelpDeskApiUrl() =>
        ServicePages.Resolve($"/api/v2/help_center/{Localisation.GetCurrentCultureName()}/");

    /// <summary>
    /// A missing file, or one that holds only null, gives a new T with its defaults. A file that
    /// cannot be parsed is not caught here. The theme's JSON options serve for the settings as
    /// well, so enums may be written by name.
    /// </summary>
    private static T Read<T>(string path) where T : class, new() =>
        (Content.PathOf($"{Resources}/{path}.json") == null ? null : Content.ReadJson<T>($"{Resources}/{path}.json", KovCenterTheme.Json))
        ?? new T();

    /// <summary>
    /// The property names are the keys of the JSON file. A key that is left out keeps the default
    /// given here, and after a renaming the old key is passed over without an error.
    /// </summary>
    private sealed class Values
    {
        public Game GameId { get; set; } = Game.QuinTle;
        public KovCenterSocialSettings SocialSettings { get; set; } = new();
        public string SupportEmailAddress { get; set; } = DefaultSupportEmailAddress;
        public bool UseDontDestroyOnLoad { get; set; } = true;
        public string? OverrideAttIosMessageEnglish { get; set; }
        public List<License> IndividualLicenses { get; set; } = [];
        public Company Company { get; set; }
        /// <summary>
        /// 0 shows the footer on the main screen at once.
        /// </summary>
        public int MinSearchAttemptsToShowFooter { get; set; }
        /// <summary>
        /// The highest number of results that still counts as few: 2 shows the footer, 3 does not.
        /// </summary>
        public int MaxSearchResultsToShowFooter { get; set; } = 2;
        public bool AskForTracking { get; set; }
        /// <summary>
        /// Every language of the enum, unless the file lists its own.
        /// </summary>
        public Language[] SupportedLanguages { get; set; } = Enum.GetValues<Language>();
        public SupportChatConfig SupportChatConfig { get; set; } = new();
        /// <summary>
        /// Null until the text has been joined or set.
        /// </summary>
        public string? Licenses { get; set; }
        public long UserId { get; set; }
        public string? Username { get; set; }
        public Language Language { get; set; }
    }
}

/// <summary>Whose terms and logo are shown.</summary>
public enum Company
{
    /// <summary>
    /// As the zero value, this is what holds when the settings name no company.
    /// </summary>
    Kov = 0,
    Publisher = 1,
}
