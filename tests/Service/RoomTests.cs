/*
 * Plays duels through raw engine commands and checks what the service records, refuses and shows
 * to the other player. Most tests build on Duel, in which Anna challenges Bert and he joins; Play
 * then sends commands to that room, and StateFor reads the document as a player receives it. Other
 * tests open rooms with Random for matchmaking or Challenge for an invitation, and check how many
 * may be open and who may meet. Rooms are kept in the store of the shared Server, so limits count
 * what a test has opened before.
 */
using System.Text;
using System.Text.Json.Nodes;
using MorlenConnector;

namespace Service.Tests;

/// <summary>Clients that know the wire format and nothing of our own client, and don't always mean well.</summary>
public sealed class RoomTests : TwoPlayers
{
    /// <summary>
    /// Tests make variants of these texts with Replace. "2," occurs once in Stone, in the row, and
    /// "0," once in FirstRound, in the round index. Keep that so when changing them.
    /// </summary>
    private const string Stone = """{"PlayedWord":"STONE","Row":2,"Score":31,"ScoreWithMatchBonuses":31,"DrawnTileCount":7}""";
    private const string FirstRound = """{"roundIndex":0,"score":31.0}""";

    private static EngineCommand Join => Command("join_game", """{"TileBack":"TileBack_Classic"}""");

    /// <summary>
    /// Each must be refused for a reason of its own: commands that a player may not send in this
    /// way, missing or broken payloads, rounds out of turn, a score of 500 for a move that says 31,
    /// rows 0 and 5, and a word that isn't made of letters. Stone[..^1] loses its closing brace.
    /// </summary>
    private static EngineCommand[] BadMoves =>
    [
        Command("timeout_round_player", null, """{"roundIndex":0,"userId":2}"""),
        Command("ranking_updates", null, """{"updatedRankings":[]}"""),
        Command("end_event"),
        Command("update_participant_state", "{}"),
        Command("decline_game", null, """{"inviter":2}"""),
        Command("invite_to_game", null, """{"invitees":[3]}"""),
        Command("invite_to_game", null, "{}"),
        Command("submit_round", Stone, """{"roundIndex":4,"score":31}"""),
        Command("submit_round", Stone, """{"roundIndex":-1,"score":31}"""),
        Command("submit_round", Stone, """{"roundIndex":0,"score":500}"""),
        Command("submit_round", Stone, "[]"),
        Command("submit_round", Stone),
        Command("submit_round", "null", FirstRound),
        Command("submit_round", Stone[..^1], FirstRound),
        Command("submit_round", Stone.Replace("2,", "\"two\","), FirstRound),
        Command("submit_round", Stone.Replace("2,", "5,"), FirstRound),
        Command("submit_round", Stone.Replace("2,", "0,"), FirstRound),
        Command("submit_round", Stone.Replace("STONE", "<b>"), FirstRound),
        Command("set_player_end_state", """{"HasCollectedRewards":1}"""),
        Command("submit_quality", "much"),
    ];

