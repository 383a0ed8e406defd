/*
 * Brings players to the home screen in prepared states and checks what meets them there: the order
 * of popups and pages, banners, tabs, balances, and the behaviour when the service is away. A test
 * sets up the player and the service's table before the game starts, listens to the popup and page
 * events where the order matters, and then goes home. Wait and Until let the game run, while
 * Table.Skip jumps over longer times. Managers and screens are reached through static instances of
 * the current game, so listeners have to be added after that game exists and before the visit
 * begins.
 */
using Base;
using BrastelApi.Happenings;
using Default;
using Engine;
using Game.Social;
using Global;
using Journeys;
using Kov.Core.CrossPromo;

namespace Game.Tests.Home;

public sealed class HomeTests
{
    /// <summary>
    /// Asked for anew at each use, as a visit or a restart can bring another instance. It may only
    /// be used once the home scene is there.
    /// </summary>
    private static HomeScreen Home => HomeScreen.getInstance()!;

    [Fact]
    public void The_pass_waits_for_an_open_page_and_gives_the_starter_coins_once()
    {
        using var game = new TestGame(prepared: new Prepared { Coins = 0, Document = data => data.ClaimedStarterCoinsNew = false });
        var ends = 0;
        HomeScreen.OnReadyForPopupsFinished += () => ends++;
        // Opens a page as soon as a scene has loaded, so the pass through the popups meets an open
        // page on both visits.
        game.Stage.Scenes.Loaded += _ => SlidesScript.getInstance().ShowCreateGame();
        foreach (var visit in new[] { 1, 2 })
        {
            game.GoTo(SceneNames.Home);
            game.Wait(1);
            Assert.False(Home.IsReadyForPopups);
            SlidesScript.getInstance().GoBack();
            game.Wait(2);
            // An extra refresh after the pass has ended may not end it a second time, or the count
            // would run ahead of the visits.
            Home.EssentialServicesRefreshed();
            // The count of ends grows with each visit, 1 and then 2, while the coins stay at 70,
            // as the starter coins are given only on the first.
            Assert.Equal((visit, 70), (ends, Purse.Coins.Amount));
        }
    }

    [Fact]
    public void The_events_stay_in_the_carousel_when_the_campaign_for_other_games_ends()
    {
        using var game = new TestGame(prepared: new Prepared { Level = 6 }, before: table => table.ShowsOtherGames = true);
        game.GoTo(SceneNames.Home);
        game.Wait(1);
        // Sets a campaign with empty content, which takes the promotion for other games away. The
        // banner of the highscore event must survive that rebuild; inactive banners are searched
        // too, since it need not be in view.
        CrossPromoApi.Instance!.SetCurrentCampaign(new(new() { BaseType = HappeningBaseType.CrossPromotion, CustomJson = "{}" }));
        Assert.Contains(Find.All<BaseBanner>(inactive: true), banner => banner.SortOrderTag == "highscore");
    }

    [Fact]
    public void Whose_window_was_minimised_for_two_weeks_is_welcomed_back_too()
    {
        using var game = new TestGame(prepared: new Prepared { Gems = 0 });
        game.GoTo(SceneNames.Home);
        game.Player.Until("home is ready", () => Home.IsReadyForPopups);
        // The game is paused and not restarted while 15 days go by, so the welcome has to come
        // from resuming alone. The player starts with no gems, so the 20 can only be the gift.
        game.Stage.Pause(true);
        game.Table.Skip(TimeSpan.FromDays(15));
        game.Stage.Pause(false);
        game.Player.Until("the promised gems are there", () => Purse.Gems.Amount == 20);
    }

    [Fact]
    public void What_is_spent_in_a_popup_is_gone_from_the_header_behind_it()
    {
        using var game = new TestGame(prepared: new Prepared { Gems = 100 });
        game.GoTo(SceneNames.Home);
        game.Wait(1);
        PopupManager.Instance!.ShowGenericPopup("Buy?");
        Purse.Gems.Spend(30, "Test");
        game.Wait(2);
        // Makes sure that the popup is still open, as otherwise the header might have caught up
        // only on its closing.
        Assert.True(PopupManager.IsPopupOpen);
        Assert.Equal(70, TopCurrencyBar.Instance!.GemsItem.Balance.Amount);
    }

