/*
 * Holds a result that is settled once, either by hand through Assign or Fail, or by work that
 * Process sends to another thread. All three demand the Pending state, and all end in Complete,
 * which stores the outcome and then lets the dispatcher run the waiting callbacks. Callbacks added
 * after that are dispatched one by one by On.
 */
namespace KovCenterTool;

/// <summary>
/// The order counts: On takes every state below Success as not yet settled.
/// </summary>
public enum FutureState
{
    Pending = 0,
    Processing = 1,
    Success = 2,
    Error = 3,
}

public delegate void FutureCallback<T>(IFuture<T> future);

/// <summary>A value that comes later, or an error in its place. Callbacks run on the game's thread; at once if it is there.</summary>
public interface IFuture<T>
{
    FutureState State { get; }

    T Value { get; }

    Exception Error { get; }

    IFuture<T> OnSuccess(FutureCallback<T> callback);

    IFuture<T> OnError(FutureCallback<T> callback);

    IFuture<T> OnComplete(FutureCallback<T> callback);
}

public sealed class Future<T> : IFuture<T>
{
    private readonly List<FutureCallback<T>> successCallbacks = [];
    private readonly List<FutureCallback<T>> errorCallbacks = [];
    /// <summary>
    /// Volatile, since Complete may set it on a worker thread while the game's thread reads it.
    /// </summary>
    private volatile FutureState state;
    private T? value;
    private Exception? error;

    public FutureState State => state;

    public T Value => state == FutureState.Success
        ? value!
        : throw new InvalidOperationException("value is not available unless state is Success.");

    public Exception Error => state == FutureState.Error
        ? error!
        : throw new InvalidOperationException("error is not available unless state is Error.");

    public IFuture<T> OnSuccess(FutureCallback<T> callback) => On(FutureState.Success, successCallbacks, callback);

    public IFuture<T> OnError(FutureCallback<T> callback) => On(FutureState.Error, errorCallbacks, callback);

    /// <summary>
    /// The callback goes into both lists, but only the list of the actual outcome is run, so it is
    /// called once.
    /// </summary>
    public IFuture<T> OnComplete(FutureCallback<T> callback) => OnSuccess(callback).OnError(callback);

    public void Assign(T result)
    {
        Expect("Cannot assign a value to a future that isn't in the Pending state.");
        Complete(result, null);
    }

    public void Fail(Exception failure)
    {
        Expect("Cannot fail future that isn't in the Pending state.");
        Complete(default, failure);
    }

    /// <summary>Works it out on another thread.</summary>
    public IFuture<T> Process(Func<T> work)
    {
        Expect("Cannot process a future that isn't in the Pending state.");
        state = FutureState.Processing;
        // The test for a fault comes first because reading Result of a faulted task throws.
        // InnerException takes the work's own exception out of the task's wrapper.
        Task.Run(work).ContinueWith(
            done => Complete(done.IsFaulted ? default : done.Result, done.Exception?.InnerException), TaskScheduler.Default);
        return this;
    }

    /// <summary>
    /// Dispatches the callback if the wanted outcome is there, and keeps it if nothing is settled
    /// yet. If the other outcome has come, it is dropped without a word. A callback that is already
    /// waiting isn't added twice.
    /// </summary>
    private Future<T> On(FutureState outcome, List<FutureCallback<T>> waiting, FutureCallback<T> callback)
    {
        var now = state;
        if (now == outcome)
        {
            Dispatcher.InvokeAsync(() => callback(this));
        }
        else if (now < FutureState.Success && !waiting.Contains(callback))
        {
            waiting.Add(callback);
        }

        return this;
    }

    private void Expect(string otherwise)
    {
        if (state != FutureState.Pending)
        {
            throw new InvalidOperationException(otherwise);
        }
    }

    private void Complete(T? result, Exception? failure)
    {
        (value, error) = (result, failure);
        // Set after value and error, so that whoever sees Success or Error also finds what belongs
        // to it. A callback that registers another while the list is run finds a settled state,
        // and so doesn't change the list under ForEach.
        state = failure == null ? FutureState.Success : FutureState.Error;
        Dispatcher.InvokeAsync(() =>
        {
            (failure == null ? successCallbacks : errorCallbacks).ForEach(callback => callback(this));
            successCallbacks.Clear();
            errorCallbacks.Clear();
        });
    }
}
