/*
 * Checks that a purchase is charged once and delivered once, whatever happens to the game, the
 * service or the line between them. Spend starts a purchase with gems, and its answer lands in
 * told. Until a purchase is settled it stands in Data.Owed, from where a restart or a returning
 * connection takes it up again. The tests break this path at different places and then compare the
 * purse, the deliveries and the answers. The last ones go through the practice store and the
 * shop's gifts, which are paid for with an advert.
 */
using BrastelApi;
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Shop;

public sealed class PurchaseTests : IDisposable
{
    private const BrastelConfig.CurrencyId Gem = BrastelConfig.CurrencyId.Gem;

    /// <summary>
    /// The id is the same that Deliveries looks up, and the two must change together. Without that
    /// the count would stay 0 and the checks for no delivery would prove nothing.
    /// </summary>
    private static readonly CampaignGoods Goods = new(
        "test", [new(EventCurrencies.Ticket, 5), new(EventCurrencies.Wildcard, 2)], null);

    private readonly TestGame game = new(prepared: new Prepared { Gems = 100, Tickets = 0 });
    /// <summary>
    /// The answers in the order they came, one for each purchase that was decided.
    /// </summary>
    private readonly List<bool> told = [];

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>
    /// Counts deliveries by the campaign's own record, so it notices goods that came twice even
    /// where the purse looks right.
    /// </summary>
    private static int Deliveries => new CampaignConfig { Id = "test" }.GetCampaignUserStateItem().PurchasesCurrentPeriod;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_second_click_before_the_answer_buys_nothing()
    {
        Spend(30);
        Spend(30);
        game.Steps(5);
        // The second click is refused on the spot, while the first still waits for the service.
        // That is why false comes before true.
        Assert.Equal([false, true], told);
        Assert.Equal((70, 1), (Purse.Gems.Amount, Deliveries));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_killed_game_gets_once_what_it_paid_for(bool didTheServiceHear)
    {
        if (didTheServiceHear)
        {
            // The service has charged, and its answer was lost.
            var order = new OpenPurchase("order", MoneyManager.SPEND_ONE_GEM_PRODUCT_ID, 30, "Test", "link", Goods);
            var money = MoneyManager.getInstance();
            // Charges the order directly, past Purchases, under the id that the order carries. The
            // restarted game asks with that id again, and the 30 gems must not be taken twice.
            money.PurchaseProduct(
                true, money.FindProduct(order.Product)!, null, null, order.Amount, false, "Test", null, order.Id);
            game.Steps(5);
            // Now the document says that the order is open, while the service has already been
            // paid for it.
            Data.Owed.Add(order);
            UserStateUtil.WriteDataToDisk(Data);
        }
        else
        {
            // No steps follow, so the game is killed before it has dealt with an answer.
            Spend(30);
        }

        // The first start delivers the goods. The second must find nothing left to do and change
        // no balance.
        for (var start = 0; start < 2; start++)
        {
            game.KillAndRestart();
            game.GoTo(SceneNames.Home);
            game.Player.CollectUntil("the goods are there", () => Purse.Tickets.Amount == 5 && !PopupManager.IsPopupOpen);
            game.Wait(1);
            Assert.Empty(Data.Owed);
            Assert.Equal((70, 5), (Purse.Gems.Amount, Purse.Tickets.Amount));
        }
    }

    [Fact]
    public void A_killed_service_keeps_nobody_waiting_and_delivers_when_it_is_back()
    {
        game.Table.StopService();
        Spend(30);
        game.Player.Until("the player is told", () => told.Count > 0);
        Assert.False(SpinnerCanvasScript.Instance!.Cover.Active);
        // The purchase has been answered for the player, but it stays written down. Without that
        // entry nothing would be delivered when the service is back.
        Assert.Equal((1, 0), (Data.Owed.Count, Deliveries));
        game.Wait(10);
        Assert.False(PopupManager.Instance!.IsAnyPopupQueued());

        game.Table.StartService();
        game.Player.UntilConnected();
        game.Player.Until("the goods come", () => Deliveries > 0, seconds: 60);
        game.Wait(2);
        // The notice about the delay must be gone by the time the goods are there.
        Assert.False(game.Player.Reads(Texts.Get("shop_purchase_delayed")));
        Assert.Equal((70, 1), (Purse.Gems.Amount, Deliveries));
    }

    [Fact]
    public void What_got_no_clear_answer_is_asked_about_again_when_the_connection_returns()
    {
        // The session outlives a line that is only cut, so no login asks.
        var line = game.Player.Account.Root.QueueExecutor;
        var address = line.ApiUrl;
        // Leads the calls nowhere while the game and its session live on, so only the return of
        // the connection can set things going again.
        line.ApiUrl = global::Game.Start.ServiceLine.Nowhere;
        game.Player.Until("the game knows that it is alone", () => !ConnectionManager.getInstance().Connected, 60);
        // Both are entered while the line is cut, so the service has heard of neither.
        Data.Owed.AddRange(
            new OpenPurchase("order", MoneyManager.SPEND_ONE_GEM_PRODUCT_ID, 30, "Test", "link", Goods),
            new MoneyGift("gift", EventCurrencies.Gem, 7, "Test", ""));

        line.ApiUrl = address;
        game.Player.UntilConnected();
        game.Player.Until("both have come", () => Data.Owed.Count == 0, 60);
        // 100 - 30 for the order + 7 for the gift = 77.
        Assert.Equal((77, 1), (Purse.Gems.Amount, Deliveries));
    }

    [Theory]
    [InlineData(Gem, "popup_insufficient_gems_title")]
    [InlineData(BrastelConfig.CurrencyId.CustomCurrency1, "popup_insufficient_coins_title")]
    [InlineData(BrastelConfig.CurrencyId.Coin, "shop_insufficient_tickets")]
    public void Too_little_money_says_which_and_costs_nothing(BrastelConfig.CurrencyId currency, string term)
    {
        var before = Purse.Of(currency)!.Amount;
        // Asks for one more than there is, the smallest amount that has to be refused.
        Purchases.Instance.Spend(currency, (int)before + 1, "Test", Goods, told.Add);
        game.Wait(0.5f);
        Assert.True(game.Player.Reads(Texts.Get(term)));
        Assert.Equal([false], told);
        Assert.Equal((before, 0), (Purse.Of(currency)!.Amount, Deliveries));
    }

    [Fact]
    public void What_the_service_refuses_is_not_delivered_and_blocks_nothing()
    {
        // Only the game believes in these 400 gems. It thus lets a purchase of 300 through, and
        // the refusal comes from the service, which knows of 100.
        MoneyManager.getInstance().AddCurrency(Gem, 400);
        Spend(300);
        game.Steps(8);
        // The refusal also brings back the service's balance, and the made-up gems are gone.
        Assert.Equal((100, 0), (Purse.Gems.Amount, Deliveries));
        // A refused purchase must not be left open, or this one would be turned away like a second
        // click.
        Spend(30);
        game.Steps(5);
        Assert.Equal([false, true], told);
    }

    [Fact]
    public void The_store_says_when_it_fails()
    {
        for (var pack = 0; pack < 3; pack++)
        {
            // Clears away what the last purchase has opened, which could cover the store's button.
            PopupManager.Instance!.DismissAllPopups();
            PracticeStore.Instance.Buy(PracticeStore.Find("qx_gem_pack_5"), "Test", told.Add);
            game.Wait(0.4f);
            game.Player.Tap("PracticeStore/Buy");
            game.Wait(2);
        }

        // The service gives nobody more than 10,000 gems a day.
        Assert.True(game.Player.Reads("That didn’t work. Nothing was charged."));
        game.Player.Tap("PracticeStore/Close");
        game.Wait(0.5f);
        Assert.Equal([true, true, false], told);
        // Two packs of 3,500 gems on top of 100. A third would bring the day's sum to 10,500, over
        // the limit.
        Assert.Equal(7100, Purse.Gems.Amount);
        // Each of the two paid packs adds 30 days without adverts, and the failed one adds none.
        Assert.Equal(60, (Data.AdFreeEndTime - ServerTimeUtil.GetServerTime()).TotalDays, 0.01);
    }

    [Fact]
    public void More_time_without_adverts_is_offered_once_on_its_last_day()
    {
        (Data.CurrentLevel, Data.AdFreeEndTime) = (3, ServerTimeUtil.GetServerTime().AddHours(2));
        game.GoTo(SceneNames.Home);
        game.Wait(0.5f);
        game.Player.Tap("RenewAdFreePopup/Buy");
        game.Player.BuyInStore();
        // The 30 days are added to the 2 hours that were left, not counted from now.
        Assert.Equal(30 * 24 + 2, (Data.AdFreeEndTime - ServerTimeUtil.GetServerTime()).TotalHours, 0.1);

        // Back on the last day the offer would be due by the time alone. It isn't, because it was
        // already made once.
        Data.AdFreeEndTime = ServerTimeUtil.GetServerTime().AddHours(2);
        Assert.False(RenewAdFreePopup.IsDue);
    }

    [Fact]
    public void A_gift_is_paid_though_the_game_is_killed_before_it_flies()
    {
        // Takes the second entry out of the left box, as the test counts on a gift of gems. The
        // game reads the changed setting when it restarts.
        game.Table.EditSetting("ShopGiftBoxes", boxes => boxes["Left"]!.AsArray().RemoveAt(1));
        game.KillAndRestart();
        game.Player.ComeHomeAgain();
        game.Player.OpenShop();
        game.Player.Tap("LeftGift/Watch");
        game.Player.WatchAdvert();
        // The advert is over but the gems haven't been paid, so the kill falls between the promise
        // and the payment.
        Assert.Equal(100, Purse.Gems.Amount);

        game.KillAndRestart();
        game.GoTo(SceneNames.Home);
        game.Player.Until("the gems come", () => Purse.Gems.Amount > 100);
        game.Wait(5);
        // The gift's size varies from 4 to 10 gems. A gift paid twice could pass 110, and the
        // empty list shows that none is left to pay.
        Assert.InRange(Purse.Gems.Amount, 104, 110);
        Assert.Empty(Data.WaitingPrizes);
    }

    [Fact]
    public void A_gift_of_the_shop_in_a_match_flies_to_its_balance()
    {
        game.Table.EditSetting("ShopGiftBoxes", boxes => boxes["Left"]!.AsArray().RemoveAt(1));
        game.KillAndRestart();
        game.GoTo(SceneNames.Home);
        var hand = new Journeys.Hand(game.Player);
        hand.PlayBot();
        hand.AwaitTurn();
        var hasLanded = false;
        // Listens before the gift is taken, so that the landing can't be missed.
        TargetParticlesManager.Instance!.OnParticleSequenceComplete += _ => hasLanded = true;
        PopupManager.Instance!.ShowShopPopup();
        game.Player.Tap("LeftGift/Watch");
        game.Player.WatchAdvert();
        game.Player.Until("the gems have flown", () => hasLanded);
        Assert.True(Purse.Gems.Amount > 100);
    }

    /// <summary>
    /// Buys the same goods for a price in gems and notes the answer in told.
    /// </summary>
    private void Spend(int gems) => Purchases.Instance.Spend(Gem, gems, "Test", Goods, told.Add);
}
