/*
 * Checks that cards and spare-card coins won together are shown together and are all credited,
 * whichever way the player leaves the popup. Both tests hand prizes to RewardManager, let the
 * popup run by taps or Escape, and then compare the player's stored amounts and make sure that no
 * popup is left.
 */
using BrastelApi;
using Engine;
using Game.Rewards;
using Global;
using Journeys;
using static Global.EventCurrencies;

namespace Game.Tests.Collections;

public sealed class CardsWonTests
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    [Theory]
    [InlineData("AwardShardPopup/Continue")]
    [InlineData("SkipCards AwardShardPopup/Continue")]
    [InlineData("")]
    public void Cards_of_several_tiles_come_in_one_popup_and_all_are_there_however_it_ends(string clicks)
    {
        using var game = new TestGame();
        var cards = new[] { "Dragon", "Mint", "Berry" }.Select(name => RewardUtil.GetUnlockable(name)!.ShardsToUnlock[0].ConsumableID).ToList();
        RewardManager.Instance.AwardVarious(cards.ConvertAll(card => new EventReward(Shard, 1, card)), "Test", "", Data, awardShardsWithPopup: true);
        game.Wait(1);
        Assert.False(PopupManager.Instance!.IsAnyPopupQueued());

        // The empty case splits into no taps at all, so there Escape alone has to bring in all
        // three cards.
        Array.ForEach(clicks.Split(' ', StringSplitOptions.RemoveEmptyEntries), game.Player.Tap);
        game.Player.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal((3, PopupTypes.None), (cards.Sum(card => Data.Shards[card]), PopupManager.Instance.CurrentPopupType));
    }

    [Fact]
    public void Spare_cards_of_several_rarities_wait_as_one_sum()
    {
        using var game = new TestGame();
        var coins = game.Player.Account.Coins;
        // This popup holds the screen while the prizes are added, so they wait and can be summed.
        PopupManager.Instance!.ShowGenericPopup("News");
        foreach (var rarity in Rarities.All)
        {
            RewardManager.Instance.Prizes.Add(new(PrizeKind.SpareCards, "Test", "") { Rarity = rarity, Rewards = [new(CraftingDust, 10)] });
        }

        game.Player.Press(Key.Escape);
        game.Wait(1);
        // Three rarities at 10 each make the 30, and a single Escape then claims the whole of it.
        Assert.True(game.Player.Reads("30"));
        game.Player.Press(Key.Escape);
        game.Wait(1);
        Assert.Equal((coins + 30, PopupTypes.None), (game.Player.Account.Coins, PopupManager.Instance.CurrentPopupType));
    }
}
