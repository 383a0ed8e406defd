/*
 * Turns a wish for a word match (a challenge to a friend, a recording, a random opponent) into a
 * template name and a dictionary of strings, and hands both to the base class, which talks to the
 * service. Each starting method works on a new dictionary, lets With add the recipe last, and gets
 * its answer through the callback as a QvRoom made by CreateRoundBasedRoom. The constructor
 * registers the instance with the current World, where getInstance looks it up, so it has to run
 * before anybody asks.
 */
using System.Globalization;
using Base;
using Global;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.Matchmaking;
using MorlenMultiplayer.RoundBased;

namespace Backend;

/// <summary>
/// The ways to start a word match against somebody. A room keeps the recipe that it is given, so that both players get
/// the same board whatever their settings say.
/// </summary>
public sealed class QvBackend : RoundBasedBackend<QvPlayer, QvRound, QvRoom>
{
    public static readonly MatchmakerTemplateName NormalRandomGame = new("normal_random_game");
    public static readonly MatchmakerTemplateName NormalRandomGameTest = new("normal_random_game_test");
    public static readonly MatchmakerTemplateName EventBucketedMatchmaker = new("event_bucketed_quality_matchmaker");
    public static readonly RoomTemplateName PvPDirectChallenge = new("pvp_direct_challenge");
    public static readonly RoomTemplateName RecordedGame = new("recorded_game");
    public static readonly RoomTemplateName EventRecordedGame = new("event_recorded_game");
    public static readonly RankingTemplateName PvpRankingTemplateName = new("classic_pvp");

    /// <summary>
    /// Near puts it beside the desired quality, for ordinary and event recordings alike: Near(300)
    /// makes a payload of quality 300 and deviation 50.
    /// </summary>
    private const int QualityDeviation = 50;

    /// <summary>
    /// A function and not a value: OwnState calls it for each new match, so a tile back that was
    /// changed since the last match is the one that gets sent.
    /// </summary>
    private readonly Func<string> currentTileBack;

    public QvBackend(
        MultiplayerMethods multiplayerMethods, ClientPushHandler clientPushHandler, float? autoRefreshInSec, Func<string> currentTileBack)
        : base(multiplayerMethods, clientPushHandler, autoRefreshInSec)
    {
        this.currentTileBack = currentTileBack;
        World.Current.Set(this);
    }

    private QvPlayer OwnState => new() { TileBack = currentTileBack() };

    /// <summary>Null until the game's start has made it.</summary>
    public static QvBackend? getInstance() => World.Current.Find<QvBackend>();

    /// <summary>
    /// Adds the challenger and the kind of challenge to the common duel parameters. The single
    /// invitee becomes a list of one, since the base class can invite several.
    /// </summary>
    public void CreateNewFriendGame(
        string language,
        string minVersion,
        IParticipant invitee,
        int seed,
        long challengerUserId,
        string challengeType,
        Action<MorlenResult<QvRoom>>? callback,
        BoardRecipe? recipe = null)
    {
        var parameters = DuelParameters(language, minVersion, seed);
        parameters[RoomParameter.ChallengerUserId] = Text(challengerUserId);
        parameters[RoomParameter.ChallengeType] = challengeType;
        CreateNewRoomAndInviteFriend(PvPDirectChallenge, OwnState, [invitee], With(recipe, parameters), callback);
    }

    /// <summary>
    /// For callers that hold a User: the wrapping in a RoomParticipant is what selects the overload
    /// above, which does the work.
    /// </summary>
    public void CreateNewFriendGame(
        string language,
        string minVersion,
        User invitee,
        int seed,
        long challengerUserId,
        string challengeType,
        Action<MorlenResult<QvRoom>>? callback,
        BoardRecipe? recipe = null) =>
        CreateNewFriendGame(language, minVersion, new RoomParticipant(invitee), seed, challengerUserId, challengeType, callback, recipe);