    [Fact]
    public async Task TheDocumentOfADuelReadsAsPromised()
    {
        var id = await Duel();
        var room = (await Anna.Ask(Play(id, Command("submit_round", Stone, FirstRound)))).room!;
        var state = JsonNode.Parse(room.gameState!.json!)!;
        var history = state["commandInvocationStack"]!["invocations"]!.AsArray();
        // Anna's challenge brings the first two commands, Bert's joining the third and the move
        // the fourth.
        Assert.Equal(["join_game", "invite_to_game", "join_game", "submit_round"], history.Select(move => (string?)move!["command"]));
        // The commands are a millisecond apart even when they arrive together, so their times are
        // unique and give their order.
        Assert.Equal(Enumerable.Range(0, 4).Select(i => room.createdInUtc + i), history.Select(move => (long)move!["utcTimeInMilliSeconds"]!));
        Assert.Equal((Anna.Id, Base64(Stone)), ((long)history[3]!["participantUserId"]!, (string?)history[3]!["bytePayload"]));
        Assert.Equal("5", (string?)state["gameMetadata"]!["serverParameters"]!["maxRounds"]);
        // The timeout is seven days after the room was made, which is 604,800,000 milliseconds.
        // The round index is still 0 because Bert hasn't played yet.
        Assert.Equal($$"""{"timeoutAt":{{room.createdInUtc + (7 * 24 * 3_600_000)}},"currentRoundIndex":0}""", state["dictionaryState"]!.ToJsonString());
        Assert.Equal((id, room.createdInUtc + 3), (room.cacheKey, room.latestCommandInvocationTimestamp));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData(null)]
    public async Task NoBadMoveReachesTheOpponent(string? recipe)
    {
        var id = await Duel(recipe);
        var before = await StateFor(Bert);
        foreach (var bad in BadMoves)
        {
            // The bad command follows another one in the same request. The request must be refused
            // as a whole, so nothing of it may show in Bert's document afterwards.
            Assert.Equal("bad request", await Anna.RefusalOf(Play(id, Command("do_not_record"), bad)));
        }

        Assert.Equal(before, await StateFor(Bert));
    }

    [Fact]
    public async Task ARoundIsListedOnceHoweverOftenItIsSent()
    {
        var id = await Duel();
        // Four copies of the same move from each player, all at once. None is refused, as a client
        // may repeat a move whose answer it has missed.
        await Task.WhenAll(Enumerable.Range(0, 8).Select(i => (i % 2 == 0 ? Anna : Bert).Ask(Play(id, Command("submit_round", Stone, FirstRound)))));
        var state = await StateFor(Bert);
        // Splitting gives one part more than there are moves, so this counts two, one for each
        // player. With both in, the round moves on to 1.
        Assert.Equal(2, state.Split("submit_round").Length - 1);
        Assert.Contains("\"currentRoundIndex\":1", state);
        // Repeating a move is fine, but another word for a round already played is not.
        Assert.Equal("bad request", await Anna.RefusalOf(Play(id, Command("submit_round", Stone.Replace("STONE", "NOTES"), FirstRound))));

        // The round is right this time, but the word goes to row 2, which Anna has already filled.
        var onUsedLine = Command("submit_round", Stone.Replace("STONE", "NOTES"), FirstRound.Replace("0,", "1,"));
        Assert.Equal("bad request", await Anna.RefusalOf(Play(id, onUsedLine)));
    }

    [Fact]
    public async Task ForAStrangerTheRoomDoesNotExist()
    {
        var id = await Duel();
        using var stranger = await Server.Join();
        // The answer is the same as for a room that isn't there, so a stranger can't find out
        // which ids exist. Refresh stays silent about the room too.
        Request<MultiplayerRoomResponse>[] attempts =
        [
            Play(id),
            Play(id, Command("resign")),
            new RequestMultiplayerJoinRoom { roomId = id, commands = [Join] },
            new RequestMultiplayerInviteToRoom { roomId = id, invitees = [Anna.Id] },
            new RequestMultiplayerDeclineRoomInvite { roomId = id, inviterUserId = Anna.Id },
            new RequestMultiplayerLeaveRoom { roomId = id },
        ];
        foreach (var attempt in attempts)
        {
            Assert.Equal("entity not found", await stranger.RefusalOf(attempt));
        }

        Assert.Empty((await stranger.Ask(new RequestMultiplayerRefresh { roomCacheEntries = [new() { roomId = id }] })).GetAllRooms());
    }

