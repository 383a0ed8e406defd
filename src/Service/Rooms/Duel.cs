/*
 * Checks the moves of a duel's players and carries out what follows from them. Open makes a room
 * without seats and starts round 0; the caller seats the player and then calls Play, which picks
 * one rule by command. A rule appends the move to the history first, and only then does the duel
 * go on to the next round through StartClock or end through Finish. TimeOut and Leave are entered
 * from outside as well. The object keeps no state of its own: history, seats, deadline and round
 * live in the room, so two Duel objects on one room see the same.
 */
using System.Globalization;
using Backend;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>
/// Who may do what in a duel, and what follows. Clients send a move again when its answer got lost, so one that has been
/// made already changes nothing and is no error.
/// </summary>
public sealed class Duel(Room room, RoomSettings settings)
{
    private ICommandInvocationStack History => room.History;

    /// <summary>
    /// Read anew at each use, as StartClock replaces the whole payload. Take the index into a local
    /// where the old round is still needed after a change.
    /// </summary>
    private RoundBasedDictionaryState Round => room.State.GenericState.GetPayload<RoundBasedDictionaryState>();

    private bool IsOver => room.Row.Finished;

    /// <summary>
    /// False for a match against a recording, where one present player is enough and the other side
    /// has made its moves already.
    /// </summary>
    private bool IsLive => room.Row.GameType == GameType.RoundBased;

    public static Room Open(string template, string gameType, Dictionary<string, string> parameters, RoomSettings settings, long now)
    {
        var rounds = settings.Rounds.ToString(CultureInfo.InvariantCulture);
        var room = Room.Open(template, gameType, new() { [RoomParameter.MaxRounds] = rounds }, parameters, now);
        // Join reads the current round from the state, so round 0 has to be there before the first
        // move.
        new Duel(room, settings).StartClock(0);
        return room;
    }

    public void Play(ICommandInvocation move)
    {
        var seat = room.SeatOf(move.InvokerUserId);
        // The order of the arms matters. Joining and declining stand above the check for presence
        // because an invited player isn't present yet; whatever stands below it can rely on a
        // player who is. A new command belongs below, unless outsiders to the match may give it.
        Action<Seat, ICommandInvocation> rule = move.Command switch
        {
            CommandName.JoinGame => Join,
            CommandName.DeclineGame => Decline,
            _ when seat.Standing != Standing.Present => throw Refused.Bad("The player has not joined."),
            CommandName.InviteToGame => Invite,
            CommandName.SubmitRound => Submit,
            CommandName.Resign => Resign,
            CommandName.SetPlayerEndState => NoteEndState,
            CommandName.SetInitialState => SetInitialState,
            CommandName.SubmitQuality or CommandName.DoNotRecord => NoteOnce,
            _ => throw Refused.Bad("This is no move of a duel."),
        };
        rule(seat, move);
    }

    /// <summary>Ends the duel because its deadline has passed.</summary>
    public void TimeOut()
    {
        var missed = Round.CurrentRoundIndex;
        foreach (var seat in room.Seats.Where(seat => seat.Standing != Standing.Recorded))
        {
            // If round 2 is running and only one of two players has submitted it, just the other
            // is announced as late. Recorded sides are left out above, as they don't play against
            // the clock.
            if (!DuelRules.HasSubmitted(History, seat.PlayerId, missed))
            {
                room.Announce(CommandName.TimeoutRoundPlayer, new TimeoutRoundPlayerDictionaryPayload(missed, seat.PlayerId));
            }
        }

        Finish();
    }

    /// <summary>Only hides it. Without the player in it, the other's finished match would look declined.</summary>
    public void Leave(long playerId)
    {
        var seat = room.SeatOf(playerId);
        Require(IsOver, "A running duel can be resigned, not left.");
        room.Unlist(seat);
    }

    private static void Require(bool condition, string otherwise)
    {
        if (!condition)
        {
            throw Refused.Bad(otherwise);
        }
    }

    /// <summary>
    /// Compares the game's bytes only, not the generic payload. Moves writes payloads anew from
    /// what it has read, so different spacing in a client's JSON doesn't make a repeated move look
    /// new.
    /// </summary>
    private static bool IsSame(ICommandInvocation one, ICommandInvocation other) =>
        one.Payload.GetByteArray().SequenceEqual(other.Payload.GetByteArray());

    private void Join(Seat seat, ICommandInvocation move)
    {
        // A repeated join changes nothing, even after the end. A first join to a finished match
        // against a recording is passed over as well, while one to a finished live duel is refused
        // below.
        if (DuelRules.HasJoined(History, seat.PlayerId) || (IsOver && !IsLive))
        {
            return;
        }

        Require(!IsOver, "The duel is over.");
        seat.Standing = Standing.Present;
        room.Append(move);
        room.KeepStateOf(move);
        // Gives the current round its full time again, so the hours spent waiting for an opponent
        // don't count against either player.
        StartClock(Round.CurrentRoundIndex);
    }

    private void Invite(Seat seat, ICommandInvocation move)
    {
        if (DuelRules.Invitees(move) is not [var invitee] || invitee == seat.PlayerId)
        {
            throw Refused.Bad("A duel is with one other player.");
        }

        // An invitation to somebody already seated is taken for a repeat and ignored.
        if (!room.Seats.Exists(other => other.PlayerId == invitee))
        {
            // A room with a pool is waiting for a stranger, and Matchmaker may fill its free seat;
            // such a seat can't be promised to anybody else.
            Require(IsLive && !IsOver && room.Seats.Count == 1 && room.Row.Pool == null, "There is no seat to offer.");
            room.Seats.Add(new Seat { PlayerId = invitee, Standing = Standing.Invited });
            room.Append(move);
        }
    }

