/*
 * Declares the shared events as plain data classes, which StandardEvents reads by reflection to
 * build the schema. Each concrete class in this namespace becomes an event, and its public
 * properties, inherited ones included, become parameters. Names turn into keys in snake case, so
 * GameStarted gives game_started, and renaming a class or property changes the schema. A class
 * added to this namespace joins the schema by itself, so helper classes belong elsewhere.
 */
using System.Text.Json.Serialization;

namespace Kov.Core.Tracking.Standard;

/// <summary>
/// Bot is zero, so an opponent type that nobody sets reads as Bot.
/// </summary>
public enum GameOpponentType
{
    Bot = 0,
    User = 1,
}

/// <summary>
/// An enum is no class for reflection, so it yields no event although it shares the namespace.
/// </summary>
public enum AdClass
{
    Banners = 0,
    Interstitials = 1,
    Offerwalls = 2,
    Videos = 3,
}

/// <summary>An event that all our games know. It and its properties are sent under their names in snake case.</summary>
public abstract class StandardEvent
{
    /// <summary>
    /// Left out of the schema: ParametersOf drops the key core_hash.
    /// </summary>
    public string? CoreHash { get; set; }
    public string? CoreLevel { get; set; }
    /// <summary>
    /// Not nullable, so a balance that nobody sets is 0, whereas an unset Skill or Xp is null. The
    /// schema gives long and long? the same type.
    /// </summary>
    public long EnergyCurrencyBalance { get; set; }
    public Guid? GameId { get; set; }
    public string? GameModeTier1 { get; set; }
    public string? GameModeTier2 { get; set; }
    public DateTimeOffset? GlobalHappeningStartTs { get; set; }
    public string? GlobalHappeningType { get; set; }
    public long? HappeningLeaderboardPosition { get; set; }
    public DateTimeOffset? HappeningStartTs { get; set; }
    public string? HappeningTier1Id { get; set; }
    public string? HappeningTier2Id { get; set; }
    public string? HappeningType { get; set; }
    public string? Location { get; set; }
    public long? MergeBoardFillrate { get; set; }
    public long PrimaryCurrencyBalance { get; set; }
    public string? Progression { get; set; }
    public string? RoomId { get; set; }
    public string? RoundId { get; set; }
    public long SecondaryCurrencyBalance { get; set; }
    public long? Skill { get; set; }
    /// <summary>
    /// The small i matters: this gives the key userid, while UserId would give user_id.
    /// </summary>
    public string? Userid { get; set; }
    public long? Xp { get; set; }
}

/// <summary>
/// Abstract, so it yields no event itself. A property added here becomes a parameter of
/// GameStarted, GameContinued, GameRoundFinished and GameFinished.
/// </summary>
public abstract class GameEvent : StandardEvent
{
    public string? GameBoardId { get; set; }
    public bool GameIsFriend { get; set; }
    public bool GameIsRecorded { get; set; }
    public string? GameLanguage { get; set; }
    public GameOpponentType GameOpponentType { get; set; }
    public string? GameOpponentUserid { get; set; }
    public string? GameStartCode { get; set; }
}

public sealed class CoreLevelComplete : StandardEvent
{
    public string? CoreLevelCompleteInfo { get; set; }
}

public sealed class EconomyEngagement : StandardEvent
{
    public string? EconFailReason { get; set; }
    public string? EconReason { get; set; }
    public string? EconReceivedAmounts { get; set; }
    public string? EconReceivedUnits { get; set; }
    /// <summary>
    /// The type table of StandardEvents has no double, so the schema gives this parameter the
    /// default ParameterType.
    /// </summary>
    public double EconSpentAmount { get; set; }
    public string? EconSpentUnit { get; set; }
    public Guid EconTransactionId { get; set; }
}

public sealed class EconomyPrecursor : StandardEvent
{
    public string? EconReason { get; set; }
    public string? EconTypeOfEngagement { get; set; }
}

/// <summary>
/// Adds no property but is still an event of its own, game_continued, with everything inherited
/// from GameEvent.
/// </summary>
public sealed class GameContinued : GameEvent;

public sealed class GameFinished : GameEvent
{
    public long GameFinalBonus { get; set; }
    public long GameFinalScore { get; set; }
    public bool GameIsVictory { get; set; }
    public long GameOpponentFinalBonus { get; set; }
    public long GameOpponentFinalScore { get; set; }
    /// <summary>
    /// Has no counterpart among the arguments of TrackingApi.Trackgame_finished.
    /// </summary>
    public long GameStreakCount { get; set; }
}

public sealed class GameRoundFinished : GameEvent
{
    public string? RoundBonus { get; set; }
    public long RoundNumber { get; set; }
    public string? RoundOpponentBonus { get; set; }
    public string? RoundOpponentRunningScore { get; set; }
    public long RoundOpponentScore { get; set; }
    public long RoundPlayerSequence { get; set; }
    public string? RoundRunningScore { get; set; }
    public long RoundScore { get; set; }
    /// <summary>
    /// Becomes round_total_rounds, which TrackingApi.Trackgame_round_finished doesn't take.
    /// </summary>
    public long RoundTotalRounds { get; set; }
    public string? RoundWord { get; set; }
}

public sealed class GameStarted : GameEvent;

public sealed class GuiInteraction : StandardEvent
{
    /// <summary>
    /// The attribute wins over the property's name, which alone would give gui_attribution_id.
    /// </summary>
    [JsonPropertyName("gui_adjust_id")]
    public string? GuiAttributionId { get; set; }
    public string? GuiElement { get; set; }
    public string? GuiScreen { get; set; }
    public string? GuiValue { get; set; }
}

public sealed class HappeningFinished : StandardEvent;

public sealed class HappeningStarted : StandardEvent
{
    public DateTimeOffset HappeningEndTs { get; set; }
    public bool HappeningIsRecurring { get; set; }
}

/// <summary>
/// Digits start no new word, so this becomes happening_tier1_finished.
/// </summary>
public sealed class HappeningTier1Finished : StandardEvent;

public sealed class HappeningTier1Started : StandardEvent;

public sealed class HappeningTier2Finished : StandardEvent;

public sealed class HappeningTier2Started : StandardEvent;

public sealed class Magic : StandardEvent
{
    public string? MagicTypeTier1 { get; set; }
    public string? MagicTypeTier2 { get; set; }
}

public sealed class Ping : StandardEvent
{
    public long PingInterval { get; set; }
}

public sealed class ShowAd : StandardEvent
{
    public AdClass AdClass { get; set; }
    public Guid AdId { get; set; }
    public string? AdInfo { get; set; }
    public bool AdIsGeneratingRev { get; set; }
    public bool AdIsImpression { get; set; }
    public string? AdPlacement { get; set; }
    public string? AdReason { get; set; }
    /// <summary>
    /// Shares the key econ_transaction_id with EconomyEngagement. The schema keeps one parameter
    /// per key, so both properties need the same type.
    /// </summary>
    public Guid EconTransactionId { get; set; }
}

public sealed class TutorialStepEntered : StandardEvent
{
    public string? TutorialName { get; set; }
    /// <summary>
    /// Number and name of a step are separate parameters, tutorial_step_tier1 and
    /// tutorial_step_tier1_name.
    /// </summary>
    public long TutorialStepTier1 { get; set; }
    public string? TutorialStepTier1Name { get; set; }
    public long TutorialStepTier2 { get; set; }
    public string? TutorialStepTier2Name { get; set; }
}
