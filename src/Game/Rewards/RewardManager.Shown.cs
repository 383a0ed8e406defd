namespace Global;

/// <summary>Rewards that the player sees before getting them.</summary>
public sealed partial class RewardManager
{
    /// <summary>Tells of a new level; its popup gives the rewards through <see cref="ProgressionManager.CompleteLevelUp"/>.</summary>
    public void AwardVariousLevelUp(int level, List<EventReward> rewards) =>
        PopupManager.Instance?.ShowLevelUpPopup(level, RewardUtil.ValidateMergeRewardsList(rewards, UserStateUtil.Data));

    /// <summary>Shows rewards in a chest, or in a pack when they are cards.</summary>
    /// <param name="rewards">None: the loot box is rolled, a pack only when it is opened.</param>
    /// <param name="wonWith">The same on all of the player's machines, where more than one might give it.</param>
    public void AwardVarious_Lootbox(
        List<EventReward> rewards,
        string fromLocation,
        string linkID,
        LootboxAndThemedSet? lootboxAndSet,
        bool autoOpen,
        bool transparentBackground = false,
        string titleKey = "",
        string subtitleKey = "",
        string? wonWith = null)
    {
        var isPack = RewardUtil.IsRewardListSuitableForCardPack(rewards) || lootboxAndSet?.LootBox.IsCardPackType == true;
        if (rewards.Count == 0 && !isPack)
        {
            rewards = lootboxAndSet?.LootBox.Roll(lootboxAndSet.ThemedSet) ?? [];
        }

        Prizes.Add(new WaitingPrize(isPack ? PrizeKind.CardPack : PrizeKind.Chest, fromLocation, linkID)
        {
            Id = wonWith ?? WaitingPrize.NewId(),
            Rewards = RewardUtil.ValidateMergeRewardsList(rewards, UserStateUtil.Data, autoAssignShards: false),
            LootboxID = lootboxAndSet?.LootBox.LootboxID ?? "",
            ThemedSetID = lootboxAndSet?.ThemedSet?.ID ?? "",
            AutoOpen = autoOpen,
            TransparentBackground = transparentBackground,
            TitleKey = titleKey,
            SubtitleKey = subtitleKey,
        });
        RateGameController.Instance.AskAfterLastPopup();
    }

    public void AwardVarious_RollLootBox(
        LootboxAndThemedSet lootboxAndSet,
        string fromLocation,
        string linkID,
        bool autoOpen,
        bool delayAwardRoll,
        bool transparentBackgrounds = false,
        string titleKey = "",
        string subtitleKey = "",
        string? wonWith = null)
    {
        var rewards = delayAwardRoll ? [] : lootboxAndSet.LootBox.Roll(lootboxAndSet.ThemedSet);
        AwardVarious_Lootbox(rewards, fromLocation, linkID, lootboxAndSet, autoOpen, transparentBackgrounds, titleKey, subtitleKey, wonWith);
    }

    /// <summary>A popup for each reward, which pays it through <see cref="PayUnclaimed"/>; until then it stays unclaimed.</summary>
    /// <param name="rewards">None: all that are unclaimed.</param>
    public void AwardCurrencyBarRewards(
        QvPrivateUserStateData data, List<EventReward>? rewards = null, string? fromLocation = null, string? linkID = null)
    {
        var offered = RewardUtil.ValidateMergeRewardsList(rewards is [_, ..] ? rewards : data.UnclaimedMatchRewards, data);
        if (rewards is not [_, ..])
        {
            // What was collected can't be counted before the events are known, so it waits for another visit.
            var knowsEvents = QuintleHappeningsMethods.Get() is { Initialised: true };
            data.UnclaimedMatchRewards.RemoveAll(reward => knowsEvents || reward.Currency != EventCurrencies.Collectable);
        }

        if (offered.Count == 0)
        {
            return;
        }

        data.UnclaimedMatchRewards.AddRange(offered.Select(reward => reward.Clone()));
        UserStateUtil.WriteDataToDisk(data);
        UserStateUtil.OnceWritten(() =>
        {
            var popups = PopupManager.Instance!;
            var isDarkAlready = popups.HasPopupTypeActive(PopupTypes.GlobalLeaderboardScoreAwardPopup);
            foreach (var (i, reward) in offered.Index())
            {
                popups.ShowUnclaimedRewardsPopup(reward, i == 0 && !isDarkAlready, i == offered.Count - 1, fromLocation, linkID);
            }
        });
    }

    /// <summary>Whether a popup for that reward still has anything to give.</summary>
    public bool IsUnclaimed(EventReward reward) => UserStateUtil.Data.UnclaimedMatchRewards.Exists(reward.ContentEquals);

    /// <summary>Gives an unclaimed reward; false when it was given already.</summary>
    public bool PayUnclaimed(EventReward reward, string? fromLocation = null, string? linkID = null)
    {
        var data = UserStateUtil.Data;
        if (data.UnclaimedMatchRewards.Find(reward.ContentEquals) is not { } entry)
        {
            return false;
        }

        UserStateUtil.InOneWrite(() =>
        {
            data.UnclaimedMatchRewards.Remove(entry);
            UserStateUtil.WriteDataToDisk(data);
            AwardVarious([entry], fromLocation ?? "Unclaimed Rewards Popup", linkID ?? AnalyticsInterface.GetNewLinkID(), data);
        });
        return true;
    }

