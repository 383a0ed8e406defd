/*
 * Offers the day's card stacks, draws new ones when they are due and sells a manual refresh. Init
 * does the main work: it waits for server time, lets DrawIfDue replace the stacks in the user data
 * if needed, sets the timer and the refresh offer from that data, and rebuilds the rows. It runs
 * again when the server offset or language changes, the timer ends, certain popups close or a
 * refresh is delivered. A delivered stack just updates the rows that are there.
 */
using BrastelApi;

/// <summary>The stacks of tile cards that the shop offers today, and the way to others.</summary>
public sealed class ShopCardStackController : SceneComponent
{
    private readonly List<ShopItemCardStack> rows = [];

    public required Func<ShopItemCardStack> MakeRow { get; init; }

    public required SceneObject Layout { get; init; }

    public required SceneObject LoadingTile { get; init; }

    public required Countdown RefreshTimer { get; init; }

    public required SceneObject RefreshPurchase { get; init; }

    public required Button RefreshButton { get; init; }

    public required SceneObject RefreshedAlready { get; init; }

    private static UnlockablesConfigurationData Rules => GameData.Instance.RewardTable.UnlockablesConfigurationData;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Init()
    {
        // Without a server offset nothing is drawn or dated; OnServerOffsetUpdated calls Init
        // again later.
        LoadingTile.Active = !ServerTimeUtil.InitServerOffset;
        RefreshTimer.Object.Active = !LoadingTile.Active;
        if (LoadingTile.Active)
        {
            RefreshPurchase.Active = RefreshedAlready.Active = false;
            return;
        }

        // Has to come first, as it fills in the reset date and the stacks that the lines below
        // read.
        DrawIfDue();
        RefreshTimer.End = Data.CardStackResetDate!.Date!.Value;
        RefreshButton.Label = $"{Rules.CardStackManualRefreshGemCost}";
        RefreshPurchase.Active = Data.CardStacksManualRefreshAmount < Rules.CardStackManualRefreshDailyMax;
        RefreshedAlready.Active = !RefreshPurchase.Active;
        Object.Active = Data.CardStacks.Count > 0;
        GenerateStackObjects();
    }

    public void RegenerateStackObjects() => rows.ForEach(row => row.ShowProgress());

    public void Button_PurchaseRefreshPressed() => Purchases.Instance.Spend(
        BrastelConfig.CurrencyId.Gem, Rules.CardStackManualRefreshGemCost, "CardStackManualRefresh", new FreshStacksGoods());

    protected override void Start()
    {
        ServerTimeUtil.OnServerOffsetUpdated += WhileAlive(Init);
        Texts.Current.LanguageChanged += WhileAlive(Init);
        PopupManager.Instance?.OnPopupDismissed += WhileAlive<PopupTypes>(PopupDismissed);
        Purchases.Instance.Changed += WhileAlive<Order>(Follow);
        RefreshButton.Clicked += Button_PurchaseRefreshPressed;
        RefreshTimer.Format = left => Texts.Get("shop_card_stacks_refresh_time", left.Hours, left.Minutes);
        RefreshTimer.Ended += Init;
        Init();
    }

    private static void DrawIfDue()
    {
        var now = ServerTimeUtil.GetServerTime();
        var resetDate = Data.CardStackResetDate?.Date;
        var hours = Math.Max(1, Rules.CardStacksHoursToRefresh);
        // An empty list leads to a draw even before the reset date. The span is at least 24 hours
        // because FreshStacksGoods can set a date up to a day ahead, even if the setting is
        // shorter.
        if (now.IsBefore(resetDate, TimeSpan.FromHours(Math.Max(24, hours))) && Data.CardStacks.Count > 0)
        {
            Tell($"Not past reset date. Server date time: {now} | Reset date time: {Data.CardStackResetDate!.DateString}");
            return;
        }

        Tell(resetDate == null ? "No card stack reset dates, setting new card stacks."
            : Data.CardStacks.Count > 0 ? "Past reset date, setting new card stacks."
            : "No card stacks, generated new ones automatically.");
        // Whole days end at midnight, other spans run their full length: at 15:40, 24 hours give
        // 00:00 tomorrow and 6 hours give 21:40 today.
        Data.CardStackResetDate = new() { Date = hours % 24 == 0 ? now.AddHours(hours).Date : now.AddHours(hours) };
        Data.CardStacks = TileRewardUtil.GenerateNewCardStacks(Data);
        Data.CardStacksManualRefreshAmount = 0;
        UserStateUtil.WriteDataToDiskAndServer(Data);

        static void Tell(string what) => Log.Info($"<color=yellow>[{nameof(ShopCardStackController)}]: {what}</color>");
    }

    private void PopupDismissed(PopupTypes kind)
    {
        if (kind is PopupTypes.CardPackPopup or PopupTypes.TileUnlockedPopup)
        {
            Init();
        }
    }

    private void Follow(Order order)
    {
        if (order is { State: OrderState.Delivered, Purchase.Goods: FreshStacksGoods })
        {
            Init();
            // Init has just replaced the rows, so the new ones are the ones that jump.
            rows.ForEach(row => row.Object.Punch(0.06f, 0.4f, 3));
        }
        else if (order is { State: OrderState.Delivered, Purchase.Goods: CardStackGoods })
        {
            RegenerateStackObjects();
        }
    }

    private void GenerateStackObjects()
    {
        rows.DestroyAll();
        // A card that leads to no unlockable gets no row, because ShopItemCardStack reads its
        // unlockable without a check.
        foreach (var stack in Data.CardStacks.Where(stack => RewardUtil.GetUnlockableFromShard(stack.CardID) != null))
        {
            var row = MakeRow();
            Layout.Add(row.Object);
            row.Initialize(stack);
            rows.Add(row);
        }
    }
}
