/*
 * Tests campaigns from the settings document to the offers a player sees and buys. Some tests load
 * a small document through Load and count popups with Arrive; others change the table's content
 * and restart the game, since settings are read at the start. Counters of purchases, popups and
 * dismissals belong to the player's state and are found by campaign id, so they outlast both. The
 * longer tests drive the player through popups, toasts, shop and store.
 */
using System.Globalization;
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Campaigns;

public sealed class CampaignTests : IDisposable
{
    private const string Popup = """ "PopupShow": true, "CampaignVariants": [{ "PopupPrefabResource": "Offer" }] """;
    /// <summary>
    /// These constants are JSON members without braces, meant to be pasted into a campaign after
    /// its Id.
    /// </summary>
    private const string Fleeting = """ "FlowType": 1, """ + Popup;
    private const string Sticky = """ "FlowType": 0, "ToasterShow": true, "ToasterPrefabResource": "Gift", """ + Popup;

    /// <summary>A Sunday.</summary>
    private readonly TestGame game =
        new(new DateTime(2024, 6, 9, 11, 0, 0, DateTimeKind.Utc), new Prepared { Gems = 100 }, table => table.ShowsOffers = true);

    private static CampaignsController Campaigns => CampaignsController.Instance;

    private static PopupManager Popups => PopupManager.Instance!;

    private static List<CampaignConfig> All => Campaigns.CampaignsCollection.CampaignList;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Each case breaks one entry in its own way: a wrong type, a null, an unreadable version or
    /// date, an unknown currency, a negative amount, a type that is not allowed, or a popup path
    /// that leads out of its folder.
    /// </summary>
    [Theory]
    [InlineData("""{ "MinLevel": "high" }""")]
    [InlineData("null")]
    [InlineData("""{ "CampaignVariants": null }""")]
    [InlineData("""{ "CampaignVariants": [null] }""")]
    [InlineData("""{ "MinimumVersion": "soon" }""")]
    [InlineData("""{ "EndTime": { "m_dateString": "never" } }""")]
    [InlineData("""{ "CustomRewards": [{ "Currency": 99, "Amount": 1 }] }""")]
    [InlineData("""{ "CustomRewards": [{ "Currency": 2, "Amount": -5 }] }""")]
    [InlineData("""{ "CustomData": [{ "Kind": "System.Diagnostics.Process" }] }""")]
    [InlineData("""{ "CustomData": [{ "$type": "GiftBoxRewardSettings" }] }""")]
    [InlineData("""{ "FlowType": 1, "PopupShow": true, "CampaignVariants": [{ "PopupPrefabResource": "../../Prefabs/Popups/MiniShop" }] }""")]
    [InlineData("""{ "FlowType": 1, "PopupShow": true, "CampaignVariants": [{ "PopupPrefabResource": "/etc/passwd" }] }""")]
    [InlineData("""{ "Type": 5, "CustomSetting": "ShopGiftBoxes" }""")]
    public void A_bad_campaign_is_skipped_alone(string bad)
    {
        Campaigns.DeserializeCampaignJson(
            $$"""{ "MaxToastersInList": 3, "CampaignList": [{ "Id": "a" }, {{bad}}, { "Id": "c" }] }""");
        // The neighbours and the document's own settings must survive the bad entry.
        Assert.Equal(["a", "c"], All.Select(campaign => campaign.Id));
        Assert.Equal(3, Campaigns.CampaignsCollection.MaxToastersInList);
        // The error names the position in the list, as a bad entry may have no id.
        Assert.Contains("index 1", Assert.Single(game.Errors), StringComparison.Ordinal);
    }

    /// <summary>
    /// The count is cleared only when the document could be read and does not list the campaign. If
    /// the document or the entry itself is damaged, the campaign may still exist, so its purchase
    /// stays counted.
    /// </summary>
    [Theory]
    [InlineData("[1]", 1)]
    [InlineData("""{ "MaxPopupsPerTrigger": "many", "CampaignList": [] }""", 1)]
    [InlineData("""{ "CampaignList": [{ "Id": "gift", "MinLevel": "high" }] }""", 1)]
    [InlineData("""{ "CampaignList": [] }""", 0)]
    public void Counters_go_only_with_a_campaign_that_is_known_to_be_gone(string document, int purchases)
    {
        // This object is in no collection; it reaches the stored counters through its id alone.
        var gift = new CampaignConfig { Id = "gift" };
        gift.LogPurchase();
        game.Table.EditContent(
            "settings/campaigns.json", file => file["Campaigns"] = System.Text.Json.Nodes.JsonNode.Parse(document));
        game.KillAndRestart();
        // Settings count as received even when nothing in them could be used.
        Assert.True(Campaigns.ReceivedSettings);
        Assert.Empty(All);
        Assert.Equal(purchases, gift.GetCampaignUserStateItem().PurchasesCurrentPeriod);
    }

