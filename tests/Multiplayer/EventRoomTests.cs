/*
 * Checks the rooms that hold many players, which are happenings, leagues and plain events, with
 * clients that talk to a running service. Content writes a folder with one small happening for
 * that service, and Dispose deletes it after each test. Tests join through the helpers at the end,
 * move time with Skip, and refresh a player before reading what others did. The helpers build a
 * new backend on each call, so what a test reads back comes from the player's client and not from
 * an object kept in the test.
 */
using Backend;
using BrastelApi;
using Global;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.League;
using MorlenMultiplayer.MultiplayerEvent;

namespace Multiplayer.Tests;

public sealed class EventRoomTests : RoomsTest, IDisposable
{
    /// <summary>
    /// The happening's id and its start day, both as written in Content. The service's event id
    /// adds the language, as in "7-20260513-en".
    /// </summary>
    private const string Today = "7-20260513";

    /// <summary>
    /// Set where it is declared because C# runs field initializers before the base constructor, so
    /// the path exists even if Content is called from there.
    /// </summary>
    private readonly string content = Directory.CreateTempSubdirectory("content-").FullName;

    [Fact]
    public void AHappeningFillsOneRoomAfterTheOtherAndGivesEachPlayerOne()
    {
        // A board holds two players here, as the last paid place is 2. Anna and Ben fill the
        // first, so Cleo opens another, and a different language has a board of its own.
        var first = Join(Anna, 10)!;
        Assert.Equal(Today + "-en", first.GetEventId());
        Assert.Equal(first, Join(Ben, 30));
        Assert.NotEqual(first, Join(Cleo, 20));
        Assert.NotEqual(first, Join(Anna, 1, "de"));

        // Joining again returns the room already held and ignores the new score: Anna stays at 10,
        // not 5.
        var again = Join(Anna, 5)!;
        Assert.Equal(first, again);
        Assert.Equal([(Anna.Id, 10), (Ben.Id, 30)], again.GetAllParticipants().Select(one => (one.RoomParticipant.UserId, one.State.Score)));

        var room = Happenings(Ben).GetAllRooms().Single();
        // No frame runs between this call and the next check, so the 40 seen there is the client's
        // own prediction. The refresh after it runs the frames that carry the update to the
        // service.
        room.UpdateMyPlayerState(new QvEventPlayerState(40), null, true);
        Assert.Equal(40, room.GetAllPlayerStates()[Ben.Id].Score);
        Ben.Refreshed();
        // Anna asks for nothing here, so Ben's score can reach her only through a push.
        Anna.Until(() => Happenings(Anna).GetRoom(first.GetRoomId())?.GetAllPlayerStates().GetValueOrDefault(Ben.Id)?.Score == 40);
    }

    [Fact]
    public void AfterItsEndAHappeningTakesTheClaimButNeitherScoresNorPlayers()
    {
        var room = Join(Anna, 10)!;
        // The claim carries the score of 10 from joining, which matters below, when the room
        // already stands at 11.
        var claim = new QvEventPlayerState(10) { ClaimedRewards = true, ClaimTime = new DateTime(2026, 5, 14) };
        Assert.False(Update(claim));
        Assert.False(Update(new QvEventPlayerState(1_000_000)));

        // Noon plus 0.51 days is about 00:14, just after the end at midnight. Last scores are
        // still taken then, while a claim is still too early.
        Skip(days: 0.51);
        Assert.False(Update(claim));
        Assert.True(Update(new QvEventPlayerState(11)));
        Assert.Equal(EventStatus.Ended, room.GetStatus());

        // At 0.61 days, about 02:38, the roles have changed: joining gives null without an error,
        // scores are refused and claims are accepted.
        Skip(days: 0.1);
        Assert.Null(Join(Ben, 50));
        Assert.False(Update(new QvEventPlayerState(12)));
        Assert.True(Update(claim));
        // A second claim is answered without an error but changes nothing. The room keeps the
        // first claim time, and neither claim brings the score of 11 back to 10.
        Assert.True(Update(new QvEventPlayerState(11) { ClaimedRewards = true, ClaimTime = new DateTime(2026, 5, 15) }));
        Assert.Equivalent(new { Score = 11, ClaimedRewards = true, claim.ClaimTime }, room.GetAllPlayerStates()[Anna.Id]);

        // This passes midnight of 15 May, where the one day of reward time after the end is over,
        // so the room is no longer listed.
        Skip(days: 1);
        Anna.Refreshed();
        Assert.Empty(Happenings(Anna).GetAllRooms());

        // Uses Ask and not Do, because a refusal is an expected outcome here and must come back as
        // false instead of throwing.
        bool Update(QvEventPlayerState state) => !Anna.Ask<QvHappeningsRoom>(done => room.UpdateMyPlayerState(state, done, true)).HasError();
    }

    [Fact]
    public void ALeagueRanksByScoreAndStartsAnewWhenItHasEnded()
    {
        var league = League(Anna);
        // Cleo comes last, so the variable ends up holding her view of the league. Anna and Cleo
        // tie at 40, and Anna, who scored earlier, ranks ahead.
        foreach (var (player, score) in new[] { (Anna, 40), (Ben, 70), (Cleo, 40) })
        {
            league = player.Do<TestLeague>(done => League(player).UpdateMyLeagueScore(new(score, score), new(score), done, true));
        }

        Assert.Equal([Ben.Id, Anna.Id, Cleo.Id], league.GetAllPlayerScoresInLeagueDescendingScore().Select(entry => entry.UserId));
        Cleo.Refreshed();
        // Without a callback the check below sees the prediction. The first number stays at 40 and
        // the second becomes 80, which is the one the board ranks by, so Cleo passes Ben's 70.
        league.UpdateMyLeagueScore(new(40, 80), new(80), null, true);
        Assert.Equal(new LeagueLeaderboardEntry(Cleo.Id, 80), league.GetAllPlayerScoresInLeagueDescendingScore()[0]);

        Skip(days: 7);
        Anna.Refreshed();
        Assert.NotEqual(league, League(Anna));
        // A matchmaker the service doesn't know must end in an error for the caller and not in a
        // wait without end.
        var nowhere = new LeagueBackend<QvEventPlayerState, TestLeague, Unused>(Anna.Root.Multiplayer, "unknown");
        Assert.Equal("trouble connecting to a league", Anna.Ask<TestLeague?>(done => nowhere.GetOngoingLeague("silver", 3, done)).Error);
    }

