/*
 * Answers requests to start or peek at matchmaking with a room for the caller. Start chooses by
 * the template's kind: a live opponent, a recorded one, or a contest whose pool and times come
 * from ContestCalendar. Each path reads moves and parameters first, so a bad request is refused
 * before anything is stored. Then, in one database change, it looks for the room that the caller
 * already has and only otherwise finds or opens another. Reply turns the row, or its absence, into
 * the answer.
 */
using Global;
using MorlenConnector;
using MorlenMultiplayer;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>Puts players into rooms. The store changes one at a time, so no two ever take the same seat.</summary>
public sealed class Matchmaker(Database database, RoomKeeper keeper, ContestCalendar calendar)
{
    public void Map(Routes routes)
    {
        routes.Add<RequestStartMatchmaking, MatchmakingResponse>(Start);
        routes.Add<RequestPeekMatchmaking, MatchmakingResponse>(Peek);
    }

    private async Task<MatchmakingResponse> Start(RequestStartMatchmaking request, Caller caller) => Reply(
        caller,
        await (keeper.Settings.Template(request.matchmakerTemplateName).Kind switch
        {
            RoomKind.Random => FindOpponent(request, caller),
            RoomKind.Recording => FindRecording(request, caller),
            RoomKind.Challenge => throw Refused.Bad("Such rooms are made, not found."),
            _ => EnterContest(request, caller),
        }));

    /// <summary>Shows players their own room of an event. Those of others are nothing to look into.</summary>
    private async Task<MatchmakingResponse> Peek(RequestPeekMatchmaking request, Caller caller)
    {
        var name = request.matchmakerTemplateName!;
        var template = keeper.Settings.Template(name);
        if (template.Kind is RoomKind.Challenge or RoomKind.Random or RoomKind.Recording)
        {
            return Reply(caller, null);
        }

        // Only the pool of the plan is used. It is there even when a happening is closed to new
        // players, so they can still look at their room.
        var pool = calendar.Find(name, keeper.Settings, RoomParameters.Read(request.matchmakerParameters?.clientParameters)).Pool;
        return Reply(caller, await database.Change(tables => keeper.Take(tables, tables.Rooms.From(caller.Id, pool))?.Row));
    }

    private Task<RoomRow?> FindOpponent(RequestStartMatchmaking request, Caller caller)
    {
        var (name, settings) = (request.matchmakerTemplateName!, keeper.Settings);
        var moves = Moves.Joining(request.matchmakerParameters?.commands, caller.Id);
        var parameters = RoomParameters.ReadForDuel(request.matchmakerParameters?.clientParameters, caller.Id, settings.Rounds);
        // Players meet only if template, language and pool id agree. Without a pool id the string
        // just ends in a slash, which is a pool of its own.
        var pool = $"{name}/{parameters[RoomParameter.Language]}/{parameters.GetValueOrDefault(RoomParameter.PoolId)}";
        return SeatOnce(caller, RoomParameters.Origin(request, parameters, pool), (tables, seat) =>
        {
            var now = Utils.GetEpochTimestamp();
            var waiting = FirstWaiting(tables, pool, caller.Id, now);
            Admission.CheckNewRoom(tables, caller.Id, toWait: waiting == null);
            var room = waiting ?? Duel.Open(name, GameType.RoundBased, parameters, settings, now);
            // A new room gets the pool so that the next player can find it; a room that was
            // waiting loses it, as its second seat is now taken.
            room.Row.Pool = waiting == null ? pool : null;
            room.Seats.Add(seat);
            // Comes last because playing looks up the mover's seat, which must be in the room by
            // then.
            return keeper.Play(tables, room, caller.Id, moves);
        });
    }

    /// <summary>An older service let boards wait here on which nobody can play. They end as if nobody had come.</summary>
    private Room? FirstWaiting(Tables tables, string pool, long playerId, long now)
    {
        // The loop gets on only because TimeOut ends the room it has turned down; one left waiting
        // would be found again and again.
        while (tables.Rooms.Waiting(pool, playerId, now, faceToFace: true) is { } row)
        {
            var room = new Room(row, now);
            // A room without a recipe counts as playable.
            if (room.Parameter(RoomParameter.BoardRecipe) is not { } recipe || RoomParameters.Parse<BoardRecipe>(recipe).IsPlayable)
            {
                return room;
            }

            keeper.Change(tables, room, new Duel(room, keeper.Settings).TimeOut);
        }

        return null;
    }