    /// <summary>
    /// Day 1 is Monday and 7 is Sunday. On Sunday at noon the weekend has 12 hours left, 43,200
    /// seconds, and the next one starts in five and a half days, 475,200 seconds. So the start is
    /// that of the next run, even while one is on.
    /// </summary>
    [Theory]
    [InlineData("2024-06-09 12:00", new[] { 6, 7 }, true, 43_200, 475_200)]
    [InlineData("2024-06-10 00:00", new[] { 6, 7 }, false, 0, 432_000)]
    [InlineData("2024-06-13 10:00", new[] { 1, 2 }, false, 0, 309_600)]
    public void Weekdays_count_from_Monday_to_Sunday(string now, int[] days, bool runs, int endsIn, int startsIn)
    {
        MoveTo(now);
        var campaign = new CampaignConfig { ActiveDaysOfWeek = [.. days] };
        Assert.Equal(runs, campaign.IsRunning());
        Assert.Equal(endsIn, campaign.SecondsUntilCampaignEnds(), 1d);
        Assert.Equal(startsIn, campaign.SecondsUntilCampaignStarts(), 1d);
    }

    [Fact]
    public void A_toasts_turns_are_laid_end_to_end_also_past_an_end_that_is_ignored()
    {
        MoveTo("2024-06-12 09:00");
        var campaign = new CampaignConfig
        {
            StartTime = new() { Date = new DateTime(2024, 6, 10, 10, 0, 0) },
            EndTime = new() { Date = new DateTime(2024, 6, 11) },
            IgnoreEndTime = true,
        };
        // Turns are counted from the start on the 10th at 10:00, so at 09:00 on the 12th the
        // current one ends an hour later. The end on the 11th does not cut it short.
        Assert.Equal(new DateTime(2024, 6, 12, 10, 0, 0), campaign.ActiveToastPeriodEndDateTime(), TimeSpan.FromSeconds(1));
        // MaxValue stands for a campaign without an end.
        Assert.Equal(DateTime.MaxValue, campaign.GetNextEndDateTime());
    }

    /// <summary>
    /// Compared as text, 2.10 would come before 2.9.1. A part that is missing counts as zero, so
    /// 2.5 equals 2.5.0 but is less than 2.5.1.
    /// </summary>
    [Theory]
    [InlineData("2.5", "2.5.0", true)]
    [InlineData("2.5.0", "2.5", true)]
    [InlineData("2.10", "2.9.1", true)]
    [InlineData("2.5", "2.5.1", false)]
    public void Versions_are_compared_number_by_number(string own, string least, bool isMet)
    {
        Base.App.Current.Version = own;
        Assert.Equal(isMet, new CampaignConfig { MinimumVersion = least }.VersionRequirementMet());
    }

