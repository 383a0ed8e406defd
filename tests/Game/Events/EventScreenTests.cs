/*
 * Checks what event screens show: shortened numbers, the scrolling ranking, the way back from a
 * player's page, popups of ended events and the order of the event cards. Most tests start a game
 * with events, drive the view or the popup manager directly and let time pass before they look,
 * because views and pages change over the following steps.
 */
using Base;
using Engine;
using Game.Events;
using Game.Look;
using Global;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Events;

public sealed class EventScreenTests
{
    /// <summary>
    /// Points are rounded and places are cut: 15,550 gives 15,6K but #15k+. Points stay written out
    /// at 10,000, where places are already shortened, and the decimal sign follows the language.
    /// </summary>
    [Theory]
    [InlineData("en", 10_000, "10,000", "#10k+")]
    [InlineData("en", 999, "999", "#999")]
    [InlineData("de", 15_550, "15,6K", "#15k+")]
    [InlineData("en", 1_000_000, "1000K", "#1m+")]
    [InlineData("en", 1_234_567, "1.23M", "#1m+")]
    public void Large_points_and_places_are_shortened(string language, int number, string points, string place)
    {
        using var world = new World().Enter();
        Texts.Current.Language = language;
        Assert.Equal((points, place), (Texts.ShortNumber(number), GlobalLeaderboardToastController.PlacementText(number)));
    }

    [Fact]
    public void A_long_ranking_shows_each_place_in_sight_once_and_pins_the_own()
    {
        using var game = StartWithEvents();
        var view = Templates.Make("Prefabs/Slides/GlobalLeaderboardRanking", game.Stage.Scenes.Root)!.Find<GlobalLeaderboardView>()!;
        // Fifty equal players, so only the position tells the rows apart.
        view.Populate(new Standings([.. Enumerable.Repeat(new LeaderboardPlayer(new DisplayUser(), 1), 50)], MyPlace: 3, 1), []);

        // Goes from the top to the very end, then to the middle and back to the top, so rows have
        // to be right after jumps in both directions.
        foreach (var (scrolled, first, last) in new[] { (0f, 1, 10), (view.Scroll.Range.Y, 42, 50), (1030, 11, 20), (0, 1, 10) })
        {
            view.Scroll.Scrolled = new(0, scrolled);
            game.Steps(2);
            var places = view.Scroll.Content.FindAll<MedalLeaderboardItem>().Select(row => row.Position).Order();
            // The places are sorted but not made distinct, so one shown twice fails as well as one
            // missing. The own place 3 is left out because PlayerItem shows it.
            Assert.Equal(Enumerable.Range(first, last - first + 1).Where(place => place != 3), places);
            // The shadow belongs to the pinned state: it is on only when place 3 has been scrolled
            // out above.
            Assert.Equal(first > 3, view.PlayerItem.Parts.Shadow.Active);
        }

        view.Populate(new Standings([.. Enumerable.Repeat(new LeaderboardPlayer(new DisplayUser(), 1), 50)], MyPlace: 45, 1), []);
        game.Steps(2);
        var lowest = view.Scroll.Content.FindAll<MedalLeaderboardItem>().Min(row => row.Box.CanvasMiddle.Y);
        // With place 45 the own row is pinned at the lower edge while the list is at its top. Y
        // grows upwards here, so no row may lie lower than the pinned one.
        Assert.True(lowest >= view.PlayerItem.Box.CanvasMiddle.Y, "A row follows the player's at the lower edge.");
    }

    [Fact]
    public void A_ranking_is_back_when_the_page_of_its_player_has_gone_and_not_before()
    {
        using var game = StartWithEvents();
        var (pages, robin, isBack) = (SlidesScript.getInstance(), LocalProfileManager.Instance.GetLocalDisplayUser(), false);
        var row = RankingRowParts.Make(592, Colours.Surface);
        row.Initialise(position: 1, points: 1, isMine: false, isFilled: true, robin, reward: null);
        row.OnPlayerStatsClosed += () => isBack = true;
        // Three pages are stacked, and the last shows the same player as the first. Closing that
        // one must not be taken for the row's own page.
        foreach (var open in new[] { row.ViewProfile, pages.ShowSettings, () => pages.ShowStats(robin, "Unblock Player") })
        {
            open();
            game.Wait(1);
        }

        // Going back closes the pages in reverse order, so only the third step closes the page
        // that the row opened.
        foreach (var expected in new[] { false, false, true })
        {
            pages.GoBack();
            game.Wait(1);
            Assert.Equal(expected, isBack);
        }
    }

    [Fact]
    public void What_announces_an_event_goes_when_the_event_ends()
    {
        using var game = StartWithEvents();
        var popups = PopupManager.Instance!;
        popups.ShowGlobalLeaderboardIntroPopup(GlobalLeaderboardEventMethods.Get().GetActiveHappening()!);
        popups.ShowCollectionIntroPopup(CollectionEventMethods.Get().GetActiveHappening()!);
        popups.ShowJourneyPopup(JourneysMatchEventMethods.Get().GetActiveHappening()!);
        game.Wait(1);
        // Fourteen days are past the end of all three events, and the popups have to go without
        // anyone closing them.
        game.Table.Skip(TimeSpan.FromDays(14));
        game.Wait(1);
        Assert.False(PopupManager.IsPopupOpen);
    }

    [Fact]
    public void The_tab_lists_journeys_first_and_the_latest_start_on_top()
    {
        using var game = StartWithEvents();
        game.GoTo(SceneNames.Home);
        game.Player.Tap("areaEventsTab");
        game.Wait(1);

        var cards = game.Player.Sees("EventsView")!.FindAll<EventCard>().Select(card => card.Happening!.Name);
        // Both journeys come before the rankings, whatever their start; within each kind the
        // latest start is on top.
        Assert.Equal(["Journey of the week", "Endless journey", "Crown Cup", "Lucky Week"], cards);
    }
}
