/*
 * Sends the player's room actions to the service and keeps CurrentRefreshResult, the picture of
 * all rooms that the game shows. Actions on an existing room go through Operate, which predicts
 * the outcome, sends the request and forgets the prediction once an answer arrives. CreateRoom and
 * StartMatchmaking change the picture only when their reply comes. Refresh rebuilds it from the
 * service's answer, completed by the stored rooms, and then replays the predictions still
 * unanswered. Requests run through RoomRequests, which tells the commands first, then applies the
 * reply, then calls the caller back.
 */
using Base;
using MorlenConnector;
using MorlenMultiplayer.Matchmaking;

namespace MorlenMultiplayer;

/// <summary>
/// The one gateway to the service's rooms. What the player does shows in <see cref="CurrentRefreshResult"/> at once;
/// the next refresh puts the service's word in its place.
/// </summary>
public sealed class MultiplayerMethods
{
    public const string FinishedGame = "finished";

    private readonly AsyncPredictionHandler predictionHandler = new();
    /// <summary>
    /// Predictions whose requests have no answer yet, in the order they were made. Operate adds and
    /// removes them, and each refresh replays them in that order, since a later move may build on
    /// an earlier one.
    /// </summary>
    private readonly List<Func<RefreshResult, RefreshResult>> unansweredPredictions = [];
    private readonly RoomRequests requests;
    private readonly RoomCache stored;
    /// <summary>
    /// Callers for the next refresh to be sent, not for the one under way. A null entry is a caller
    /// without a callback, and still causes a refresh.
    /// </summary>
    private List<Action<MorlenResult<RefreshResult>>?> waitingForRefresh = [];
    /// <summary>
    /// True from the sending of a refresh until Tell runs, so that no two are under way together.
    /// </summary>
    private bool isRefreshing;

    /// <summary>
    /// The RoomCache must exist before the cached answer is read, because its constructor registers
    /// the serializer that puts the rooms back. The first picture thus comes from the device,
    /// before any refresh.
    /// </summary>
    public MultiplayerMethods(QueueExecutor queueExecutor, MorlenCache morlenCache)
    {
        QueueExecutor = queueExecutor;
        MorlenCache = morlenCache;
        requests = new RoomRequests(queueExecutor);
        stored = new RoomCache(morlenCache);
        CurrentRefreshResult = new RefreshResult(GetCachedRefreshResponse());
    }

    /// <summary>Raised after every successful refresh.</summary>
    public static event Action<RefreshResult>? OnNewRefreshResult
    {
        // The listeners belong to the current world and not to an instance, so one can subscribe
        // before a client exists.
        add => World.Current.Get<RefreshListeners>().All += value;
        remove => World.Current.Get<RefreshListeners>().All -= value;
    }

    public RefreshResult CurrentRefreshResult { get; set; }

    public QueueExecutor QueueExecutor { get; }

    public MorlenCache MorlenCache { get; }

    public long GetSelfUserId() => QueueExecutor.UserId;

    /// <summary>
    /// A user id of 0 means that no player is known yet; requests still go out then, but without a
    /// prediction.
    /// </summary>
    public bool CanDoPredictions() => GetSelfUserId() != 0;

    public MultiplayerRefreshResponse GetCachedRefreshResponse() => stored.Answer;

    /// <summary>
    /// Nothing is predicted, as the room has no id before the reply. A missing template name throws
    /// here, before anything is sent.
    /// </summary>
    public void CreateRoom(CreateRoomParameter parameter, Action<MorlenResult<IRoom>>? callback = null)
    {
        var request = new RequestMultiplayerCreateRoom
        {
            roomTemplateName = parameter.RoomTemplateName?.Identifier ?? throw new ArgumentException("roomType is null"),
            invitees = parameter.Invitees.ToUserIds(),
            initEngineParameters = new() { clientParameters = parameter.GameInitParameter?.ClientParameters.ToKeyValues() },
            commands = parameter.InvokedCommands.ToEngineCommands(),
        };
        requests.Send(request, Add, callback, error => HandleResponseForCommands(parameter.InvokedCommands, error));

        IRoom Add(MultiplayerRoomResponse reply)
        {
            var room = RoomOf(reply);
            // The initializer adds the room to the copied list; it doesn't replace the list.
            var next = new RefreshResult(CurrentRefreshResult) { Rooms = { room } };

            // The invitee may have asked first, and this is the answer.
            next.ReceivedInvites.RemoveAll(invite => invite.Room.Id == room.Id);
            // Only an invitee who is a RoomParticipant can be shown as a sent invite. The others
            // are invited all the same, but are not added to the picture here.
            var known = (parameter.Invitees ?? []).OfType<RoomParticipant>();
            next.SentInvites.AddRange(known.Select(invitee => new SentInvite(room, invitee)));
            CurrentRefreshResult = next;
            // The caller gets a wrapper of its own, apart from the one in the picture.
            return RoomOf(reply);
        }
    }

