/*
 * Runs a player's collection event from the first item to the last prize. AwardCollectables and
 * the intro go through CollectFor, which puts the happening into the one saved state; Count then
 * adds the items, pays the tiers through PayReachedTiers and Pay, and after the write submits the
 * score and tells the player. TriggerHomeScenePopups shows how an ended event came out before the
 * next one's intro, and RoomsRefreshed repeats it when it had to wait for the ranking.
 * FinishHappening closes the event; while that result is still owed, CollectFor lets no other take
 * over the state.
 */
using Backend;
using BrastelApi.Happenings;
using Game.Events;

/// <summary>Things to collect on the board during matches, with a reward every so many.</summary>
public sealed class CollectionEventMethods : EventMethodsBase
{
    private bool knowsRooms;
    /// <summary>
    /// True while an ended collection's popup is held back, so that RoomsRefreshed knows to run the
    /// home popups again.
    /// </summary>
    private bool awaitsRooms;

    public CollectionEventMethods() : base(typeof(CollectionEventContent), "collection") =>
        Ranking = new EventRanking(this, RoomScore, BookFinalPlace);

    /// <summary>With the count before and after.</summary>
    public event Action<int, int>? OnCollectablesValueChanged;

    internal override EventRanking Ranking { get; }

    /// <summary>
    /// Looked up on each use, because CollectFor replaces the whole object; a local taken before
    /// that call still holds the old event's state.
    /// </summary>
    private static CollectionUserState State => Data.CollectionUserState;

    public static CollectionEventMethods Get() => World.Current.Get<CollectionEventMethods>();

    public static string GetTranslatedNameForTheme(CollectionTheme theme) => Texts.Get(NameOf(theme));

    /// <summary>Until a collection's intro has been shown, the stored count is that of the one before.</summary>
    public int GetObtainedCollectables(HappeningData happening) => IsOwn(happening) ? State.ObtainedCollectables : 0;

    public bool SeenHappeningIntroPopup(HappeningData? happening) => IsOwn(happening) && State.CollectionIntroPops > 0;

    public bool IsIntroDue(HappeningData happening) => !IsOwn(happening) || State.CollectionIntroPops < Content(happening).IntroPopsLimit;

    /// <summary>The intro was shown.</summary>
    public void EnterHappening(HappeningData happening)
    {
        // This comes first because it may swap in another state, and the intro would otherwise be
        // counted for the event before. If it refuses, nothing is counted and the intro stays due.
        if (CollectFor(happening))
        {
            State.CollectionIntroPops++;
            if (State.CollectedForNext > 0)
            {
                // An amount of 0 books just the items that waited: with 7 in CollectedForNext, a
                // new collection goes from 0 to 7 and pays the tiers up to there.
                Count(happening, 0);
            }
        }

        UserStateUtil.WriteDataToDiskAndServer(Data);
    }

    /// <summary>The player has gone on from the intro, which needn't come again.</summary>
    public void StopIntro(HappeningData happening)
    {
        if (IsOwn(happening))
        {
            // Lifting the number to the limit makes IsIntroDue false: with a limit of 3, a single
            // showing leaves 1, and this makes it 3.
            State.CollectionIntroPops = Content(happening).IntroPopsLimit;
            UserStateUtil.WriteDataToDisk(Data);
        }
    }

    /// <summary>The tiers as they are for this player, who gets no tile back twice.</summary>
    public List<RewardTier> GetRewardTiers(HappeningData happening)
    {
        var content = Content(happening);
        // Length and order stay the same, so an index found in the content's own tiers fits this
        // list too. The with expression makes a new tier and leaves the shared content as it was.
        // Without a fallback that has a currency, a tile back stays in its tier even if the player
        // owns it.
        return content.RewardTiers.ConvertAll(tier =>
            content.UnlockedTileFallbackReward is { Currency: not EventCurrencies.None } instead
            && tier.Reward.Currency == EventCurrencies.TileBack
            && RewardUtil.IsUnlockableAcquired(tier.Reward.ItemId, Data)
                ? tier with { Reward = instead }
                : tier);
    }

