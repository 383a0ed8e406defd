/*
 * Follows a card pack from its award through opening, skipping and the offer of further cards to
 * what the player owns in the end. The tests about the row and the offer use the Dragon tile,
 * whose four cards are addressed by their place, 0 to 3. Start, Open and Offered build on one
 * another: a prepared game, a pack opened in it, and that pack skipped up to the offer. Results
 * are read twice where it matters, from the cards drawn in the popup and from the stored state, as
 * the two could drift apart.
 */
using Game.Analytics;
using Game.Collections;
using Game.Rewards;
using Global;
using Journeys;
using KOV.Quintle.Popups;
using static Global.EventCurrencies;

namespace Game.Tests.Collections;

public class PackTests
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static PopupManager Popups => PopupManager.Instance!;

    // It takes 8, 4, 4 and 2 copies, so that no test here completes it.
    private static ProgressionRewardUnlockable Dragon => RewardUtil.GetUnlockable("Dragon")!;

    /// <summary>
    /// Sums what the state holds of all four Dragon cards, so surplus copies that were not kept do
    /// not show up here.
    /// </summary>
    private static int Copies => Dragon.ShardsToUnlock.Sum(card => RewardUtil.GetShardAmountReal(card.ConsumableID, Data));

    [Fact]
    public void Piles_are_halved_until_there_are_four_and_lie_in_the_order_of_the_row()
    {
        using var game = new TestGame();
        // Eight copies go 8, then 4 4, then 4 2 2, then 4 2 1 1, and a single one lies in front.
        // Five split into 3 and 2, then 3 1 1, and stop there, although a fourth pile would fit.
        Assert.Equal("0:1 0:4 0:2 0:1", Piles(Card(0, 8)));
        Assert.Equal("0:1 0:3 0:1", Piles(Card(0, 5)));
        // The cards are handed in with place 1 first, yet the piles come out with place 0 first.
        Assert.Equal("0:1 0:3 0:2 1:1", Piles(Card(1, 1), Card(0, 6)));
        Assert.Equal("0:1 0:2 1:1 1:1", Piles(Card(0, 3), Card(1, 2)));

        // Writes each pile as place:copies, the place being the card's index in the tile's own
        // list.
        static string Piles(params EventReward[] cards) => string.Join(
            ' ', WonCards.In([.. cards], fillsPlaces: true)!.Piles.Select(pile => $"{Dragon.ShardsToUnlock.IndexOf(pile.Card)}:{pile.Copies}"));
    }

    [Theory]
    [InlineData(0.8f)]
    [InlineData(4.9f)]
    [InlineData(6)]
    public void Whenever_it_is_skipped_the_row_ends_at_what_the_player_has(float after)
    {
        using var game = Start(gems: 0);
        // The last card takes only 2 copies, so of its 4 two are spare: the row must end at 5 0 0
        // 2 and the state at 5 + 2 = 7, at whatever moment the skip comes.
        Open(game, Card(0, 5), Card(3, 4));
        game.Wait(after);
        game.Player.Tap("SkipCards");
        game.Player.Until("the pack is through", () => game.Player.Sees("BonusGems") != null, 3);

        Assert.Equal([5, 0, 0, 2], Popups.CurrentPopup!.FindAll<TileCardController2D>().Select(card => card.CurrentAmount));
        Assert.Equal(7, Copies);
    }

    [Fact]
    public void A_pack_that_opens_by_itself_waits_until_it_is_seen()
    {
        using var game = Start(gems: 0);
        Popups.ShowGenericPopup("First");
        RewardManager.Instance.AwardVarious_Lootbox([Card(0, 3)], "Test", "", null, autoOpen: true);
        // Four seconds behind the other popup are longer than the pack needs once seen. It must
        // still hold back its cards 2.2 seconds after the dismissal and give them by 2.3, so its
        // time may only run while it is on top.
        game.Wait(4);
        Popups.DismissPopup();
        game.Wait(2.2f);
        Assert.Equal(0, Copies);
        game.Wait(0.1f);
        Assert.Equal(3, Copies);
    }

    [Theory]
    [InlineData("BonusGems", 0)]
    [InlineData("BonusVideo", 5)]
    public void Further_cards_go_to_the_same_tile_back_in_the_same_popup(string button, int gemsLeft)
    {
        using var game = Offered(gems: 5);
        game.Player.Tap(button);
        if (button == "BonusVideo")
        {
            game.Player.WatchAdvert();
        }
        game.Player.Until("the offer has gone", () => game.Player.Sees("BonusOffer") == null);
        game.Wait(7);

        // The pack gave one copy and the offer adds two. Gems pay 5 of 5 and leave 0, while the
        // video leaves all 5.
        Assert.Equal((3, gemsLeft), (Copies, (int)game.Player.Account.Gems));
        Assert.Equal(3, Popups.CurrentPopup!.FindAll<TileCardController2D>().Sum(card => card.CurrentAmount));
        game.Player.Tap("Continue");
        Assert.False(Popups.HasPopup);
        Assert.Empty(Reports.Current.Named("OnBonusCardsRejected"));
    }

    [Fact]
    public void Too_few_gems_lead_to_the_shop_and_back_to_the_offer()
    {
        using var game = Offered(gems: 4);
        game.Player.Tap("BonusGems");
        game.Wait(0.6f);
        Assert.Equal(PopupTypes.MiniShop, Popups.CurrentPopupType);

        // Escape closes only the shop; the offer beneath must still be there to be turned down,
        // which is then reported exactly once.
        game.Player.Press(Engine.Key.Escape);
        game.Wait(0.5f);
        game.Player.Tap("NoThanks");
        Assert.Equal((1, 4), (Copies, (int)game.Player.Account.Gems));
        Assert.Single(Reports.Current.Named("OnBonusCardsRejected"));
    }

    [Fact]
    public void Escape_claims_the_coins_for_spare_cards()
    {
        using var game = Start(gems: 0);
        RewardManager.Instance.Prizes.Add(new WaitingPrize(PrizeKind.SpareCards, "Test", "") { Rewards = [new(CraftingDust, 30)] });
        game.Player.Press(Engine.Key.Escape);
        game.Wait(0.5f);
        // The spare cards pay 30, so this total relies on the prepared account beginning with 70
        // coins.
        Assert.Equal(100, game.Player.Account.Coins);
    }

    [Fact]
    public void The_guide_has_the_first_pack_opened_and_the_first_tiles_used()
    {
        // The guide speaks only to a player who does not know the tips yet, so this test cannot
        // use Start.
        using var game = new TestGame(prepared: new Prepared { KnowsAllTips = false });
        var mint = RewardUtil.GetUnlockable("Mint")!;
        game.Wait(1);
        RewardManager.Instance.AwardVarious_Lootbox(
            mint.ShardsToUnlock.ConvertAll(card => new EventReward(Shard, 3, card.ConsumableID)), "Test", "", null, autoOpen: false);
        game.Player.Until("the guide points at the pack", () => game.Player.Reads(Engine.Texts.Get("hint_card_pack")));
        game.Player.Picture("hint-pack");
        game.Player.Tap("areaCardPack");
        game.Player.Tap("CardPackPopup/Continue");
        game.Player.Until("the guide speaks of the tiles", () => game.Player.Reads(Engine.Texts.Get("hint_first_unlock_1")));
        game.Wait(2);
        game.Player.Picture("hint-tiles");
        game.Player.Tap(System.Numerics.Vector2.Zero);
        // Nothing here picks the tile by hand: completing it and tapping through the guide must
        // put it in use.
        game.Player.Until("they are in use", () => UserStateUtil.PublicData.CurrentTileback == mint.UnlockableID);
    }

    private static EventReward Card(int place, int copies) => new(Shard, copies, Dragon.ShardsToUnlock[place].ConsumableID);

    private static TestGame Start(int gems) =>
        new(prepared: new Prepared { Gems = gems, Scene = Table.EmptyScene, Document = data => data.ClaimedFirstCardPack = true });

    private static void Open(TestGame game, params EventReward[] cards)
    {
        RewardManager.Instance.AwardVarious_Lootbox([.. cards], "Test", "", null, autoOpen: false);
        game.Wait(0.8f);
        game.Player.Tap("Open");
    }

    /// <summary>
    /// The caller owns the returned game and has to dispose of it. Its player holds one Dragon copy
    /// and has the given gems untouched.
    /// </summary>
    private static TestGame Offered(int gems)
    {
        var game = Start(gems);
        Open(game, Card(0, 1));
        game.Player.Tap("SkipCards");
        game.Wait(1.5f);
        return game;
    }
}
