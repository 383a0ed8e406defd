/*
 * Adds the word game's own questions to a duel: whether it ended by a dropout, whether the rewards
 * were collected, and which board to lay. The answers are worked out on each call from the room
 * that the base class holds.
 */
using Global;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Backend;

/// <summary>A word match between two.</summary>
public sealed class QvRoom(MultiplayerMethods multiplayerMethods, IRoom room)
    : RoundBasedRoom<QvPlayer, QvRound, QvRoom>(multiplayerMethods, room)
{
    /// <summary>
    /// HasOpponent has to be asked before the opponent's status, because GetOpponent throws while
    /// nobody else is in the room. A declined match gives false.
    /// </summary>
    public bool MatchFinishedViaResignOrTimeout() =>
        GetStatus() == RoundStatus.Finished
        && (HasDroppedOut(GetMyPlayerStatus()) || (HasOpponent() && HasDroppedOut(GetOpponentPlayerStatus())));

    public bool HasClaimedRewards() => EndState.SaysCollected(GetMyEndState());

    /// <summary>The board that the room's maker chose; null when they left it to the settings.</summary>
    public BoardRecipe? GetBoardRecipe() =>
        GetClientParameter(RoomParameter.BoardRecipe) is { } json ? WireJson.Read<BoardRecipe>(json) : null;

    private static bool HasDroppedOut(PlayerStatus status) => status is PlayerStatus.Resigned or PlayerStatus.TimedOut;
}

public sealed class QvRoomState
{
    public long ChallengerUserId { get; set; }

    public string? MatchType { get; set; }
}
