/*
 * Keeps the rules for scores, seats and deadlines in a room whose players compete without taking
 * turns. Open stores the event's times in the room's generic state, and the deadlines are read
 * back from there. Players come in through Enter and report through Play, which merges a
 * happening's state in Raise and otherwise keeps the state that was sent. TimeOut moves the room
 * through its two last stages, the end of the event and the finish.
 */
using System.Globalization;
using Backend;
using MorlenMultiplayer;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>The rules of a room in which many compete side by side: an event's, a happening's or a league's.</summary>
public sealed class Contest(Room room, RoomSettings settings)
{
    private const string TooLate = "The event takes no more scores.";

    public bool HasEnded => room.Now >= Times.WillEndEventAtUtc;

    /// <summary>
    /// Later than HasEnded by the time for late scores. With an end at 1,000,000 and 60 seconds of
    /// grace, the event has ended from 1,000,000 on, but the places stand only from 1,060,001.
    /// </summary>
    private bool PlacesStand => room.Now > Times.WillEndEventAtUtc + settings.LateScores.TotalMilliseconds;

    private EventDictionaryState Times => room.State.GenericState.GetPayload<EventDictionaryState>();

    public static Room Open(string template, string gameType, string eventId, int size, EventDictionaryState times, string pool, long now)
    {
        var room = Room.Open(
            template,
            gameType,
            new() { [RoomParameter.MaxParticipants] = size.ToString(CultureInfo.InvariantCulture) },
            new() { [RoomParameter.EventId] = eventId },
            now);
        // Due begins as the end of the event, the first of the two moments that TimeOut handles.
        room.State.MutableGenericState.SetPayload(times);
        (room.Row.Due, room.Row.Pool) = (times.WillEndEventAtUtc, pool);
        return room;
    }

    /// <summary>Who is there already keeps their seat.</summary>
    public void Enter(long playerId, string origin, List<ICommandInvocation> moves)
    {
        // A newcomer gets a seat. A player who had left is present again, unless the room is
        // finished.
        if (room.Seats.Find(seat => seat.PlayerId == playerId) is not { } seat)
        {
            room.Seats.Add(new Seat { PlayerId = playerId, Origin = origin });
        }
        else if (!room.Row.Finished)
        {
            (seat.Standing, seat.ListedUntil) = (Standing.Present, Seat.ForNow);
        }

        // The player who fills the last place takes the room out of its pool: with a size of 50,
        // that is the 50th seat.
        if (room.Seats.Count >= int.Parse(room.State.GameMetadata.ServerParameters.Get(RoomParameter.MaxParticipants)!))
        {
            room.Row.Pool = null;
        }

        // Comes after the seating, because Play refuses moves of players who aren't present.
        moves.ForEach(Play);
    }

    public void Play(ICommandInvocation move)
    {
        if (room.SeatOf(move.InvokerUserId).Standing != Standing.Present || move.Command != CommandName.UpdateParticipantState)
        {
            throw Refused.Bad("Here, players who take part update their state, and nothing else.");
        }

        var state = room.State.MutableParticipantStates.GetMutableParticipantState(move.InvokerUserId);
        if (room.Row.GameType == GameType.Happening)
        {
            Raise(state.MutableState, BytePayloadUtil.FromJson<QvEventPlayerState>(move.Payload));
            return;
        }

        // Has to be read before the state is replaced, or there would be nothing to compare with.
        var before = Scores(state);
        room.KeepStateOf(move);
        if (room.Row.GameType == GameType.League && move.GenericPayload.GetPayloadOrNull<LeagueScoreUpdate>() is { } update)
        {
            // The total, so that a report that comes twice counts once.
            state.MutableGenericState.SetPayload(new LeagueScoreReport(update.TotalScore));
        }

        // Compares results, not moves: after the deadline, an update that leaves the score and the
        // generic state as they were still passes.
        if (PlacesStand && Scores(state) != before)
        {
            throw Refused.Bad(TooLate);
        }
    }

    /// <summary>The score stays on the board.</summary>
    public void Leave(long playerId)
    {
        var seat = room.SeatOf(playerId);
        seat.Standing = Standing.Gone;
        room.Unlist(seat);
    }

    /// <summary>Ends the event, and later finishes it.</summary>
    public void TimeOut()
    {
        // The announced EndEvent marks the first stage as done, so a later call doesn't repeat it.
        // If the first call comes only after the finishing time, both stages happen in that one
        // call.
        if (room.History.GetAllAvailableInvocations(CommandName.EndEvent).Count == 0)
        {
            room.Announce(CommandName.EndEvent);

            // A happening's calendar closes it a little later, for those whose first match has outlasted it.
            (room.Row.Due, room.Row.Pool) = (Times.WillFinishAtUtc, room.Row.GameType == GameType.Happening ? room.Row.Pool : null);
        }

        if (room.Now >= Times.WillFinishAtUtc)
        {
            room.Finish(room.Row.GameType == GameType.Happening ? TimeSpan.Zero : settings.KeptCollected);
        }
    }

    private static QvEventPlayerState? Read(IPayload state) => state.Empty ? null : BytePayloadUtil.FromJson<QvEventPlayerState>(state);

    /// <summary>
    /// The tuple compares by value, so a change in either the score or the generic JSON counts.
    /// </summary>
    private static (long?, string?) Scores(IParticipantState state) => (Read(state.State)?.Score, state.GenericState.Json);

    /// <summary>A second device may be behind, so a score only rises, and the first claim is the one that stays.</summary>
    private void Raise(IMutablePayload state, QvEventPlayerState sent)
    {
        var kept = Read(state) ?? new QvEventPlayerState(0);
        // Later reports are dropped without an error, so a claim that is sent twice does no harm.
        if (kept.ClaimedRewards)
        {
            return;
        }

        // A claim has to wait until the places stand. A plain report is refused only when they
        // stand and it would raise the score.
        if (sent.ClaimedRewards ? !PlacesStand : PlacesStand && sent.Score > kept.Score)
        {
            throw Refused.Bad(sent.ClaimedRewards ? "The places may still change." : TooLate);
        }

        // Measured from the kept score, so the limit holds for one report and not for the whole
        // event.
        if (sent.Score > kept.Score + Limits.EventScoreStep)
        {
            throw Refused.Bad("No match gives such a score.");
        }

        // With 50 kept, a report of 30 leaves 50 while scores are open. A claim made once the
        // places stand stores the kept 50, whatever score it carries.
        sent.Score = PlacesStand ? kept.Score : Math.Max(sent.Score, kept.Score);
        state.SetByteArray(BytePayloadUtil.ToJson(sent));
    }
}
