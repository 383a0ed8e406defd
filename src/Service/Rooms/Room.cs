/*
 * Wraps one stored room row for one change at one moment. Loading parses the row's JSON into a
 * mutable state and notes how the seats and the finished flag stood. Rules then alter the state
 * and the row in memory, through Append, Announce and Finish among others. Seal comes last: it
 * writes the state back into the row and tells whether there is anything to store, which the
 * caller must then do.
 */
using MorlenMultiplayer;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>A room at the moment of one change. It knows neither store nor request.</summary>
public sealed class Room
{
    /// <summary>
    /// Holds copies of values, because seats are changed in place. A seat added later isn't among
    /// them and so counts as changed.
    /// </summary>
    private readonly HashSet<(long, Standing, long)> seatsAsStored;
    private readonly bool wasFinished;

    public Room(RoomRow row, long now) : this(row, now, JsonMultiplayerGameState.FromJson(row.State))
    {
    }

    private Room(RoomRow row, long now, IMultiplayerGameState state)
    {
        Row = row;
        Now = now;
        State = new MutableMultiplayerGameState(state);
        wasFinished = row.Finished;
        seatsAsStored = [.. row.Seats.Select(Stored)];
    }

    public RoomRow Row { get; }

    public long Now { get; }

    public MutableMultiplayerGameState State { get; }

    public ICommandInvocationStack History => State.CommandInvocationStack;

    public List<Seat> Seats => Row.Seats;

    public bool IsDuel => Row.GameType is GameType.RoundBased or GameType.Recorded;

    /// <summary>
    /// True only during the change that ends the room, so what follows from the end, such as
    /// settling ratings, happens once.
    /// </summary>
    public bool HasJustFinished => Row.Finished && !wasFinished;

    /// <summary>
    /// Compared with the loading each time it is read. Seal doesn't reset it, so it can still be
    /// used afterwards to pick the seats to write.
    /// </summary>
    public IEnumerable<Seat> ChangedSeats => Seats.Where(seat => !seatsAsStored.Contains(Stored(seat)));

    public static Room Open(
        string template, string gameType, Dictionary<string, string> ours, Dictionary<string, string> theirs, long now)
    {
        var row = new RoomRow
        {
            Id = Guid.NewGuid().ToString("N"),
            Template = template,
            GameType = gameType,
            Created = now,
            Seed = theirs.GetValueOrDefault(RoomParameter.Seed),
        };
        // The blank state is handed in because a new row has no text to parse yet; Seal fills it
        // in.
        var room = new Room(row, now, Blank());
        room.State.GameMetadata = new CommonGameMetadata
        {
            InitializationUtcTimeInMilliseconds = now,
            ServerParameters = new DictionaryParameters(ours),
            ClientParameters = new DictionaryParameters(theirs),
        };
        return room;
    }

    public static IMultiplayerGameState Blank() => JsonMultiplayerGameState.FromJson("{}");

    public long In(TimeSpan span) => Now + (long)span.TotalMilliseconds;

    public string? Parameter(string key) => State.GameMetadata.ClientParameters.Get(key);

    /// <summary>To everybody else the room doesn't exist.</summary>
    public Seat SeatOf(long playerId) =>
        Seats.Find(seat => seat.PlayerId == playerId && seat.Standing != Standing.Recorded) ?? throw Refused.NotFound("room");

    /// <summary>No two commands have the same time: clients skip all that are not later than the newest they hold.</summary>
    public void Append(ICommandInvocation move)
    {
        // With the newest command at 1000 and the clock also at 1000 or behind, the next gets
        // 1001; with the clock at 1500 it gets 1500.
        Row.LatestCommand = Math.Max(Now, Row.LatestCommand + 1);
        State.MutableCommandInvocationStack.AddCommandInvocation(new CommonCommandInvocation
        {
            UtcTimeInMilliSeconds = Row.LatestCommand,
            Command = move.Command,
            GenericPayload = move.GenericPayload,
            Payload = move.Payload,
            InvokerUserId = move.InvokerUserId,
        });
    }

    /// <summary>Writes down what the service itself has done.</summary>
    public void Announce(string command, object? payload = null) => Append(new CommonCommandInvocation
    {
        Command = command,
        GenericPayload = payload == null ? new DictionaryGenericPayload() : DictionaryGenericPayload.Of(payload),
        InvokerUserId = CommonCommandInvocation.NoPlayer,
    });

    public void KeepStateOf(ICommandInvocation move) => State.MutableParticipantStates
        .GetMutableParticipantState(move.InvokerUserId).MutableState.SetByteArray(move.Payload.GetByteArray());

    /// <summary>Takes the room out of a player's list, at the latest after that time.</summary>
    public void Unlist(Seat seat, TimeSpan after = default) => seat.ListedUntil = Math.Min(seat.ListedUntil, In(after));

    /// <summary>
    /// From here on Due means when the room may be forgotten: RoomKeeper.Take removes a finished
    /// room whose Due has passed.
    /// </summary>
    public void Finish(TimeSpan kept)
    {
        (Row.Finished, Row.Updated, Row.Pool, Row.Due) = (true, Now, null, In(kept));
        // Unlist only ever brings the time forward, so a player who left the list earlier doesn't
        // get the room back.
        Seats.ForEach(seat => Unlist(seat, kept));
    }

    /// <summary>Brings the row up to date; false when nothing has changed.</summary>
    public bool Seal()
    {
        var state = new JsonMultiplayerGameState(State).ToJson();
        // The text shows neither the end of the room nor changes to seats, so these are asked for
        // separately.
        if (state == Row.State && !HasJustFinished && !ChangedSeats.Any())
        {
            return false;
        }

        Row.State = state;
        // Rises even for two changes in one millisecond, 5000 and then 5001, because the stamp by
        // which clients recognise a room is made from it.
        Row.Changed = Math.Max(Now, Row.Changed + 1);
        // A finished room keeps the time that Finish gave it, whatever changes later.
        Row.Updated = Row.Finished ? Row.Updated : Now;
        return true;
    }

    /// <summary>
    /// Only these three values make a seat count as changed; a new Origin alone doesn't.
    /// </summary>
    private static (long, Standing, long) Stored(Seat seat) => (seat.PlayerId, seat.Standing, seat.ListedUntil);
}