    [Fact]
    public void A_popup_keeps_its_interval_and_a_longer_one_when_it_is_stale()
    {
        Load($$"""{ "Id": "a", "PopupTriggerIntervalMin": 3, "PopupTriggerIntervalMax": 3, {{Fleeting}} }""");
        // The first visit is a fresh start and shows nothing. Visits 2, 5 and 8 keep the interval
        // of three; after three popups closed without buying, the next comes ten visits later, at
        // 18.
        Assert.Equal([2, 5, 8, 18], Enumerable.Range(1, 20).Where(visit => Arrive(visit) > 0));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void No_more_pop_up_than_the_document_allows(int most)
    {
        Load([.. "abc".Select(id => $$"""{ "Id": "{{id}}", {{Fleeting}} }""")]);
        // Three campaigns are ready, so only this limit holds them back; 0 means no popup at all,
        // not an unlimited number.
        Campaigns.CampaignsCollection.MaxPopupsPerTrigger = most;
        Assert.Equal(most, Arrive(2));
    }

    [Fact]
    public void The_shipped_campaigns_spare_new_players_and_most_arrivals()
    {
        Assert.Empty(game.Errors);
        UserStateUtil.Data.CurrentLevel = 3;
        Assert.Equal(0, Enumerable.Range(1, 10).Sum(Arrive));

        UserStateUtil.Data.CurrentLevel = 20;
        // ToList makes the hundred arrivals happen once. Without it Max and Sum would each run
        // them again and change the counters. The range starts at 2 to leave out the fresh start.
        var popups = Enumerable.Range(2, 100).Select(Arrive).ToList();
        Assert.Equal(1, popups.Max());
        Assert.InRange(popups.Sum(), 10, 30);
    }

    [Fact]
    public void Toasts_of_one_track_take_turns()
    {
        game.Table.EditContent("settings/campaigns.json", file => file["Campaigns"] = System.Text.Json.Nodes.JsonNode.Parse(
            $$"""{ "CampaignList": [{ "Id": "low", "ToasterPriority": 3, {{Sticky}} }, { "Id": "high", "ToasterPriority": 5, {{Sticky}} }] }"""));
        game.KillAndRestart();
        All.ForEach(CampaignCounters.PopupShown);
        // The higher priority goes first, but a day later the turn passes to the other campaign,
        // and then back.
        foreach (var expected in new[] { "high", "low", "high" })
        {
            game.Player.ComeHomeAgain();
            // Single checks that the two do not show their toasts together.
            Assert.Equal(
                expected, ToastsContainer.Instance!.GetToastManager<CampaignToastsManager>()!.GetAllToasts().Single().SourceId);
            Popups.DismissAllPopups();
            // The day passes away from home, so the next round begins with a real arrival.
            game.GoTo(Table.EmptyScene);
            game.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        }
    }

    [Fact]
    public void A_new_period_and_a_long_absence_clear_the_counters()
    {
        game.Table.RunOnly("weekly");
        game.KillAndRestart();
        var gift = Campaigns.CampaignsCollection.GetCampaignById("weekly_gift")!;
        Assert.True(gift.PurchaseCampaignVariantFree(gift.CampaignVariants[0]));
        // The free gift can be taken once per period, so the second try is refused.
        Assert.False(gift.PurchaseCampaignVariantFree(gift.CampaignVariants[0]));
        gift.LogDismissWithoutPurchase();

        // The days add up from row to row. A restart alone changes nothing; 6.9 days reach a new
        // week and free the purchase but keep the dismissal; another 7.5 days without a visit
        // clear that too.
        foreach (var (days, left, dismissals) in new[] { (0, 0, 1), (6.9, 1, 1), (7.5, 1, 0) })
        {
            game.Table.Skip(TimeSpan.FromDays(days));
            game.KillAndRestart();
            Assert.Equal((left, dismissals), (gift.ProductPurchasesRemaining(), gift.GetCampaignUserStateItem().DismissCounter));
        }
    }

    [Theory]
    [InlineData("treasure_chest")]
    [InlineData("weekly_gift")]
    public void What_was_bought_on_Sunday_can_be_bought_again_on_Monday(string id)
    {
        UserStateUtil.Data.CurrentLevel = 20;
        var campaign = Campaigns.CampaignsCollection.GetCampaignById(id)!;
        // The number left is read once and counted down, so the check below also proves that each
        // grant used up exactly one purchase.
        for (var left = campaign.ProductPurchasesRemaining(); left > 0; left--)
        {
            CampaignGoods.Of(campaign).Grant("", "", "");
        }

        Assert.Equal(0, campaign.ProductPurchasesRemaining());
        // The test starts on a Sunday, so one day leads into the next week's period.
        game.Table.Skip(TimeSpan.FromDays(1));
        game.Steps(5);
        Assert.Equal(campaign.ProductLimitPerPeriod, campaign.ProductPurchasesRemaining());
    }

    [Theory]
    [InlineData("weekly_gift")]
    [InlineData("sunset_bundle")]
    public void Whoever_comes_on_weekdays_and_on_Sunday_finds_the_weeks_offer_every_week(string id)
    {
        UserStateUtil.Data.CurrentLevel = 20;
        All.ForEach(CampaignCounters.PopupShown);
        for (var week = 1; week <= 6; week++)
        {
            // From Sunday, three days lead to Wednesday and four more to the next Sunday, so every
            // week has the same two visits.
            foreach (var days in new[] { 3, 4 })
            {
                game.Table.Skip(TimeSpan.FromDays(days));
                game.Steps(5);
                Arrive(week);
            }

            Assert.Contains(id, Campaigns.VisibleToastCampaigns.Select(campaign => campaign.Id));
            // Taking the gift each week makes sure it returns because of the new period, and not
            // because it was left over.
            Campaigns.CampaignsCollection.GetCampaignById("weekly_gift")!.LogPurchase();
        }
    }

    [Fact]
    public void An_offer_that_runs_out_makes_room_for_the_next_popup()
    {
        Load($$"""{ "Id": "a", {{Fleeting}} }""");
        // The offer ends after three seconds and the wait is four. Nobody closes it, so the
        // waiting popup can only appear if the expired offer leaves by itself.
        All[0].EndTime = new() { Date = ServerTimeUtil.GetServerTime().AddSeconds(3) };
        Campaigns.DisplayPopupsForCampaigns(All);
        Popups.ShowGenericPopup("Next");
        game.Wait(4);
        Assert.Equal(PopupTypes.GenericMessage, Popups.CurrentPopupType);
    }

    [Fact]
    public void Too_few_gems_lead_to_the_shop_and_back_to_the_same_offer()
    {
        UserStateUtil.Data.CurrentLevel = 20;
        Campaigns.DisplayPopupsForCampaigns([Campaigns.CampaignsCollection.GetCampaignById("card_market")!]);
        game.Player.Tap("Offers/Offer/Accept");
        game.Player.Tap("MiniShopPopup/Close");
        game.Wait(0.5f);
        // All four offers are there again after the shop is closed, and the 100 gems are untouched
        // because nothing was bought.
        Assert.Equal(4, game.Player.Sees("Offers")!.FindAll<CampaignOfferBase>().Count());
        Assert.Equal(100, Purse.Gems.Amount);
    }

    [Fact]
    public void An_offer_whose_popup_is_closed_before_the_answer_is_still_delivered()
    {
        UserStateUtil.Data.CurrentLevel = 20;
        Campaigns.DisplayPopupsForCampaigns([Campaigns.CampaignsCollection.GetCampaignById("picnic")!]);
        var accept = game.Player.Sees("Offers/Offer/Accept")!.Get<Game.Widgets.Button>()!;
        accept.Click();
        // The second click comes before the answer and must not buy again: the gems fall from 100
        // to 60 only once.
        accept.Click();
        // The popup is gone before the service answers, so the delivery cannot depend on it.
        Popups.DismissAllPopups();
        game.Player.Until("the coins come", () => Purse.Coins.Amount == 470);
        Assert.Equal(60, Purse.Gems.Amount);
    }

    [Fact]
    public void The_free_gift_waits_at_home_until_it_is_taken()
    {
        game.Table.RunOnly("weekly", "sunset");
        game.KillAndRestart();
        game.Player.ComeHomeAgain();
        game.Player.Tap("CampaignOfferBase/Later");
        game.Player.Tap("CampaignToastController");
        game.Player.Tap("CampaignOfferBase/Accept");
        // The gift adds 5 to the 100 gems; waiting for the popups to close as well keeps the check
        // below from running too early.
        game.Player.CollectUntil("the gems come", () => Purse.Gems.Amount == 105 && !PopupManager.IsPopupOpen);
        Assert.DoesNotContain(Campaigns.VisibleToastCampaigns, Campaigns.IsOnOffer);
    }

    /// <summary>The second offer of a picnic is for sale in the store.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_offer_that_is_confirmed_late_rests_until_then_and_leaves(int offer)
    {
        UserStateUtil.Data.CurrentLevel = 20;
        Campaigns.DisplayPopupsForCampaigns([Campaigns.CampaignsCollection.GetCampaignById("picnic")!]);
        var accept = game.Player.Sees("Offers")!.FindAll<CampaignOfferBase>().ElementAt(offer).Parts.Accept!;
        // The service stops before the tap, so the purchase is made but cannot be confirmed yet.
        game.Table.StopService();
        game.Player.Tap(accept.Object);
        // Only the second offer opens the store, where the purchase has to be accepted as well.
        if (offer == 1)
        {
            game.Wait(0.4f);
            game.Player.Tap("PracticeStore/Buy");
        }

        game.Player.Until("Robin is told", () => game.Player.Reads(Texts.Get("shop_purchase_delayed")));
        game.Player.Press(Key.Escape);
        game.Wait(8);
        // Escape closed the message, not the campaign. The button stays off, so the same offer
        // cannot be bought again while its purchase is open.
        Assert.Equal((PopupTypes.CampaignPopup, false), (Popups.CurrentPopupType, accept.Interactable));

        game.Table.StartService();
        game.Player.UntilConnected();
        game.Player.Until("the offer leaves", () => !accept.Alive(), 60);
        // Once confirmed, the purchase must no longer be owed, or it could be delivered again.
        Assert.Empty(UserStateUtil.Data.Owed.OfType<OpenPurchase>());
    }

    [Fact]
    public void An_offer_for_money_goes_through_the_store_and_leaves_the_shop()
    {
        game.Table.RunOnly("lagoon");
        game.KillAndRestart();
        game.Player.ComeHomeAgain();
        game.Player.OpenShop();
        game.Player.Tap("CampaignOffer/Accept");
        game.Player.BuyInStore();
        // Gems and coins are awaited together, since the offer is complete only when both have
        // arrived.
        game.Player.CollectUntil("all has come", () => Purse.Gems.Amount == 200 && Purse.Coins.Amount == 2070);
        Assert.Null(game.Player.Sees("CampaignOffer"));
    }

    [Fact]
    public void An_offer_that_ends_in_the_open_shop_gives_its_place_back()
    {
        game.Table.RunOnly("lagoon");
        game.KillAndRestart();
        game.Player.ComeHomeAgain();
        // The campaign is fetched after the restart, which loads the list anew. Its end must be
        // set before the shop opens and leave enough time to see the offer there.
        var offer = Campaigns.CampaignsCollection.GetCampaignById("lagoon_bundle")!;
        (offer.IgnoreEndTime, offer.EndTime) = (false, new() { Date = ServerTimeUtil.GetServerTime().AddSeconds(10) });
        game.Player.OpenShop();
        Assert.NotNull(game.Player.Sees("CampaignOffer"));
        // The offer takes the place of the starter pack; the two are not shown together.
        Assert.Null(game.Player.Sees("StarterPack"));
        game.Player.Until("the starter pack is back", () => game.Player.Sees("StarterPack") != null);
        Assert.Null(game.Player.Sees("CampaignOffer"));
    }

    [Fact]
    public void A_chest_pays_for_a_video_and_then_holds_what_the_next_chances_give()
    {
        var chest = Campaigns.CampaignsCollection.GetCampaignById("treasure_chest")!;
        var settings = (GiftBoxRewardSettings)chest.CustomData[0];
        // Weights of 0, 0 and 1 leave only the third reward possible, so the next content of the
        // chest does not depend on chance.
        settings.RewardChanceSettings[1] = new() { AdWatchesThreshold = 2, RewardWeights = [0, 0, 1] };
        game.Player.Until("a video is at hand", () => AdManager.Instance.RewardedAdAvailable);
        Campaigns.DisplayPopupsForCampaigns([chest]);
        game.Player.Tap("TreasureChestOfferPopup/Accept");
        game.Player.WatchAdvert();
        // The video pays what the chest held before, 150 coins; the new chances apply only to what
        // it holds afterwards.
        game.Player.Until("the coins come", () => Purse.Coins.Amount == 150);
        Assert.Equal(EventCurrencies.CardPackCommon, chest.CustomRewards.Single().Currency);
    }

    [Fact]
    public void A_chain_that_comes_back_behind_another_popup_moves_on_when_it_is_seen()
    {
        var chain = Campaigns.CampaignsCollection.GetCampaignById("flower_steps")!;
        // The first step counts as bought, so the second is the one to be opened.
        chain.GetRollingOfferUserStateItem().LastTierPurchasedIndex = 0;
        Popups.ShowGenericPopup("First");
        Campaigns.DisplayPopupsForCampaigns(
            [chain], new() { [chain] = popup => ((CampaignRollingOfferPopup)popup).StartUnlockNextOfferSequence() });
        // The unlocking is asked for while the chain is hidden behind "First". The three seconds
        // make sure it is not lost in that time but runs when the chain is seen.
        game.Wait(3);
        Popups.DismissPopup();
        game.Player.Until("the next step is open", () => game.Player.Sees("Steps/Step/Accept") != null);
    }

    /// <summary>
    /// Each argument is a whole campaign object in JSON; the new document replaces the list loaded
    /// before.
    /// </summary>
    private static void Load(params string[] campaigns) =>
        Campaigns.DeserializeCampaignJson($$"""{ "CampaignList": [{{string.Join(',', campaigns)}}] }""");

    /// <summary>Counts the popups of an arrival at home, and closes them without buying.</summary>
    private static int Arrive(int visit)
    {
        // Only visit 1 counts as a fresh start, so tests that want popups at once begin with 2.
        GameModel.getInstance().FreshStart = visit == 1;
        Campaigns.ReadyForPopups();
        var count = 0;
        // Closing one offer may bring up the next, so the loop goes on until the current popup is
        // no campaign offer. Each close counts as a dismissal without purchase and so affects
        // later arrivals.
        for (; Popups.CurrentPopup?.Get<CampaignOfferBase>() is { } offer; count++)
        {
            offer.EscapeClicked();
        }

        return count;
    }

    /// <summary>
    /// The time must lie after the test's start on 9 June 2024 at 11:00. The extra hundredth of a
    /// second puts the clock just past a boundary such as midnight.
    /// </summary>
    private void MoveTo(string time) =>
        game.Clock.Advance(
            (DateTime.Parse(time, CultureInfo.InvariantCulture) - ServerTimeUtil.GetServerTime()).TotalSeconds + 0.01);
}
