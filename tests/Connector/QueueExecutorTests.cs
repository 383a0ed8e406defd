/*
 * Checks how QueueExecutor orders, stores, retries and ends requests. Requests in one queue go one
 * after another, driven by Update, and their receivers write to a shared list. ScriptedService
 * records what was sent, and the test decides how each call ends. Requests marked as persisted are
 * also written to the test's folder, so a second executor made by Start plays the next run of the
 * program. After a login the stored requests have to be queued first, then those that waited for
 * it.
 */
using MorlenConnector;

namespace Connector.Tests;

public class QueueExecutorTests : ConnectorTest
{
    private readonly ScriptedService service = new();
    private readonly List<string> heard = [];
    /// <summary>
    /// Replaced within some tests to play a restart; folder, key and service stay the same.
    /// </summary>
    private QueueExecutor executor;

    public QueueExecutorTests() => executor = Start();

    [Fact]
    public void A_queue_ends_a_request_in_one_frame_and_starts_the_next_in_a_later_one()
    {
        // Answers are there at once, so the frames counted below are those of the queue itself.
        var always = new MockHttpExecutor(new MockHttpResponse { Done = true, Status = 200 });
        executor = new QueueExecutor("http://service/api/", "key", null, always, ScriptedService.Secrets);
        Queue(new Open { text = "A" });
        Queue(new Open { text = "B" });
        executor.QueueRequest(new OtherQueue(), (_, _) => heard.Add("C"));

        var frames = new List<string>();
        for (var frame = 1; frame <= 4; frame++)
        {
            executor.Update();
            frames.Add(string.Join(" ", heard));
            heard.Clear();
        }

        // Frame 1 sends A and C, which are in different queues, and frame 2 delivers them. B is
        // sent only in frame 3, so it is heard in frame 4.
        Assert.Equal(["", "A C", "", "B"], frames);
    }

    [Fact]
    public void What_needs_a_login_waits_for_it_and_is_sent_as_that_player()
    {
        Queue(new Move { text = "move" });
        Queue(new Open { text = "open" });
        executor.Update();
        // The waiting move doesn't block the open request queued behind it.
        Assert.Equal(["open"], Sent());

        Login();
        AnswerAll();
        Assert.Equal(["open", "move"], Sent());
        var message = service.Calls[1].Message;
        // The timestamp is the manual clock's start in milliseconds, passed as text.
        Assert.Equal((7, "session", "1700000000000"), ((long)message["userId"]!, (string?)message["session"], (string?)message["timestamp"]));
    }

    [Fact]
    public void Requests_left_by_an_earlier_run_go_first_in_their_old_order_and_once()
    {
        Login();
        foreach (var round in new[] { "0", "1", "2" })
        {
            Queue(new Move { text = round });
        }

        executor.Update();
        // The connection breaks during "0", so none of the three has arrived and all must still be
        // stored.
        service.Calls[0].Break();
        executor.Update();

        executor = Start();
        // Leaves only the calls of the second run for the comparison.
        service.Calls.Clear();
        Queue(new Open { text = "new" });
        Login();
        // A second login mustn't queue the stored requests again.
        Login();
        AnswerAll();
        Assert.Equal(["0", "1", "2", "new"], Sent());
        // Answered requests leave the store, or the next run would send them again.
        Assert.Contains("\"Requests\":[]", new FilePersistence(Folder, Key).GetRaw("persisted_requests2_7"));
    }

    [Fact]
    public void What_meets_a_forgotten_session_waits_for_the_next_login_in_its_order()
    {
        // Stands for a program that logs in again; its request needs no login, so it can go while
        // the moves wait.
        executor.SessionLost += () => Queue(new Open { text = "login" });
        Login();
        Queue(new Move { text = "1" });
        Queue(new Move { text = "2" });
        executor.Update();
        // The receiver of "1" isn't told about this error. The request goes back to waiting, ahead
        // of "2".
        service.Calls[0].Answer(new ServerError.ServerErrorResponse { message = "invalid session" }, 500);
        executor.Update();
        Queue(new Move { text = "3" });
        AnswerAll();
        Assert.Equal(["login"], heard);

        Login();
        AnswerAll();
        // "1" goes out twice because its first answer was the lost session. "3" was queued after
        // the loss and keeps its place behind "2".
        Assert.Equal(["1", "login", "1", "2", "3"], Sent());
        Assert.Equal(["login", "1", "2", "3"], heard);
    }

