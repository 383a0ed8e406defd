/*
 * Exercises the stack of pages that slide over a scene: opening, going back, swiping away, closing
 * all and interrupting one move with another. Open puts a page on the stack and returns the new
 * current one. Moves take game time, so the tests let it run with Wait before they look, and a
 * shared counter tells how often the stack reported its last page gone.
 */
using System.Numerics;
using Engine;
using Global;

namespace Game.Tests.Pages;

public sealed class PageStackTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly SlidesScript pages = SlidesScript.getInstance();
    private int lastUnloads;

    public PageStackTests() => pages.LastSlideUnloaded += () => lastUnloads++;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Going_back_brings_the_page_below_and_then_the_scene()
    {
        var below = Open(SlideType.Stats);
        game.Wait(1);
        Open(SlideType.Settings);
        game.Wait(1);
        Assert.False(below.Active);
        // The second call comes while the first move is still running and must not take the lower
        // page away too.
        pages.GoBack();
        pages.GoBack();
        game.Wait(1);
        Assert.Equal((below, 0f, true), (pages.CurrentScreen, below.Box.X, pages.BackButton.Object.Active));

        // A drag of 100 across and 80 along the other axis is too slanted to close the page; 100
        // by 50 does close it.
        game.Hand.Drag(below, new Vector2(100, 80));
        Assert.True(pages.IsShowing(SlideType.Stats));
        game.Hand.Drag(below, new Vector2(100, 50));
        game.Wait(1);
        Assert.Equal((true, 1, false), (pages.isEmpty, lastUnloads, pages.BackButton.Object.Active));
    }

    [Theory]
    [InlineData("closing all", SlideType.None)]
    [InlineData("going back", SlideType.Stats)]
    [InlineData("replacing", SlideType.Stats)]
    [InlineData("loading", SlideType.Settings)]
    public void A_page_that_opens_during_another_move_ends_alone_on_top(string move, SlideType below)
    {
        Open(SlideType.Stats);
        Open(SlideType.Settings);
        // With no wait, Settings is still on its way in when the next page opens; in the other
        // cases it has arrived.
        game.Wait(move == "loading" ? 0 : 1);
        Action? begin = move switch { "closing all" => pages.CloseAllSlides, "going back" => pages.GoBack, _ => null };
        begin?.Invoke();
        game.Wait(0.1f);
        // Passing hide as false makes the new page take the place of Settings, which is why Stats
        // is found below it afterwards.
        var top = Open(SlideType.PlayerSurvey, hide: move != "replacing");
        game.Wait(2);

        Assert.Equal([top], pages.ScreenParent.Children.Where(page => page.Active));
        // Zero unloads matters for "closing all": a page that opens in the middle of it means the
        // stack never became empty.
        Assert.Equal((top, 0f, 0), (pages.CurrentScreen, top.Box.X, lastUnloads));
        pages.GoBack();
        game.Wait(1);
        Assert.Equal(below, pages.CurrentSlideType);
        pages.CloseAllSlides();
        game.Wait(1);
        Assert.Empty(pages.ScreenParent.Children);
    }

    [Fact]
    public void No_page_in_the_old_language_waits_below_the_settings()
    {
        Open(SlideType.TilesHub);
        Open(SlideType.Settings);
        // The change of language drops Stats from under Settings, so a single step back empties
        // the stack.
        GameShell.getInstance().ToggleLanguage(LocaleUtil.LOCALE.de);
        pages.GoBack();
        game.Wait(1);
        Assert.Equal((true, 1), (pages.isEmpty, lastUnloads));
    }

    private SceneObject Open(SlideType kind, bool hide = true)
    {
        pages.InstantiateAndLoadScreen(new SceneTemplate("Prefabs/Slides/CreateGame"), kind, hide);
        return pages.CurrentScreen!;
    }
}