    [Fact]
    public void WhoLeavesAnEventStaysOnItsBoard()
    {
        var joined = Array.ConvertAll([Anna, Ben], player => player.Do<QvEventRoom?>(done =>
            Events(player).CustomJoinMultiplayerEventAndUpdateState("event_matchmaker", "cup", 5, new(player.Id), done))!);
        Anna.Do<QvEventRoom>(joined[0].Leave);
        Anna.Refreshed();
        Assert.Empty(Events(Anna).GetAllEvents());

        // Peeking shows the board without joining it. Anna joined first, yet is listed after Ben
        // once she has left.
        var seen = Ben.Do<QvEventRoom?>(done => Events(Ben).CustomPeekMultiplayerEvent("event_matchmaker", "cup", done))!;
        Assert.Equal([Ben.Id, Anna.Id], seen.GetAllParticipants().Select(one => one.RoomParticipant.UserId));
        // Do throws on an error, so null here is a regular answer: Cleo has no event to look at.
        Assert.Null(Cleo.Do<QvEventRoom?>(done => Events(Cleo).CustomPeekMultiplayerEvent("event_matchmaker", "cup", done)));

    }

    [Fact]
    public async Task WhoeverRemovesTheirAccountLeavesTheirPlaceToTheNext()
    {
        var isAsked = false;
        Ben.Root.QueueExecutor.QueueRequest(new RequestDataRemovalRequest(), (_, _) => isAsked = true);
        // The request must be answered before time is skipped, as the waiting period is measured
        // from it.
        Ben.Until(() => isAsked);
        Skip(days: 13.9);
        foreach (var player in new[] { Ben, Anna })
        {
            player.Do<QvEventRoom?>(done =>
                Events(player).CustomJoinMultiplayerEventAndUpdateState("event_matchmaker", "cup", 5, new(player.Id), done));
        }

        Anna.Refreshed();
        Assert.Equal(2, Events(Anna).GetAllEvents().Single().GetAllParticipants().Count);
        // Together 14.1 days. At 13.9 Ben could still join and was counted; now the tidying
        // removes him from the room and Anna is left alone.
        Skip(days: 0.2);
        await Service.TidyUp();
        Anna.Refreshed();
        Assert.Equal(Anna.Id, Assert.Single(Events(Anna).GetAllEvents().Single().GetAllParticipants()).RoomParticipant.UserId);
    }

    public void Dispose() => Directory.Delete(content, recursive: true);

    /// <summary>One happening that ends at midnight and pays two places.</summary>
    protected override string Content()
    {
        Directory.CreateDirectory(Path.Combine(content, "settings"));
        // Takes over the files directly in the service folder, without subfolders. The two files
        // written below come afterwards, so a copied happenings.json is replaced.
        foreach (var file in Directory.GetFiles(Path.Combine(Base.Content.Folder, "service")))
        {
            File.Copy(file, Path.Combine(content, Path.GetFileName(file)));
        }

        File.WriteAllText(
            Path.Combine(content, "settings", "cup.json"),
            """{ "Cup": { "LeaderboardConfigs": [{ "PayoutWorstPosition": 1 }, { "PayoutWorstPosition": 2 }] } }""");
        // Starts at 00:00 on 13 May and lasts one day, followed by one day for rewards.
        // "ApplicationSetting" leads to the "Cup" entry written above.
        File.WriteAllText(
            Path.Combine(content, "happenings.json"),
            """
            [{ "id": 7, "name": "Cup", "baseType": "gameEvent", "type": "highscore", "start": "2026-05-13T00:00:00Z",
               "duration": "1.00:00:00", "rewardTime": "1.00:00:00", "customJson": { "ApplicationSetting": "Cup" } }]
            """);
        return content;
    }

    private static MultiplayerEventBackend<QvEventPlayerState, QvEventRoom, Unused> Events(Duellist player) => new(player.Root.Multiplayer);

    private static QvHappeningsBackend Happenings(Duellist player) => new(player.Root.Multiplayer, () => LocaleUtil.LOCALE.en_US);

    /// <summary>
    /// The locale stays "en_US" for everyone, so the language alone decides between boards. Null
    /// means there was no room to join, as after the end.
    /// </summary>
    private static QvHappeningsRoom? Join(Duellist player, int score, string language = "en") => player.Do<QvHappeningsRoom?>(done =>
        Happenings(player).JoinHappeningWithPlayerState(Today, "en_US", language, new QvEventPlayerState(score), null, done));

    private static TestLeague League(Duellist player) => player.Do<TestLeague?>(done =>
        new LeagueBackend<QvEventPlayerState, TestLeague, Unused>(player.Root.Multiplayer, "league_matchmaker").GetOngoingLeague("gold", 3, done))!;

    private sealed class TestLeague(MultiplayerMethods client, IRoom room) : LeagueRoom<QvEventPlayerState, TestLeague, Unused>(client, room);
}
