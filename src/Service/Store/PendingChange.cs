namespace Service.Store;

/// <summary>A change that waits for its turn, and afterwards how it went.</summary>
public sealed class PendingChange(Action<Tables> change)
{
    private readonly TaskCompletionSource finished = new();
    private Exception? failure;

    /// <summary>Returns when the change is safe on disk, or throws what went wrong.</summary>
    public void Wait() => finished.Task.GetAwaiter().GetResult();

    /// <summary>False when the change failed and must leave no trace.</summary>
    public bool Run(Tables tables)
    {
        try
        {
            change(tables);
            return true;
        }
        catch (Exception e)
        {
            failure = e;
            return false;
        }
    }

    public void Fail(Exception e) => failure ??= e;

    public void Finish()
    {
        if (failure == null)
        {
            finished.SetResult();
        }
        else
        {
            finished.SetException(failure);
        }
    }
}
