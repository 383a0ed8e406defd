/*
 * Reports the course of a match, from the search for an opponent through words, swaps and hints to
 * the result, along with failed setups and mini games. Values come partly from the arguments and
 * partly from GameModel and MatchModel, so the calls should be made while those still describe the
 * match in question. The helpers that add values to the data are shared with the other parts of
 * this class. Some events also trigger a second report, such as the swap count in Milestones.
 */
using BrastelApi.Happenings;
using Game.Analytics;
using MorlenConnector;

/// <summary>What happens in matches.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>
    /// Looked up anew at each use and null when GameModel has no current happening, so the helpers
    /// that receive it must accept null.
    /// </summary>
    private static HappeningData? Happening => GameModel.getInstance().CurrentHappeningData;

    /// <summary>A match is set up that nobody has played yet.</summary>
    public void OnGameBegun(HappeningData? happening, EventConfigurationBase eventConfig, MatchReport report) => Send(
        "GameBegun",
        data => data.AddGameData(eventConfig, happening).WithStart(report, report.AnalyticsGameStartState),
        () => QvTrackingHelpers.TrackHappeningStarted(happening, eventConfig, report));

    /// <summary>A match is set up, be it new or resumed.</summary>
    public void OnGameStart(EventConfigurationBase eventConfig, MatchReport report, StartState startState) =>
        Send("GameStarted", data => data.AddGameData(eventConfig, Happening).WithStart(report, startState));

    /// <summary>
    /// Collectible values are added only if the match has CollectiblesActive, so
    /// collectionConfiguration matters only then. The rankings of both players go through the same
    /// helper and are told apart by the prefixes my and opponent; either list may be null.
    /// </summary>
    public void OnGameFinished(
        EventConfigurationBase eventConfig,
        MatchReport currentMatchReport,
        MatchModel matchModel,
        CollectionEventContent? collectionConfiguration,
        bool won,
        string finishCondition,
        int streakCount,
        IReadOnlyList<RankingUpdate>? myRankings,
        IReadOnlyList<RankingUpdate>? opponentRankings) => Send("GameFinished", data => data
        .AddGameData(eventConfig, Happening)
        .WithVictory(won)
        .WithScores(currentMatchReport, matchModel)
        .With("EndCondition", finishCondition)
        .With("MatchmakingAverageScore", MatchController.getInstance().GetRecentAverageScore(false))
        .WithHelps(currentMatchReport)
        .With("StreakCount", streakCount)
        .WithSuggestion(currentMatchReport)
        .If(matchModel.CollectiblesActive, all => all.WithCollectibles(matchModel, collectionConfiguration, won))
        .WithRankings("my", myRankings)
        .WithRankings("opponent", opponentRankings));

    public void OnUseStart() => LogEvent("StartUsed");

    /// <summary>
    /// Round and stage are read from MatchModel and not passed in, so this must be called before
    /// the match moves on to another round. AmountUsed is the roundStage of the model. The callback
    /// then counts the swap: a bought one raises two counts in Milestones, a free one only the
    /// count of used swaps.
    /// </summary>
    public void OnUseSwap(bool boughtSwap, string storedTiles, bool rewardedVideo) => Send(
        "SwapUsed",
        data => data
            .With("UsedOnRound", MatchModel.getInstance().currentRound)
            .With("AmountUsed", MatchModel.getInstance().roundStage)
            .With("PaidFor", boughtSwap)
            .With("StoredTiles", storedTiles)
            .With("RewardedVideo", rewardedVideo)
            .With("GemBalance", Purse.Gems.Amount)
            .WithMatch(),
        () => Milestones.CountSwap(boughtSwap));

    public void OnUseHint(int roundNum, int hintLetterCount, int hintWordLength, bool isGTWHint = false)
    {
        Log.Info($"OnUseHint() UsedOnRound: {roundNum}.  HintWordLength: {hintWordLength}. HintLetterCount: {hintLetterCount}");
        Send("HintUsed", data => data
            .With("UsedOnRound", roundNum)
            .With("HintWordLength", hintWordLength)
            .With("HintLetterCount", hintLetterCount)
            .If(!isGTWHint, all => all.WithMatch()));
    }

    /// <summary>
    /// The length limit possibleLength is sent as RowLength, and swapsUsed covers this round only,
    /// as its key says. The caller supplies the round numbers here, unlike in OnUseSwap.
    /// </summary>
    public void OnWordEntered(
        string wordPlayed,
        int wordLength,
        int possibleLength,
        int swapsUsed,
        int wordScore,
        int roundNumber,
        int totalRounds,
        bool usedWildcard,
        bool playedBestWildcardLetter) => Send("WordEntered", data => data
        .With("WordPlayed", wordPlayed)
        .With("WordLength", wordLength)
        .With("RowLength", possibleLength)
        .With("SwapsUsedThisRound", swapsUsed)
        .With("UsedWildcard", usedWildcard)
        .With("PlayedBestWildcardLetter", playedBestWildcardLetter)
        .With("WordScore", wordScore)
        .With("RoundNumber", roundNumber)
        .With("TotalRounds", totalRounds)
        .WithMatch());

    public void OnRoundSkipped(int roundNumber, int totalRounds) =>
        Send("RoundSkipped", data => data.With("RoundNumber", roundNumber).With("TotalRounds", totalRounds).WithMatch());

    public void OnResigned(EventConfigurationBase eventConfig) =>
        Send("OnGameResign", data => data.AddGameData(eventConfig, Happening));

    public void OnBackedOutOfGame(EventConfigurationBase eventConfig) =>
        Send("OnBackedOutOfGame", data => data.AddGameData(eventConfig, Happening));

    public void OnFindNewRandomMatch() => Send("FindNewRandomMatch", data => data.WithMatch());

    public void OnRematchClick() => Send("RematchClicked", data => data.WithMatch());

    public void OnShuffleButtonClick() => LogEvent("ShuffleButtonClicked");

    /// <summary>
    /// The event name differs from the method name, so look for RoldoTooltipShown in the reports.
    /// Renaming the text would split the event in two for whoever reads them.
    /// </summary>
    public void OnQuintleTooltipShown() => Send("RoldoTooltipShown", data => data.GetEventAndAddGameData());

    /// <summary>
    /// Writes the mismatch to the error log as well as to analytics, so it can be found in either.
    /// Any of the three values may be null.
    /// </summary>
    public void CorruptMatchFound(string? roomId, string? ourName, string? theirName)
    {
        Log.Error($"CorruptMatchFound RoomID: {roomId}, OurName: {ourName}, TheirName: {theirName}");
        Send("CorruptMatchFound", data => data.With("RoomID", roomId).With("OurName", ourName).With("TheirName", theirName));
    }

    public void OnMainSetupRoomFail(
        bool room, string? roomID, int playerRoundCount, int opponentRoundCount, string? CollectiblesID, string OpponentType)
    {
        Log.Error($"OnMainSetupFail. RoomID {roomID}.  playerRoundCount: {playerRoundCount}.  "
            + $"opponentRoundCount: {opponentRoundCount}.  "
            + $" QvRoom: {room}.  OpponentType: {OpponentType}.  CollectiblesID: {CollectiblesID}");
        // Uses the same event name as OnMainSetupFail below, but other keys. Only QvRoom occurs in
        // both, so a reader must look at the remaining keys to see which kind of failure is meant,
        // such as the round counts here or MatchReport there.
        Send("OnMainSetupFail", data => data
            .With("QvRoom", room)
            .With("RoomID", roomID)
            .With("playerRoundCount", playerRoundCount)
            .With("opponentRoundCount", opponentRoundCount)
            .With("OpponentType", OpponentType)
            .With("CollectiblesID", CollectiblesID));
    }

    /// <summary>Says of each thing that a match needs whether it was there.</summary>
    public void OnMainSetupFail(bool orderSetting, bool matchConfig, bool matchReport, bool room)
    {
        Log.Error($"OnMainSetupFail. PlayerOrderSetting {orderSetting}.  MatchConfiguration: {matchConfig}"
            + $".  MatchReport: {matchReport}.   QvRoom: {room}");
        Send("OnMainSetupFail", data => data
            .With("PlayerOrderSetting", orderSetting)
            .With("MatchConfiguration", matchConfig)
            .With("MatchReport", matchReport)
            .With("QvRoom", room));
    }

    public void OnTryFindOpponent() => LogEvent("TryFindOpponent");

    public void OnDidntFindOpponent() => LogEvent("CouldntFindOpponent");

    /// <summary>
    /// The time goes through MatchValues.Seconds before it is sent, whereas
    /// PausedWaitingForOpponent sends its float as it is. Keep that in mind when comparing the two
    /// times.
    /// </summary>
    public void OnFoundOpponent(float timeToFind, bool isFriend) =>
        Send("FoundOpponent", data => data.With("TimeToFind", MatchValues.Seconds(timeToFind)).With("IsFriend", isFriend));

    public void PausedWaitingForOpponent(float timeTilPause) =>
        Send("PausedWaitingForOpponent", data => data.With("TimeBeforeKill", timeTilPause));

    /// <summary>
    /// Reports a single puzzle with the hints used in that round, while OnGuessTheWordMatchComplete
    /// reports the total over the match. Neither adds the values of WithMatch.
    /// </summary>
    public void OnGuessTheWordPuzzleComplete(string wordPlayed, int hintsUsed, int roundNumber, int totalRounds) =>
        Send("GuessTheWordPuzzleComplete", data => data
            .With("WordPlayed", wordPlayed)
            .With("HintsUsedThisRound", hintsUsed)
            .With("RoundNumber", roundNumber)
            .With("TotalRounds", totalRounds));

    public void OnGuessTheWordMatchComplete(int totalHintsUsed, int totalRounds) =>
        Send("GuessTheWordMatchComplete", data => data.With("TotalHintsUsed", totalHintsUsed).With("TotalRounds", totalRounds));

    public void OnMiniGameStart(StartLocation startLocation, StartState startState, int journeyRound, int totalJourneyRounds) =>
        Send("MiniGameStarted", data => data
            .With("StartLocation", startLocation)
            .With("StartState", startState)
            .With("JourneyRound", journeyRound)
            .With("TotalJourneyRounds", totalJourneyRounds));

    /// <summary>
    /// WithVictory is the helper that OnGameFinished uses too, so a win is reported in the same
    /// form for mini games and for matches.
    /// </summary>
    public void OnMiniGameFinished(bool won, int journeyRound, int totalJourneyRounds) => Send("MiniGameFinished", data => data
        .WithVictory(won)
        .With("JourneyRound", journeyRound)
        .With("TotalJourneyRounds", totalJourneyRounds));
}
