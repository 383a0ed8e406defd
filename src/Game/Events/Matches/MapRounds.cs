using BrastelApi.Happenings;

/// <summary>A map as it is for this player: how far the way has come, who waits on it, and what it gives.</summary>
public static class MapRounds
{
    private static int LastDraw(int seed, int draws, int count)
    {
        var random = new SeededRandom(seed);
        var drawn = 0;
        for (; draws > 0; draws--)
        {
            drawn = random.Range(0, count);
        }

        return drawn;
    }

    private static ProgressionRewardUnlockable? GenericTile(int seed, int roundNumber)
    {
        var all = TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic);
        var missing = all.FindAll(tile => !RewardUtil.IsUnlockableAcquired(tile.UnlockableID, UserStateUtil.Data));
        var choices = missing.Count > 0 ? missing : all;
        return choices.ElementAtOrDefault(LastDraw(seed, roundNumber + 1, choices.Count));
    }

    private static ProgressionRewardUnlockable? ThemedTile(string setId, int roundNumber)
    {
        if (RewardUtil.GetThemedSet(setId) is { AssociatedTiles: [_, ..] tiles })
        {
            return tiles[roundNumber % tiles.Count];
        }

        Log.Error($"[{nameof(MapEventConfiguration)}]: Unable to find ThemedUnlockableSet for ThemedSetID: {setId}, "
            + "returning Classic tile back instead");
        return null;
    }

    extension(MapEventConfiguration map)
    {
        /// <summary>The player's progress, made when it is missing.</summary>
        public MapProgressUserState? GetMapProgressUserState(HappeningData? happening) =>
            happening == null ? null : (EventKinds.Of(map) as MapKind)?.ProgressIn(happening);

        /// <summary>Rounds won so far, which is the place of the next one.</summary>
        public int GetCurrentRoundNumber(HappeningData? happening) => map.GetMapProgressUserState(happening)?.RoundsCompleted ?? 0;

        /// <summary>A place outside the map means its first or its last round.</summary>
        public List<EventReward> GetRewardsForRound(int roundIndex) =>
            map.GetRewardsForRound(map.RoundConfigurations[Math.Clamp(roundIndex, 0, map.RoundConfigurations.Count - 1)]);

        /// <summary>Copies of the round's rewards, with a replacement for what the player has already.</summary>
        public List<EventReward> GetRewardsForRound(JourneysConfig round) => round.Rewards.ConvertAll(reward => reward switch
        {
            { Currency: EventCurrencies.TileBack }
                when map is { FallbackTileToAlternativeReward: true, FallbackAlternativeReward: { } instead }
                && round.NodeLocation == NodeLocation.Final
                && RewardUtil.IsUnlockableAcquired(reward.ItemId, UserStateUtil.Data) => instead.Clone(),
            _ when map.FallbackThemedPacksToGeneric
                && RewardUtil.IsRewardCardPackType(reward)
                && RewardUtil.ThemedSetExists(map.ThemedSetID)
                && TileRewardUtil.IsThemedSetCompleted(map.ThemedSetID) => new EventReward(reward.Currency, reward.Amount),
            _ => reward.Clone(),
        });

        public List<EventReward> GetEventCompletionRewards() => map.GetRewardsForRound(map.Goal);

        /// <summary>Decides who waits in which round: the same for every visit, others once the map begins again.</summary>
        public int GetSeed(HappeningData? happening)
        {
            if (happening == null)
            {
                Log.Error("NULL SEED");
                return 0;
            }

            return unchecked((int)(happening.EndTimeUtc.Ticks >> 16) + (map.GetMapProgressUserState(happening)?.TotalMapCompletions ?? 0));
        }

        /// <summary>Which of the bots the player meets in a round: another in each, until all have had their turn.</summary>
        public int GetOpponentAvatarIndex(HappeningData? happening, int roundNumber)
        {
            var (random, bots) = (new SeededRandom(map.GetSeed(happening)), Enumerable.Range(0, LocalProfileManager.Instance.BotPlayersCount));
            return bots.OrderBy(_ => random.Range(0, int.MaxValue)).ElementAt(roundNumber % bots.Count());
        }

        /// <summary>The bot shows off with what the goal gives, else with the map's set, else with tiles that the player lacks.</summary>
        public ProgressionRewardUnlockable GetOpponentTileBack(HappeningData? happening, int roundNumber)
        {
            var prize = map.RoundConfigurations.LastOrDefault()?.Rewards.Find(reward => reward.Currency == EventCurrencies.TileBack);
            var tile = (prize == null ? null : RewardUtil.GetUnlockable(prize.ItemId)) ?? (string.IsNullOrWhiteSpace(map.ThemedSetID)
                ? GenericTile(map.GetSeed(happening), roundNumber)
                : ThemedTile(map.ThemedSetID, roundNumber));
            return tile ?? GameData.Instance.RewardTable.GetClassicUnlockable()!;
        }
    }
}
