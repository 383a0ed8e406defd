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

    private static CorePlayerPersistedData? Account => Brastel.Instance?.Get<UserMethods>()?.CorePlayerData;

    protected override void Wake()
    {
        Play.Clicked += () => MatchController.getInstance().Play();
        DailyChallenge.Clicked += () => MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);
        Sound.Clicked += ToggleSound;
        Language.Changed += ChooseLanguage;
    }

    protected override void Enable()
    {
        Texts.Current.LanguageChanged += LanguageChanged;
        Account?.OnUpdated += ShowPlayer;
        foreach (var wallet in Wallets())
        {
            wallet.OnUpdated += ShowBalances;
        }
    }

    protected override void Disable()
    {
        Texts.Current.LanguageChanged -= LanguageChanged;
        Account?.OnUpdated -= ShowPlayer;
        foreach (var wallet in Wallets())
        {
            wallet.OnUpdated -= ShowBalances;
        }
    }

    protected override void Start()
    {
        ShowPlayer(null);
        ShowBalances(null);
        ShowSound();
        ShowLanguage();
        ShowMatches();
    }

    private static WalletPersistedData[] Wallets()
    {
        var money = MoneyManager.getInstance();
        return [money.CoinWalletData, money.DiamondWalletData, money.DustWalletData];
    }

    /// <summary>Guests are named, and numbers written, as the language does it.</summary>
    private void LanguageChanged()
    {
        ShowPlayer(null);
        ShowBalances(null);
    }

    /// <summary>Who the player is may come with the first answer of the service.</summary>
    private void ShowPlayer(CorePlayerData? changed)
    {
        var player = LocalProfileManager.Instance.GetLocalDisplayUser();
        PlayerName.Content = player.DisplayName;
        Portrait.Show(player);
    }

    private void ShowBalances(WalletData? changed)
    {
        var wallets = Wallets();
        Tickets.Amount = wallets[0].GetAmount();
        Gems.Amount = wallets[1].GetAmount();
        Coins.Amount = wallets[2].GetAmount();
    }

    private void ToggleSound()
    {
        Global.Controller.getInstance().SoundToggle();
        ShowSound();
    }

    private void ShowSound() =>
        Sound.Icon = UserStateUtil.Data.Preferences.MuteSound ? "signs/speaker-slash-fill" : "signs/speaker-high-fill";

    private void ShowLanguage()
    {
        Language.Options = [.. StartLanguages.All.Select(language => language.Name)];
        Language.SetQuietly(StartLanguages.IndexOf(UserStateUtil.Data.Preferences.PlayerLocale));
    }

    private void ChooseLanguage(int chosen)
    {
        AudioManager.instance?.PlaySound("UIClickForward");
        Global.Controller.getInstance().ToggleLanguage(StartLanguages.All[chosen].Locale);
    }

    private void ShowMatches()
    {
        foreach (var report in MatchController.getInstance().RunningMatches.Take(MostMatches))
        {
            Matches.Add(RunningMatchLook.Make(report));
        }
    }
}