    [Fact]
    public void What_a_known_player_does_before_the_login_outlives_the_program()
    {
        // The id alone, without a login, is enough for the request to be stored for this player.
        executor.UserId = 7;
        Queue(new Move { text = "offline" });

        executor = Start();
        Login();
        AnswerAll();
        Assert.Equal(["offline"], Sent());
    }

    [Fact]
    public void An_equal_request_that_waits_already_is_dropped_and_not_kept_either()
    {
        Login();
        Queue(new Once { text = "leave" });
        // Sends the first one. It no longer waits, so an equal request may be queued behind it,
        // while the third equals the waiting second and is dropped.
        executor.Update();
        Queue(new Once { text = "leave" });
        Queue(new Once { text = "leave" });
        AnswerAll();
        Assert.Equal(["leave", "leave"], Sent());
        // If the dropped request had been stored, it would be left here with nothing to remove it.
        Assert.Contains("\"Requests\":[]", new FilePersistence(Folder, Key).GetRaw("persisted_requests2_7"));
    }

    [Fact]
    public void A_lost_connection_is_retried_without_end_unless_limited()
    {
        // One retry means two calls before the receiver gets the error. The other request has no
        // limit: with one frame to send and one to notice the break, ten frames make five calls.
        executor.QueueRequest(new Open(), (_, error) => heard.Add(error!.Message), limitedRetries: true, retryLimit: 1);
        Queue(new OtherQueue { text = "patient" });
        for (var i = 0; i < 10; i++)
        {
            executor.Update();
            service.Open.ToList().ForEach(call => call.Break());
        }

        Assert.Equal(["max(default) (1) retries reached for http://service/api/test/open, aborting!!"], heard);
        Assert.Equal(2, service.Calls.Count(call => call.Url.EndsWith("open")));
        Assert.Equal(5, service.Calls.Count(call => call.Url.EndsWith("other")));
    }

    [Fact]
    public void A_failure_from_before_the_last_answer_says_nothing_of_the_line()
    {
        Queue(new Open());
        Queue(new OtherQueue());
        executor.Update();
        // Both calls went out before this second passed, and the first is answered after it. The
        // break of the second call therefore concerns an older moment than the answer and doesn't
        // count against the network.
        Clock.Advance(1);
        service.Calls[0].Answer(new Response());
        service.Calls[1].Break();
        executor.Update();
        Assert.True(Base.App.Current.NetworkReachable);

        executor.Update();
        // This is the retry, sent no earlier than the last answer, so its failure does mark the
        // network as unreachable.
        service.Calls[2].Break();
        executor.Update();
        Assert.False(Base.App.Current.NetworkReachable);
    }

    [Fact]
    public void Errors_reach_the_receiver_by_what_went_wrong()
    {
        var errors = new List<Error?>();
        // Takes one request through its whole course; the newest call must be the one just queued,
        // so nothing else may be under way.
        void Fail(Action<ScriptedService.Call> answer)
        {
            executor.QueueRequest(new Open(), (_, error) => errors.Add(error));
            executor.Update();
            answer(service.Calls[^1]);
            executor.Update();
        }

        Fail(call => call.Answer(new { message = "wrong password", description = "no" }, 500));
        // Bytes that aren't a sealed reply: with status 500 they count as an internal server
        // error, with 200 as a reply that can't be read.
        Fail(call => call.AnswerBytes([1, 2, 3], 500));
        Fail(call => call.AnswerBytes([1, 2, 3]));
        Fail(call => call.AnswerBytes([], 404));
        Assert.Equal(
            ["wrong password", "internal error", "DeserializationError", "InvalidHTTPStatusCode"],
            errors.Select(error => error is ServerError server ? server.ServerMessage : ((ConnectorError)error!).Reason.ToString()));
    }