    /// <summary>
    /// Each row names what is closed first, in order. The collection and the offer follow in every
    /// case and are added in the final comparison.
    /// </summary>
    [Theory]
    [InlineData("UnclaimedRewardPopup LevelUp ProgressionRoad GenericMessage")]
    [InlineData("GenericMessage PlayerSurveyIntroPopup")]
    [InlineData("Settings GenericMessage")]
    public void Wherever_an_arrival_leads_first_all_the_rest_follows_in_the_same_visit(string first)
    {
        var utc = new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc);
        using var game = new TestGame(utc, new Prepared { Level = 13, Gems = 0 }, table =>
        {
            (table.AnnouncesEvents, table.ShowsOffers) = (true, true);
            table.RunOnlyEvent("collection");
            table.RunOnly("sunset");
        });
        var (data, shared, seen) = (UserStateUtil.Data, GameModel.getInstance(), new List<string>());
        (data.ReturnGiftDate, shared.FreshStart, shared.InPlay) = (utc.AddDays(-1), false, new(new MatchReport()));
        // Prepares the lead of the row: a stored link to the settings, an empty survey record, or
        // unclaimed experience that is just enough for the next level after 13.
        Action prepare = first switch
        {
            "Settings GenericMessage" => () => SaveDataManager.Instance.SaveAppLinks(["Slide/Settings"]),
            "GenericMessage PlayerSurveyIntroPopup" => data.SurveyData.Clear,
            _ => () => data.UnclaimedMatchRewards.Add(new(EventCurrencies.XP, GameData.Instance.GetRelativeLevelUnlockRequirement(13))),
        };
        prepare();
        // Popups and pages write into one list when they are closed, so it shows the order across
        // both kinds.
        PopupManager.Instance!.OnPopupDismissed += popup => seen.Add($"{popup}");
        SlidesScript.getInstance().SlideUnloaded += page => seen.Add($"{page}");

        game.GoTo(SceneNames.Home);
        // Escape is pressed until the offer was seen and nothing is open, so a popup that came
        // after the offer would be in the list and fail the comparison.
        game.Player.EscapeUntil("the offer, which comes last", () => seen.Contains("CampaignPopup") && !PopupManager.IsPopupOpen);

