/*
 * Starts a match report either empty or from its seed, opponent and event. The full constructor
 * ends by calling SetupMatchConfigData, which can also run on an existing report: it replaces the
 * event's rules and leaves seed, clock and rounds alone. The empty constructor keeps the property
 * defaults, so Version stays −1 until it is set.
 */
namespace Global;

public sealed partial class MatchReport
{
    public MatchReport()
    {
    }

    public MatchReport(
        DictionaryCode dictionaryCode,
        MatchType matchType,
        int masterSeed,
        float timeLimit,
        OpponentType opponentType,
        EventConfigurationBase eventConfiguration,
        InterstitialGameType interstitialType)
    {
        DictionaryCode = dictionaryCode;
        MasterSeed = masterSeed;
        // The clock starts from the argument; the event's own TimeInSeconds goes to TimeLimit
        // only.
        TimeRemaining = timeLimit;
        Version = MinimumVersion;
        MatchType = matchType;
        Opponent = opponentType;
        SetupMatchConfigData(eventConfiguration, interstitialType);
    }

    /// <summary>Takes over the event's rules. The lists are copied: what changes later touches no match.</summary>
    public void SetupMatchConfigData(EventConfigurationBase eventConfiguration, InterstitialGameType interstitialType)
    {
        InterstitialType = interstitialType;
        RoldoBonus = eventConfiguration.RoldoBonusScore;
        RoundMultipliers = [.. eventConfiguration.RoundMultipliers];
        EventGameType = eventConfiguration.EventGameType;
        SwapCost = [.. eventConfiguration.SwapCost];
        SwapType = eventConfiguration.SwapType;
        TimeLimitType = eventConfiguration.TimeLimitType;
        TimeLimit = eventConfiguration.TimeInSeconds;
        AmountOfSwaps = eventConfiguration.AmountOfSwaps;
        EventName = eventConfiguration.EventName;
        SetupLeaderboardData(eventConfiguration);
    }

    /// <summary>
    /// Class and game type must both say leaderboard: a LeaderboardEventConfiguration with another
    /// EventGameType gives None, which also replaces a type set earlier.
    /// </summary>
    private void SetupLeaderboardData(EventConfigurationBase eventConfiguration) =>
        LeaderBoardType = eventConfiguration is LeaderboardEventConfiguration leaderboard
            && leaderboard.EventGameType == EventGameType.Leaderboard
                ? leaderboard.LeaderboardType
                : LeaderBoardTypes.None;
}
