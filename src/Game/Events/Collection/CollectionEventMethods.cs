using Backend;
using BrastelApi.Happenings;

/// <summary>Things to collect on the board during matches, with a reward every so many.</summary>
public sealed class CollectionEventMethods : EventMethodsBase
{
    private readonly EventRanking ranking;

    public CollectionEventMethods() : base(typeof(CollectionEventContent), "collection") =>
        ranking = new EventRanking(this, RoomScore, BookFinalPlace);

    /// <summary>With the count before and after.</summary>
    public event Action<int, int>? OnCollectablesValueChanged;

    private static CollectionUserState State => Data.CollectionUserState;

    public static CollectionEventMethods Get() => World.Current.Get<CollectionEventMethods>();

    public static string GetTranslatedNameForTheme(CollectionTheme theme) => theme switch
    {
        CollectionTheme.None or CollectionTheme.Music => Texts.Get("collection_progress_title"),
        CollectionTheme.Forest => Texts.Get("collection_progress_forest_title"),
        CollectionTheme.Golf => Texts.Get("collection_progress_golf_title"),
        _ => "",
    };

    public int GetObtainedCollectables() => State.ObtainedCollectables;

    public bool SeenHappeningIntroPopup(HappeningData? happening) => IsOwn(happening) && State.CollectionIntroPops > 0;

    public bool IsIntroDue(HappeningData happening) => !IsOwn(happening) || State.CollectionIntroPops < Content(happening).IntroPopsLimit;

    /// <summary>
    /// The intro was shown: from now on the player collects for this happening. Nothing happens while the one before
    /// still owes its result, which a new beginning would wipe out.
    /// </summary>
    public void EnterHappening(HappeningData happening)
    {
        if (IsOwn(happening))
        {
            State.CollectionIntroPops++;
        }
        else if (!GetRewardStateHappenings().Any(RewardStateRequirementsMet))
        {
            Log.Info($"[{nameof(CollectionEventMethods)}]: Resetting collection userstate to happening {happening.Id}");
            Data.CollectionUserState = new() { LastSeenHappeningId = happening.Id!, CollectionDictionaryCode = PlayersLanguage };
        }

        UserStateUtil.WriteDataToDiskAndServer(Data);
    }

    /// <summary>The tiers as they are for this player, who gets no tile back twice.</summary>
    public List<RewardTier> GetRewardTiers(HappeningData happening)
    {
        var content = Content(happening);
        return content.RewardTiers.ConvertAll(tier =>
            content.UnlockedTileFallbackReward is { Currency: not EventCurrencies.None } instead
            && tier.Reward.Currency == EventCurrencies.TileBack
            && RewardUtil.IsUnlockableAcquired(tier.Reward.ItemId, Data)
                ? tier with { Reward = instead }
                : tier);
    }

    /// <summary>The highest tier reached, or -1.</summary>
    public int GetPreviousCollectionTier(HappeningData happening) =>
        Content(happening).RewardTiers.FindLastIndex(tier => tier.ItemsNeeded <= State.ObtainedCollectables);

    /// <summary>The first tier not yet reached, or -1.</summary>
    public int GetNextCollectionTier(HappeningData happening) => GetNextRewardTierIndexFromCount(happening, State.ObtainedCollectables);

    public int GetNextRewardTierIndexFromCount(HappeningData happening, int count) =>
        Content(happening).RewardTiers.FindIndex(tier => tier.ItemsNeeded > count);

    public RewardTier? GetNextRewardTierFromCount(HappeningData happening, int count) =>
        GetRewardTiers(happening).Find(tier => tier.ItemsNeeded > count);

    public bool AreAllRewardTiersCollected(HappeningData happening) => GetNextCollectionTier(happening) == -1;

    public int GetMaxCollectables(HappeningData happening) => Content(happening).RewardTiers[^1].ItemsNeeded;

    /// <summary>Counts items for the active happening and pays the tiers that they reach. Before its intro nothing counts.</summary>
    [Awaits(Feature.EventScreens,
        "popups: leaderboard unlocked; completed (never with leaderboards: it would end the player's ranking), else progress")]
    public void AwardCollectables(int amount)
    {
        if (!HasActiveHappening(out var happening) || amount < 1 || !IsOwn(happening))
        {
            return;
        }

        var before = State.ObtainedCollectables;
        UserStateUtil.InOneWrite(() =>
        {
            State.ObtainedCollectables += amount;
            PayReachedTiers(happening);
            UserStateUtil.WriteDataToDiskAndServer(Data);
        });
        UserStateUtil.OnceWritten(() =>
        {
            if (RoomScore(happening) is { } score)
            {
                JoinOrUpdateHappeningLeaderboard(happening, score);
            }

            OnCollectablesValueChanged.Raise("[CollectionEventMethods] new items", before, State.ObtainedCollectables);
            RefreshHappeningsCache();
        });
    }

    public void JoinOrUpdateHappeningLeaderboard(HappeningData happening, int score) => ranking.Submit(happening, score);

