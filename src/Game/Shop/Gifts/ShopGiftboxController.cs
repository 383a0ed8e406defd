/*
 * Runs the shop's two gift boxes from drawing to payment. Init gives each box an entry from the
 * settings unless the stored one still holds, and saves if either changed. A press picks an amount
 * and plays a video; when it was watched, Count raises the box's tally, and the last video needed
 * starts the cooldown and hands the prize to OnSuccess. Tally, date and entry live in the user
 * data, and the items are told from there what to show.
 */
using static RewardedVideoGiftboxesUserState;

/// <summary>The shop's two free gifts: it draws them, counts their videos, and pays them.</summary>
public sealed class ShopGiftboxController : SceneComponent
{
    public required ShopGiftboxItem GiftboxItem1 { get; init; }

    public required ShopGiftboxItem GiftboxItem2 { get; init; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static RewardedVideoGiftboxesUserState Boxes => Data.RewardedVideoGiftboxes;

    public static ShopGiftboxConfig? GetShopItems() => ClientProperties.Get<ShopGiftboxConfig?>("ShopGiftBoxes", null);

    /// <summary>
    /// False for a box without a date, which is one whose videos aren't all watched; GiftboxBadge
    /// therefore checks for a missing date itself.
    /// </summary>
    public static bool CooldownExpired(GiftboxUserState box) => box.NewAt?.Date is { } newAt
        && !ServerTimeUtil.GetServerTime().IsBefore(newAt, TimeSpan.FromMinutes(box.Giftbox?.Cooldown ?? 0));

    /// <summary>Null when no entry can be drawn.</summary>
    public static ShopGiftboxData? GetWeightedShopItem(ShopGiftboxData?[]? entries)
    {
        // Drops null entries, those with a weight, number of views or minimum of 0 or less, those
        // whose Max is under Min, and currencies without a purse.
        var usable = (entries ?? []).OfType<ShopGiftboxData>()
            .Where(
                box => box is { Weight: > 0, Views: > 0, Min: > 0 } && box.Max >= box.Min && Purse.Of(box.EventCurrency) != null)
            .ToList();
        return Weights.Draw(usable, usable.Select(box => (float)box.Weight));
    }

    /// <summary>A box stays for as long as the settings still hold one like it.</summary>
    public static ShopGiftboxData? GetGiftboxData(ShopGiftboxData? stored, ShopGiftboxData?[]? entries) =>
        stored != null && entries?.Contains(stored, ShopGiftboxData.CloseEnoughComparer) == true
            ? stored
            : GetWeightedShopItem(entries);

    public void Init()
    {
        var config = GetShopItems();
        // Both are run before the test below, since || would skip the right box once the left one
        // was new.
        var (isLeftNew, isRightNew) = (InitGiftbox(GiftboxItem1, config?.Left), InitGiftbox(GiftboxItem2, config?.Right));
        if (isLeftNew || isRightNew)
        {
            UserStateUtil.WriteDataToDiskAndServer(Data);
        }

        GameShell.getInstance().SetBadgeAlertLevel(BadgeType.Giftbox, -1);
    }

    protected override void Start()
    {
        foreach (var item in new[] { GiftboxItem1, GiftboxItem2 })
        {
            item.OnButtonPressed += () => OnButtonPressed(item);
            item.OnCooldownExpired += Init;
        }

        GameEvents.Current.SettingsChanged += WhileAlive(Init);
        Init();
    }

    /// <summary>The prize is the player's from this write on; only its flight waits for the box to open.</summary>
    private static void OnSuccess(EventReward reward, int views, Vector2 from, string source, string linkID)
    {
        var prize = new WaitingPrize(PrizeKind.Flying, source, linkID) { Rewards = [reward] };
        Data.WaitingPrizes.Add(prize);
        StatsManager.Instance.UpdateTrackedStat("gameplay_open_giftbox", 1, Data);
        AnalyticsInterface.Instance.OnRewardedVideoGiftboxClaimed(reward.Currency, reward.Amount, views);
        QvTrackingHelpers.TrackRewards("shop_giftbox", [reward], $"{views}", "rv", linkID);
        PopupManager.Instance?.After(views == 1 ? 1 : 2, () => UserStateUtil.InOneWrite(Fly));

        void Fly()
        {
            // The waiting prize is removed before payment, and nothing is paid here if it is
            // already gone, so Fly can't pay it a second time.
            if (Data.WaitingPrizes.RemoveAll(waiting => waiting.Id == prize.Id) > 0)
            {
                RewardManager.Instance.AwardTopBarCurrency(reward, from, source, linkID);
            }
        }
    }

    private GiftboxUserState StateOf(ShopGiftboxItem item) => item == GiftboxItem1 ? Boxes.Giftbox1 : Boxes.Giftbox2;

    private bool InitGiftbox(ShopGiftboxItem item, ShopGiftboxData?[]? entries)
    {
        var state = StateOf(item);
        // A box that is empty or past its cooldown starts over without a date or watches, so
        // GetGiftboxData draws for it.
        if (state.Giftbox == null || CooldownExpired(state))
        {
            (state.Giftbox, state.NewAt, state.Watches) = (null, null, 0);
        }

        var box = GetGiftboxData(state.Giftbox, entries);
        var isNew = box != state.Giftbox;
        state.Giftbox = box;
        item.Init(state, isNew);
        return isNew;
    }

    private void OnButtonPressed(ShopGiftboxItem item)
    {
        if (StateOf(item).Giftbox is not { } box || StateOf(item).NewAt?.Date != null)
        {
            Init();
            return;
        }

        var (source, from) = (item == GiftboxItem1 ? "VideoGiftbox1" : "VideoGiftbox2", item.OpeningPosition);
        // The upper bound is exclusive, so Max + 1 lets 5 to 10 yield 10 as well, and 1L keeps the
        // largest int from overflowing. The amount is drawn anew at each press; a box of several
        // videos pays the one drawn for the last.
        var reward = new EventReward(box.EventCurrency, (int)Luck.Current.Random.NextInt64(box.Min, box.Max + 1L));
        var linkID = AnalyticsInterface.GetNewLinkID();
        AdManager.Instance.PlayRewardedVideo(
            "VideoGiftbox", $"{reward.Currency}", reward.Amount, RewardedAdType.ShopVideo, Ended, source, linkID);

        void Ended(bool isWatched)
        {
            if (isWatched)
            {
                UserStateUtil.InOneWrite(Count);
            }

            if (item.Alive())
            {
                var isOpen = StateOf(item).NewAt?.Date != null;
                item.Init(StateOf(item), isNew: false, isOpen ? reward : null);
            }
        }

        void Count()
        {
            var state = StateOf(item);
            // With Views at 3, the first two videos just raise the tally; the third dates the next
            // box and pays.
            if (++state.Watches >= box.Views)
            {
                state.NewAt = new() { Date = ServerTimeUtil.GetServerTime().AddMinutes(box.Cooldown) };
                OnSuccess(reward, box.Views, from, source, linkID);
            }

            // Comes after OnSuccess so that tally, date and waiting prize are saved together.
            UserStateUtil.WriteDataToDiskAndServer(Data);
            AnalyticsInterface.Instance.OnRewardedVideoGiftboxWatched(reward.Currency, state.Watches, box.Views);
        }
    }
}
