/*
 * Checks how popups close by a click beside them, by Escape, by collapsing into a toast or after a
 * last page, and that what they hold is paid once however they end. Show builds a Prize with a
 * close button and a title and enqueues it. Prize counts the calls its base class makes to it, so
 * the tests can tell when a popup was paid out or shown for the first time.
 */
using System.Numerics;
using Engine;
using Game.Popups;
using Global;

namespace Game.Tests.Popups;

public sealed class PopupShellTests : IDisposable
{
    private static readonly Vector2 Beside = new(0, 640);

    private readonly TestGame game = new();
    private readonly PopupManager popups = PopupManager.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_click_beside_a_popup_is_its_close_button_and_nothing_where_there_is_none()
    {
        var answers = 0;
        popups.ShowGenericYesNoPopup("?", "yes", "no", () => answers++, () => answers++);
        popups.ShowGenericPopup("no close button");
        // The first tap closes the question by its close button without giving either answer. The
        // second lands beside a popup that has no such button and must do nothing.
        foreach (var _ in new[] { 1, 2 })
        {
            game.Wait(1);
            game.Hand.Tap(Beside);
        }

        Assert.Equal((0, PopupTypes.GenericMessage), (answers, popups.CurrentPopupType));
    }

    [Fact]
    public void Escape_puts_off_an_update_that_can_wait_and_no_other()
    {
        popups.ShowForceUpdate("recommended_update_desc", dismissable: true);
        popups.ShowForceUpdate("force_update", dismissable: false);
        // The first Escape puts off the update that can wait and brings up the forced one, which
        // the second Escape must leave open.
        foreach (var _ in new[] { 1, 2 })
        {
            game.Wait(1);
            game.Player.Press(Key.Escape);
        }

        Assert.True(game.Player.Reads(Texts.Get("force_update")));
    }

    [Theory]
    [InlineData("claimed")]
    [InlineData("closed")]
    [InlineData("thrown away")]
    [InlineData("replaced")]
    public void What_a_popup_holds_is_paid_exactly_once(string fate)
    {
        // The first prize is on show and the second waits in the queue, so both states are covered
        // by every fate.
        var prizes = new[] { Show(), Show() };
        // "closed" ends the waiting prize before the one on show, and "replaced" destroys the one
        // on show by forcing another popup into its place.
        Action end = fate switch
        {
            "claimed" => () => Array.ForEach(prizes, prize => prize.Claim()),
            "closed" => () => Array.ForEach([prizes[1], prizes[0]], prize => prize.DismissPopup()),
            "thrown away" => popups.DismissAllPopups,
            _ => () => popups.EnqueuePopup(new SceneObject("Other"), PopupTypes.RateGame, forceActive: true, destroyPrevious: true),
        };
        end();
        Assert.Equal(1, prizes[0].Paid);
        // Clearing everything ends whatever is left. The second prize must have been paid by now,
        // and a prize settled earlier must not be paid again.
        popups.DismissAllPopups();
        Assert.All(prizes, prize => Assert.Equal(1, prize.Paid));
    }

    [Fact]
    public void A_popup_that_comes_back_is_not_shown_for_the_first_time_again()
    {
        var prize = Show();
        popups.ShowOfflineErrorPopup();
        popups.DismissPopup();
        // Getting the front back activates a popup again, but FirstShown must not run a second
        // time.
        Assert.Equal(1, prize.FirstShows);
    }

    [Fact]
    public void Closing_twice_during_a_collapse_leaves_the_next_popup_alone()
    {
        var toasts = new TestToasts(game);
        // The collapse needs a toast with the same id to shrink into, otherwise the popup would
        // close at once.
        toasts.Right.Show("prize", TimeSpan.FromHours(1));
        var prize = Show();
        popups.ShowGenericPopup("next");
        game.Wait(1);
        prize.CollapseToToastAndDismiss("prize");
        // The popup stays current while it shrinks, so the second call below hits a collapse that
        // is still running.
        game.Wait(0.2f);
        Assert.Same(prize.Object, popups.CurrentPopup);
        prize.CollapseToToastAndDismiss("prize");
        game.Wait(1);
        // By now the prize is gone and the next popup is current; a late call on the old one must
        // not close its successor.
        prize.DismissPopup();

        Assert.False(prize.Alive());
        Assert.Equal(PopupTypes.GenericMessage, popups.CurrentPopupType);
    }

    [Fact]
    public void Away_from_home_a_popup_closes_without_looking_for_its_toast()
    {
        // No toasts exist here, so the popup must close at once and log no error about the missing
        // target.
        Show().CollapseToToastAndDismiss("prize");
        Assert.False(popups.HasPopup);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_paged_popup_turns_its_pages_and_closes_after_the_last()
    {
        popups.ShowHintFindFriendPopup();
        var paged = popups.CurrentPopup!.Get<PaginatedSlidesPopup>()!;
        // There are two pages: the first hides the back button, and on the last the forward button
        // changes its text and closes the popup.
        Assert.Equal((false, "next_button"), (paged.PrevButton.Object.Active, paged.NextButton.Text.Key));
        paged.NextButton.Click();
        Assert.Equal((true, "paginated_popup_finish"), (paged.PrevButton.Object.Active, paged.NextButton.Text.Key));
        Assert.Equal([false, true], paged.Slides.Select(page => page.Object.Active));
        paged.NextButton.Click();
        Assert.False(popups.HasPopup);
    }

    /// <summary>
    /// Enqueues at the default priority without force, so a second prize waits behind the first.
    /// </summary>
    private Prize Show()
    {
        var prize = new Prize();
        var made = new PopupBuilder().Close().Title("popup_ok").Build(prize);
        popups.PopupContainer.Add(made);
        popups.EnqueuePopup(made, PopupTypes.CardPackPopup);
        return prize;
    }

    private sealed class Prize : CollapsablePopupBase
    {
        public int Paid { get; private set; }

        public int FirstShows { get; private set; }

        /// <summary>
        /// Goes through Settle and not straight to PayOut, so Paid counts what the base class lets
        /// through.
        /// </summary>
        public void Claim() => Settle();

        protected override void FirstShown() => FirstShows++;

        protected override void PayOut() => Paid++;
    }
}