        Assert.Equal($"{first} CollectionPopup CampaignPopup", string.Join(' ', seen));
        Assert.Equal(20, Purse.Gems.Amount);
        // The earlier popups must not have led to a second toast for the same campaign.
        Assert.Single(Find.All<CampaignToastController>());
    }

    [Fact]
    public void The_gardens_intro_comes_last_as_it_leads_to_the_map()
    {
        using var game = new TestGame(prepared: new Prepared { Level = 13 }, before: table =>
        {
            (table.AnnouncesEvents, table.ShowsOffers) = (true, true);
            table.RunOnlyEvent("miniGame");
            table.RunOnly("sunset");
        });
        var seen = new List<PopupTypes>();
        PopupManager.Instance!.OnPopupDismissed += seen.Add;
        GameModel.getInstance().FreshStart = false;
        game.GoTo(SceneNames.Home);
        // Waits for an open page and not for a popup, as the explanation ends by leading to the
        // map. Anything due after the intro would be missed, hence the offer has to come before
        // it.
        game.Player.EscapeUntil("the map is there", () => SlidesScript.IsSlideOpen);
        Assert.Equal([PopupTypes.CampaignPopup, PopupTypes.MiniGamesIntroPopup, PopupTypes.MiniGamesExplanationPopup], seen);
    }

    [Fact]
    public void A_link_opens_its_page_once_the_popups_are_closed()
    {
        using var game = new TestGame();
        game.GoTo(SceneNames.Home);
        game.Player.Until("home is ready", () => Home.IsReadyForPopups);
        PopupManager.Instance!.ShowGenericPopup("First");
        PopupManager.Instance.ShowGenericPopup("Second");
        IncomingLinks.Receive("quintle://slide/settings?");
        // Each round looks first and then presses Escape. The first two presses close the two
        // popups, so the linked page is open only at the third look.
        foreach (var isOpen in new[] { false, false, true })
        {
            game.Wait(1);
            Assert.Equal(isOpen, SlidesScript.IsSlideOpen);
            game.Player.Press(Key.Escape);
        }
    }

    [Theory]
    [InlineData("at the start", "OfflineError CollectionPopup CampaignPopup")]
    [InlineData("during a match", "CampaignPopup CollectionPopup")]
    public void What_only_the_service_knows_of_comes_in_the_same_visit_when_that_is_found_late(string lost, string popups)
    {
        using var game = new TestGame(prepared: new Prepared { Level = 13 }, before: table =>
        {
            (table.AnnouncesEvents, table.ShowsOffers) = (true, true);
            table.RunOnlyEvent("collection");
            table.RunOnly("sunset");
        });
        game.Wait(1);
        // A loss at the start needs a fresh game, so the player is killed and Robin goes on with
        // the same data. In the other case Robin is simply the running player.
        var robin = lost == "at the start" ? game.Table.Join(dataFolder: game.Table.Kill(game.Player)) : game.Player;
        game.Table.StopService();
        var seen = new List<PopupTypes>();
        // Added only now, since a newly joined game has its own popup manager and a listener on
        // the earlier one would hear nothing.
        PopupManager.Instance!.OnPopupDismissed += seen.Add;
        GameModel.getInstance().FreshStart = false;
        if (robin == game.Player)
        {
            // The game has to notice the loss before home is loaded, or the visit would begin as
            // if the service were there.
            robin.Until("the game notices", () => !ConnectionManager.HasConnection, 120);
            robin.Stage.Scenes.Load(SceneNames.Home);
        }

        robin.UntilScene(SceneNames.Home);
        // First lets everything pass that needs no service, so what follows the reconnection can
        // only be the rest of the same visit.
        robin.EscapeUntil("all that can be said alone was said", () => Home.IsReadyForPopups && !PopupManager.IsPopupOpen);

        game.Table.StartService();
        robin.UntilConnected();
        robin.EscapeUntil("the rest follows, once", () => seen.Contains(PopupTypes.CampaignPopup) && seen.Contains(PopupTypes.CollectionPopup));
        // Leaves time for a popup that would come twice. The comparison of the whole list then
        // shows repeats as well as a wrong order.
        robin.Wait(5);
        Assert.Equal(popups, string.Join(' ', seen));
        Assert.False(PopupManager.IsPopupOpen);
    }

    [Theory]
    [InlineData("Settings")]
    [InlineData("a tab")]
    public void A_collection_that_ends_elsewhere_is_followed_up_on_the_way_back(string place)
    {
        using var game = new TestGame(new DateTime(2026, 12, 29, 23, 55, 0, DateTimeKind.Utc), new Prepared { Level = 11 }, table =>
        {
            table.AnnouncesEvents = true;
            table.RunOnlyEvent("collection");
        });
        game.GoTo(SceneNames.Home);
        game.Wait(2);
        // The announcement is a CollectionPopup too, so it has to be closed before; otherwise it
        // could be taken for the follow-up at the end.
        game.Player.EscapeUntil("the collection was announced", () => !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen);
        game.Wait(2);

        (place == "Settings" ? SlidesScript.getInstance().ShowSettings : (Action)(() => Home.TabClicked(HomeTab.shop)))();
        game.Wait(1);
        // The game began five minutes before midnight, so six more minutes carry it past the end
        // of the collection. While the player is elsewhere, no popup may appear.
        game.Table.Skip(TimeSpan.FromMinutes(6));
        game.Wait(3);
        Assert.False(PopupManager.IsPopupOpen);

        (place == "Settings" ? SlidesScript.getInstance().GoBack : (Action)(() => Home.TabClicked(HomeTab.home)))();
        game.Wait(2);
        Assert.Equal(PopupTypes.CollectionPopup, PopupManager.Instance!.CurrentPopupType);
    }

    [Theory]
    [InlineData(MatchType.standAloneOnline)]
    [InlineData(MatchType.eventOffline)]
    public void A_match_is_forgotten_only_when_the_service_has_said_that_it_is_gone(MatchType type)
    {
        using var game = new TestGame();
        var rules = EventController.getInstance().StandardPvpEventConfiguration;
        // The service knows no match of this id, but the game can only learn that by asking. The
        // report also has to outlive the kill that follows.
        MatchController.getInstance().AddMatchReport("gone", new(DictionaryCode.en, type, 1, 0, OpponentType.Human, rules, default));
        // The order matters: alone, the report has to be kept, and only the second start, with the
        // service there, may remove it. Hence isAlone is also the expected result.
        foreach (var isAlone in new[] { true, false })
        {
            game.KillAndRestart(isAlone);
            game.GoTo(SceneNames.Home);
            game.Wait(isAlone ? 10.1f : 1);
            PopupManager.Instance!.DismissPopup();
            game.Wait(1);
            Home.EssentialServicesRefreshed();
            Assert.Equal((true, isAlone), (Home.IsReadyForPopups, GameModel.getInstance().activeMatchReports.ContainsKey("gone")));
        }
    }

    [Fact]
    public void A_view_that_is_rebuilt_while_it_slides_leaves_the_tabs_working()
    {
        using var game = new TestGame();
        game.GoTo(SceneNames.Home);
        var views = ViewContainerScript.Instance!;
        game.Wait(0.1f);
        Home.TabClicked(HomeTab.events);
        // The slide to the events is still under way, so this click is ignored and the events stay
        // the current view.
        Home.TabClicked(HomeTab.shop);
        Assert.Equal(HomeTab.events, views.CurrentView);
        // Rebuilding in the middle of the slide must leave just one view and end the sliding
        // state; otherwise the next click would be ignored as well.
        views.RefreshView(force: true);
        Assert.Single(views.Object.Children);
        Home.TabClicked(HomeTab.shop);
        Assert.Equal(HomeTab.shop, views.CurrentView);
    }

    [Fact]
    public void A_banner_goes_with_its_reason()
    {
        using var game = new TestGame(prepared: new Prepared { Document = data => data.DailyChallengeOldStreak = 3 });
        game.GoTo(SceneNames.Home);
        game.Wait(2);
        Assert.Single(Find.All<DailyChallengeStreakLostBanner>());
        // A streak of 0 takes the banner's reason away, and the refresh has to remove the banner
        // that is already standing.
        UserStateUtil.Data.DailyChallengeOldStreak = 0;
        Home.EssentialServicesRefreshed();
        game.Wait(2);
        Assert.Empty(Find.All<DailyChallengeStreakLostBanner>());
    }

    [Fact]
    public void Escape_does_nothing_behind_the_spinner_or_the_demand_for_a_newer_game()
    {
        using var game = new TestGame();
        game.GoTo(SceneNames.Home);
        game.Wait(1);
        SpinnerCanvasScript.Instance!.ShowSpinner();
        game.Player.Press(Key.Escape);
        SpinnerCanvasScript.Instance.HideSpinner();
        // Shows the demand for a newer game, which has to swallow the second Escape as the spinner
        // did the first. QuitAsked is read once at the end and covers both presses.
        Find.All<ForceUpdateController>().Single().OnForceUpgradeReceived();
        game.Player.Press(Key.Escape);
        Assert.False(App.Current.QuitAsked);
    }

    [Fact]
    public void A_tab_that_waits_for_the_service_says_when_that_is_away()
    {
        using var game = new TestGame(prepared: new Prepared { Level = 3 });
        game.KillAndRestart(isAlone: true);
        game.GoTo(SceneNames.Home);
        game.Player.Until("the game says why it is alone", () => PopupManager.IsPopupOpen);
        // The popup about the missing service has to go first, so that the text found below comes
        // from the tab and not from it.
        game.Player.Tap("Close");
        game.Player.Tap("SocialTab");
        game.Player.Until("the tab says it too", () => game.Player.Reads("No service runs there"));
    }

    [Fact]
    public void Balances_follow_at_home_and_wait_below_a_popup()
    {
        using var game = new TestGame(prepared: new Prepared { Gems = 100 });
        game.GoTo(SceneNames.Home);
        var gems = TopCurrencyBar.Instance!.GemsItem.Balance;
        Purse.Gems.Spend(30, "Test");
        Assert.Equal(70, gems.Amount);

        // Behind a popup a gain waits: the header stays at 70 although the purse already holds 75,
        // until the update is triggered. In contrast, the 30 spent at home showed at once.
        PopupManager.Instance!.ShowOfflineErrorPopup();
        Purse.Gems.Give(5, "Test");
        game.Wait(1);
        Assert.Equal(70, gems.Amount);
        RewardManager.Instance.TriggerRewardUiUpdate();
        Assert.Equal(75, gems.Amount);
    }

    [Fact]
    public void A_picture_that_comes_late_does_not_land_on_somebody_else()
    {
        using var game = new TestGame();
        var avatar = new Avatar();
        var (ann, bob) = (new DisplayUser { ID = 7, DisplayName = "ann" }, new DisplayUser { ID = 8, DisplayName = "bob", ImageURL = "never" });
        game.Stage.Root.Add(new SceneObject("Avatar", Box.Sized(80, 80)) { avatar });
        avatar.TrySetProfileImageFromDisplayUser(ann);
        // Takes the callback for Ann's picture while she is shown and calls it only after the
        // avatar has changed to Bob, which plays a slow download.
        var arrives = avatar.PictureFor(ann);
        avatar.TrySetProfileImageFromDisplayUser(bob);
        arrives(PictureFile.Of("own/gem"));
        // Bob's initial must still stand, so the callback has to compare its user with the one
        // shown. His own picture, delivered next, does replace the letter.
        Assert.Equal("B", avatar.Object.Find<Text>()?.Content);

        avatar.PictureFor(bob)(PictureFile.Of("own/gem"));
        Assert.Null(avatar.Object.Find<Text>());
    }
}