    /// <summary>The highest tier reached, or -1.</summary>
    public int GetPreviousCollectionTier(HappeningData happening) =>
        Content(happening).RewardTiers.FindLastIndex(tier => tier.ItemsNeeded <= GetObtainedCollectables(happening));

    /// <summary>The first tier not yet reached, or -1.</summary>
    public int GetNextCollectionTier(HappeningData happening) =>
        GetNextRewardTierIndexFromCount(happening, GetObtainedCollectables(happening));

    /// <summary>
    /// A tier is reached at exactly its number, hence the strict comparison. With tiers at 10, 25
    /// and 50, a count of 9 gives index 0, 10 gives 1, and 50 gives -1.
    /// </summary>
    public int GetNextRewardTierIndexFromCount(HappeningData happening, int count) =>
        Content(happening).RewardTiers.FindIndex(tier => tier.ItemsNeeded > count);

    public RewardTier? GetNextRewardTierFromCount(HappeningData happening, int count) =>
        GetRewardTiers(happening).Find(tier => tier.ItemsNeeded > count);

    public bool HasWonPrizes => State.LastRewardTierCashedOut >= 0;

    public bool AreAllRewardTiersCollected(HappeningData happening) => GetNextCollectionTier(happening) == -1;

    /// <summary>Chests and packs among the tiers reached.</summary>
    public int GetChestsWon(HappeningData happening) =>
        GetRewardTiers(happening).Count(tier =>
            tier.ItemsNeeded <= GetObtainedCollectables(happening) && RewardUtil.IsRewardLootboxType(tier.Reward));

    public int GetMaxCollectables(HappeningData happening) => Content(happening).RewardTiers[^1].ItemsNeeded;

    /// <summary>Counts items for the active happening and pays the tiers that they reach.</summary>
    public void AwardCollectables(int amount)
    {
        if (amount < 1 || !HasActiveHappening(out var happening))
        {
            return;
        }

        if (CollectFor(happening))
        {
            Count(happening, amount);
        }
        else
        {
            // The state still belongs to the event before, whose own count must not grow, so the
            // items wait apart until CollectFor carries them over and Count adds them.
            State.CollectedForNext += amount;
            UserStateUtil.WriteDataToDiskAndServer(Data);
        }
    }

    public void JoinOrUpdateHappeningLeaderboard(HappeningData happening, int score) => Ranking.Submit(happening, score);

    /// <summary>
    /// The player has seen that the collection is complete or over. With a place in its ranking that claims the place's
    /// prize and medal, and the collection ends once the service has agreed.
    /// </summary>
    /// <returns>What was added to the unclaimed rewards, for <see cref="RewardManager.PayUnclaimed"/>.</returns>
    public Promise<List<EventReward>> FinishHappening(HappeningData happening)
    {
        var room = GetHappeningRoom(happening);
        var claim = room == null ? Promise<List<EventReward>>.Resolved([]) : Ranking.Claim(happening);
        return claim.Then(_ =>
        {
            // The room is looked up again because the claim may have changed it. BookFinalPlace
            // may have closed the event by now; a second Close sets the same values.
            if (HappeningRoomMethods.HasClaimedRoomRewards(GetHappeningRoom(happening)))
            {
                Close(happening);
                UserStateUtil.WriteDataToDiskAndServer(Data);
                RefreshHappeningsCache();
            }
        });
    }

    /// <summary>
    /// The language comes from the state, where CollectFor set it at the collection's start, so
    /// switching the word language midway doesn't change it.
    /// </summary>
    public override HappeningRoomData GetHappeningRoomData(HappeningData happening) =>
        new(happening, LocaleUtil.GetDictionaryCodeAsString(State.CollectionDictionaryCode));

