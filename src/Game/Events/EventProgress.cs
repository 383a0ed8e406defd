using BrastelApi.Happenings;

/// <summary>The player's progress in events, in the player's own document.</summary>
public static class EventProgress
{
    internal static T GetOrCreate<T>(Dictionary<string, T> states, HappeningData happening, bool writeMissingToServer)
        where T : MatchEventUserState, new()
    {
        if (states.TryGetValue(happening.Id!, out var state))
        {
            return state;
        }

        states[happening.Id!] = state = new T { EventName = $"{happening.Name} {happening.StartTimeUtc:u}" };
        if (writeMissingToServer)
        {
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        }
        else
        {
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }

        return state;
    }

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

    extension(MapEventConfiguration map)
    {
        /// <summary>Rounds won so far, which is the place of the next one.</summary>
        public int GetCurrentRoundNumber(HappeningData? happening) =>
            happening != null && map.EventGameType == EventGameType.Journey
                ? JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(happening, false).RoundsCompleted
                : 0;

        /// <summary>The round that the player plays next, if there is one.</summary>
        public JourneysConfig? GetCurrentRound(HappeningData? happening) =>
            map.RoundConfigurations.ElementAtOrDefault(map.GetCurrentRoundNumber(happening));

        /// <summary>Decides who waits in which round: the same for every visit, others once the map begins again.</summary>
        public int GetSeed(HappeningData? happening)
        {
            if (happening == null)
            {
                Log.Error("NULL SEED");
                return 0;
            }

            var progress = JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(happening, false);
            return unchecked((int)(happening.EndTimeUtc.Ticks >> 16) + progress.TotalMapCompletions);
        }

        /// <summary>Which of the bots the player meets in a round.</summary>
        public int GetOpponentAvatarIndex(HappeningData? happening, int roundNumber) =>
            LastDraw(map.GetSeed(happening), roundNumber, LocalProfileManager.Instance.BotPlayersCount);

        /// <summary>The bot shows off with what the map's end gives, else with tiles that the player lacks.</summary>
        public ProgressionRewardUnlockable GetOpponentTileBack(HappeningData? happening, int roundNumber)
        {
            var prize = map.RoundConfigurations.LastOrDefault()?.Rewards.Find(reward => reward.Currency == EventCurrencies.TileBack);
            if (prize != null && RewardUtil.GetUnlockable(prize.ItemId) is { } tileBack)
            {
                return tileBack;
            }

            var all = GameData.Instance.RewardTable.Unlockables;
            var missing = all.Where(one => !RewardUtil.IsUnlockableAcquired(one.UnlockableID, UserStateUtil.Data)).ToList();
            var choices = missing.Count > 0 ? missing : all;
            return choices[LastDraw(map.GetSeed(happening), roundNumber + 1, choices.Count)];
        }
    }
}