    public void InviteToRoom(InviteToRoomParameter parameter, Action<MorlenResult<IRoom>>? callback = null) => Operate(
        parameter,
        rooms => predictionHandler.InviteToRoom(rooms, GetSelfUserId(), parameter),
        new RequestMultiplayerInviteToRoom
        {
            roomId = parameter.RoomId,
            invitees = parameter.Invitees.ToUserIds(),
            commands = parameter.InvokedCommands.ToEngineCommands(),
        },
        RoomOf,
        callback);

    public void DeclineInviteToRoom(DeclineInviteToRoomParameter parameter, Action<MorlenResult<IRoom>>? callback = null) => Operate(
        parameter,
        rooms => predictionHandler.DeclineInviteToRoom(rooms, parameter),
        new RequestMultiplayerDeclineRoomInvite
        {
            roomId = parameter.RoomId,
            inviterUserId = parameter.Inviter,
            commands = parameter.InvokedCommands.ToEngineCommands(),
        },
        RoomOf,
        callback);

    public void JoinRoom(JoinRoomParameter parameter, Action<MorlenResult<IRoom>>? callback = null) => Operate(
        parameter,
        rooms => predictionHandler.JoinRoom(rooms, GetSelfUserId(), parameter),
        new RequestMultiplayerJoinRoom { roomId = parameter.RoomId, commands = parameter.InvokedCommands.ToEngineCommands() },
        RoomOf,
        callback);

    public void LeaveRoom(LeaveRoomParameter parameter, Action<MorlenResult<IRoom>>? callback = null) => Operate(
        parameter,
        rooms => predictionHandler.LeaveRoom(rooms, parameter),
        new RequestMultiplayerLeaveRoom { roomId = parameter.RoomId, commands = parameter.InvokedCommands.ToEngineCommands() },
        RoomOf,
        callback);

    /// <summary>
    /// The request tells which copy of the room is held, and Keep completes the reply from the held
    /// copy. The reply goes to the store and the caller, while the picture keeps the prediction
    /// until a refresh.
    /// </summary>
    public void InvokeEngineCommands(InvokeEngineCommandsParameter parameter, Action<MorlenResult<IRoom>>? callback = null) => Operate(
        parameter,
        rooms => predictionHandler.InvokeEngineCommands(rooms, GetSelfUserId(), parameter),
        new RequestMultiplayerInvokeEngineCommands
        {
            roomId = parameter.RoomId,
            commands = parameter.InvokedCommands.ToEngineCommands(),
            roomCacheEntry = stored.EntryOf(parameter.RoomId),
        },
        reply =>
        {
            // RoomOf comes first because it throws when the reply holds no room; only after it is
            // reply.room known to be set.
            var room = RoomOf(reply);
            stored.Keep(reply.room!);
            return room;
        },
        callback);

    public void StartMatchmaking(StartMatchmakingParameters parameters, Action<MorlenResult<MatchmakingResult>>? callback = null)
    {
        var request = new RequestStartMatchmaking
        {
            matchmakerTemplateName = parameters.MatchmakerTemplateName.Identifier,
            matchmakerParameters = parameters.MatchmakerParameters.ToWire(),
        };
        requests.Send(request, Add, callback);

        MatchmakingResult Add(MatchmakingResponse reply)
        {
            var updated = new MatchmakingResult(reply).UpdatedRooms;
            var next = new RefreshResult(CurrentRefreshResult);
            // Updated rooms replace older copies and move to the end: with A and B shown, an
            // answer with A and C gives B, A, C.
            next.Rooms.RemoveAll(room => updated.Exists(newer => newer.Id == room.Id));
            next.Rooms.AddRange(updated);
            CurrentRefreshResult = next;
            return new MatchmakingResult(reply);
        }
    }

    /// <summary>
    /// Only reports: the rooms in the answer are not put into the picture.
    /// </summary>
    public void PeekMatchmaking(StartMatchmakingParameters parameters, Action<MorlenResult<MatchmakingResult>>? callback = null) =>
        requests.Send(
            new RequestPeekMatchmaking
            {
                matchmakerTemplateName = parameters.MatchmakerTemplateName.Identifier,
                matchmakerParameters = parameters.MatchmakerParameters.ToWire(),
            },
            reply => new MatchmakingResult(reply),
            callback);

    /// <summary>One at a time: all who ask meanwhile share the next one, as this one may have left too early for them.</summary>
    public void Refresh(Action<MorlenResult<RefreshResult>>? callback = null)
    {
        // The same callback asked for twice is called once per refresh.
        if (!waitingForRefresh.Contains(callback))
        {
            waitingForRefresh.Add(callback);
        }

        SendRefresh();
    }

