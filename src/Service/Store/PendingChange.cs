namespace Service.Store;

/// <summary>A change that waits for its turn, and afterwards how it went.</summary>
public sealed class PendingChange(Action<Tables> change)
{
    private readonly TaskCompletionSource finished = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private Exception? failure;

    /// <summary>Completes when the change is safe on disk, or fails with what went wrong.</summary>
    public Task Finished => finished.Task;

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
