/*
 * Finds the room that holds a happening's ranking, and reads or writes the player's own entry in
 * it. A score goes through JoinOrUpdateHappeningRoomWithScore, which updates the entry if the room
 * is known and otherwise asks to join one. The readers all rest on GetMyPlayerState or on the
 * room's participants, and accept a null room, for which they return a fixed answer. Nothing is
 * kept here: rooms come from the backend in the current world, and the player is known by the
 * service's user id.
 */
using Backend;
using BrastelApi;
using MorlenMultiplayer;

/// <summary>The player's entry in the rooms that hold the rankings of events.</summary>
public static class HappeningRoomMethods
{
    /// <summary>
    /// Needs the service's client to exist; without one this throws.
    /// </summary>
    private static long Me => Brastel.Instance!.QueueExecutor.UserId;

    /// <summary>There is none before the happenings have arrived.</summary>
    private static QvHappeningsBackend? Rooms => World.Current.Find<QvHappeningsBackend>();

    /// <summary>
    /// Null has two meanings: the backend is not there yet, or no room carries this event id.
    /// </summary>
    public static QvHappeningsRoom? GetHappeningRoom(HappeningRoomData roomData) =>
        Rooms?.GetAllRooms().Find(room => room.GetEventId() == roomData.GetRoomEventID());

    /// <param name="onScoreSubmitted">Called at once; nobody waits for the service.</param>
    public static void JoinOrUpdateHappeningRoomWithScore(HappeningRoomData roomData, int score, Action? onScoreSubmitted = null)
    {
        if (GetHappeningRoom(roomData) is { } room)
        {
            UpdateHappeningRoomWithScore(room, score);
        }
        else
        {
            Log($"Couldn't find an existing leaderboard room for happening {roomData.Happening.Type} so attempting to join one instead");
            JoinHappeningRoomWithScore(roomData, score);
        }

        // Runs after the request is handed over, whichever branch was taken, so it says nothing
        // about success.
        onScoreSubmitted?.Invoke();
    }

    /// <summary>
    /// Without a backend this does nothing, and the log line appears only once the join calls back.
    /// </summary>
    public static void JoinHappeningRoomWithScore(HappeningRoomData roomData, int score) =>
        Rooms?.JoinHappeningRoomWithScore(roomData, score, _ => Log($"Joined room for happening type {roomData.Happening.Type}"));

    /// <summary>A room's score only rises.</summary>
    public static void UpdateHappeningRoomWithScore(QvHappeningsRoom room, int score)
    {
        var state = GetMyPlayerState(room);
        // With 120 stored, a score of 90 or 120 sends nothing, while 121 is sent. A missing entry
        // counts as lower than any score, even 0.
        if (state == null || state.Score < score)
        {
            state ??= new QvEventPlayerState(score);
            state.Score = score;
            room.UpdateMyPlayerState(state, Answered, updateRoomWithResult: true);
        }

        // Stands outside the condition, so a score that did not beat the stored one is reported as
        // well.
        AnalyticsInterface.Instance.OnSubmittedLeaderboardScore(room.GetRoomId(), room.GetEventId(), score);

        void Answered(MorlenResult<QvHappeningsRoom> answer) => Log(answer.HasError()
            ? $"Leaderboard submission returned error ({answer.Error})"
            : $"Score of {score} submitted to leaderboard room {room.GetEventId()}");
    }

    /// <summary>Resolves when the service has answered, and the room is as it answered.</summary>
    public static Promise SetRoomRewardAsClaimed(QvHappeningsRoom? room, DateTime? claimTime = null)
    {
        // A null room ends here too, so the caller gets a resolved promise without a request being
        // made.
        if (GetMyPlayerState(room) is not { } state)
        {
            return Promise.Resolved();
        }

        var answered = new Promise("Claim");
        (state.ClaimedRewards, state.ClaimTime) = (true, claimTime ?? ServerTimeUtil.GetServerTime());
        // The room cannot be null here, since a null room has no state and has already returned.
        room!.UpdateMyPlayerState(state, Answered, updateRoomWithResult: true);
        return answered;

        void Answered(MorlenResult<QvHappeningsRoom> answer)
        {
            if (answer.HasError())
            {
                answered.Reject(new InvalidOperationException(answer.Error));
            }
            else
            {
                answered.Resolve();
            }
        }
    }

    public static QvEventPlayerState? GetMyPlayerState(QvHappeningsRoom? room) => room?.GetAllPlayerStates().GetValueOrDefault(Me);

    /// <summary>From 1 on; of equal scores the one that joined first is ahead. -1 without an entry.</summary>
    public static int GetMyPosition(QvHappeningsRoom? room) =>
        room?.GetAllParticipants().OrderByDescending(one => one.State.Score).ToList().FindIndex(one => one.RoomParticipant.UserId == Me)
            is >= 0 and var index
            ? index + 1
            : -1;

    /// <summary>
    /// The conversion clamps instead of wrapping: a score beyond 2,147,483,647 comes out as exactly
    /// that number. No entry gives 0.
    /// </summary>
    public static int GetMyScore(QvHappeningsRoom? room) => int.CreateSaturating(GetMyPlayerState(room)?.Score ?? 0);

    /// <summary>Without an entry there is nothing to claim, which counts as claimed.</summary>
    public static bool HasClaimedRoomRewards(QvHappeningsRoom? room) => GetMyPlayerState(room)?.ClaimedRewards ?? true;

    /// <summary>-1 without anybody.</summary>
    public static int GetRoomParticipantCount(QvHappeningsRoom? room) => room?.GetAllParticipants().Count is > 0 and var count ? count : -1;

    public static void Log(string message) => Base.Log.Info("<color=cyan>[HappeningLeaderboardMethods]:</color> " + message);
}
