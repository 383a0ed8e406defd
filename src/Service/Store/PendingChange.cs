using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>A change that waits for its turn, and afterwards how it went.</summary>
public sealed class PendingChange(Action<Tables> change)
{
    private readonly TaskCompletionSource finished = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private Exception? failure;

    public Bill? Bill { get; init; }

    /// <summary>Completes when the change is safe on disk, or fails with what went wrong.</summary>
    public Task Finished => finished.Task;

    /// <summary>False when the change failed and must leave no trace. Trouble with the store itself is thrown: it concerns all.</summary>
    public bool Run(Tables tables)
    {
        try
        {
            change(tables);
            return true;
        }
        catch (Exception e) when (e is not SqliteException error || !StoreUnavailableException.MayPass(error))
        {
            failure = e;
            return false;
        }
    }

    /// <summary>Takes the place of a refusal too, which may rest on changes that were undone.</summary>
    public void Fail(Exception e) => failure = e;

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
