using System.Text.Json.Serialization;
using LuneroCommon;
using MatchMain;

namespace Global;

/// <summary>
/// Everything that must survive about one match: how it began, its board and letters, what was played and how it
/// ended. A match can be left at any moment and goes on from here. The names in the stored form are fixed, odd
/// spellings included.
/// </summary>
public sealed partial class MatchReport
{
    /// <summary>Stored reports of a lower version can't be read any more.</summary>
    public const int MinimumVersion = 24;

    public int Version { get; set; } = -1;

    public MatchType MatchType { get; set; }

    /// <summary>The id of the room, of the day's challenge, or of the event.</summary>
    public string? RoomId { get; set; }

    /// <summary>Of this very match, so that its results are booked once.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? BookingId { get; set; }

    /// <summary>From the match's booking until the player has seen it.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public MatchResult? UnseenResult { get; set; }

    /// <summary>A hint has interrupted the match.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool HasShownHint { get; set; }

    /// <summary>The bot's strength, about 0 to 100.</summary>
    public float AIDifficulty { get; set; }

    /// <summary>The points that the bot tries to end with; none when it plays as well as it can.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public int? BotAim { get; set; }

    /// <summary>The place of the journey's round that is played.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public int? JourneyRound { get; set; }

    /// <summary>Decides the bonus squares, the collectibles and, without an alternate seed, the letters.</summary>
    public int MasterSeed { get; set; }

    public int AlternateSeed { get; set; }

    public bool UseAlternateSeed { get; set; }

    /// <summary>What decides the board and the letters besides the seeds; set when they are made.</summary>
    public BoardRecipe? BoardRecipe { get; set; }

    /// <summary>Who created the room.</summary>
    public long ChallengerUserId { get; set; }

    public StartLocation AnalyticsGameStartLocation { get; set; }

    public StartState AnalyticsGameStartState { get; set; }

    public string? AnalyticsJFYName { get; set; }

    public int AnalyticsJFYPlayerStat { get; set; } = -1;

    public int AnalyticsJFYOpponentStat { get; set; } = -1;

    /// <summary>Seconds left on the clock of the match or the round.</summary>
    public float TimeRemaining { get; set; }

    /// <summary>The letters in the player's hand when the match was left in mid-round.</summary>
    public string CurrentLetters { get; set; } = "";

    public int TilesDrawnThisRound { get; set; }

    public TileData.WildType CurrentWildCard { get; set; }

    public int TotalWildcardsUsed { get; set; }

    [JsonPropertyName("SwpasUsedthisRound")]
    public int SwapsUsedThisRound { get; set; }

    public int SwapsRewardedVideoThisRound { get; set; }

    [JsonPropertyName("SwapsBought")]
    public int SwapsBoughtThisRound { get; set; }

    public int TotalSwapsUsed { get; set; }

    public int TotalSwapsBought { get; set; }

    public int TotalSwapsRewardedVideo { get; set; }

    public int TotalHintsBought { get; set; }

    public int TotalHintsRewardedVideo { get; set; }

    /// <summary>Seconds played over all visits; 0 until the match has been played.</summary>
    public float CumulativeMatchTime { get; set; }

    /// <summary>Seconds played in the last visit.</summary>
    public float MatchTime { get; set; }

    public CompletionType CompletionType { get; set; }

    public long WinnerId { get; set; }

    public DictionaryCode DictionaryCode { get; set; } = DictionaryCode.en;

    public int TotalScore1 { get; set; }

    public int TotalScore2 { get; set; }

    /// <summary>The player filled the whole card.</summary>
    public bool HasRoldo1 { get; set; }

    public bool HasRoldo2 { get; set; }

    /// <summary>The player's rounds in order.</summary>
    public List<RoundData> RoundData1 { get; set; } = [];

    /// <summary>The opponent's rounds in order.</summary>
    public List<RoundData> RoundData2 { get; set; } = [];

    public HintData? CurrentHint { get; set; }

    public bool WatchedRewardedAd { get; set; }

    public int RewardedVideoSwapsHintsUsed { get; set; }

    public SerializableDateTime RewardedVideoSwapsHintsShowDateTime { get; set; } = new();

    [JsonPropertyName("OpponentType")]
    public OpponentType Opponent { get; set; }

    public List<BoardRow>? BoardRows { get; set; }

    /// <summary>The player's letters in drawing order: one list for each round, or one for the whole match.</summary>
    public List<List<string>>? LetterSequences { get; set; }

    public List<List<string>>? BotLetterSequences { get; set; }

    /// <summary>The event whose collectibles lie on the board.</summary>
    public string? CollectiblesID { get; set; }

    public InterstitialGameType InterstitialType { get; set; }

    public EventGameType EventGameType { get; set; }

    public SwapTypes SwapType { get; set; }

    public TimeLimitTypes TimeLimitType { get; set; }

    public LeaderBoardTypes LeaderBoardType { get; set; }

    /// <summary>Points for filling the whole card.</summary>
    public int RoldoBonus { get; set; }

    public List<int>? RoundMultipliers { get; set; }

    /// <summary>The match counts for the player's statistics.</summary>
    public bool StatUpdateConditions => IsMatchTypeEvent || (!IsOfflineMatch && IsMultiPlayerMatch);

    public float TimeLimit { get; set; }

    public int AmountOfSwaps { get; set; }

    public string? EventName { get; set; }

    public List<int>? SwapCost { get; set; }

    /// <summary>Played without a room.</summary>
    public bool IsOfflineMatch => MatchType is MatchType.standAloneOffline or MatchType.eventOffline;

    /// <summary>Played against somebody, be it the bot.</summary>
    public bool IsMultiPlayerMatch => Opponent != OpponentType.None;

    public bool IsMatchTypeEvent => MatchType is MatchType.eventOffline or MatchType.eventOnline;

    [JsonIgnore]
    public bool IsDailyChallenge => EventGameType == EventGameType.DailyChallenge;

    /// <summary>Somebody gave up or ran out of time.</summary>
    [JsonIgnore]
    public bool EndedEarly => CompletionType is CompletionType.resignation or CompletionType.serverTimeOut;

    [JsonIgnore]
    public RoundData HighestScoringRound1 => RoundData1.MaxBy(round => round.Score) ?? new RoundData();

    [JsonIgnore]
    public RoundData HighestScoringRound2 => RoundData2.MaxBy(round => round.Score) ?? new RoundData();

    /// <summary>No letter has points in a daily challenge.</summary>
    public int PointsOf(string letter, int multiplier) =>
        IsDailyChallenge ? 0 : DictionaryManager.getInstance().GetLetterValue(letter, multiplier);
}
