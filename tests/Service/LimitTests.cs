/*
 * Checks that a client or an address can't make the service spend without end on unpacking,
 * answers, stored rows, sessions, connections, disk or work. Tests of fixed limits share the
 * Server, Anna and Bert of TwoPlayers. Tests of budgets start their own service with keepsBudgets:
 * true, or drive Budgets directly on a scratch database. Many loops take their bounds from Limits,
 * fill the allowance and then go a step past it. Ask is used where an answer is expected,
 * RefusalOf where the text of a refusal is.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Base;
using Dapper;
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Tests;

/// <summary>What one client can make the service spend.</summary>
public sealed class LimitTests : TwoPlayers
{
    private const string Private = "private_client_read_write_type";

    [Fact]
    public async Task ASmallRequestCantUnpackToAGiantUnlessItsRouteAllowsIt()
    {
        // A thousand identical empty entries pack into a small body. It is signed, sealed and
        // posted by hand because the bare HTTP status is what gets checked here.
        var request = new RequestConsumeProductBatch { commerceRequests = [.. Enumerable.Repeat(new RequestConsumeProduct(), 1000)] };
        var (path, vector) = (Anna.Sign(request), new byte[Envelope.VectorLength]);
        using var answer = await Anna.Post(path, vector, Envelope.Seal(Server.Secrets.Key, vector, request));
        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);

        // The same kind of request passes at 200,000 letters, so this route allows more. Document
        // wraps its letters in eight more characters, which puts the second one just over
        // Limits.PrivateDocument.
        await Anna.Ask(Document(Anna, null, 200_000));
        Assert.Equal("bad request", await Anna.RefusalOf(Document(Anna, null, Limits.PrivateDocument)));
    }

    /// <summary>
    /// Each row is excessive in another way: one name of 5000 characters, 20 queries of 100 names
    /// (2000 in all), or 4 times 4 leaderboards. In the last row nameLength goes unused, as the
    /// names are then the fixed board name.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 5000, 60, false)]
    [InlineData(20, 100, 10, 60, false)]
    [InlineData(4, 4, 0, 0, true)]
    public async Task ASmallQuestionCantAskForAGiantAnswer(int queries, int names, int nameLength, int offset, bool boards)
    {
        var query = new GetStatisticsRequestEntry
        {
            aggregation = "daily",
            aggregationOffset = offset,
            includeLeaderboard = boards,
            statisticNames = [.. Enumerable.Range(0, names).Select(i => boards ? "totalscore:global" : $"{i}".PadLeft(nameLength))],
        };
        Assert.Equal("bad request", await Anna.RefusalOf(new RequestGetStatistics { entries = [.. Enumerable.Repeat(query, queries)] }));
    }

    [Fact]
    public async Task AnAccountHoldsOnlySoMuch()
    {
        // Different names make different documents, so this fills the account to exactly
        // Limits.Documents.
        for (var i = 0; i < Limits.Documents; i++)
        {
            await Anna.Ask(Document(Anna, $"n{i}", 1));
        }

        // A new name is refused once the account is full, but writing again to a name it already
        // holds still works, because that adds no document.
        Assert.Equal("bad request", await Anna.RefusalOf(Document(Anna, "more", 1)));
        await Anna.Ask(Document(Anna, "n0", 2));

        // The event names are one letter long, so the stored names can only reach Limits.EventName
        // with the help of the long header. The sum matches when names are cut to that length and
        // just Limits.EventsKept rows remain of the 3000 sent.
        for (var i = 0; i < 3; i++)
        {
            await Anna.Ask(new RequestRegisterEvents { header = new string('x', 30_000), events = [.. Enumerable.Repeat("a", 1000)] });
        }

        Assert.Equal(Limits.EventsKept * Limits.EventName, Server.InStore("select sum(length(name)) from events"));

        // This update about a rival is answered and not refused, yet it must leave no row behind.
        await Anna.Ask(new RequestUpdateStatistics
        {
            statisticUpdates = [new() { name = "rival_wins:default", value = 1, rivalType = "user", rivalId = "999" }],
        });
        Assert.Equal(0, Server.InStore("select count(*) from statistics"));
    }

    [Fact]
    public async Task TheOldestSessionsAndLinesMakeRoomForNewOnes()
    {
        var oldest = Anna.Session;
        var lines = new List<TestPushes>();
        // The clock moves a second per round so that the sessions differ in age and it is clear
        // which is the oldest. Each new session also opens a push line.
        for (var i = 0; i < Limits.Sessions; i++)
        {
            Server.Clock.Advance(1);
            await Anna.Register();
            lines.Add(await Anna.Listen());
        }

        await Bert.Ask(new ChatRequests.RequestStartNewChatThread { recipientUserIds = [Anna.Id], message = "hello" });
        // Counted from the end, the newest Limits.PushLines lines are still open and the one
        // before them is closed. With a limit of 3, lines[^4] throws and lines[^3] hears the chat.
        // Limits.Sessions must be greater than Limits.PushLines for that index to exist.
        await Assert.ThrowsAsync<WebSocketException>(() => lines[^(Limits.PushLines + 1)].Hear("chats"));
        await lines[^Limits.PushLines].Hear("chats");
        lines.ForEach(line => line.Dispose());
        // The session from before the loop has had Limits.Sessions newer ones pushed on top of it,
        // so going back to it must fail.
        Anna.Session = oldest;
        Assert.Equal("invalid session", await Anna.RefusalOf(new RequestGetMultipleBalances()));
    }

    [Fact]
    public async Task GuessingAPasswordIsStoppedAndLocksNoDeviceOut()
    {
        using var owner = Server.Stranger();
        var account = await owner.Ask(new RequestRegister { user = new SessionUser { userNameForTag = "Carla", password = "chosen" } });
        var refusals = new List<string>();
        // Runs once more than Limits.ChosenPasswords.AtOnce, so the first guess is judged as a
        // password and the last is turned away unjudged.
        for (var i = 0; i <= Limits.ChosenPasswords.AtOnce; i++)
        {
            refusals.Add(await Anna.RefusalOf(new RequestLogin { user = new SessionUser { username = account.username, password = $"{i}" } }));
        }

        Assert.Equal(("wrong password", "too many requests"), (refusals[0], refusals[^1]));
        // The guesses came from Anna's client. The owner's device must still get into the same
        // account, or anyone could lock a player out by guessing.
        await owner.Register();
        Assert.Equal(account.userId, owner.Id);
    }

    [Fact]
    public async Task WhoFillsTheDiskIsToldToComeAgainAndLosesNothing()
    {
        await using var service = await TestService.Start(keepsBudgets: true);
        using var greedy = await service.Join();
        using var other = await service.Join();
        // The Guid makes each report different, and the padding brings its description to 60,000
        // characters.
        var report = () => new ReportUserRequest { reportedUserId = other.Id, description = $"{Guid.NewGuid()}".PadRight(60_000) };
        // Declared outside the lambda so that it outlives the exception. It is raised only after
        // Ask returns, so it counts the accepted reports and not the refused one. The bound of
        // 1000 ends the loop if no refusal comes, and ThrowsAsync then fails.
        var kept = 0;
        var turnedAway = await Assert.ThrowsAsync<InvalidOperationException>(async () =>
        {
            for (; kept < 1000; kept++)
            {
                // Time enough for the work, but not for the bytes.
                service.Clock.Advance(1);
                await greedy.Ask(report());
            }
        });
        Assert.Contains(nameof(HttpStatusCode.TooManyRequests), turnedAway.Message);
        // A tenth either way leaves room for what a report costs beyond its text and for what the
        // budget regains in a second per round.
        Assert.InRange(kept * 60_000, 0.9 * Limits.Disk.AtOnce, 1.1 * Limits.Disk.AtOnce);
        await other.Ask(Document(other, null, 1));

        // An hour later the same client may write again. The count of kept + 1 shows that the
        // refused report left no row and that no accepted one was lost.
        service.Clock.Advance(3600);
        await greedy.Ask(report());
        Assert.Equal(kept + 1, service.InStore("select count(*) from reports"));
    }

    [Fact]
    public async Task AccountsCostNothingSoWhoUsesManyWaitsForAllOfThemAndNoNeighbourDoes()
    {
        // Budgets is handed no clock, so the server's clock is set in a world entered for this
        // test.
        new World().Enter().Set<Clock>(Server.Clock);
        using var store = new Database(Path.Combine(Server.Folder, "purse.db"));
        await store.Change(tables => tables.Connection.Execute("create table heap (data)"));
        var budgets = new Budgets(store, areKept: true);
        var (greedy, modest) = (15 * Limits.Megabyte, Limits.Megabyte);
        var filled = 0;
        // The writers are different clients at one origin, so what stops the fifth is what the
        // four before it spent together: 4 times 15 megabytes. The bound of 100 keeps a missing
        // limit from looping on.
        while (filled < 100 && await Spend($"writer {filled}", "here", 1, greedy))
        {
            filled++;
        }

        Assert.Equal(4, filled);
        // Disk and work are counted apart: writer 0 may not add even one megabyte, but a request
        // that writes no bytes still passes.
        Assert.False(await Spend("writer 0", "here", 1, modest));
        Assert.True(await Spend("writer 0", "here", 1, 0));

        // Twelve clients use up the work of the same origin, after which one of them is refused
        // even a single unit.
        for (var i = 0; i < 12; i++)
        {
            Assert.True(await Spend($"asker {i}", "here", Limits.Work.AtOnce, 0));
        }

        Assert.False(await Spend("asker 0", "here", 1, 0));
        // A client that has spent little still gets through at the exhausted origin, with work and
        // with bytes. The next lines show the same for a smaller fair allowance, and that another
        // origin is untouched by all this.
        Assert.True(await Spend("neighbour", "here", Limits.WorkOfAGame.AtOnce / 2, modest));
        Assert.True(await Spend("neighbour", "here", 1, modest / 2));
        Assert.True(await Spend("newcomers", "here", Limits.Work.AtOnce / 2, 0, Limits.Work));
        Assert.True(await Spend("newcomers", "here", 1, 0, Limits.Work));
        Assert.True(await Spend("another", "there", Limits.Work.AtOnce, greedy));

        // Charges the given work to the client and its origin and writes a blob of the given size,
        // so that the disk budget sees real bytes. The result tells whether the budgets let it
        // through.
        Task<bool> Spend(string client, string origin, double work, int bytes, Allowance? fair = null) => budgets.InTurn(
            client,
            origin,
            fair ?? Limits.WorkOfAGame,
            bill =>
            {
                bill.Requests = work;
                return store.Change(tables => tables.Connection.Execute("insert into heap values (zeroblob(@bytes))", new { bytes }));
            },
            CancellationToken.None);
    }

    [Fact]
    public async Task AnAddressHoldsOnlySoManyLines()
    {
        await using var service = await TestService.Start(keepsBudgets: true);
        var address = new Uri(service.Address);
        var lines = new List<TcpClient>();
        // Bare connections that send nothing, ten more than an address may hold.
        for (var i = 0; i < Limits.LinesOfAnAddress + 10; i++)
        {
            lines.Add(new TcpClient());
            try
            {
                lines[i].Connect(address.Host, address.Port);
            }
            catch (SocketException)
            {
                // Cut before it was through.
            }
        }

        // The cuts arrive in their own time, so this waits until exactly ten are seen. Once the
        // lines are disposed, a new client from the same address must find room again.
        Assert.True(SpinWait.SpinUntil(() => lines.Count(IsCut) == 10, TimeSpan.FromSeconds(30)));
        lines.ForEach(line => line.Dispose());
        using var client = service.Stranger();
        await client.Register();

        // Poll with SelectRead is true when there is data to read or the connection has been
        // closed. Nothing was asked on these lines, so true is taken to mean closed.
        static bool IsCut(TcpClient line) => line.Client.Poll(0, SelectMode.SelectRead);
    }

    [Fact]
    public async Task WhoKeepsTheWriterBusyIsSlowedAndLosesNothing()
    {
        await using var service = await TestService.Start(keepsBudgets: true);
        using var busy = await service.Join();
        var events = () => new RequestRegisterEvents { events = [.. Enumerable.Repeat("a", 1000)] };

        // Each adds a thousand rows and removes as many, but for those that the first one leaves.
        for (var spent = -50; spent < Limits.Work.AtOnce + Limits.Work.PerSecond; spent += 200)
        {
            await busy.Ask(events());
        }

        // The budget is now overdrawn by at least what comes back in a second, so even a tiny
        // request has to wait that long in real time. It is answered all the same.
        var waited = System.Diagnostics.Stopwatch.StartNew();
        await busy.Ask(Document(busy, null, 1));
        Assert.True(waited.Elapsed.TotalSeconds > 1);
    }

    [Fact]
    public async Task WhatOthersWriteHoldsUpNobody()
    {
        await using var service = await TestService.Start(keepsBudgets: true);
        using var stranger = await service.Join();
        using var player = await service.Join();
        var chat = await stranger.Ask(new ChatRequests.RequestStartNewChatThread { recipientUserIds = [player.Id], message = "hello" });
        for (var i = 0; i < 30; i++)
        {
            // Random signs from a range of 20,000 hardly compress, so the sealed thread stays
            // large and reading it is costly.
            var noise = new string(Random.Shared.GetItems([.. Enumerable.Range(0x4E00, 20_000).Select(sign => (char)sign)], Limits.MessageLength));
            await stranger.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = chat.ChatThreadId, message = noise });
        }

        var read = new ChatRequests.RequestGetChatThread { chatThreadId = chat.ChatThreadId };
        // Adds up the cost from the sealed size of each answer. The division drops the remainder,
        // so an answer must reach Limits.AnswerForOne bytes for the loop to come to an end.
        for (var spent = 0; spent < Limits.Work.AtOnce + Limits.Work.PerSecond;)
        {
            chat = await player.Ask(read);
            spent += Envelope.Seal(service.Secrets.Key, new byte[Envelope.VectorLength], chat).Length / Limits.AnswerForOne;
        }

        // The thread is cut to whole messages, so it may fall short of Limits.ChatText by up to
        // one message but never exceed it.
        Assert.InRange(chat.MessagesList!.Sum(message => message.Message!.Length), Limits.ChatText - Limits.MessageLength, Limits.ChatText);
        // Left unawaited on purpose: the costly read must still be waiting when the cheap balance
        // request of the same player has been answered. Awaiting it afterwards shows that it was
        // only delayed.
        var reading = player.Ask(read);
        await player.Balance(1);
        Assert.False(reading.IsCompleted);
        await reading;
    }

    /// <summary>
    /// The JSON around the letters adds eight characters, so the stored text is length + 8 long.
    /// </summary>
    private static RequestWriteUserStateBatched Document(TestClient owner, string? name, int length) =>
        new([new(owner.Id, Private, name, $"{{\"a\":\"{new string('x', length)}\"}}")]);
}
