namespace Default;

/// <summary>Opens a chest: what it holds is paid as it opens, and then laid on the tray one by one.</summary>
public sealed class CurrencyChestPopup : PopUp
{
    private const float OpensByItself = 1.5f;

    private readonly List<LootboxRewardItem> rewardObjects = [];
    private WaitingPrize prize = null!;
    private List<EventReward> storedRewards = [];
    private bool startedSequence;
    private bool finishedSequence;

    public required Text Title { get; init; }

    public required Text Subtitle { get; init; }

    /// <summary>Covers the screen behind, unless the prize wants that seen.</summary>
    public required SceneObject Ground { get; init; }

    public required OpeningChest Chest { get; init; }

    public required SceneObject SpawnParent { get; init; }

    public required ClipPlayer PopupAnimation { get; init; }

    public required Button OpenButton { get; init; }

    public required Button ClaimButton { get; init; }

    public void Initialize(WaitingPrize waiting)
    {
        (prize, storedRewards) = (waiting, waiting.Reveal());
        var (box, table) = (prize.LootboxAndSet?.LootBox, GameData.Instance.RewardTable);
        Ground.Active = !prize.TransparentBackground;
        Title.Object.Active = !prize.TransparentBackground || prize.TitleKey != "";
        Title.Key = prize.TitleKey != "" ? prize.TitleKey : box?.NameTranslationKey ?? "view_button_rewards";
        Subtitle.Key = prize.SubtitleKey != "" ? prize.SubtitleKey : null;
        var hasLook = box is { OpenImage.Length: > 0 };
        Chest.Show(hasLook ? box!.LootBoxImage : table.ChestDefaultClosed, hasLook ? box!.OpenImage : table.ChestDefaultOpen);
        foreach (var reward in storedRewards)
        {
            var item = LootboxRewardItem.Make();
            item.Initialize(reward);
            item.Object.Active = false;
            SpawnParent.Add(item.Object);
            rewardObjects.Add(item);
        }
        OpenButton.Object.Active = !prize.AutoOpen;
        ClaimButton.Object.Active = false;
        OpenButton.Clicked += OpenLootBox;
        Chest.Button.Clicked += OpenLootBox;
        ClaimButton.Clicked += ClaimRewards;
    }

    public override bool CanBeShown() => startedSequence || prize.IsWaiting;

    public override void EscapeClicked() => (startedSequence ? ClaimRewards : (Action)OpenLootBox)();

    public void OpenLootBox()
    {
        Settle();
        if (!startedSequence && IsOn)
        {
            startedSequence = true;
            Run(OpeningSequence());
        }
    }

    /// <summary>The first time it lands all prizes, the second time it closes.</summary>
    public void ClaimRewards()
    {
        if (finishedSequence)
        {
            DismissPopup();
            return;
        }
        StopAll();
        finishedSequence = true;
        for (var i = 0; i < rewardObjects.Count; i++)
        {
            var (place, scale) = ChestStage.TrayPlace(i, rewardObjects.Count);
            rewardObjects[i].GoToTrayInstant(place, scale);
        }
    }

    protected override void FirstShown()
    {
        PopupAnimation.Play("RewardBoxPopup_Appear");
        if (prize.AutoOpen)
        {
            After(OpensByItself, OpenLootBox);
        }
    }

    protected override void PayOut()
    {
        if (prize.IsWaiting)
        {
            AnalyticsInterface.Instance.OnLootboxOpen(prize.LootboxID, storedRewards, prize.LinkID);
            prize.Pay();
        }
    }

    private static string? SoundOf(EventCurrencies currency) => currency switch
    {
        EventCurrencies.Ticket or EventCurrencies.MiniGameTicket or EventCurrencies.Wildcard => "LootBoxItemGetTicket",
        EventCurrencies.Gem => "LootBoxItemGetGem",
        EventCurrencies.XP => "LootBoxItemGetExp",
        EventCurrencies.CraftingDust => "LootBoxItemGetCoin",
        EventCurrencies.ShardCommon or EventCurrencies.ShardRare or EventCurrencies.ShardEpic or EventCurrencies.MiniGameBooster =>
            "LootBoxItemGetCard",
        _ => null,
    };

    private IEnumerable<Wait?> OpeningSequence()
    {
        Chest.Open();
        OpenButton.Object.Active = false;
        ClaimButton.Object.Active = true;
        PopupAnimation.Play("RewardBoxPopup_ControlOpen");
        yield return Wait.Seconds(OpeningChest.OpensAfter + 0.75f);
        for (var i = 0; i < rewardObjects.Count; i++)
        {
            rewardObjects[i].AnimationPlayEmerge();
            yield return Wait.Seconds(0.45f);
            if (SoundOf(storedRewards[i].Currency) is { } sound)
            {
                AudioManager.instance?.PlaySound(sound);
            }
            var (place, scale) = ChestStage.TrayPlace(i, rewardObjects.Count);
            rewardObjects[i].AnimateToTray(place, scale);
            yield return Wait.Seconds(0.15f);
            AudioManager.instance?.PlaySound("LootBoxItemFallBack");
            yield return Wait.Seconds(0.2f);
        }
        finishedSequence = true;
    }
}
