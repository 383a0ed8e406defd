/*
 * Checks the order and the settling of promises. Handlers run inside the call to Resolve or
 * Reject, or right inside Then when the answer is already there, so the tests need no waiting and
 * can compare a list of what was heard. A promise settles once, and errors travel down the chain
 * until something handles them.
 */
namespace Base.Tests;

public class PromiseTests
{
    [Fact]
    public void Handlers_run_at_once_and_in_order_and_only_the_first_answer_counts()
    {
        var heard = new List<string>();
        var promise = new Promise<int>();
        promise.Then(value => heard.Add($"first {value}"));
        promise.Then(value => heard.Add($"second {value}"));
        promise.Resolve(1);
        // Both later answers are ignored without an exception, and the late handler still gets 1.
        promise.Resolve(2);
        promise.Reject(new InvalidOperationException());
        promise.Then(value => heard.Add($"late {value}"));
        Assert.Equal(["first 1", "second 1", "late 1"], heard);
    }

    [Fact]
    public void A_catch_runs_and_the_promise_stays_rejected()
    {
        var heard = new List<string>();
        var promise = new Promise<int>();
        // Catch passes the rejection on, so the second Catch in the chain hears the same error.
        promise.Catch(error => heard.Add("caught " + error.Message)).Catch(error => heard.Add("again " + error.Message));
        // The handler of Then is skipped on a rejection, and its error reaches the promise that
        // Then returned.
        promise.Then(value => Promise<int>.Resolved(value)).Catch(error => heard.Add("followed " + error.Message));
        promise.Reject(new InvalidOperationException("no"));
        Assert.Equal(["caught no", "again no", "followed no"], heard);
    }

    [Fact]
    public void All_waits_for_the_last_and_fails_with_the_first()
    {
        var (one, two) = (new Promise(), new Promise());
        var all = Promise.All([one, two]);
        one.Resolve();
        Assert.True(all.IsPending);
        two.Resolve();
        Assert.True(all.IsResolved);
        Assert.True(Promise.All([]).IsResolved);
        // The first promise never settles, yet the result is rejected already: a failure doesn't
        // wait for the others.
        Assert.Equal("no", Promise.All([new Promise(), Promise.Rejected(new InvalidOperationException("no"))]).Error?.Message);
    }

    [Fact]
    public void What_a_handler_throws_is_logged_though_nobody_looks_at_the_next_promise()
    {
        using var world = new World().Enter();
        // Keeps the expected error off the output; Recent still records it.
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
        // A rejection alone logs nothing, so the single log line must come from the handler that
        // throws.
        Promise.Rejected(new InvalidOperationException("an answer that nobody awaits")).Then(() => { });
        Promise<int>.Resolved(1).Then(_ => throw new InvalidOperationException("a slip"));
        Assert.Contains("a slip", Assert.Single(world.Get<Log>().Recent).Text);
    }
}
