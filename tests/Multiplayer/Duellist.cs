/*
 * Runs a complete client against a service address and lets a test act as its player, frame by
 * frame. The constructor only starts the client; LoggedIn then runs frames until the login is
 * through. Calls with a callback go through Ask, which pumps frames in Until until the answer is
 * there, and Do unwraps that answer or throws. Several players can live in one test because
 * members enter their own world before touching the client.
 */
using System.Diagnostics;
using Backend;
using Base;
using BrastelApi;
using MorlenConnector;
using MorlenMultiplayer;

namespace Multiplayer.Tests;

/// <summary>A whole client without a game, in a world of its own. Whatever is asked of it makes that world current.</summary>
public sealed class Duellist : IDisposable
{
    /// <summary>
    /// Real time, measured by a stopwatch, since the manual clock moves only as fast as the frames
    /// do.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly World world = new();
    private readonly ManualClock clock = new(new DateTime(2026, 5, 13, 12, 0, 0, DateTimeKind.Utc));
    private readonly BackendClient client;
    private readonly QvBackend duels;

    public Duellist(string folder, string address, WireSecrets secrets)
    {
        // The clock has to be in the world before the client is built and started in it.
        world.Enter().Set<Clock>(clock);
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
        client = new BackendClient(folder, address, secrets, _ => [new MultiplayerModule()]);
        var user = client.Root.Get<UserMethods>()!;
        user.OnRegistrationRequired += () => user.RequestAutoRegister(acceptedTermsOfService: true);
        // The name is put together only when asked for, because the id is known only after login.
        duels = new QvBackend(client.Root.Multiplayer, client.Root.ClientPushHandler, null, () => $"TileBack_{Id}");
        client.Start();
    }

    /// <summary>
    /// Leaves the current world as it is, so Challenge can read the friend's id in the middle of
    /// the challenger's own call.
    /// </summary>
    public long Id => client.Root.QueueExecutor.UserId;

    public Brastel Root => Here(client.Root);

    public QvBackend Duels => Here(duels);

    public static QvRound Word(string word, int row, int score) =>
        new() { PlayedWord = word, Row = row, Score = score, ScoreWithMatchBonuses = score, DrawnTileCount = 7 };

    public QvRoom Room(string id) => Duels.GetRoom(id) ?? throw new InvalidOperationException("The room is not listed.");

    public Duellist LoggedIn()
    {
        Until(() => client.Root.IsLoggedIn);
        return this;
    }

    /// <summary>Runs frames; nothing but pushes and calls bring a refresh.</summary>
    public void Until(Func<bool> condition)
    {
        world.Enter();
        // The condition is tested before the first frame, so one that already holds costs no frame
        // and no game time.
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed < Patience, "It never happened. " + string.Join('\n', world.Get<Log>().Errors));
            clock.Advance(0.01);
            client.Frame();
        }
    }

    public MorlenResult<T> Ask<T>(Action<Action<MorlenResult<T>>> operation)
    {
        MorlenResult<T>? answer = null;
        Here(operation)(result => answer = result);
        Until(() => answer != null);
        return answer!;
    }

    public T Do<T>(Action<Action<MorlenResult<T>>> operation) => Ask(operation).ThrowExceptionIfError("test").Result;

    public QvBackend Refreshed()
    {
        Do<RefreshResult>(Root.Multiplayer.Refresh);
        return Duels;
    }

    public QvRoom Challenge(Duellist friend) => Do<QvRoom>(done =>
        Duels.CreateNewFriendGame("en", "1.0.0", new UserIdParticipant(friend.Id), 4711, Id, "FriendsList", done, new Global.BoardRecipe()));

    /// <summary>
    /// The refresh inside completes before the invitation is looked up; without it a new invitation
    /// might not be listed yet.
    /// </summary>
    public QvRoom Accept(string id) =>
        Do<QvRoom>(done => Refreshed().GetRoom(id)!.AcceptInvite(new QvPlayer { TileBack = $"TileBack_{Id}" }, done));

    /// <summary>Plays the current round as the game does, on the line of that number.</summary>
    public QvRoom Play(string id, int score) => Do<QvRoom>(done =>
    {
        var room = Refreshed().GetRoom(id)!;
        var round = Word("CAT", room.GetCurrentRoundIndex(), score);
        if (!room.HasPlayerJoinedGame(Id))
        {
            room.AcceptInviteAndPlayRound(new QvPlayer(), round, done);
        }
        else if (round.Row == 4)
        {
            room.PlayRoundAndSubmitFinalGameQuality(round, 5 * score, done);
        }
        else
        {
            room.PlayRound(round, done);
        }
    });

    public void Dispose() => world.Enter().Dispose();

    private T Here<T>(T thing)
    {
        world.Enter();
        return thing;
    }
}
