/*
 * Tests the multiplayer client against a scripted service, so that each test decides what is
 * answered and when. The constructor sets up a logged-in player and answers the first refresh with
 * one duel called "r", in which it is that player's turn. From then on a test makes a call, hands
 * a reply to Answer, and looks at the rooms, the cache or the callback. Replies are built with
 * Lists, Room and Duel. Only one request may be open when Answer is called.
 */
using Backend;
using Connector.Tests;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Multiplayer.Tests;

/// <summary>The client at a service that answers what ours never would, or at the worst moment.</summary>
public sealed class RoomClientTests : ConnectorTest
{
    private const long Me = 1;
    private const long Other = 2;

    private readonly ScriptedService service = new();
    private readonly QueueExecutor executor;
    private readonly MultiplayerMethods client;
    private readonly QvBackend duels;

    public RoomClientTests()
    {
        executor = new QueueExecutor("http://service/api/", "key", null, service, ScriptedService.Secrets) { UserId = Me, Version = "1" };
        // Logged in by hand, so that no login request gets in the way of the first Answer.
        executor.Login.MoveTo(LoginState.LoggedIn, "s");
        client = new MultiplayerMethods(executor, new MorlenCache(new MemoryPersistence()));
        duels = new QvBackend(client, new ClientPushHandler(), 30, () => "TileBack_Classic");
        // No refresh is asked for here: setting up the client has already queued the one answered.
        // In the duel round 2 is open, Me has played rounds 0 and 1, and Other has played round 2
        // as well.
        Answer(Lists(Duel(round: 2, mine: 2, theirs: 3)));
    }

    [Fact]
    public void ARoundShowsAtOnceAndLeavesTheSharedStateAlone()
    {
        var room = duels.GetRoom("r")!;
        // Other's word for round 2 is already there, so this one completes it and the next round,
        // 3, opens without any answer from the service.
        room.PlayRound(Duellist.Word("CAT", 2, 5));
        Assert.Equal((3, 3, RoundStatus.NextRoundPlayable), (room.GetCurrentRoundIndex(), room.GetMyRounds().Count, room.GetStatus()));

        // A second room built from the cached response still shows round 2 with two words, so the
        // prediction lives in a layer of its own and not in the shared state.
        var unchanged = new QvRoom(client, new RoomFromMorlenConnector(client.GetCachedRefreshResponse().rooms![0]));
        Assert.Equal((2, 2), (unchanged.GetCurrentRoundIndex(), unchanged.GetMyRounds().Count));
        Assert.NotEqual(room, unchanged);
    }

