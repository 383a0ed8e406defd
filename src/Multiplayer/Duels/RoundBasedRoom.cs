/*
 * Answers questions about one duel from the room's data: the stack of commands, the round state,
 * the participants and the client parameters. Results aren't stored, so they follow the field
 * room, which the operations replace. Many questions take a user id and have short forms for the
 * player and the opponent. Join and dropout are judged by DuelRules, and what players wrote is
 * parsed from JSON when asked for. The backend runs ReadThrough before it lists a duel, so that
 * unreadable data shows up there.
 */
using System.Globalization;
using MorlenConnector;

namespace MorlenMultiplayer.RoundBased;

/// <summary>
/// A duel as it stood when this object was made. Only its own operations bring it up to date; after a refresh, ask the
/// backend for a new one. Equal objects show the same moment, so find duels by <see cref="Id"/>.
/// </summary>
public abstract partial class RoundBasedRoom<TPlayerState, TRoundPayload, TSelf>(MultiplayerMethods multiplayerMethods, IRoom room)
    where TPlayerState : notnull
    where TRoundPayload : IRoundBasedRound
    where TSelf : RoundBasedRoom<TPlayerState, TRoundPayload, TSelf>
{
    private readonly MultiplayerMethods multiplayerMethods = multiplayerMethods;
    /// <summary>
    /// The one field that changes. Join, Play and Adopt put a newer copy here, while readers
    /// elsewhere in the class just look at it.
    /// </summary>
    private IRoom room = room;

    public string Id => room.Id;

    /// <summary>The service hasn't confirmed the player's last move yet.</summary>
    public bool IsPredicted => room is MutableRoom;

    private long Me => multiplayerMethods.GetSelfUserId();

    /// <summary>
    /// Throws in a bot's room, and through GetOpponent also while nobody else has come. Callers
    /// that can meet either case have to ask first.
    /// </summary>
    private long OpponentId => GetOpponent()?.UserId ?? throw new InvalidOperationException("The bot has no part in the room.");

    private ICommandInvocationStack History => room.Game.CommandInvocationStack;

    private RoundBasedDictionaryState RoundState => room.Game.GenericState.GetPayload<RoundBasedDictionaryState>();

    public string GetRoomId() => Id;

    public long GetChatThreadId() => room.ChatThreadId ?? throw new InvalidOperationException("The room has no chat thread.");

    public bool HasChatThread() => room.ChatThreadId != null;

    public DateTime GetLastUpdated() => room.LastUpdated;

    public DateTime GetCreatedTime() => room.Created;

    /// <summary>The deadline of the current round, in local time.</summary>
    public DateTime GetTimeoutTime() => room.IsFinished
        ? throw new InvalidOperationException("GetTimeoutTime() was called when room was finished")
        : Utils.ToDateTime(RoundState.TimeoutAt);

    /// <summary>
    /// No separate end time is read: the last update of a finished room stands for it.
    /// </summary>
    public DateTime GetFinishedTime() => room.IsFinished
        ? room.LastUpdated
        : throw new InvalidOperationException("GetFinishedTime() was not called when room was finished");

    /// <summary>
    /// Counts from 0, so it also tells how many rounds came before the current one. GetStatus
    /// relies on that.
    /// </summary>
    public int GetCurrentRoundIndex() => RoundState.CurrentRoundIndex;

    public bool IsRecordedGame() => room.GameType == GameType.Recorded;

    /// <summary>Whether the service had no recording, so that the game's own bot must play.</summary>
    public bool IsClientBotRoom() => GetClientParameter(RoomParameter.IsClientBotRoom) != null;

    /// <summary>
    /// Null means that the key wasn't set. IsClientBotRoom goes by that alone and ignores the
    /// value.
    /// </summary>
    public string? GetClientParameter(string key) => room.Game.GameMetadata.ClientParameters.Get(key);

    public bool HasOpponent() => room.AllParticipants.Exists(participant => participant.UserId != Me);

    /// <summary>Null in a bot's room; fails while nobody else has come.</summary>
    public RoomParticipant? GetOpponent() =>
        IsClientBotRoom() ? null
        : room.AllParticipants.Count > 2 ? throw new InvalidOperationException("can't find opponent")
        : room.AllParticipants.First(participant => participant.UserId != Me);

    /// <summary>
    /// The rounds come in the order of the commands, and that place is their number; the index sent
    /// with each round isn't looked at here.
    /// </summary>
    public List<Round<TRoundPayload>> GetRoundsForUserId(long userId) =>
    [
        .. History.By(userId, CommandName.SubmitRound)
            .Select(move => new Round<TRoundPayload>(BytePayloadUtil.FromJson<TRoundPayload>(move.Payload))),
    ];

    public List<Round<TRoundPayload>> GetMyRounds() => GetRoundsForUserId(Me);

    public List<Round<TRoundPayload>> GetOpponentRounds() => GetRoundsForUserId(OpponentId);

    /// <summary>
    /// A missing or empty state gives the type's default, which is null for a class but a zeroed
    /// value for a struct.
    /// </summary>
    public TPlayerState? GetPlayerPayload(long userId) =>
        room.Game.ParticipantStates.GetParticipantState(userId)?.State is { Empty: false } state
            ? BytePayloadUtil.FromJson<TPlayerState>(state)
            : default;

    public TPlayerState? GetMyPlayerPayload() => GetPlayerPayload(Me);

    public TPlayerState? GetOpponentPlayerPayload() => GetPlayerPayload(OpponentId);

    /// <summary>
    /// Only the newest command counts and nothing is merged: after {a: 1} and then {b: 2}, the
    /// answer is {b: 2}. Without a command it is an empty dictionary, never null.
    /// </summary>
    public Dictionary<string, string> GetPlayerEndState(long userId) =>
        History.By(userId, CommandName.SetPlayerEndState).LastOrDefault() is { } newest
            ? BytePayloadUtil.FromJson<Dictionary<string, string>>(newest.Payload)
            : [];

    public Dictionary<string, string> GetMyEndState() => GetPlayerEndState(Me);

    public bool HasPlayerJoinedGame(long userId) => DuelRules.HasJoined(History, userId);

    public RoundStatus GetStatus()
    {
        if (room.IsFinished)
        {
            // A recorded game counts as finished even with one participant. Otherwise it takes
            // two; a challenge that ended with just its maker is declined.
            return IsRecordedGame() || room.Participants.Count >= 2 ? RoundStatus.Finished : RoundStatus.Declined;
        }

        // Compares a count with an index from 0. At index 2 with 2 rounds played, 2 > 2 is false
        // and the player may play; after the third, 3 > 2 holds and they wait.
        return History.By(Me, CommandName.SubmitRound).Count() > GetCurrentRoundIndex()
            ? RoundStatus.WaitingForOpponent
            : RoundStatus.NextRoundPlayable;
    }

    /// <summary>
    /// The join is only required in live games, so nobody in a recorded one gets None. A dropout
    /// that isn't a resignation counts as a timeout.
    /// </summary>
    public PlayerStatus GetPlayerStatus(long userId) => !IsRecordedGame() && !HasPlayerJoinedGame(userId)
        ? PlayerStatus.None
        : DuelRules.Dropout(History, userId)?.Command switch
        {
            null => PlayerStatus.Active,
            CommandName.Resign => PlayerStatus.Resigned,
            _ => PlayerStatus.TimedOut,
        };

    public PlayerStatus GetMyPlayerStatus() => GetPlayerStatus(Me);

    public PlayerStatus GetOpponentPlayerStatus() => GetPlayerStatus(OpponentId);

    /// <summary>
    /// None passes too, so somebody who never joined doesn't turn the answer to false.
    /// </summary>
    public bool AllPlayersTimedOut() =>
        room.AllParticipants.TrueForAll(one => GetPlayerStatus(one.UserId) is PlayerStatus.TimedOut or PlayerStatus.None);

    /// <summary>
    /// Uses the last command with ranking updates and keeps the entries owned by this user. The
    /// owner's id is text, so the number is written with the invariant culture to compare equal. A
    /// missing command or list gives an empty result.
    /// </summary>
    public List<RankingUpdate> GetUpdatedRankings(long userId) =>
        History.GetLastInvocationByPredicateOrNull(move => move.Command == CommandName.RankingUpdates)
            ?.GenericPayload.GetPayload<RankingUpdatePayload>().UpdatedRankings
            ?.FindAll(update => update.ownerType == "user" && update.ownerId == userId.ToString(CultureInfo.InvariantCulture))
        ?? [];

    public List<RankingUpdate> GetMyUpdatedRankings() => GetUpdatedRankings(Me);

    /// <summary>
    /// In a bot's room the result is empty. While nobody else has come, GetOpponent still throws.
    /// </summary>
    public List<RankingUpdate> GetOpponentUpdatedRankings() => GetOpponent() is { } opponent ? GetUpdatedRankings(opponent.UserId) : [];

    /// <summary>
    /// Goes by GetStatus, so it throws for Finished alone; a declined room passes.
    /// </summary>
    public void ValidateNotFinished()
    {
        if (GetStatus() == RoundStatus.Finished)
        {
            throw new InvalidOperationException("room is finished, can't call this method");
        }
    }

    /// <summary>
    /// The exact type is compared first, which also rules out null and makes the cast below hold.
    /// The rooms are then compared by content, not by reference.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj?.GetType() == GetType() && RoomUtils.IsDeepEqual(room, ((TSelf)obj).room);

    /// <summary>
    /// The id alone is enough, since rooms with equal content share it, and it doesn't change when
    /// a move puts a newer copy into this object.
    /// </summary>
    public override int GetHashCode() => Id.GetHashCode();

    /// <summary>Fails when anything that a player has put into the room can't be read.</summary>
    internal void ReadThrough()
    {
        // The results are dropped; what matters is whether a call throws. A new getter that parses
        // what players wrote belongs in here as well, or a bad room would get into the lists and
        // fail later.
        GetStatus();
        foreach (var player in room.AllParticipants.Select(participant => participant.UserId))
        {
            GetRoundsForUserId(player);
            GetPlayerPayload(player);
            GetPlayerEndState(player);
            GetPlayerStatus(player);
        }
    }
}