    /// <summary>Lets the reward fly to its balance, which it joins when the first piece lands.</summary>
    /// <param name="source">On the canvas.</param>
    public void AwardTopBarCurrency(EventReward reward, Vector2 source, string fromLocation, string linkID) =>
        Prizes.Add(new WaitingPrize(PrizeKind.Flying, fromLocation, linkID) { Rewards = [reward.Clone()], Source = source });

    /// <summary>Off the road, the first few matches earn a pack with all that the diploma takes.</summary>
    public void RedeemDiplomaPack()
    {
        var data = UserStateUtil.Data;
        if (RewardUtil.IsGraduationDue
            && data.TotalGamesPlayed >= GameModel.getInstance().OnboardingSettings.MatchesToGraduationCardPack
            && !data.WaitingPrizes.Exists(prize => prize.FromLocation == "Graduation"))
        {
            var diploma = RewardUtil.GetUnlockable(RewardTerms.TILEBACK_DIPLOMA_ID);
            var cards = RewardUtil.ValidateMergeRewardsList(RewardUtil.GraduationCards(), data, diploma);
            AwardVarious_Lootbox(cards, "Graduation", AnalyticsInterface.GetNewLinkID(), null, autoOpen: false);
        }
    }

    /// <summary>The popup of a seasonal gift, which gives it through <see cref="SeasonalRewardController.Claim"/>.</summary>
    public void AwardVariousSeasonal_Generic(SeasonalRewardBundle bundle, QvPrivateUserStateData data) =>
        PopupManager.Instance?.ShowSeasonalRewardGenericPopup(Prepared(bundle, data));

    public void AwardVariousSeasonal_KovBirthday(SeasonalRewardBundle bundle, QvPrivateUserStateData data) =>
        PopupManager.Instance?.ShowKovBirthdaySeasonalRewardPopup(Prepared(bundle, data));

    public void AwardVariousSeasonal_Halloween(SeasonalRewardBundle bundle, QvPrivateUserStateData data) =>
        PopupManager.Instance?.ShowHalloweenSeasonalBundlePopup(Prepared(bundle, data));

    public void AwardVariousSeasonal_Christmas(SeasonalRewardBundle bundle, QvPrivateUserStateData data) =>
        PopupManager.Instance?.ShowXmasSeasonalBundlePopup(Prepared(bundle, data));

    public void AwardVariousSeasonal_Pride(SeasonalRewardBundle bundle, QvPrivateUserStateData data) =>
        PopupManager.Instance?.ShowPrideSeasonalBundlePopup(Prepared(bundle, data));

    private static SeasonalRewardBundle Prepared(SeasonalRewardBundle bundle, QvPrivateUserStateData data)
    {
        var rewards = RewardUtil.ValidateMergeRewardsList(bundle.Rewards, data);
        return bundle with
        {
            Rewards = MoneyGift.Name(rewards.Count == 0 && bundle.Instead != null ? [bundle.Instead] : rewards, data.OnceInALife(bundle.BundleID)),
        };
    }

    /// <summary>One popup each. A box that nobody knows was promised all the same, so it comes as the smallest chest.</summary>
    private void AwardLootBoxes(EventReward reward, string fromLocation, string linkID, bool autoOpen, bool transparent)
    {
        var box = RewardUtil.GetLootboxAndSetFromEventReward(reward) ?? RewardUtil.GetLootboxAndSetFromID(RewardTerms.CHEST_BRONZE_ID);
        var names = (reward.Parts ?? []).SelectMany(part => Enumerable.Range(1, part.Amount).Select(i => $"{part.Id} {i}")).ToList();
        for (var i = 0; box != null && i < reward.Amount; i++)
        {
            AwardVarious_RollLootBox(
                box, fromLocation, linkID, autoOpen, !RewardUtil.IsRewardCurrencyChestType(reward), transparent, wonWith: names.ElementAtOrDefault(i));
        }
    }

    /// <summary>A popup for each tile back that gets cards, and one for each rarity of cards that none can take.</summary>
    private void AwardShardsWithPopup(
        List<EventReward> cards, string fromLocation, string linkID, QvPrivateUserStateData data, bool transparent)
    {
        RewardUtil.DrawOpenRarities(cards);
        var open = cards.FindAll(Rarities.IsRarityShard);
        var set = RewardUtil.GetThemedSetForShard(open.FirstOrDefault()?.ItemId);
        var spread = set == null
            ? TileRewardUtil.DistributeShardsAcrossTiles(open, data)
            : TileRewardUtil.DistributeShardsAcrossThemedTiles(open, set, data);
        foreach (var named in cards.Except(open).Where(card => card.Amount > 0))
        {
            if (RewardUtil.GetUnlockableFromShard(named.ItemId) is { } tile)
            {
                spread.Add(tile, named.Clone());
            }
        }

        foreach (var (tile, rewards) in spread.ShardRewardsByTile)
        {
            Prizes.Add(new WaitingPrize(PrizeKind.Cards, fromLocation, linkID)
            {
                Rewards = rewards,
                ThemedSetID = TileRewardUtil.GetThemedSetFromUnlockable(tile.UnlockableID)?.ID ?? "",
                TransparentBackground = transparent,
            });
            Tell(ShardsAwarded, "cards");
        }

        foreach (var (rarity, coins) in spread.SurplusShardRewardsByRarity)
        {
            Prizes.Add(new WaitingPrize(PrizeKind.SpareCards, rarity + "ShardRefund", AnalyticsInterface.GetNewLinkID())
            {
                Rewards = coins,
                Rarity = rarity,
            });
        }
    }
}
