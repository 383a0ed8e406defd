/*
 * Tests the banner carousel with four banners, A to D, whose places, swipes and timed scrolling
 * are checked in a running game. The constructor puts banners and carousel into the scene, then
 * sets the scrolling, adds the banners and steps once, so each test starts with B in the middle.
 */
using System.Numerics;
using Engine;

namespace Game.Tests.Home;

public sealed class CarouselTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly ScrollSnapNew carousel = new() { ContentHolder = new SceneObject("Banners") };
    private readonly BaseBanner[] banners;

    public CarouselTests()
    {
        banners = [.. "ABCD".Select(tag => new BaseBanner { SortOrderTag = $"{tag}", Tint = new SceneObject("Tint") })];
        carousel.ContentHolder.Add(banners.Select(banner => new SceneObject("Banner", Box.Sized(300, 270)) { banner }));
        game.Stage.Root.Add(new SceneObject("Carousel", Box.Sized(750, 270)) { carousel, carousel.ContentHolder });
        carousel.SetRemoteAutoScrollSettings(initial: false, automatic: true, 3, 3);
        // The banners come in reverse, so the order seen in the tests must stem from the list of
        // tags and not from the order of adding.
        carousel.AddBanners(banners.Reverse(), ["A", "B", "C", "D"]);
        game.Steps();
    }

    private string Middle => carousel.GetClosestBannerToCenter()!.Banner.SortOrderTag;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_second_banner_stands_in_the_middle_and_its_neighbours_step_back()
    {
        Assert.Equal([-285, 0, 285], banners[..3].Select(banner => banner.Box.X));
        Assert.Equal(0.5725, banners[2].Box.Scale.X, 4);
        Assert.Equal(-5.7, banners[2].Box.Angle, 3);
        Assert.Equal(0.4, banners[2].Tint!.Opacity, 3);
    }

    [Fact]
    public void A_short_swipe_brings_the_next_banner_and_the_timer_the_one_after_when_the_hand_has_gone()
    {
        var selected = new List<string>();
        carousel.BannerSelected += banner => selected.Add(banner.Banner.SortOrderTag);
        game.Hand.Drag(carousel.Object, new Vector2(-20, 0));
        game.Wait(0.8f);
        Assert.Empty(selected);
        game.Wait(3);
        Assert.Equal(["C"], selected);
        // The pointer still rests on the carousel, so the timer may not move it, however long this
        // takes. Only Leave below sets it free to bring D.
        game.Wait(6);
        Assert.False(carousel.IsAutoScrollInProgress);
        carousel.RemoveBanner(banners[0]);
        Assert.Equal("C", Middle);
        Assert.Equal(["C"], selected);

        game.Stage.Input.Leave();
        game.Wait(7.2f);
        Assert.Equal(["C", "D"], selected);
    }

    /// <summary>
    /// Ten swipes over four banners are two full rounds and two more: from B that is C, D one way
    /// and A, D the other.
    /// </summary>
    [Theory]
    [InlineData(-1, "D")]
    [InlineData(1, "D")]
    public void Ten_banners_one_way_leave_no_gap(int direction, string last)
    {
        for (var i = 0; i < 10; i++)
        {
            game.Hand.Drag(carousel.Object, new Vector2(direction * 280, 0));
            game.Wait(0.2f);
            // After each swipe all three visible places must be filled to within one unit, so
            // banners have to wrap round in time.
            Assert.All([-285, 0, 285], (int x) => Assert.Contains(banners, banner => Math.Abs(banner.Box.X - x) < 1));
        }

        Assert.Equal(last, Middle);
    }
}