    public override (string Title, string Body) GetTranslatedNotificationTexts(
        HappeningData happening, HappeningsNotifications.Notification notification) =>
        (Texts.Get(notification.TitleKey), Texts.Get(notification.BodyKey, GetTranslatedNameForTheme(Content(happening).Theme)));

    public override bool CanDisplayPopups() => base.CanDisplayPopups() && IsHomeInView();

    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (!CanDisplayPopups())
        {
            return;
        }

        base.TriggerHomeScenePopups(refreshBefore);
        // The ended event goes first, because CollectFor refuses the next one, and with it the
        // counting of its intro, until this result has been seen.
        if (HasRewardHappening(out var ended))
        {
            // A room that hasn't arrived yet would pass for no place in the ranking, and its prize would be lost.
            awaitsRooms = RoomScore(ended) != null && !(knowsRooms && HappeningsTimeUtil.DoPlacesStand(ended));
            if (awaitsRooms)
            {
                // The intro and the toasts are left out as well; RoomsRefreshed starts the whole
                // round again.
                return;
            }

            PopupManager.Instance?.ShowCollectionEndedPopup(ended);
        }

        if (HasActiveHappening(out var happening) && IsIntroDue(happening))
        {
            PopupManager.Instance?.ShowCollectionIntroPopup(happening);
        }

