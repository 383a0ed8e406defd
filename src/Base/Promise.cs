namespace Base;

/// <summary>
/// An answer that comes later, on the same thread. Handlers run at once and in their order when it settles,
/// which is why this is no <see cref="Task"/>. A rejection that nobody listens to is silent, unless a handler threw it.
/// </summary>
public class Promise
{
    private List<Action>? settled = [];

    public Promise(string name = "") => Name = name;

    public string Name { get; }

    public bool IsPending => settled != null;

    public bool IsResolved => settled == null && Error == null;

    /// <summary>Why it was rejected.</summary>
    public Exception? Error { get; private set; }

    public static Promise Resolved()
    {
        var promise = new Promise();
        promise.Resolve();
        return promise;
    }

    public static Promise Rejected(Exception error)
    {
        var promise = new Promise();
        promise.Reject(error);
        return promise;
    }

    /// <summary>Resolves when all have, or is rejected with the first rejection.</summary>
    public static Promise All(IEnumerable<Promise> promises)
    {
        var all = new Promise();
        var open = 1;
        void One()
        {
            if (--open == 0)
            {
                all.Resolve();
            }
        }

        foreach (var promise in promises)
        {
            open++;
            promise.Then(One, all.Reject);
        }

        One();
        return all;
    }

    /// <summary>The first answer counts; later ones change nothing.</summary>
    public void Resolve() => Settle(null);

    public void Reject(Exception error) => Settle(error);

    public Promise Then(Action resolved, Action<Exception>? rejected = null)
    {
        var next = new Promise(Name);
        WhenSettled(() => Pass(next, resolved, rejected));
        return next;
    }

    /// <summary>Gives it a value to bring.</summary>
    public Promise<T> Select<T>(Func<T> value)
    {
        var next = new Promise<T>(Name);
        Then(() => next.Resolve(value()), next.Reject).Catch(next.Reject);
        return next;
    }

    /// <summary>Runs the action on a rejection and stays rejected.</summary>
    public Promise Catch(Action<Exception> rejected) => Then(() => { }, rejected);

    public Promise Finally(Action action) => Then(action, _ => action());

    protected void WhenSettled(Action handler)
    {
        if (settled == null)
        {
            handler();
        }
        else
        {
            settled.Add(handler);
        }
    }

    protected void Settle(Exception? error)
    {
        if (settled == null)
        {
            return;
        }

        var handlers = settled;
        settled = null;
        Error = error;
        foreach (var handler in handlers)
        {
            handler();
        }
    }

    /// <summary>Runs the handler that fits; what it throws is logged and rejects the next promise.</summary>
    private protected void Pass(Promise next, Action resolved, Action<Exception>? rejected)
    {
        try
        {
            if (Error == null)
            {
                resolved();
            }
            else
            {
                rejected?.Invoke(Error);
            }
        }
        catch (Exception thrown)
        {
            // Most callers never look at the next promise: without this line a slip in a handler would leave no trace.
            Log.Exception($"[Promise] after '{Name}'", thrown);
            next.Reject(thrown);
            return;
        }

        next.Settle(Error);
    }
}

/// <summary>A promise that brings a value.</summary>
public sealed class Promise<T>(string name = "") : Promise(name)
{
    private T? value;

    /// <summary>The answer; only there once resolved.</summary>
    public T Value => IsResolved ? value! : throw new InvalidOperationException($"Promise '{Name}' has no value.", Error);

    public static Promise<T> Resolved(T value)
    {
        var promise = new Promise<T>();
        promise.Resolve(value);
        return promise;
    }

    public static new Promise<T> Rejected(Exception error)
    {
        var promise = new Promise<T>();
        promise.Reject(error);
        return promise;
    }

    public void Resolve(T answer)
    {
        if (IsPending)
        {
            value = answer;
            Settle(null);
        }
    }

    public Promise<T> Then(Action<T> resolved, Action<Exception>? rejected = null)
    {
        var next = new Promise<T>(Name);
        WhenSettled(() =>
        {
            next.value = value;
            Pass(next, () => resolved(value!), rejected);
        });
        return next;
    }

    /// <summary>Turns the answer into another one.</summary>
    public Promise<TNext> Select<TNext>(Func<T, TNext> change)
    {
        var next = new Promise<TNext>(Name);
        Then(answer => next.Resolve(change(answer)), next.Reject).Catch(next.Reject);
        return next;
    }

    /// <summary>Goes on with a promise that the answer leads to.</summary>
    public Promise<TNext> Then<TNext>(Func<T, Promise<TNext>> follow)
    {
        var next = new Promise<TNext>(Name);
        Then(answer => { follow(answer).Then(next.Resolve, next.Reject); }, next.Reject).Catch(next.Reject);
        return next;
    }

    public new Promise<T> Catch(Action<Exception> rejected) => Then(_ => { }, rejected);
}
