/*
 * Checks what the player sees while prizes are handed over: flights to the balances, the raised
 * currency bar, chests, previews and reward bars. The tests put a prize or a control on the stage,
 * let time pass with Wait and compare what is shown with what the purse holds. The waits are tuned
 * to the length of the animations, so a change of their timing can fail a test here.
 */
using Default;
using Engine;
using Game.Look;
using Game.Rewards;
using Global;
using static Global.EventCurrencies;

namespace Game.Tests.Rewards;

public sealed class PrizeScreenTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_a_match_gave_flies_to_its_balance_which_stays_lit_until_the_last_prize()
    {
        UserStateUtil.Data.UnclaimedMatchRewards.AddRange([new(Gem, 25), new(CraftingDust, 5)]);
        game.GoTo(SceneNames.Home);
        game.Player.Until("the first prize", () => PopupManager.IsPopupOpen);
        var bar = TopCurrencyBar.Instance!;

        game.Wait(1);
        // The gems are still in the air, so the bar shows the old 10, but it has already been
        // lifted above the popup.
        Assert.Equal((10, Levels.AbovePopup), (bar.GemsItem.Balance.Amount, bar.Canvas.Level));
        game.Wait(1.5f);
        // The gems have landed, 10 + 25 = 35. The dust is still to come, so the coins stand at 70
        // and the bar must stay up.
        Assert.Equal((35, 70, Levels.AbovePopup), (bar.GemsItem.Balance.Amount, Purse.Coins.Amount, bar.Canvas.Level));
        game.Wait(2);
        // With the 5 dust landed nothing is left to fly, and the bar goes back to its own level
        // and can be clicked again.
        Assert.Equal((75, Levels.CurrencyBar, true), (Purse.Coins.Amount, bar.Canvas.Level, bar.Canvas.TakesInput));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void After_a_prize_on_a_page_the_settings_stand_beside_the_balances_where_they_did_before(bool isOnRoad, float size)
    {
        game.GoTo(SceneNames.Home);
        SlidesScript.getInstance().ShowInventory();
        if (isOnRoad)
        {
            SlidesScript.getInstance().ShowProgressionRoad(openedFromLevelUp: false);
        }

        game.Wait(1);
        RaisedTargets.Current.RaiseFor(Gem);
        game.Wait(1);
        // Raising a balance hides the settings button on either page. Putting it back must restore
        // what the page had, so on the road, where the button was hidden before, it stays at 0.
        Assert.Equal(0, TopCurrencyBar.Instance!.SettingsButton.Box.Scale.X);
        RaisedTargets.Current.PutBack();
        game.Wait(1);
        Assert.Equal(size, TopCurrencyBar.Instance.SettingsButton.Box.Scale.X);
    }

    [Fact]
    public void Escape_opens_a_chest_then_lands_its_prizes_then_closes_it()
    {
        RewardManager.Instance.AwardVarious_Lootbox([new(Gem, 4), new(Ticket, 1)], "Test", "", null, autoOpen: false);
        game.Wait(3);
        Assert.Equal(10, Purse.Gems.Amount);

        game.Player.Press(Key.Escape);
        // Opening the chest pays at once, before the prizes have landed. The later presses only
        // move the show along, and the balance stays 14.
        Assert.Equal(14, Purse.Gems.Amount);
        game.Player.Press(Key.Escape);
        Assert.Equal(2, Find.All<LootboxRewardItem>().Count());
        game.Player.Press(Key.Escape);
        Assert.Equal((false, 14), (PopupManager.IsPopupOpen, Purse.Gems.Amount));
    }

    [Fact]
    public void A_click_on_a_chest_opens_its_preview_within_the_screen_and_the_next_closes_it()
    {
        game.Stage.Scenes.Root.Add(GenericRewardItem.Make(Box.At(660, 120, 80, 80), new(CurrencyChestGold, 1)).Object);
        // An odd number of clicks leaves the preview open, which the measuring below needs.
        foreach (var isOpen in new[] { true, false, true })
        {
            game.Player.Tap("Reward");
            game.Wait(0.3f);
            Assert.Equal(isOpen, Find.First<RewardPreviewBox>() != null);
        }
        // Canvas positions count from the middle of the screen, so half its width and height are
        // the edges.
        var corner = Find.First<RewardPreviewBox>()!.ItemContainer.Box.CanvasBounds().Max;
        Assert.InRange(corner.X, 0, Stage.Width / 2f);
        Assert.InRange(corner.Y, 0, Stage.Height / 2f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 0.48f)]
    [InlineData(5, 0.5f)]
    [InlineData(12, 1)]
    public void A_bar_stops_short_of_a_reward_until_that_is_reached(int value, float fill)
    {
        var bar = GenericRewardBar.Make(Box.Sized(600, 140), "own/task-token");
        game.Stage.Scenes.Root.Add(bar.Object);
        bar.Initialise([new(Gem, 1), new(Gem, 2)], 0, 12);
        // Two rewards split the bar in halves, whatever their distance in points. At 4, one short
        // of the first reward, the bar stops at 0.5 - 0.02 = 0.48, and at 5 it reaches 0.5.
        bar.SetProgressBarFillCurve([5, 12], 0.02f);
        bar.UpdateProgressBar(value);
        Assert.Equal(fill, bar.Bar.Value, 3);
    }

    [Fact]
    public void A_flight_tells_of_its_first_piece_once_and_a_cleared_one_of_nothing()
    {
        var (sky, told) = (TargetParticlesManager.Instance!, "");
        Fly();
        game.Wait(0.3f);
        // Cleared before its first piece arrives, the first flight must report neither its start
        // nor its end.
        sky.ClearAllFlyingParticles();
        Fly();
        game.Wait(2);
        // Two flights of 30 leave 30 pieces and not 60, so the second one used those of the first
        // again.
        Assert.Equal(("first end", 30), (told, Find.All<TargetParticle>(inactive: true).Count()));

        void Fly() => sky.CreateFlyTargetParticles(30, ["own/gem"], default, new(0, 300), null, default, () => told += "first", () => told += " end");
    }
}