    [Fact]
    public void ARefreshThatLeftEarlierDoesNotUndoARoundButOneAfterItsRefusalDoes()
    {
        // Order matters: the refresh is asked for before the round is played, so its answer can't
        // know about the round yet.
        duels.Refresh();
        var response = new AsyncEngineCommandResponse();
        var submit = RoundBasedCommands.CreateSubmitRoundCommand(2, 5, Duellist.Word("CAT", 2, 5));
        // Sent below the level of QvRoom to keep hold of the response object, which tells whether
        // the command was refused.
        client.InvokeEngineCommands(new() { RoomId = "r", InvokedCommands = [new(submit, response)] });
        Answer(Lists(Duel(round: 2, mine: 2, theirs: 3)));
        Assert.Equal(3, duels.GetRoom("r")!.GetMyRounds().Count);

        // This answers the command itself. The refusal is noted, but the round stays visible until
        // a later refresh brings the service's view.
        Answer(new ServerError.ServerErrorResponse { message = "no" }, 500);
        Assert.True(response is { Received: true, Rejected: true });
        Assert.Equal(3, duels.GetRoom("r")!.GetMyRounds().Count);
        Refresh(Lists(Duel(round: 2, mine: 2, theirs: 3)));
        Assert.Equal(2, duels.GetRoom("r")!.GetMyRounds().Count);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void WhatTheServiceLeavesOutIsPutBack(bool otherHasLeft, int current)
    {
        // An empty list first drops the duel from the constructor, so the next state isn't merged
        // with it.
        Refresh(Lists());
        // The full state: round 3, one byte, and the 20 latest of 57 moves, with times from 981 to
        // 1000.
        Refresh(Lists(Room("""{"dictionaryState":{"currentRoundIndex":3},"byteState":"AQ==",""" + History(57, Enumerable.Range(981, 20)), 1000)));
        // The news has neither dictionary nor bytes, and two of its three moves are known already.
        // Merged, that makes 20 + 1 = 21 moves at hand and a total of 58.
        var news = Room("{" + History(58, [990, 1000, 1001]), 1001);
        (news.participants, news.participantHistory) = (null, otherHasLeft ? [new() { userId = Other }] : null);
        Refresh(Lists(news));

        var room = client.CurrentRefreshResult.Rooms.Single();
        var state = room.GameState!;
        Assert.Equal((21, 58), (state.CommandInvocationStack.AvailableInvocations, state.CommandInvocationStack.TotalInvocations));
        Assert.Equal((current, 2), (room.Participants.Count, room.AllParticipants.Count));
        Assert.Equal((3L, 1), ((long)state.GenericState.GetPayloadDictionary()["currentRoundIndex"]!, (int)state.State.GetByteArray()[0]));

        // Ends with the brace that closes the whole document, which is why both callers begin with
        // an opening one.
        static string History(int total, IEnumerable<int> times) =>
            $$"""
            "commandInvocationStack":{"totalInvocations":{{total}},"invocations":[{{string.Join(',', times.Select(time => $$"""{"utcTimeInMilliSeconds":{{time}}}"""))}}]} }
            """;
    }

    [Fact]
    public void StillGoodKeepsEveryRoomAndAMissingRoomIsForgotten()
    {
        // Must be read now, because the room is gone from the cached response by the time the last
        // check needs the key.
        var md5 = client.GetCachedRefreshResponse().rooms![0].gameState!.md5Hex;
        Refresh(new MultiplayerRefreshResponse { status = CachedResponse.StillGood });
        Assert.Single(duels.GetAllCurrentRooms());
        Assert.NotNull(MultiplayerGameStateUtils.GetCachedGameState(md5));

        // Unlike StillGood, a list without the room means it is over: both the room's cache entry
        // and the game state stored under its hash are dropped.
        Refresh(Lists());
        Assert.Null(client.MorlenCache.GetCacheEntry<MultiplayerRoom>("r"));
        Assert.Null(MultiplayerGameStateUtils.GetCachedGameState(md5));
    }

    [Fact]
    public void ARoomThatCannotBeReadIsLeftOutOfTheLists()
    {
        // The damaged room comes first, to show that failing on it doesn't stop the reading of the
        // next one.
        Refresh(Lists(Duel(round: 0, mine: 0, theirs: 1, theirRound: "no round", id: "bad"), Duel(round: 2, mine: 2, theirs: 3)));
        Assert.Equal("r", Assert.Single(duels.GetAllCurrentRooms()).Id);
    }

    [Fact]
    public void EveryCallerGetsAnAnswer()
    {
        List<string?> errors = [];
        // Two equal searches made before any frame share one request. Its single answer reaches
        // both callers, and no second request is left open.
        duels.FindRecordedGame("en", 300, result => errors.Add(result.Error));
        duels.FindRecordedGame("en", 300, result => errors.Add(result.Error));
        var asked = Answer(new MatchmakingResponse { updatedRooms = [Duel(0, 0, 5, id: "found")] });
        Assert.Equal([null, null], errors);
        Assert.Contains("""{"desiredQuality":300,"maxQualityDeviation":50}""", asked["matchmakerParameters"]!["clientParameters"]!.AsArray().Select(pair => (string?)pair!["value"]));
        Assert.Empty(service.Open);

        duels.GetRoom("r")!.Resign(result => errors.Add(result.Error));
        // The call succeeds, but the room's document is not JSON. The caller must hear of that as
        // an error and not wait forever.
        Answer(new MultiplayerRoomResponse { room = Room("no document", 5) });
        Assert.StartsWith("could not use the answer", errors[2]);

        duels.FindRecordedGame("en", 300, result => errors.Add(result.Error));
        // The logout comes between the search and its answer. The caller is still told of the
        // failure, while the late room must not enter the lists, which are back to their default.
        client.OnLogout();
        Answer(new MatchmakingResponse { updatedRooms = [Duel(0, 0, 5, id: "too late")] });
        Assert.Equal("request for recording failed", errors[3]);
        Assert.True(client.CurrentRefreshResult is { Default: true, Rooms: [] });
    }

    [Fact]
    public void WhoeverSearchedInVainLearnsWhatTheServiceSaid()
    {
        List<string?> reasons = [];
        // Adds null if the error isn't a ServerError, so the comparison below also proves that the
        // type survives the way through both kinds of search.
        void Listen(MorlenResult<QvRoom> result) => reasons.Add(result.GetError<ServerError>()?.ServerMessage);

        duels.FindRecordedGame("en", 300, Listen);
        Answer(new ServerError.ServerErrorResponse { message = "too many rooms" }, 500);
        duels.StartSimpleTwoPlayerMatchmaking("en", "1", seed: 5, Me, rankingOffset: 0, Listen);
        Answer(new ServerError.ServerErrorResponse { message = "too many rooms" }, 500);
        Assert.Equal(["too many rooms", "too many rooms"], reasons);
    }

    [Fact]
    public void TheTimerRefreshesUnlessPausedAndAFailureIsAnnouncedToo()
    {
        var announced = 0;
        duels.OnRefresh += () => announced++;
        duels.PauseAutomaticRefresh();
        // One past the interval of 30 given in the constructor, so only the pause can hold the
        // refresh back.
        Clock.NextFrame(31);
        duels.Update();
        executor.Update();
        Assert.Empty(service.Open);

        // The clock isn't moved again: the time that passed during the pause counts, and the
        // refresh is due at once.
        duels.UnpauseAutomaticRefresh();
        duels.Update();
        // A failed refresh still raises OnRefresh once and leaves the known room in place.
        Answer(new ServerError.ServerErrorResponse { message = "no" }, 500);
        Assert.Equal((1, 1), (announced, duels.GetAllCurrentRooms().Count));
    }

    private static MultiplayerRefreshResponse Lists(params MultiplayerRoom[] rooms) => new() { rooms = [.. rooms] };

    /// <summary>
    /// The document's own text stands in for its hash, so equal documents have equal keys and
    /// different ones differ, as the cache needs.
    /// </summary>
    private static MultiplayerRoom Room(string json, long latest, string id = "r") => new()
    {
        id = id,
        cacheKey = id,
        gameType = "round_based",
        participants = [new() { userId = Me }, new() { userId = Other }],
        gameState = new() { json = json, md5Hex = json },
        latestCommandInvocationTimestamp = latest,
    };

    /// <summary>
    /// Builds a duel by replaying moves: a join for each player, then that many rounds from 0
    /// upwards. The round argument sets the current round separately and must fit the counts, as
    /// nothing here derives it. Passing theirRound replaces Other's words with any payload, such as
    /// text that is no round.
    /// </summary>
    private static MultiplayerRoom Duel(int round, int mine, int theirs, object? theirRound = null, string id = "r")
    {
        var state = new MutableMultiplayerGameState(JsonMultiplayerGameState.FromJson("""{"gameMetadata":{"serverParameters":{"maxRounds":"5"}}}"""));
        state.MutableGenericState.SetPayload(new RoundBasedDictionaryState(0, round));
        foreach (var (player, rounds, played) in new[] { (Me, mine, null), (Other, theirs, theirRound) })
        {
            Add(player, RoundBasedCommands.CreateJoinCommand(new QvPlayer()));
            for (var i = 0; i < rounds; i++)
            {
                Add(player, RoundBasedCommands.CreateSubmitRoundCommand(i, 0, played ?? new QvRound()));
            }
        }

        return Room(new JsonMultiplayerGameState(state).ToJson(), latest: 1, id);

        void Add(long player, IEngineCommandRequest move) => state.MutableCommandInvocationStack.AddCommandInvocation(new CommonCommandInvocation
        {
            UtcTimeInMilliSeconds = 1,
            InvokerUserId = player,
            Command = move.Command,
            Payload = move.Payload,
            GenericPayload = move.GenericPayload,
        });
    }

    private void Refresh(MultiplayerRefreshResponse answer)
    {
        duels.Refresh();
        Answer(answer);
    }

    /// <summary>Answers the next request and brings what it said.</summary>
    private System.Text.Json.Nodes.JsonObject Answer(object reply, int status = 200)
    {
        // Sends what is queued. Single then throws if no request or more than one is open, so a
        // test notices calls it didn't expect.
        executor.Update();
        var call = service.Open.Single();
        call.Answer(reply, status);
        executor.Update();
        executor.Update();
        return call.Message;
    }
}
