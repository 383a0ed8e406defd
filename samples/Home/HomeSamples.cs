/*
 * Sets up the home screen, its toasts, banners and popups with chosen data. Samples that name a
 * Scene in their attribute act on that scene, while WithCards and StreakLost change the player's
 * data first and load Home themselves. Toasts and Banners build their objects by hand and fill
 * them with made-up values. The popup samples each make one call to PopupManager.
 */
using Game.Home;

namespace Samples;

internal static class HomeSamples
{
    /// <summary>
    /// Empty because the attribute's values are all the setup it has.
    /// </summary>
    [Sample("HomeNewPlayer", Scene = SceneNames.Home, Tickets = 3, Gems = 10, Coins = 70)]
    public static void NewPlayer() { }

    /// <summary>The day's challenge, and a match against the bot in another language.</summary>
    [Sample("HomeWithCards", Level = 12, Ready = 1.5f)]
    public static void WithCards(Player robin)
    {
        // Two thirds of the requirement for level 12, the level set in the attribute, so the
        // progress is neither empty nor full.
        UserStateUtil.Data.CurrentExp = GameData.Instance.GetRelativeLevelUnlockRequirement(12) * 2 / 3;
        UserStateUtil.Data.DailyChallengeStreak = 5;
        // Completed yesterday, so the streak of 5 set above fits with a challenge still open
        // today.
        UserStateUtil.Data.DailyChallengeLastCompletedDate = new() { Date = Clock.Current.LocalNow.AddDays(-1) };
        MatchController.getInstance().StartBotMatch(DictionaryCode.sv);
        GameModel.getInstance().FreshStart = false;
        GameShell.getInstance().SetBadgeAlertLevel(BadgeType.Rewards, 2);
        // Comes last: the home screen should be built from the data, match and badge set above,
        // which is why the attribute names no scene.
        robin.Stage.Scenes.Load(SceneNames.Home);
    }

    [Sample("HomeStreakLost", Level = 5)]
    public static void StreakLost(Player robin)
    {
        // Set before Home is loaded, so that the old streak is there when the screen is built.
        UserStateUtil.Data.DailyChallengeOldStreak = 12;
        robin.Stage.Scenes.Load(SceneNames.Home);
    }

    /// <summary>One that counts down and one with something to claim.</summary>
    [Sample("HomeToasts", Scene = SceneNames.Home, Level = 5)]
    public static void Toasts()
    {
        Toast("objects/castle", ToastAlignment.Right, TimeSpan.FromDays(2.3));
        Toast("objects/trophy", ToastAlignment.Right, TimeSpan.FromHours(9.5));
        // Toast returns the controller so that this one can be made claimable after it has been
        // initialised.
        Toast("objects/wrapped-gift", ToastAlignment.Left, TimeSpan.FromMinutes(40)).SetToastClaimable();

        // Builds the parts into the container for the given side, then initialises the toast with
        // an end time. Left is added to the server's time, not the machine's: 2.3 days means an
        // end 2 days and 7.2 hours from now.
        static ToastControllerBase Toast(string picture, ToastAlignment side, TimeSpan left)
        {
            var toast = new PlainToast { Parts = new ToastParts(picture) };
            ToastsContainer.Instance!.GetContainerForAlignment(side).Add(toast.Parts.Build(toast));
            toast.Initialise(picture, ServerTimeUtil.GetServerTime() + left);
            return toast;
        }
    }

    [Sample("HomeLockedTab", Scene = SceneNames.Home)]
    public static void LockedTab(Player robin) => robin.Tap("SocialTab");

    [Sample("NewGame", Scene = SceneNames.Home, Level = 12)]
    public static void NewGame() => SlidesScript.getInstance().ShowCreateGame();

    [Sample("Banners")]
    public static SceneObject Banners()
    {
        // Three cells of 280 with two gaps of 20 take 880 of the 900. The scale of 0.7 then brings
        // the sheet down to 630 by 1260.
        var sheet = new SceneObject("Banners", Box.Sized(900, 1800)) { new Grid { Cell = new(280, 270), Spacing = 20 } };
        sheet.Box.Scale = new(0.7f);
        Stage.Current.Scenes.Root.Add(sheet);
        // Takes each template in the banner folder, so a new banner appears without a change here,
        // though it stays unfilled until an Init call is added below.
        foreach (var path in Templates.Names.Where(name => name.StartsWith(BannerLook.Folder, StringComparison.Ordinal)))
        {
            Templates.Make(path, sheet);
        }

        // Each price is given as text and as a number, and the two must agree. The sale banner
        // gets both entries, half before whole.
        var (half, whole) = (new StoreEntry("half", "€4.99", 4.99m, "EUR"), new StoreEntry("whole", "€9.99", 9.99m, "EUR"));
        // Find looks in the sheet for what the loop has just made, so these calls must follow it.
        // A banner without a template gives null and the call throws.
        sheet.Find<AdFreeBanner>()!.Init(half, inCarousel: false);
        sheet.Find<SaleBanner>()!.Init(MoneyManager.getInstance().FindProduct("product_gems_1")!, half, whole, inCarousel: false);
        sheet.Find<DailyChallengeStreakLostBanner>()!.Init(12, inCarousel: false);
        var kofi = new DisplayUser { ID = 7, DisplayName = "Kofi", PublicWriteData = new() { PublicLevel = 24 } };
        sheet.Find<JFYBanner>()!.Init(new("jfy1", kofi, "jfy_label_similar_best_pvp_word_score", 96, 2, 94), inCarousel: false);
        return sheet;
    }

    [Sample("PopupFeatureUnlocked", Scene = SceneNames.Home, Level = 2, Ready = 2)]
    public static void Feature() => PopupManager.Instance!.ShowFeatureUnlockedPopup(MatchController.GetFeatureUnlockInfo());

    [Sample("PopupFrameUnlocked", Level = 15, Ready = 2)]
    public static void Frame() => PopupManager.Instance!.ShowFrameUnlockedPopup(ProgressionUtils.GetCurrentPlayerProgressionFrame());

    [Sample("PopupHintFindFriend")]
    public static void FindFriend() => PopupManager.Instance!.ShowHintFindFriendPopup();

    [Sample("PopupTutorialComplete")]
    public static void TutorialComplete() => PopupManager.Instance!.ShowTutorialCompletePopup();

    [Sample("PopupNoOpponent")]
    public static void NoOpponent() => PopupManager.Instance!.ShowNoAsyncOpponentPopup();

    /// <summary>
    /// Adds nothing to ToastControllerBase; it gives Toasts a type to create with no behaviour of
    /// its own.
    /// </summary>
    private sealed class PlainToast : ToastControllerBase;
}