    private void Decline(Seat seat, ICommandInvocation move)
    {
        // After a decline Finish has set the seat to Gone, so the same command sent again passes
        // this check and then does nothing.
        Require(seat.Standing != Standing.Present, "There is no invitation to decline.");
        if (!IsOver)
        {
            room.Append(move);
            Finish();
        }
    }

    private void Submit(Seat seat, ICommandInvocation move)
    {
        var index = move.GenericPayload.GetPayload<SubmitRoundDictionaryPayload>().RoundIndex;
        var earlier = History.By(seat.PlayerId, CommandName.SubmitRound).ToList();
        // A player's submissions lie in the order of the rounds, because only the current one is
        // accepted below; position 2 is therefore round 2. A negative index finds nothing here and
        // is refused further down.
        if (earlier.ElementAtOrDefault(index) is { } played)
        {
            Require(IsSame(played, move), "That round has been played otherwise.");
            return;
        }

        // Too late: the room in the answer tells the player how it has ended.
        if (!DuelRules.IsActive(History, seat.PlayerId))
        {
            return;
        }

        Require(DuelRules.HasJoined(History, seat.PlayerId), "The player has not joined.");
        // With five rounds the index runs from 0 to 4. The next check takes all of the player's
        // words together, since a word may fit alone and yet not beside the earlier ones.
        Require(index == Round.CurrentRoundIndex && index < DuelRules.MaxRounds(room.State), "It is not the time for that round.");
        Require(Moves.FitBoard([.. earlier, move], room.Parameter(RoomParameter.BoardRecipe)), "The board has no line for that word.");

        // A round that crossed the opponent's resignation still stands, so that both see the same words.
        room.Append(move);
        // A round that arrives after the end is kept in the history, but must not start a new
        // deadline or finish the room a second time.
        if (!IsOver)
        {
            Take(IsLive ? DuelRules.AfterLiveMove(room.State, History) : DuelRules.AfterRecordedRound(room.State));
        }
    }

    private void Resign(Seat seat, ICommandInvocation move)
    {
        if (IsOver)
        {
            return;
        }

        room.Append(move);
        Finish();
        // Finish leaves a present opponent's standing alone, so this holds just when nobody else
        // had joined.
        if (IsLive && !room.Seats.Exists(other => other != seat && other.Standing == Standing.Present))
        {
            // Who takes a challenge back needn't be told that it came to nothing.
            room.Unlist(seat);
        }
    }

    private void NoteEndState(Seat seat, ICommandInvocation move)
    {
        var earlier = History.By(seat.PlayerId, CommandName.SetPlayerEndState).ToList();
        // Only the latest state is compared: A, B, A is stored three times, A, A once. A repeat
        // also gets past the limit, as it adds nothing.
        if (earlier.Count == 0 || !IsSame(earlier[^1], move))
        {
            Require(earlier.Count < Limits.EndStates, "The end state has been set too often.");
            room.Append(move);
        }

        // Checked for repeats too, so a state stored before the end can still take the room off
        // the list when it is sent again afterwards.
        if (IsOver && EndState.SaysCollected(BytePayloadUtil.FromJson<Dictionary<string, string>>(move.Payload)))
        {
            room.Unlist(seat, settings.KeptCollected);
        }
    }

    private void SetInitialState(Seat seat, ICommandInvocation move)
    {
        // The first seat is the maker's, because whoever opens a room adds that player before any
        // other. Keep that order when seats are added.
        Require(seat == room.Seats[0], "Only who made the room sets it up.");
        if (room.State.State.Empty)
        {
            room.State.MutableState.SetByteArray(move.Payload.GetByteArray());
            room.Append(move);
        }
    }

    /// <summary>
    /// The first one counts. A later one with another payload is dropped without an error.
    /// </summary>
    private void NoteOnce(Seat seat, ICommandInvocation move)
    {
        if (!History.By(seat.PlayerId, move.Command!).Any())
        {
            room.Append(move);
        }
    }

    /// <summary>
    /// A step with neither a next round nor an end leaves the running deadline untouched.
    /// </summary>
    private void Take(DuelStep step)
    {
        if (step.Next != null)
        {
            StartClock(step.Next.CurrentRoundIndex);
        }

        if (step.IsOver)
        {
            Finish();
        }
    }

    private void StartClock(int roundIndex)
    {
        // The template's own round time goes before the general one. The deadline is written
        // twice, to the row and to the state that clients get, and the two must agree.
        room.Row.Due = room.In(settings.Templates.GetValueOrDefault(room.Row.Template)?.RoundTime ?? settings.RoundTime);
        room.State.MutableGenericState.SetPayload(new RoundBasedDictionaryState(room.Row.Due, roundIndex));
    }

    /// <summary>Who never came is no longer in the room: so clients tell a duel that never was from one that is over.</summary>
    private void Finish()
    {
        foreach (var absent in room.Seats.Where(seat => seat.Standing == Standing.Invited))
        {
            absent.Standing = Standing.Gone;
            room.Unlist(absent);
        }

        // Resigning leaves a player Present, so a resigned duel between two still counts as
        // played. One present and one Gone means that it never came about, and it is kept for the
        // other span.
        var cameAbout = !IsLive || room.Seats.Count(seat => seat.Standing == Standing.Present) == 2;
        room.Finish(cameAbout ? settings.KeptFinished : settings.KeptDeclined);
    }
}
