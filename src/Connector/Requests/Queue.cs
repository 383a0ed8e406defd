using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>Requests that are sent strictly one after the other.</summary>
internal sealed class Queue(string queueId)
{
    private readonly LinkedList<QueueJob> jobs = new();
    private QueueJob? current;

    public string QueueId => queueId;

    public bool IsBusy => current != null || jobs.Count > 0;

    public int GetRequestsOut() => jobs.Count;

    public void QueueJob(QueueJob job, bool addFirstInQueue)
    {
        if (addFirstInQueue)
        {
            jobs.AddFirst(job);
        }
        else
        {
            jobs.AddLast(job);
        }
    }

    /// <summary>Whether an equal request waits; the one under way doesn't count.</summary>
    public bool ContainsRequest(RawRequest request) =>
        jobs.Any(job => job.RawRequest.URI == request.URI && job.RawRequest.Json == request.Json);

    /// <summary>Whether this very request waits or is under way.</summary>
    public bool Holds(RawRequest request) =>
        current?.RawRequest == request || jobs.Any(job => job.RawRequest == request);

    public bool Holds(Type requestClass) =>
        current?.RawRequest.RequestType == requestClass || jobs.Any(job => job.RawRequest.RequestType == requestClass);

    /// <summary>Removes those that wait; the one under way stays.</summary>
    public List<QueueJob> Take(Func<QueueJob, bool> which)
    {
        var taken = jobs.Where(which).ToList();
        taken.ForEach(job => jobs.Remove(job));
        return taken;
    }

    /// <summary>Ends a finished job or starts the next one, never both in one frame.</summary>
    public void Update()
    {
        if (current != null)
        {
            if (current.Done)
            {
                Try(current.End);
                current = null;
            }
        }
        else if (jobs.First != null)
        {
            current = jobs.First.Value;
            jobs.RemoveFirst();
            if (!Try(current.Start))
            {
                current = null;
            }
        }
    }

    private static bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            CoreLogger.LogError(error.ToString());
            return false;
        }
    }
}