    /// <summary>
    /// The player has seen that the collection is complete or over. With a place in its ranking that claims the place's
    /// prize and medal, and the collection ends once the service has agreed.
    /// </summary>
    /// <returns>What was added to the unclaimed rewards, for <see cref="RewardManager.PayUnclaimed"/>.</returns>
    public Promise<List<EventReward>> FinishHappening(HappeningData happening)
    {
        var room = GetHappeningRoom(happening);
        var claim = room == null ? Promise<List<EventReward>>.Resolved([]) : ranking.Claim(happening);
        return claim.Then(_ =>
        {
            if (HappeningRoomMethods.HasClaimedRoomRewards(GetHappeningRoom(happening)))
            {
                Close(happening);
                UserStateUtil.WriteDataToDiskAndServer(Data);
                RefreshHappeningsCache();
            }
        });
    }

    public override HappeningRoomData GetHappeningRoomData(HappeningData happening) =>
        new(happening, LocaleUtil.GetDictionaryCodeAsString(State.CollectionDictionaryCode));

    public override (string Title, string Body) GetTranslatedNotificationTexts(
        HappeningData happening, HappeningsNotifications.Notification notification) =>
        (Texts.Get(notification.TitleKey), Texts.Get(notification.BodyKey, GetTranslatedNameForTheme(Content(happening).Theme)));

    public override bool CanDisplayPopups() => base.CanDisplayPopups() && IsHomeInView();

    [Awaits(Feature.EventScreens,
        "then ShowCollectionEndedPopup for HasRewardHappening; for the active one ShowCollectionIntroPopup if IsIntroDue, and its toast")]
    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (CanDisplayPopups())
        {
            base.TriggerHomeScenePopups(refreshBefore);
        }
    }

    /// <summary>Like its siblings, the path of a template; null where the content names none that the game has.</summary>
    public string? LoadHomeToastPrefab(HappeningData happening) => Template(Content(happening).HomeBadgeFilePath);

    public string? LoadIntroPopupPrefab(HappeningData happening) => Template(Content(happening).IntroPopupFilePath);

    public string? LoadExplanationPopupPrefab(HappeningData happening) => Template(Content(happening).ExplanationPopupFilePath);

    public string? LoadProgressPopupPrefab(HappeningData happening) => Template(Content(happening).ProgressPopupFilePath);

    public string? LoadCompletedPopupPrefab(HappeningData happening) => Template(Content(happening).CompletedPopupFilePath);

    public string? LoadEndedPopupPrefab(HappeningData happening) => Template(Content(happening).EndedPopupFilePath);

    internal override void RoomsRefreshed() => ranking.CatchUp();

    protected override bool ActiveRequirementsMet(HappeningData happening) =>
        !IsOwn(happening) || Content(happening).LeaderboardsEnabled || State.LastRewardTierCashedOut < Content(happening).RewardTiers.Count - 1;

    protected override bool RewardStateRequirementsMet(HappeningData happening) => IsOwn(happening) && !State.EndedPopupSeen;

    protected override bool ClaimedRequirementsMet(HappeningData happening) => IsOwn(happening) && State.EndedPopupSeen;

    private static bool IsOwn(HappeningData? happening) => State.LastSeenHappeningId == happening?.Id;

    private static void Close(HappeningData happening)
    {
        if (IsOwn(happening))
        {
            (State.EndedPopupSeen, State.ObtainedCollectables) = (true, 0);
        }
    }

    /// <summary>What a popup pays waits among the unclaimed rewards until then, so closing the game loses nothing.</summary>
    [Awaits(Feature.EventScreens, "ShowCollectionRewardsPopup for a top bar currency, animating out for the last tier only")]
    private static void Pay(EventReward reward)
    {
        var linkID = AnalyticsInterface.GetNewLinkID();
        if (RewardUtil.IsRewardTopBarCurrency(reward.Currency))
        {
            Data.UnclaimedMatchRewards.Add(reward);
        }
        else if (reward.Currency == EventCurrencies.TileBack)
        {
            RewardManager.Instance.AwardSingleTileback(reward, "Collection", linkID, showPopup: true);
        }
        else
        {
            RewardManager.Instance.AwardVarious(
                [reward], "Collection", linkID, Data, triggerUiUpdate: false, transparentBackgrounds: true, autoOpenLootboxes: false);
        }
    }

    private int? RoomScore(HappeningData happening) =>
        IsOwn(happening) && Content(happening) is { LeaderboardsEnabled: true } content
        && State.ObtainedCollectables >= Math.Max(1, content.CollectablesToJoinLeaderboard)
            ? State.ObtainedCollectables
            : null;

    private List<EventReward> BookFinalPlace(HappeningData happening, int place)
    {
        Close(happening);
        EventPrizes.AwardMedal(place);
        return EventUtil.GetLeaderboardRewardForPosition(place, Content(happening).LeaderboardBuckets);
    }

    private CollectionEventContent Content(HappeningData happening) => GetEventContent<CollectionEventContent>(happening)!;

    private string? Template(string? relativePath) => FindTemplate("Collection/", relativePath);

    private void PayReachedTiers(HappeningData happening)
    {
        var tiers = GetRewardTiers(happening);
        while (State.LastRewardTierCashedOut < GetPreviousCollectionTier(happening))
        {
            var index = ++State.LastRewardTierCashedOut;
            var (itemsNeeded, reward) = tiers[index];
            Pay(reward.Clone());
            AnalyticsInterface.Instance.OnCollectionRewardCollected(itemsNeeded, [reward], index, tiers.Count);
            if (index == tiers.Count - 1)
            {
                AnalyticsInterface.Instance.OnCollectionCompleted(tiers.Count);
            }
        }
    }
}