    [Theory]
    [InlineData("challengerUserId", "999", "wrong user")]
    [InlineData("isClientBotRoom", "false", "bad request")]
    [InlineData("seed", "x", "bad request")]
    [InlineData("language", "3", "bad request")]
    [InlineData("BoardRecipe", "[", "bad request")]
    [InlineData("BoardRecipe", """{"RowLengths":[3]}""", "bad request")]
    [InlineData("BoardRecipe", """{"RowLengths":[3,4,5,6,2000000000]}""", "bad request")]
    [InlineData("BoardRecipe", """{"RowLengths":[3,4,5,6,8]}""", "bad request")]
    [InlineData("BoardRecipe", """{"RowLengths":[1,4,5,6,7]}""", "bad request")]
    [InlineData("BoardRecipe", """{"DoubleLetters":100}""", "bad request")]
    [InlineData("BoardRecipe", """{"FixedRows":[null]}""", "bad request")]
    public async Task NoRoomIsMadeThatTheOpponentCouldNotPlay(string key, string value, string refusal)
    {
        var request = Challenge();
        // Added behind the values from Parameters and not in their place, so a key such as seed or
        // BoardRecipe occurs twice. The bad value must be noticed all the same.
        request.initEngineParameters!.clientParameters!.Add(new(key, value));
        Assert.Equal(refusal, await Anna.RefusalOf(request));
    }

    /// <summary>An older service let such a board wait.</summary>
    [Fact]
    public async Task NobodyIsSentToABoardWithoutAWordThatFits()
    {
        var spoiled = (await Anna.Ask(Random(1, """{"RowLengths":[7,7,7,7,7]}"""))).roomId;
        // A recipe with rows of length 1 is refused when a room is made, so it has to be written
        // straight into the store.
        Server.InStore("update rooms set state = replace(state, '7,7,7,7,7', '1,1,1,1,1')");
        var own = (await Bert.Ask(Random(2))).roomId;
        Assert.NotEqual(spoiled, own);
        // Bert was given a room of his own instead of the spoiled one, and Anna's next request
        // leads her to him there.
        Assert.Equal(own, (await Anna.Ask(Random(3))).roomId);
    }

    [Fact]
    public async Task SixteenWhoAskInTheSameInstantEndInEightRooms()
    {
        var players = await Task.WhenAll(Enumerable.Range(0, 16).Select(_ => Server.Join()));
        // Each player asks twice with the same seed, as after a lost answer. The 32 answers must
        // name eight rooms four times each: two players, two answers.
        var answers = await Task.WhenAll(players.Concat(players).Select(player => player.Ask(Random(player.Id))));
        Assert.Equal(Enumerable.Repeat(4, 8), answers.CountBy(answer => answer.roomId!).Select(room => room.Value));
        foreach (var player in players)
        {
            Assert.Equal(2, Assert.Single((await player.Ask(new RequestMultiplayerRefresh())).rooms!).participants!.Count);
            player.Dispose();
        }
    }

    [Fact]
    public async Task TwoWhoChallengeEachOtherAtOnceMeetInOneRoom()
    {
        // Two requests from each side, mixed and with different seeds. The invitations cross, and
        // whichever comes first decides the room for all four.
        var answers = await Task.WhenAll(Enumerable.Range(0, 4).Select(i => i % 2 == 0
            ? Anna.Ask(Challenge(seed: 1))
            : Bert.Ask(Challenge(seed: 2, to: Anna.Id))));
        var id = Assert.Single(answers.Select(answer => answer.room!.id).Distinct());
        foreach (var player in new[] { Anna, Bert })
        {
            Assert.Equal(id, Assert.Single((await player.Ask(new RequestMultiplayerRefresh())).rooms!).id);
        }
    }