    /// <summary>
    /// Changes the current picture in place and looks only at its own rooms, not at those of the
    /// invites. An unknown room is added at the end.
    /// </summary>
    public void ReplaceRoomInCurrentRefresh(IRoom room)
    {
        var rooms = CurrentRefreshResult.Rooms;
        var place = rooms.FindIndex(other => other.Id == room.Id);
        if (place < 0)
        {
            rooms.Add(room);
        }
        else
        {
            rooms[place] = room;
        }
    }

    /// <summary>
    /// The picture is emptied before GiveUp, because GiveUp runs the callbacks of open requests
    /// with an error, and these should no longer find the old player's rooms.
    /// </summary>
    public void OnLogout()
    {
        MultiplayerGameStateUtils.ClearCache();
        foreach (var room in CurrentRefreshResult.AllRooms.OfType<RoomFromMorlenConnector>())
        {
            room.Dispose();
        }

        CurrentRefreshResult = new RefreshResult();
        requests.GiveUp("logged out");
    }

    /// <summary>The copy in the picture's own list of rooms, predictions included.</summary>
    internal IRoom? FindRoom(string? roomId) => CurrentRefreshResult.Rooms.Find(room => room.Id == roomId);

    /// <summary>
    /// RoomRequests catches this exception while it applies the reply, and hands it to the caller
    /// as an error.
    /// </summary>
    private static IRoom RoomOf(MultiplayerRoomResponse reply) =>
        new RoomFromMorlenConnector(reply.room ?? throw new InvalidDataException("The answer holds no room."));

    /// <summary>
    /// Runs for replies and errors alike. The fields are set before InvokeCallback so that the
    /// callback can read them, and commands without a response object are skipped. Without an error
    /// only Received is set, which says that an answer came and not that the service accepted the
    /// command.
    /// </summary>
    private static void HandleResponseForCommands(List<AsyncInvokedCommand>? commands, Error? error)
    {
        var responses = (commands ?? []).Select(command => command.AsyncEngineCommandResponse);
        foreach (var response in responses.OfType<AsyncEngineCommandResponse>())
        {
            if (error != null)
            {
                response.Rejected = true;
                response.RejectedReason = "connector error: " + error.Message;
            }

            response.Received = true;
            response.InvokeCallback();
        }
    }

    private void Operate(
        RoomOperation operation,
        Func<RefreshResult, RefreshResult> prediction,
        Request<MultiplayerRoomResponse> request,
        Func<MultiplayerRoomResponse, IRoom> take,
        Action<MorlenResult<IRoom>>? callback)
    {
        // Predicting before sending lets the player see the move at once.
        if (CanDoPredictions())
        {
            unansweredPredictions.Add(prediction);
            Predict(prediction);
        }

        requests.Send(request, take, callback, error =>
        {
            // Removed on success and on error. The picture itself is not rolled back, so the
            // effect of a failed move stays until a refresh rebuilds it.
            unansweredPredictions.Remove(prediction);
            HandleResponseForCommands(operation.InvokedCommands, error);
        });
    }

    /// <summary>
    /// A prediction that throws leaves the picture as it was. The request still goes out, and in a
    /// replay the remaining predictions still run.
    /// </summary>
    private void Predict(Func<RefreshResult, RefreshResult> prediction)
    {
        try
        {
            CurrentRefreshResult = prediction(CurrentRefreshResult);
        }
        catch (Exception error)
        {
            Log.Exception("could not do prediction, error", error);
        }
    }

    private void SendRefresh()
    {
        if (isRefreshing || waitingForRefresh.Count == 0)
        {
            return;
        }

        // This refresh takes the whole list of callers with it, and whoever asks from now on lands
        // in a new list.
        var callbacks = waitingForRefresh;
        (waitingForRefresh, isRefreshing) = ([], true);
        // Taken when the request leaves and used again when the reply comes, so that only rooms
        // the service was told about can be dropped as gone.
        var held = stored.Entries();
        requests.Send(new RequestMultiplayerRefresh { roomCacheEntries = held }, Take, Tell);

        RefreshResult Take(MultiplayerRefreshResponse reply)
        {
            CurrentRefreshResult = new RefreshResult(stored.Take(reply, held));

            // Moves that wait behind this refresh are not in its answer, and must not seem undone.
            unansweredPredictions.ForEach(Predict);
            return CurrentRefreshResult;
        }

        // The next refresh is started before the callbacks run. If A asks, and B and C ask while
        // that request is under way, its reply first sends one more for B and C together, and then
        // A is told.
        void Tell(MorlenResult<RefreshResult> result)
        {
            isRefreshing = false;
            SendRefresh();
            callbacks.ForEach(callback => callback.Raise("Refresh", result.Select(rooms => rooms)));
            // Listeners hear after the callbacks, and nothing when the refresh failed.
            if (!result.HasError())
            {
                World.Current.Get<RefreshListeners>().All.Raise(nameof(OnNewRefreshResult), result.Result);
            }
        }
    }

    private sealed class RefreshListeners
    {
        public Action<RefreshResult>? All { get; set; }
    }
}
