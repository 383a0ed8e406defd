using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Turns calls into requests and their answers into promises.</summary>
public abstract class BrastelRequests(QueueExecutor queueExecutor, Utils utils)
{
    protected QueueExecutor QueueExecutor => queueExecutor;

    protected Utils Utils => utils;

    /// <summary>A failure rejects the promise with a <see cref="BrastelRequestException"/>.</summary>
    protected Promise<T> Send<T>(Request<T> request) where T : class, new()
    {
        var promise = new Promise<T>(request.GetType().Name);
        queueExecutor.QueueRequest(request, (response, error) =>
        {
            if (error == null)
            {
                promise.Resolve(response!);
            }
            else
            {
                promise.Reject(new BrastelRequestException(error));
            }
        });
        return promise;
    }
}

/// <summary>A request that failed; <see cref="Error"/> says why.</summary>
public sealed class BrastelRequestException(Error error) : Exception(error.Message)
{
    public Error Error { get; } = error;
}