    [Fact]
    public async Task NobodyWaitsInMoreThanFiveRoomsOrMeetsWhomTheyHaveBlocked()
    {
        // Different seeds make these five separate requests and not repeats of one.
        for (var seed = 0; seed < 5; seed++)
        {
            await Anna.Ask(Random(seed));
        }

        Assert.Equal("too many rooms", await Anna.RefusalOf(Random(5)));
        await Anna.Ask(new RequestBlockUser { user = new User { userId = Bert.Id } });
        // Anna waits in five rooms, but after her block Bert must get a new one in which he is
        // alone.
        Assert.Single((await Bert.Ask(Random(6))).updatedRooms![0].participants!);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task ABlockEndsTheOpenChallengesBetweenTheTwo(bool isByTheChallenger)
    {
        // The invitation is still open when the block comes. It must vanish from Bert's lists and
        // can't be accepted by its id either, whichever of the two did the blocking.
        var id = (await Anna.Ask(Challenge())).room!.id!;
        var (blocker, blocked) = isByTheChallenger ? (Anna, Bert) : (Bert, Anna);
        await blocker.Ask(new RequestBlockUser { user = new User { userId = blocked.Id } });
        Assert.Empty((await Bert.Ask(new RequestMultiplayerRefresh())).GetAllRooms());
        Assert.Equal("bad request", await Bert.RefusalOf(new RequestMultiplayerJoinRoom { roomId = id, commands = [Join] }));
    }

    [Fact]
    public async Task ChallengesOfStrangersPushOutOnlyTheOldestOfTheirKind()
    {
        // Being Bert's friend is what protects Anna's challenge, although it is the oldest of all.
        await Bert.Ask(new RequestAddFriend { user = new SessionUser { userId = Anna.Id } });
        var fromFriend = (await Anna.Ask(Challenge())).room!.id;
        var fromStrangers = new List<string?>();
        // Goes on until there are more than Limits.Challenges. With a limit of 10 and 3 from one
        // stranger, four strangers send 12, and the oldest two have to go.
        while (fromStrangers.Count <= Limits.Challenges)
        {
            using var stranger = await Server.Join();
            for (var i = 0; i < Limits.InvitationsFromOne; i++)
            {
                fromStrangers.Add((await stranger.Ask(Challenge(seed: i))).room!.id);
            }

            // One more from the same stranger is refused, so a single player can't push out the
            // others alone.
            Assert.Equal("too many rooms", await stranger.RefusalOf(Challenge(seed: 99)));
        }

        var open = (await Bert.Ask(new RequestMultiplayerRefresh())).receivedInvites!.Select(invite => invite.room!.id);
        Assert.Equal([fromFriend, .. fromStrangers.TakeLast(Limits.Challenges)], open);
    }

    [Fact]
    public async Task AcceptedChallengesOfStrangersLeaveRoomForFriendsAndForWhatThePlayerStarts()
    {
        // Here sent is raised in the inner loop. Bert accepts each challenge at once, so these are
        // running games and not waiting invitations.
        for (var sent = 0; sent < Limits.Challenges;)
        {
            using var stranger = await Server.Join();
            for (var i = 0; i < Limits.InvitationsFromOne; i++, sent++)
            {
                var id = (await stranger.Ask(Challenge(seed: i))).room!.id;
                await Bert.Ask(new RequestMultiplayerJoinRoom { roomId = id, commands = [Join] });
            }
        }

        // Anna is refused as a stranger and let through as a friend, with nothing else changed. A
        // game that Bert starts himself passes as well.
        Assert.Equal("invitee has too many rooms", await Anna.RefusalOf(Challenge()));
        await Bert.Ask(new RequestAddFriend { user = new SessionUser { userId = Anna.Id } });
        await Anna.Ask(Challenge());
        await Bert.Ask(Random(1));
    }

    [Fact]
    public async Task ARefreshSparesOnlyRoomsOfWhichNothingHasChanged()
    {
        var id = await Duel();
        var held = (await Bert.Ask(new RequestMultiplayerRefresh())).rooms![0];
        // The timestamp Bert holds is still good, so the room is reported as unchanged.
        Assert.True((await Refresh()).IsCacheOk);
        // No move is made here: a new name alone must make the old timestamp invalid, or Bert
        // would go on seeing the former one.
        await Anna.Ask(new RequestUpdateUsername { user = new SessionUser { userNameForTag = "Annie" } });
        Assert.Equal("Annie", (await Refresh()).participants![0].usernameForTag);

        async Task<MultiplayerRoom> Refresh() =>
            (await Bert.Ask(new RequestMultiplayerRefresh { roomCacheEntries = [new() { roomId = id, cacheTimestamp = held.cacheTimestamp }] })).rooms![0];
    }

    [Fact]
    public async Task OfARemovedPlayerOnlyTheDuelsOfOthersStayWithoutAName()
    {
        await Anna.Ask(new RequestDataRemovalRequest());
        // A minute before the 14 days are over. The rooms are made this late because a duel from
        // the first day would have passed its seven-day timeout by now.
        Server.Clock.Advance((14 * 24 * 60 * 60) - 60);
        var id = await Duel();
        await Anna.Ask(Play(id, Command("submit_round", Stone, FirstRound), Command("resign")));
        // A room in which Anna waits alone, so that there is one of each kind: this one must go
        // with her, while the duel stays for Bert.
        await Anna.Ask(Random(5));
        Assert.Equal(2, Server.InStore("select count(*) from rooms"));
        // Now a minute past the 14 days, so TidyUp removes the account.
        Server.Clock.Advance(120);
        await Server.TidyUp();

        var rooms = await Bert.Ask(new RequestMultiplayerRefresh());
        Assert.Equal((id, 1), (Assert.Single(rooms.rooms!).id, Server.InStore("select count(*) from rooms")));
        Assert.DoesNotContain("Anna", WireJson.Write(rooms));
        // Searches the bytes of the store file, since a query would not show what deleted rows
        // have left in it.
        await Server.Restart(() => Assert.Equal(-1, File.ReadAllBytes(Server.StorePath).AsSpan().IndexOf("Anna"u8)));
    }

    private static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// The first payload is sent as Base64 and the second as plain JSON. Null leaves a payload out,
    /// which is not the same as sending an empty one.
    /// </summary>
    private static EngineCommand Command(string name, string? bytes = null, string? dictionary = null) =>
        new() { command = name, payload = bytes == null ? null : Base64(bytes), genericPayload = dictionary };

    private static RequestMultiplayerInvokeEngineCommands Play(string id, params EngineCommand[] commands) => new() { roomId = id, commands = [.. commands] };

    /// <summary>
    /// A null recipe leaves the key out altogether, while "{}" sends an empty recipe; both must
    /// make a board that can be played.
    /// </summary>
    private static List<KeyValue> Parameters(long seed, string? recipe = "{}") =>
        [new("seed", $"{seed}"), new("language", "en"), .. recipe == null ? [] : new[] { new KeyValue("BoardRecipe", recipe) }];

    private static RequestStartMatchmaking Random(long seed, string? recipe = "{}") => new()
    {
        matchmakerTemplateName = "normal_random_game",
        matchmakerParameters = new() { clientParameters = Parameters(seed, recipe), commands = [Join] },
    };

    /// <summary>
    /// Single requires that the player is in exactly one room.
    /// </summary>
    private static async Task<string> StateFor(TestClient player) =>
        (await player.Ask(new RequestMultiplayerRefresh())).rooms!.Single().gameState!.json!;

    /// <summary>
    /// Names the invitee twice, in the request and in the recorded command, and both must agree.
    /// Without to it is Bert, so Bert has to pass Anna's id.
    /// </summary>
    private RequestMultiplayerCreateRoom Challenge(long seed = 4711, long? to = null, string? recipe = "{}") => new()
    {
        roomTemplateName = "pvp_direct_challenge",
        invitees = [to ?? Bert.Id],
        initEngineParameters = new() { clientParameters = Parameters(seed, recipe) },
        commands = [Join, Command("invite_to_game", dictionary: $$"""{"invitees":[{{to ?? Bert.Id}}]}""")],
    };

    /// <summary>
    /// Leaves a running room with three commands in its history and no round played.
    /// </summary>
    private async Task<string> Duel(string? recipe = "{}")
    {
        var id = (await Anna.Ask(Challenge(recipe: recipe))).room!.id!;
        await Bert.Ask(new RequestMultiplayerJoinRoom { roomId = id, commands = [Join] });
        return id;
    }
}
