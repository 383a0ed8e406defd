/*
 * Starts duels through the service and lists those that the client knows. A push, the timer or a
 * call of Refresh makes the handler notify, which asks multiplayerMethods for a refresh; the
 * answer ends in Refreshed, which raises OnRefresh. The lists read the current refresh result when
 * they are asked, let Duels drop foreign and unreadable rooms, and wrap the rest through the
 * subclass's factory. The starting methods send one request each and give the callback either a
 * wrapped room or an error.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Base;
using MorlenConnector;
using MorlenMultiplayer.Matchmaking;

namespace MorlenMultiplayer.RoundBased;

/// <summary>Starts duels, lists them and keeps them fresh. It holds no rooms: every question makes new objects.</summary>
public abstract class RoundBasedBackend<TPlayerState, TRoundPayload, TRoundObject>
    where TPlayerState : notnull
    where TRoundPayload : IRoundBasedRound
    where TRoundObject : RoundBasedRoom<TPlayerState, TRoundPayload, TRoundObject>
{
    private const string NoRoom = "didn't get a recorded room from server, this should never happen!";

    private readonly MultiplayerMethods multiplayerMethods;
    private readonly ObservableHandler refreshObservableHandler;
    /// <summary>
    /// Remembers for each room object whether it could be read, so that a bad one is parsed and
    /// logged once and not at every listing. Keys are compared by reference and held weakly: a new
    /// object for the same room is tested again, and old verdicts go with their rooms. The box is
    /// needed because the table takes only reference types as values.
    /// </summary>
    private readonly ConditionalWeakTable<IRoom, StrongBox<bool>> readable = [];

    /// <param name="autoRefreshInSec">Without it, only pushes and calls bring a refresh.</param>
    protected RoundBasedBackend(MultiplayerMethods multiplayerMethods, ClientPushHandler clientPushHandler, float? autoRefreshInSec)
    {
        // These are the two game types that IsRoundBased lets through. Another type of duel would
        // have to be added in both places.
        PredictionMultiplayerEngine.RegisterEngine<RoundBasedPredictionMultiplayerEngine>(GameType.RoundBased);
        PredictionMultiplayerEngine.RegisterEngine<RoundBasedRecordedPredictionMultiplayerEngine>(GameType.Recorded);
        this.multiplayerMethods = multiplayerMethods;
        refreshObservableHandler = new ObservableHandler(clientPushHandler, new ObservablePath("multiplayer"), autoRefreshInSec);
        refreshObservableHandler.NotfiyListeners += _ => multiplayerMethods.Refresh(Refreshed);
        // Has to come after the subscription above, or this first notification would find no
        // listener and the lists would wait for the next one.
        Refresh();
    }

    /// <summary>Raised after every answered refresh, also a failed one.</summary>
    public event Action? OnRefresh;

    /// <summary>The service has listed the rooms in this run, so one that is missing is really gone.</summary>
    public bool HasRefreshed { get; private set; }

    /// <summary>
    /// Asked for at each use and not kept, so the lists follow whatever multiplayerMethods holds at
    /// that moment.
    /// </summary>
    private RefreshResult Picture => multiplayerMethods.CurrentRefreshResult;

    /// <summary>
    /// Lazy, like the three sequences below: each enumeration reads the picture again and makes new
    /// objects. The public methods therefore hand out finished lists.
    /// </summary>
    private IEnumerable<TRoundObject> Sent => Duels(Picture.SentInvites.Select(invite => invite.Room));

    private IEnumerable<TRoundObject> Received => Duels(Picture.ReceivedInvites.Select(invite => invite.Room));

    /// <summary>
    /// Leaves out the rooms whose id is among the sent invites. Without this, GetAllCurrentRooms
    /// would show a room twice when it stands in both places.
    /// </summary>
    private IEnumerable<TRoundObject> Uninvited =>
        Duels(Picture.Rooms.Where(room => !Picture.SentInvites.Exists(invite => invite.Room.Id == room.Id)));

    /// <summary>
    /// Declined covers more than a refusal: GetStatus also gives it for a random match that ended
    /// with a single participant. GetAllUnjoinedRooms picks those up.
    /// </summary>
    private IEnumerable<TRoundObject> Others => Uninvited.Where(duel => duel.GetStatus() != RoundStatus.Declined);

    public List<TRoundObject> GetAllSentInvites() => [.. Sent];

    public List<TRoundObject> GetAllReceivedInvites() => [.. Received];

    /// <summary>The player's own challenges, refused ones too, then all other duels but the refused.</summary>
    public List<TRoundObject> GetAllCurrentRooms() => [.. Sent, .. Others];

    /// <summary>Those that waited for anybody until their time ran out, and nobody came.</summary>
    public List<TRoundObject> GetAllUnjoinedRooms() =>
        [.. Uninvited.Where(duel => duel.GetStatus() == RoundStatus.Declined && !duel.HasOpponent())];

    /// <summary>
    /// The first match wins, in the order sent, received, others. Null doesn't prove that the room
    /// is gone: declined rooms outside the invites and unreadable ones aren't found either.
    /// </summary>
    public TRoundObject? GetRoom(string? roomId) => Sent.Concat(Received).Concat(Others).FirstOrDefault(duel => duel.Id == roomId);

    /// <summary>
    /// The maker's own join and the invitations travel with the creation, so no second request has
    /// to follow it. Null parameters count as none, and a null callback just drops the answer.
    /// </summary>
    public void CreateNewRoomAndInviteFriend(
        RoomTemplateName template,
        TPlayerState ownState,
        List<IParticipant> invitees,
        Dictionary<string, string>? clientParameters,
        Action<MorlenResult<TRoundObject>>? callback) =>
        multiplayerMethods.CreateRoom(
            new CreateRoomParameter
            {
                RoomTemplateName = template,
                Invitees = invitees,
                GameInitParameter = new() { ClientParameters = new(clientParameters ?? []) },
                InvokedCommands = AsyncInvokedCommand.ListOf(
                    RoundBasedCommands.CreateJoinCommand(ownState), RoundBasedCommands.CreateInviteCommand(invitees.ToUserIds()!)),
            },
            answer => callback?.Invoke(answer.Select(CreateRoundBasedRoom)));

    /// <summary>
    /// For callers without parameters of their own: uses the ordinary matchmaker and an empty
    /// dictionary.
    /// </summary>
    public void FindRoundBasedRecording(
        IEnumerable<RoomTemplateName> templates,
        string namespaceForRecording,
        RecordingQualityPayload desiredQuality,
        Action<MorlenResult<TRoundObject>>? callback) =>
        FindRoundBasedRecording(templates, namespaceForRecording, desiredQuality, BucketedMatchmaker, [], callback);

    public void FindRoundBasedRecording(
        IEnumerable<RoomTemplateName> templates,
        string namespaceForRecording,
        RecordingQualityPayload desiredQuality,
        MatchmakerTemplateName matchmaker,
        Dictionary<string, string> clientParameters,
        Action<MorlenResult<TRoundObject>>? callback)
    {
        // Copies the caller's dictionary, which stays as it was, and then writes three keys over
        // the copy, so a caller's entry under one of them loses. Templates "a" and "b" are sent as
        // "a,b".
        var parameters = new Dictionary<string, string>(clientParameters)
        {
            [RoomParameter.Namespace] = namespaceForRecording,
            [RoomParameter.RoomTemplateNames] = string.Join(',', templates.Select(template => template.Identifier)),
            [RoomParameter.Quality] = JsonSerializer.Serialize(desiredQuality),
        };
        // No join command goes along, unlike in the matchmaking for two. The room is the first of
        // the updated ones; when there is none, Found turns the null into an error.
        multiplayerMethods.StartMatchmaking(
            StartMatchmakingParameters.Of(matchmaker.Identifier, parameters),
            answer => callback?.Invoke(
                answer.HasError() ? Failed("request for recording failed", answer.GetError<Error>()) : Found(answer.Result.UpdatedRooms.FirstOrDefault())));
    }

    public void StartSimpleTwoPlayerMatchmaking(
        MatchmakerTemplateName matchmaker,
        string poolId,
        TPlayerState ownState,
        Dictionary<string, string>? clientParameters,
        Action<MorlenResult<TRoundObject>>? callback)
    {
        // The pool id goes into the caller's own dictionary, replacing an entry under that key. A
        // new dictionary is made only for null.
        clientParameters ??= [];
        clientParameters[RoomParameter.PoolId] = poolId;
        // The player's state is sent as a join command together with the search, so the caller
        // doesn't have to join the room that comes back.
        multiplayerMethods.StartMatchmaking(
            StartMatchmakingParameters.Of(matchmaker.Identifier, clientParameters, RoundBasedCommands.CreateJoinCommand(ownState)),
            answer => callback?.Invoke(
                answer.HasError() ? Failed("request for matchmaking failed", answer.GetError<Error>()) : Found(answer.Result.Room)));
    }

    /// <summary>Also while paused.</summary>
    public void Refresh() => refreshObservableHandler.Notify();

    /// <summary>Stops the timer; pushes still count.</summary>
    public void PauseAutomaticRefresh() => refreshObservableHandler.Pause();

    public void UnpauseAutomaticRefresh() => refreshObservableHandler.Unpause();

    /// <summary>Called every frame.</summary>
    public void Update() => refreshObservableHandler.Update();

    protected static MatchmakerTemplateName BucketedMatchmaker => new("bucketed_quality_matchmaker");

    /// <summary>
    /// CanRead also calls this, for rooms that may then be left out, so an override should do no
    /// more than build the object.
    /// </summary>
    protected abstract TRoundObject CreateRoundBasedRoom(MultiplayerMethods client, IRoom room);

    private static bool IsRoundBased(IRoom room) => room.GameType is GameType.RoundBased or GameType.Recorded;

    private static MorlenResult<TRoundObject> Failed(string why, Error? cause = null) =>
        MorlenResult<TRoundObject>.CreateWithError(new Error(why) { Cause = cause });

    /// <summary>
    /// An answer without a room becomes an error here, so a callback that sees a result can count
    /// on a room in it.
    /// </summary>
    private MorlenResult<TRoundObject> Found(IRoom? room) =>
        room == null ? Failed(NoRoom) : MorlenResult<TRoundObject>.CreateWithResult(CreateRoundBasedRoom(room));

    private TRoundObject CreateRoundBasedRoom(IRoom room) => CreateRoundBasedRoom(multiplayerMethods, room);

    /// <summary>
    /// HasRefreshed only ever turns from false to true; a later failure doesn't take it back. It is
    /// set before the event, so listeners already see the new value.
    /// </summary>
    private void Refreshed(MorlenResult<RefreshResult> answer)
    {
        HasRefreshed |= !answer.HasError();
        OnRefresh.Raise(nameof(OnRefresh));
    }

    /// <summary>
    /// The type is tested first, so rooms of other games are never parsed as duels. Passing this as
    /// an argument lets the lambda stay static and capture nothing.
    /// </summary>
    private IEnumerable<TRoundObject> Duels(IEnumerable<IRoom> rooms) => rooms
        .Where(room => IsRoundBased(room) && readable.GetOrAdd(room, static (room, self) => new(self.CanRead(room)), this).Value)
        .Select(CreateRoundBasedRoom);

    /// <summary>What the other player's game wrote must not break this player's lists.</summary>
    private bool CanRead(IRoom room)
    {
        // Reads everything once on an object that is then thrown away. Just the three kinds of
        // exception named below count as unreadable data; others go up to whoever asked for the
        // list.
        try
        {
            CreateRoundBasedRoom(room).ReadThrough();
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            Log.Warning($"Room {room.Id} can't be read and is left out: {error.Message}");
            return false;
        }
    }
}