    /// <summary>Always finds something: where no recording fits, a room for the game's own bot.</summary>
    public void FindRecordedGame(
        string language, int desiredQuality, Action<MorlenResult<QvRoom>>? callback, BoardRecipe? recipe = null) =>
        FindRoundBasedRecording([RecordedGame], language, Near(desiredQuality), BucketedMatchmaker, With(recipe, []), callback);

    /// <summary>
    /// Differs from FindRecordedGame in the template, the matchmaker and the event type. The type
    /// is sent as the text that its ToString gives, so that text is part of the request.
    /// </summary>
    public void FindEventRecordedGame(
        string language, int desiredQuality, QVEventType eventType, Action<MorlenResult<QvRoom>>? callback, BoardRecipe? recipe = null) =>
        FindRoundBasedRecording(
            [EventRecordedGame],
            language,
            Near(desiredQuality),
            EventBucketedMatchmaker,
            With(recipe, new() { [RoomParameter.EventType] = eventType.ToString() }),
            callback);

    /// <summary>Who finds somebody waiting gets that player's seed and recipe.</summary>
    public void StartSimpleTwoPlayerMatchmaking(
        string language,
        string minVersion,
        int seed,
        long challengerUserId,
        int rankingOffset,
        Action<MorlenResult<QvRoom>>? callback,
        BoardRecipe? recipe = null)
    {
        var parameters = DuelParameters(language, minVersion, seed);
        // The ranking template and the offset are sent for random matches; a challenge to a friend
        // goes without them.
        parameters[RoomParameter.RankingTemplateName] = PvpRankingTemplateName.Identifier;
        parameters[RoomParameter.RankingMatchingOffset] = Text(rankingOffset);
        parameters[RoomParameter.ChallengerUserId] = Text(challengerUserId);
        // The first argument is a MatchmakerTemplateName, so this reaches the base class's method
        // of the same name and doesn't call itself. The language serves as the pool id, which puts
        // players who search in different languages into different pools.
        StartSimpleTwoPlayerMatchmaking(NormalRandomGame, language, OwnState, With(recipe, parameters), callback);
    }

    /// <summary>The random matches that still wait for an opponent.</summary>
    public List<QvRoom> GetAllCurrentUnmatchedRooms() =>
        GetAllCurrentRooms().FindAll(room => !room.IsClientBotRoom() && !room.HasOpponent());

    /// <summary>
    /// The base class calls this for the rooms that it lists or passes to a callback, which is how
    /// they come out as QvRoom.
    /// </summary>
    protected override QvRoom CreateRoundBasedRoom(MultiplayerMethods client, IRoom room) => new(client, room);

    private static RecordingQualityPayload Near(int quality) => RecordingQualityPayload.Create(quality, QualityDeviation);

    /// <summary>
    /// The invariant culture keeps the device's settings out of what both players' games have to
    /// read: -5 is sent as "-5" everywhere. The int seeds and offsets widen to long without loss.
    /// </summary>
    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Makes a new dictionary on each call, so callers may go on adding to it. The language is used
    /// twice, for the words and as the namespace of the ranking.
    /// </summary>
    private static Dictionary<string, string> DuelParameters(string language, string minVersion, int seed) => new()
    {
        [RoomParameter.MinVersion] = minVersion,
        [RoomParameter.Seed] = Text(seed),
        [RoomParameter.Language] = language,
        [RoomParameter.RankingNamespace] = language,
    };

    /// <summary>
    /// Changes the dictionary that it is given and returns the same one. Without a recipe the key
    /// is left out altogether, and QvRoom.GetBoardRecipe then answers null.
    /// </summary>
    private static Dictionary<string, string> With(BoardRecipe? recipe, Dictionary<string, string> parameters)
    {
        if (recipe != null)
        {
            parameters[RoomParameter.BoardRecipe] = WireJson.Write(recipe);
        }

        return parameters;
    }
}
