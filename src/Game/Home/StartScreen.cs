/*
 * Connects the arrival screen to the data it shows. Wake hooks the buttons and the drop-down to
 * their actions, and the language, account and purse events to redraws; Start fills every part
 * once from the present state. The Show methods read their sources afresh and keep no copy here,
 * so a handler can simply run them again. The matches and the list of languages are filled in
 * Start alone, and no event here rebuilds them.
 */
using BrastelApi;

namespace Game.Home;

/// <summary>Where a player arrives: who they are, what they own, and the way into a match.</summary>
[Awaits(Feature.Home, "goes, with its looks and RunningMatchLook")]
public sealed class StartScreen : SceneComponent
{
    // Three fit beside each other; older matches come up as these end.
    private const int MostMatches = 3;

    public required Portrait Portrait { get; init; }

    public required Text PlayerName { get; init; }

    public required Balance Tickets { get; init; }

    public required Balance Gems { get; init; }

    public required Balance Coins { get; init; }

    public required Button Play { get; init; }

    public required Button DailyChallenge { get; init; }

    public required Button Sound { get; init; }

    public required DropDown Language { get; init; }

    public required SceneObject Matches { get; init; }

    /// <summary>
    /// Looked up anew at each use, and null while the service, its user methods or the player's
    /// data are missing: the first null link ends the chain.
    /// </summary>
    private static CorePlayerPersistedData? Account => Brastel.Instance?.Get<UserMethods>()?.CorePlayerData;

    protected override void Wake()
    {
        Play.Clicked += () => MatchController.getInstance().Play();
        DailyChallenge.Clicked += () => MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);
        Sound.Clicked += ToggleSound;
        Language.Changed += ChooseLanguage;
        Texts.Current.LanguageChanged += WhileAlive(LanguageChanged);
        Account?.OnUpdated += WhileAlive<CorePlayerData>(_ => ShowPlayer());
        foreach (var purse in Purse.All)
        {
            // One handler serves whichever purse changed, because ShowBalances writes all three
            // amounts.
            purse.Changed += WhileAlive(ShowBalances);
        }
    }

    protected override void Start()
    {
        ShowPlayer();
        ShowBalances();
        ShowSound();
        ShowLanguage();
        ShowMatches();
    }

    /// <summary>Guests are named, and numbers written, as the language does it.</summary>
    private void LanguageChanged()
    {
        ShowPlayer();
        ShowBalances();
    }

    /// <summary>Who the player is may come with the first answer of the service.</summary>
    private void ShowPlayer()
    {
        var player = LocalProfileManager.Instance.GetLocalDisplayUser();
        PlayerName.Content = player.DisplayName;
        Portrait.Show(player);
    }

    private void ShowBalances()
    {
        Tickets.Amount = Purse.Tickets.Amount;
        Gems.Amount = Purse.Gems.Amount;
        Coins.Amount = Purse.Coins.Amount;
    }

    private void ToggleSound()
    {
        Global.Controller.getInstance().SoundToggle();
        // Has to follow the toggle, since ShowSound reads the preference again and isn't told the
        // new state.
        ShowSound();
    }

    private void ShowSound() =>
        Sound.Icon = UserStateUtil.Data.Preferences.MuteSound ? "signs/speaker-slash-fill" : "signs/speaker-high-fill";

    private void ShowLanguage()
    {
        Language.Options = [.. StartLanguages.All.Select(language => language.Name)];
        Language.SetQuietly(StartLanguages.IndexOf(UserStateUtil.Data.Preferences.PlayerLocale));
    }

    /// <summary>
    /// The chosen position picks the locale directly, which holds because ShowLanguage lists the
    /// names in the order of StartLanguages.All; sorting or filtering the options alone would pick
    /// a wrong language.
    /// </summary>
    private void ChooseLanguage(int chosen)
    {
        AudioManager.instance?.PlaySound("UIClickForward");
        Global.Controller.getInstance().ToggleLanguage(StartLanguages.All[chosen].Locale);
    }

    private void ShowMatches()
    {
        // With five running matches the first three in the order of RunningMatches are shown; with
        // none, nothing is added.
        foreach (var report in MatchController.getInstance().RunningMatches.Take(MostMatches))
        {
            Matches.Add(RunningMatchLook.Make(report));
        }
    }
}