    private Task<RoomRow?> FindRecording(RequestStartMatchmaking request, Caller caller)
    {
        var (name, settings) = (request.matchmakerTemplateName!, keeper.Settings);
        var moves = Moves.Read(request.matchmakerParameters?.commands, caller.Id);
        var parameters = RoomParameters.Read(request.matchmakerParameters?.clientParameters);
        // The recording's pool prefers Language to Namespace, so the client's own Language is
        // taken out before the search.
        parameters.Remove(RoomParameter.Language);
        parameters.Language(RoomParameter.Namespace);
        // Searched outside the change and without reserving anything, so one recording can serve
        // several players. For a repeated request the result goes unused, and null is allowed: the
        // room then opens without an opponent.
        var recording = database.Read(tables => Recordings.Find(tables, parameters, settings.Rounds, caller.Id));
        return SeatOnce(caller, RoomParameters.Origin(request, [], name), (tables, seat) =>
        {
            Admission.CheckNewRoom(tables, caller.Id);
            // The first name of a comma-separated list wins: "a,b" gives a. Without a list it is
            // the matchmaker's own template.
            var template = parameters.GetValueOrDefault(RoomParameter.RoomTemplateNames)?.Split(',')[0] ?? name;
            var room = Recordings.Open(template, parameters, seat, recording, settings, Utils.GetEpochTimestamp());
            return keeper.Play(tables, room, caller.Id, moves);
        });
    }

    /// <summary>A request that comes again leads to the room that it led to before.</summary>
    private Task<RoomRow?> SeatOnce(Caller caller, string? origin, Func<Tables, Seat, RoomRow> seat) =>
        database.Change<RoomRow?>(tables =>
            keeper.Take(tables, tables.Rooms.From(caller.Id, origin))?.Row
            ?? seat(tables, new Seat { PlayerId = caller.Id, Origin = origin }));

    private Task<RoomRow?> EnterContest(RequestStartMatchmaking request, Caller caller)
    {
        var (name, settings) = (request.matchmakerTemplateName!, keeper.Settings);
        var moves = Moves.Read(request.matchmakerParameters?.commands, caller.Id);
        var contest = calendar.Find(name, settings, RoomParameters.Read(request.matchmakerParameters?.clientParameters));
        return database.Change(tables =>
        {
            // A happening comes once; when an event or a league has ended, the next of its name begins.
            var own = keeper.Take(tables, tables.Rooms.From(caller.Id, contest.Pool));
            // An ended happening still leads back to the player's old room, whereas an ended event
            // or league counts as none, so a new room is sought.
            var isBack = own != null && (contest.GameType == GameType.Happening || !new Contest(own, settings).HasEnded);
            return (isBack ? own : FreeRoom(tables, name, contest, caller)) is { } room
                ? keeper.Change(tables, room, () => new Contest(room, settings).Enter(caller.Id, contest.Pool, moves))
                : null;
        });
    }

    private Room? FreeRoom(Tables tables, string template, ContestPlan contest, Caller caller)
    {
        if (contest.Times == null)
        {
            return null;
        }

        var now = Utils.GetEpochTimestamp();
        Admission.CheckNewRoom(tables, caller.Id);
        // Rooms of a happening are sought as of an earlier time, to match the grace that
        // ContestCalendar gives: with 60 s, one that ended 30 s ago can still be found.
        var late = contest.GameType == GameType.Happening ? (long)keeper.Settings.LateScores.TotalMilliseconds : 0;
        return tables.Rooms.Waiting(contest.Pool, caller.Id, now - late, faceToFace: false) is { } open
            ? keeper.Take(tables, open)
            : Contest.Open(template, contest.GameType, contest.EventId, contest.Size, contest.Times, contest.Pool, now);
    }

    /// <summary>
    /// Finding no room is an ordinary answer with status "failed", not an error. The room is read
    /// in a step of its own, after the change is done.
    /// </summary>
    private MatchmakingResponse Reply(Caller caller, RoomRow? room) => new()
    {
        status = room == null ? "failed" : "done",
        roomId = room?.Id,
        matchId = room?.Id,
        updatedMatches = [],
        updatedRooms = room == null ? [] : [database.Read(tables => new RoomReplies(tables, caller).Whole(room))],
    };
}
