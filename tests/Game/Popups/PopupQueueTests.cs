/*
 * Pins down the order in which popups appear, wait, step aside and go. Queue builds a small popup,
 * puts it in the manager's container and enqueues it; the tests then dismiss popups and look at
 * which one is current. Three manager events write into one shared list, so the order of notices
 * can be compared as text. Escape and Click go through simulated keys and hand, to check that
 * input reaches the right popup once.
 */
using Engine;
using Game.Home;
using Global;

namespace Game.Tests.Popups;

public sealed class PopupQueueTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the game is there before the manager's
    /// instance is read.
    /// </summary>
    private readonly TestGame game = new();
    private readonly PopupManager popups = PopupManager.Instance!;
    /// <summary>
    /// Holds "+type" for displayed, "-type" for dismissed and "last type" when the last popup has
    /// gone.
    /// </summary>
    private readonly List<string> told = [];

    public PopupQueueTests()
    {
        popups.OnPopupDisplayed += type => told.Add($"+{type}");
        popups.OnPopupDismissed += type => told.Add($"-{type}");
        popups.OnLastPopupDismissed += type => told.Add($"last {type}");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_most_important_comes_first_and_equals_keep_their_order()
    {
        // Nothing is showing yet, so this one comes up at once and is not pushed aside by the more
        // important popup queued later.
        Queue("now", PopupTypes.GenericMessage);
        Queue("first 50", PopupTypes.RateGame);
        Queue("second 50", PopupTypes.WatchAd);
        Queue("80", PopupTypes.LevelUp, PopupManager.Priority.LEVEL_80);
        var seen = new List<string>();
        while (popups.HasPopup)
        {
            seen.Add(popups.CurrentPopup!.Name);
            popups.DismissPopup();
        }

        Assert.Equal(["now", "80", "first 50", "second 50"], seen);
        // The displayed event comes for the first popup but not for those that follow straight
        // from the queue, so a listener cannot count popups with it.
        Assert.Equal(["+GenericMessage", "-GenericMessage", "-LevelUp", "-RateGame", "-WatchAd", "last WatchAd"], told);
    }

    [Fact]
    public void A_forced_popup_leaves_the_old_one_visible_below_and_gives_it_back()
    {
        var old = Queue("old", PopupTypes.GenericMessage);
        var waiting = Queue("waiting", PopupTypes.RateGame, PopupManager.Priority.LEVEL_80);
        var forced = Queue("forced", PopupTypes.OfflineError, PopupManager.Priority.LEVEL_90, force: true);

        // The forced popup passes the one waiting at level 80, and the old one stays active
        // beneath it instead of returning to the queue.
        Assert.True(old.ActiveInScene && forced.ActiveInScene && !waiting.ActiveInScene);
        Assert.True(forced.Place > old.Place);
        Assert.True(popups.HasPopupTypeActive(PopupTypes.GenericMessage));
        popups.DismissPopup();
        Assert.Same(old, popups.CurrentPopup);
        // One activation for the first showing and one for getting the front back: PopupActivated
        // can run more than once for the same popup.
        Assert.Equal(2, old.Get<TestPopUp>()!.Activations);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_asked_for_on_a_page_comes_at_once_and_what_it_was_opened_from_after_it(bool isPageLeftFirst)
    {
        var ranking = Queue("ranking", PopupTypes.CollectionPopup);
        Queue("waits for home", PopupTypes.LevelUp, PopupManager.Priority.LEVEL_90);
        // The ranking is hidden but kept, and the queued level 90 popup may not use the gap, as
        // the player is now on a page.
        popups.StepAside();
        Assert.False(PopupManager.IsPopupOpen || ranking.ActiveInScene);

        Queue("shop", PopupTypes.MiniShop);
        // Even at level 10 this comes before the level 90 popup, since it was asked for on the
        // page and the other was left waiting before it opened.
        Queue("thanks", PopupTypes.GenericMessage, PopupManager.Priority.LEVEL_10);
        Assert.Equal("shop", popups.CurrentPopup!.Name);
        popups.DismissPopup();
        Assert.Equal("thanks", popups.CurrentPopup!.Name);
        // The last popup of the page can close before or after the page itself is left; both
        // orders must lead back to the ranking.
        Action[] ends = [popups.DismissPopup, () => popups.ComeBack(ranking)];
        Array.ForEach(isPageLeftFirst ? [.. ends.Reverse()] : ends, end => end());

        Assert.True(popups.CurrentPopup == ranking && ranking.ActiveInScene);
        popups.DismissPopup();
        Assert.Equal("waits for home", popups.CurrentPopup!.Name);
    }

    [Fact]
    public void Popups_outlive_their_scene()
    {
        game.GoTo("Default");
        var popup = Queue("popup", PopupTypes.GenericMessage);
        Queue("next", PopupTypes.GenericMessage);
        // A change of scene must destroy neither the popup on show nor the one in the queue.
        game.GoTo("MatchIntro");

        Assert.Same(popup, popups.CurrentPopup);
        Assert.True(popup.ActiveInScene);
        popups.DismissPopup();
        Assert.Equal("next", popups.CurrentPopup!.Name);
    }

    [Fact]
    public void Only_prizes_follow_the_player_into_a_match()
    {
        Queue("offline", PopupTypes.OfflineError);
        Queue("intro", PopupTypes.MiniGamesIntroPopup);
        Queue("chest", PopupTypes.CurrencyChestPopup);
        Queue("journey", PopupTypes.JourneyPopup);
        // Starting a match drops the offline message on show and the waiting intro and journey
        // popups. The chest moves to the front and leaves the queue empty.
        MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        Assert.Equal(("chest", false), (popups.CurrentPopup!.Name, popups.IsAnyPopupQueued()));
    }

    [Fact]
    public void A_prize_stays_when_a_left_match_goes_on_by_itself()
    {
        var id = EventController.getInstance().StandardBotEventConfiguration.EventName!;
        // An unfinished report under the name of the standard bot event is what makes the check
        // below find a match to go on with.
        GameModel.getInstance().activeMatchReports[id] = new() { Version = MatchReport.MinimumVersion, MatchType = MatchType.standAloneOffline };
        Queue("chest", PopupTypes.CurrencyChestPopup);
        Assert.True(LeftMatches.CheckMatchReportsForOngoingEventMatches());
        Assert.Equal("chest", popups.CurrentPopup?.Name);
    }

    [Fact]
    public void A_popup_that_has_nothing_to_say_any_more_is_skipped()
    {
        Queue("now", PopupTypes.GenericMessage);
        var stale = Queue("stale", PopupTypes.CampaignPopup);
        Queue("next", PopupTypes.RateGame);
        // The popup loses its news after it was queued, so CanBeShown has to be asked when its
        // turn comes.
        stale.Get<TestPopUp>()!.HasNews = false;
        popups.DismissPopup();

        Assert.Equal("next", popups.CurrentPopup!.Name);
        Assert.False(stale.Alive());
        // The skipped popup is reported as dismissed before the one whose closing led to it,
        // although it was never shown. No "last" notice follows, because another popup takes over.
        Assert.Equal(["+GenericMessage", "-CampaignPopup", "-GenericMessage"], told);
    }

    [Fact]
    public void A_kind_that_waits_already_can_be_refused()
    {
        Queue("now", PopupTypes.RateGame);
        // A popup of the same kind on show does not count as a duplicate, so this one is accepted;
        // the next finds it waiting and is destroyed.
        Queue("waits", PopupTypes.RateGame, single: true);
        var refused = Queue("refused", PopupTypes.RateGame, single: true);

        Assert.False(refused.Alive());
        Assert.True(popups.IsPopupQueued(PopupTypes.RateGame));
    }

    [Fact]
    public void Everything_can_be_dismissed_at_once()
    {
        Queue("now", PopupTypes.GenericMessage);
        var waiting = Queue("waiting", PopupTypes.RateGame);
        SceneObject? late = null;
        // The listener queues a new popup in the middle of the clearing, and that one has to go as
        // well. The ??= keeps it to one, even if the event comes again.
        popups.OnLastPopupDismissed += _ => late ??= Queue("late", PopupTypes.WatchAd);
        popups.DismissAllPopups();

        Assert.False(popups.HasPopup || popups.IsAnyPopupQueued() || waiting.Alive() || late.Alive());
        Assert.Equal(PopupTypes.None, popups.CurrentPopupType);
    }

    [Fact]
    public void Escape_reaches_only_the_popup_in_front()
    {
        popups.ShowGenericPopup("behind");
        var answers = new List<string>();
        popups.ShowGenericYesNoPopup("?", "yes", "no", () => answers.Add("yes"), () => answers.Add("no"), forceShow: true);
        game.Wait(0.5f);
        // Escape answers "no" on the popup in front and leaves the one behind untouched. The
        // answered popup is still current at this moment, so it is dismissed by hand before the
        // next step.
        Escape();
        Assert.Equal(["no"], answers);
        Assert.Equal(PopupTypes.GenericYesNo, popups.CurrentPopupType);

        popups.DismissPopup();
        Escape();
        Assert.False(popups.HasPopup);
        // This kind ignores Escape and stays.
        popups.ShowUnDismissablePopup("stay", showError: false);
        Escape();
        Assert.True(popups.HasPopup);
    }

    [Fact]
    public void A_double_click_closes_one_popup_and_acts_once()
    {
        // The popups pay 1 and 10, so the sum shows which actions ran: 1 after the double click,
        // 11 once the second popup is clicked too.
        var paid = 0;
        popups.ShowGenericPopup("a", showError: false, () => paid++);
        popups.ShowGenericPopup("b", showError: false, () => paid += 10);
        game.Wait(1);
        Click("Continue");
        // The second click falls so soon after the first that it may neither pay again nor press
        // the button of the next popup.
        game.Wait(0.2f);
        Click("Continue");

        Assert.Equal(1, paid);
        Assert.True(popups.HasPopup);
        game.Wait(1);
        Click("Continue");
        Assert.Equal((11, false), (paid, popups.HasPopup));
        Assert.Empty(game.Errors);
    }

    private SceneObject Queue(
        string name,
        PopupTypes type,
        PopupManager.Priority priority = PopupManager.Priority.LEVEL_50,
        bool force = false,
        bool single = false)
    {
        // The popup must be in the container before it is enqueued, because it can be shown during
        // that call.
        var popup = new SceneObject(name) { new TestPopUp() };
        popups.PopupContainer.Add(popup);
        popups.EnqueuePopup(popup, type, force, allowDuplicatesInQueue: !single, priority: priority);
        return popup;
    }

    /// <summary>
    /// Presses and releases the key, then lets the game step so that the press is handled before
    /// the test looks.
    /// </summary>
    private void Escape()
    {
        game.Stage.Keys.Press(Key.Escape);
        game.Stage.Keys.Release(Key.Escape);
        game.Steps();
    }

    /// <summary>
    /// Needs a current popup that contains an object of this name; with neither there is nothing to
    /// tap.
    /// </summary>
    private void Click(string name) => game.Hand.Tap(popups.CurrentPopup!.Find(name)!);

    /// <summary>
    /// Counts activations and lets a test decide, even after queueing, whether the popup may still
    /// be shown.
    /// </summary>
    private sealed class TestPopUp : PopUp
    {
        public int Activations { get; private set; }

        public bool HasNews { get; set; } = true;

        public override void PopupActivated() => Activations++;

        public override bool CanBeShown() => HasNews;
    }
}
