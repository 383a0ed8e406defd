/*
 * Gives the match code its methods for telling what happened, from set-up through words, swaps and
 * hints to the end. Each body here is empty, so a call sends nothing, changes no state and needs
 * no particular order. Callers still evaluate the arguments they pass, and a changed signature
 * affects them although nothing is done with the values. LogEvent and Send, which do the reporting
 * for this class, are not reached from here.
 */
using BrastelApi.Happenings;
using MorlenConnector;

/// <summary>What happens in matches.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>A match is set up that nobody has played yet.</summary>
    public void OnGameBegun(HappeningData? happening, EventConfigurationBase eventConfig, MatchReport report)
    {
    }

    /// <summary>A match is set up, be it new or resumed.</summary>
    public void OnGameStart(EventConfigurationBase eventConfig, MatchReport report, StartState startState)
    {
    }

    /// <summary>
    /// The collection configuration may be null, while both lists of rankings are declared as
    /// present.
    /// </summary>
    public void OnGameFinished(
        EventConfigurationBase eventConfig,
        MatchReport currentMatchReport,
        MatchMain.Model matchModel,
        CollectionEventContent? collectionConfiguration,
        bool won,
        string finishCondition,
        int streakCount,
        IReadOnlyList<RankingUpdate> myRankings,
        IReadOnlyList<RankingUpdate> opponentRankings)
    {
    }

    public void OnUseStart()
    {
    }

    public void OnUseSwap(bool boughtSwap, string storedTiles, bool rewardedVideo)
    {
    }

    /// <summary>
    /// A caller that leaves out the last argument passes false.
    /// </summary>
    public void OnUseHint(int roundNum, int hintLetterCount, int hintWordLength, bool isGTWHint = false)
    {
    }

    public void OnWordEntered(
        string wordPlayed,
        int wordLength,
        int possibleLength,
        int swapsUsed,
        int wordScore,
        int roundNumber,
        int totalRounds,
        bool usedWildcard,
        bool playedBestWildcardLetter)
    {
    }

    public void OnRoundSkipped(int roundNumber, int totalRounds)
    {
    }

    public void OnResigned(EventConfigurationBase eventConfig)
    {
    }

    public void OnFindNewRandomMatch()
    {
    }

    public void OnRematchClick()
    {
    }

    public void OnShuffleButtonClick()
    {
    }

    public void OnQuintleTooltipShown()
    {
    }

    public void CorruptMatchFound(string roomId, string ourName, string theirName)
    {
    }

    public void OnMainSetupRoomFail(
        bool room, string roomID, int playerRoundCount, int opponentRoundCount, string CollectiblesID, string OpponentType)
    {
    }
}