        EventToasts.Collection();
    }

    /// <summary>Like its siblings, the path of a template; null where the content names none that the game has.</summary>
    public string? LoadHomeToastPrefab(HappeningData happening) => Template(Content(happening).HomeBadgeFilePath);

    public string? LoadIntroPopupPrefab(HappeningData happening) => Template(Content(happening).IntroPopupFilePath);

    public string? LoadExplanationPopupPrefab(HappeningData happening) => Template(Content(happening).ExplanationPopupFilePath);

    public string? LoadProgressPopupPrefab(HappeningData happening) => Template(Content(happening).ProgressPopupFilePath);

    public string? LoadCompletedPopupPrefab(HappeningData happening) => Template(Content(happening).CompletedPopupFilePath);

    public string? LoadEndedPopupPrefab(HappeningData happening) => Template(Content(happening).EndedPopupFilePath);

    internal override void RoomsRefreshed()
    {
        knowsRooms = true;
        Ranking.CatchUp();
        if (awaitsRooms)
        {
            // Cleared before the call, which sets it anew if the places still don't stand.
            awaitsRooms = false;
            TriggerHomeScenePopups(refreshBefore: false);
        }
    }

    /// <summary>
    /// An event that the state doesn't hold yet may be active, and a ranking keeps its event going
    /// after the last prize. Otherwise the last paid tier ends it: of three tiers, index 1 leaves
    /// it active and index 2 doesn't.
    /// </summary>
    protected override bool ActiveRequirementsMet(HappeningData happening) =>
        !IsOwn(happening)
            || Content(happening).LeaderboardsEnabled
            || State.LastRewardTierCashedOut < Content(happening).RewardTiers.Count - 1;

    /// <summary>
    /// With ClaimedRequirementsMet this splits the player's own event by whether its end was seen.
    /// An event that the state doesn't hold meets neither, so one never entered owes no result.
    /// </summary>
    protected override bool RewardStateRequirementsMet(HappeningData happening) => IsOwn(happening) && !State.EndedPopupSeen;

    protected override bool ClaimedRequirementsMet(HappeningData happening) => IsOwn(happening) && State.EndedPopupSeen;

    private static string NameOf(CollectionTheme theme) => theme switch
    {
        CollectionTheme.None or CollectionTheme.Music => "collection_progress_title",
        CollectionTheme.Forest => "collection_progress_forest_title",
        CollectionTheme.Golf => "collection_progress_golf_title",
        _ => "",
    };

    private static bool IsOwn(HappeningData? happening) => State.LastSeenHappeningId == happening?.Id;

    /// <summary>False while the happening before still owes its result, which a new beginning would wipe out.</summary>
    private bool CollectFor(HappeningData happening)
    {
        if (!IsOwn(happening) && !GetRewardStateHappenings().Any(RewardStateRequirementsMet))
        {
            // The swap brings back the former state if its event returns, with its count and paid
            // tiers, so that no tier is paid afresh. Waiting items move along, and the state left
            // behind loses its own Former, which keeps the chain one step long.
            Log.Info($"[{nameof(CollectionEventMethods)}]: Resetting collection userstate to happening {happening.Id}");
            var left = State;
            Data.CollectionUserState = left.Former is { } former && former.LastSeenHappeningId == happening.Id
                ? former
                : new() { LastSeenHappeningId = happening.Id!, CollectionDictionaryCode = UserStateUtil.WordLanguage };
            (State.CollectedForNext, State.Former) = (left.CollectedForNext, left);
            (left.CollectedForNext, left.Former) = (0, null);
        }

        return IsOwn(happening);
    }

    /// <summary>
    /// The state must already be this happening's own, which both callers make sure of through
    /// CollectFor. Count and paid tiers go into one write, and the score, the event and the popups
    /// follow only after it, so they speak of stored numbers.
    /// </summary>
    private void Count(HappeningData happening, int amount)
    {
        var (before, paid, scene) = (State.ObtainedCollectables, Promise.Resolved(), Stage.Current.Scenes.Active);
        UserStateUtil.InOneWrite(() =>
        {
            State.ObtainedCollectables += amount + State.CollectedForNext;
            State.CollectedForNext = 0;
            paid = Promise.All(PayReachedTiers(happening));
            UserStateUtil.WriteDataToDiskAndServer(Data);
        });
        UserStateUtil.OnceWritten(() =>
        {
            if (RoomScore(happening) is { } score)
            {
                JoinOrUpdateHappeningLeaderboard(happening, score);
            }

            // Finally runs whether or not a claim failed, so the progress is told either way.
            paid.Finally(TellInTime);
            OnCollectablesValueChanged.Raise("[CollectionEventMethods] new items", before, State.ObtainedCollectables);
            RefreshHappeningsCache();
        });

        // The prizes come first, and the player may have gone on when the service has answered.
        void TellInTime()
        {
            if (scene == Stage.Current.Scenes.Active)
            {
                TellProgress(happening, before);
            }
        }
    }

    /// <summary>
    /// A count of 0 makes RoomScore null, so a closed event yields no further score, and
    /// EndedPopupSeen turns it from owed into claimed.
    /// </summary>
    private static void Close(HappeningData happening)
    {
        if (IsOwn(happening))
        {
            (State.EndedPopupSeen, State.ObtainedCollectables) = (true, 0);
        }
    }

    /// <summary>What a popup pays waits among the unclaimed rewards until then, so closing the game loses nothing.</summary>
    private static void Pay(EventReward reward, bool isLast, string name)
    {
        if (RewardUtil.IsRewardTopBarCurrency(reward.Currency))
        {
            // Stored first and shown only after the write. The popup gets a clone, so it doesn't
            // share the object in the list, and the last tier's popup alone animates out.
            Data.UnclaimedMatchRewards.Add(reward);
            UserStateUtil.OnceWritten(() =>
                PopupManager.Instance?.ShowCollectionRewardsPopup(reward.Clone(), animateIn: false, animateOut: isLast));
        }
        else if (RewardUtil.GetLootboxAndSetFromEventReward(reward) is { } box)
        {
            // A new level's road may be open by the time it comes, and then nothing else tells where it is from.
            for (var i = 0; i < reward.Amount; i++)
            {
                RewardManager.Instance.AwardVarious_RollLootBox(
                    box, "Collection", AnalyticsInterface.GetNewLinkID(), autoOpen: false,
                    delayAwardRoll: !RewardUtil.IsRewardCurrencyChestType(reward), transparentBackgrounds: true, titleKey: name);
            }
        }
        else
        {
            EventPrizes.Award(reward, "Collection", AnalyticsInterface.GetNewLinkID());
        }
    }

    /// <summary>A ranking goes on when all is collected, so it never gets the popup that ends a collection.</summary>
    private void TellProgress(HappeningData happening, int before)
    {
        var (content, popups) = (Content(happening), PopupManager.Instance!);
        var isComplete = AreAllRewardTiersCollected(happening);
        var isRanked = RoomScore(happening) != null;
        // The threshold is crossed when the old count lay below it and the new one ranks: at 10,
        // going from 7 to 12 joins. With a threshold of 0 no count lies below, so the first items
        // open the progress popup through before == 0 instead.
        var hasJoined = isRanked && before < content.CollectablesToJoinLeaderboard;
        var hasNewTier = !isComplete && GetNextCollectionTier(happening) != GetNextRewardTierIndexFromCount(happening, before);
        if (hasJoined)
        {
            popups.ShowCollectionLeaderboardUnlockedPopup();
        }

        if (isComplete && !content.LeaderboardsEnabled && !string.IsNullOrWhiteSpace(content.CompletedPopupFilePath))
        {
            popups.ShowCollectionCompletedPopup(happening);
        }
        else if (hasNewTier || hasJoined || (isRanked && before == 0))
        {
            popups.ShowCollectionProgressPopup(happening);
        }
    }

    /// <summary>
    /// Null means no place in the ranking. At least one item is needed even where the threshold is
    /// 0; with a threshold of 10, 9 items give null and 10 give 10.
    /// </summary>
    private int? RoomScore(HappeningData happening) =>
        IsOwn(happening) && Content(happening) is { LeaderboardsEnabled: true } content
        && State.ObtainedCollectables >= Math.Max(1, content.CollectablesToJoinLeaderboard)
            ? State.ObtainedCollectables
            : null;

    /// <summary>
    /// The constructor hands this to the ranking. It awards the medal itself but only returns the
    /// place's prizes, leaving their payment to whoever receives the list.
    /// </summary>
    private List<EventReward> BookFinalPlace(HappeningData happening, int place)
    {
        Close(happening);
        EventPrizes.AwardMedal(place);
        return EventUtil.GetLeaderboardRewardForPosition(place, Content(happening).LeaderboardBuckets);
    }

    private CollectionEventContent Content(HappeningData happening) => GetEventContent<CollectionEventContent>(happening)!;

    private string? Template(string? relativePath) => FindTemplate("Collection/", relativePath);

    private List<Promise> PayReachedTiers(HappeningData happening)
    {
        var (tiers, name, claims) = (GetRewardTiers(happening), NameOf(Content(happening).Theme), new List<Promise>());
        // Several tiers may be reached at once. With tiers at 10, 25 and 50, a count going from 8
        // to 30 takes the index from -1 to 0 and then 1, and only the second of these is the last.
        while (State.LastRewardTierCashedOut < GetPreviousCollectionTier(happening))
        {
            // Raising the stored index is what ends the loop and keeps a tier from being paid
            // again; the same index sets this claim's key apart from the happening's other tiers.
            var index = ++State.LastRewardTierCashedOut;
            var (itemsNeeded, reward) = tiers[index];
            var isLast = index == GetPreviousCollectionTier(happening);
            claims.Add(PrizeClaims.ClaimOnTheWay($"{happening.Id}/tier{index}", reward, () => Pay(reward.Clone(), isLast, name)));
            AnalyticsInterface.Instance.OnCollectionRewardCollected(itemsNeeded, [reward], index, tiers.Count);
            if (index == tiers.Count - 1)
            {
                AnalyticsInterface.Instance.OnCollectionCompleted(tiers.Count);
            }
        }

        return claims;
    }
}