    [Fact]
    public void A_demand_to_upgrade_stops_everything_and_keeps_what_must_arrive()
    {
        Login();
        executor.ForceUpgradeReceivedEvent += () => heard.Add("upgrade");
        executor.QueueRequest(new Move { text = "round" }, (_, error) => heard.Add(((ServerError)error!).ServerMessage!));
        executor.Update();
        service.Calls[0].Answer(new { message = "force upgrade" }, 500);
        executor.Update();
        Queue(new Open { text = "late" });
        executor.Update();
        // The event comes before the receiver's own error, and "late" is neither sent nor
        // answered.
        Assert.Equal(["upgrade", "force upgrade"], heard);
        Assert.Single(service.Calls);
        // The receiver has been told of the failure, yet the persisted request stays stored for a
        // later run.
        Assert.Contains("round", new FilePersistence(Folder, Key).GetRaw("persisted_requests2_7"));
    }

    [Fact]
    public void Nothing_of_the_old_player_is_sent_as_the_next_one()
    {
        // No player is set yet, so this request only waits. The logout has to clear those waiting
        // too, or the next login would send it under the new player's id.
        Queue(new Move { text = "waited" });
        executor.Logout(clearJobs: true, clearListeners: true);
        Login();
        AnswerAll();
        Assert.Empty(service.Calls);
    }

    [Fact]
    public void A_receiver_that_fails_stops_neither_listeners_nor_the_queue()
    {
        executor.ListenToRequests((request, _) => heard.Add(request.Name), typeof(Open));
        executor.QueueRequest(new Open(), (_, _) => throw new InvalidOperationException("receiver's own"));
        Queue(new Open { text = "next" });
        AnswerAll();
        // "Open" comes from the listener and "next" from the receiver. The first receiver throws,
        // but its listener is still told and the queue goes on.
        Assert.Equal(["Open", "next", "Open"], heard);
        Assert.Contains(Errors, line => line.Contains("receiver's own"));
    }

    private QueueExecutor Start() =>
        new("http://service/api/", "key", new FilePersistence(Folder, Key), service, ScriptedService.Secrets);

    /// <summary>
    /// The order matters: id and session must be set before anything is queued, and stored requests
    /// go before those that waited in this run, since they are older.
    /// </summary>
    private void Login()
    {
        executor.UserId = 7;
        executor.Login.MoveTo(LoginState.LoggedIn, "session");
        executor.QueuePersistedRequests();
        executor.QueueWaitingForLogin();
    }

    /// <summary>
    /// The receiver ignores its arguments, so the text is noted for an error as well as for a
    /// reply.
    /// </summary>
    private void Queue(Named request) => executor.QueueRequest(request, (_, _) => heard.Add(request.text!));

    /// <summary>
    /// A request takes two updates, one to send and one to deliver, so twenty rounds are enough for
    /// ten in one queue.
    /// </summary>
    private void AnswerAll()
    {
        for (var i = 0; i < 20; i++)
        {
            executor.Update();
            service.Open.ToList().ForEach(call => call.Answer(new Response()));
        }
    }

    /// <summary>
    /// Lists calls in the order of sending; a request sent again appears again.
    /// </summary>
    private IEnumerable<string?> Sent() => service.Calls.Select(call => (string?)call.Message["text"]);

    private abstract class Named : Request<Response>
    {
        public string? text { get; set; }
    }

    [API("test/open", requiresLogin = false)]
    private sealed class Open : Named;

    [API("test/other", requiresLogin = false, queueId = "other")]
    private sealed class OtherQueue : Named;

    /// <summary>
    /// Login isn't mentioned because it is required by default, as the tests with this class show.
    /// </summary>
    [API("test/move", persisted = true)]
    private sealed class Move : Named;

    [API("test/once", persisted = true, allowDuplicate = false)]
    private sealed class Once : Named;
}
