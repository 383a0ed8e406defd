using BrastelApi.Happenings;
using Global;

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

        /// <summary>The tiles of the round's bot.</summary>
        public ProgressionRewardUnlockable GetOpponentTileBack(HappeningData? happening, int roundNumber)
        {
            var tileBacks = GameData.Instance.RewardTable.Unlockables;
            return tileBacks[roundNumber % tileBacks.Count];
        }
    }
}
