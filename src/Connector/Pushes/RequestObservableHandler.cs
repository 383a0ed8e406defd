namespace MorlenConnector;

/// <summary>Asks the service whenever something under the path may have changed.</summary>
public class RequestObservableHandler<T, TR> : ObservableHandler
    where T : Request<TR>
    where TR : class, new()
{
    private readonly QueueExecutor queueExecutor;
    private readonly RequestGenerator? requestGenerator;
    private readonly ResponseReceiver? responseReceiver;

    /// <summary>The questions whose answers are awaited, and whether there was news of the path meanwhile.</summary>
    private readonly Dictionary<string, bool> asked = [];

    public RequestObservableHandler(
        QueueExecutor queueExecutor,
        ClientPushHandler clientPushHandler,
        ObservablePath prefix,
        RequestGenerator? requestGenerator,
        ResponseReceiver? responseReceiver,
        float? minimumNotifyInSec = null)
        : base(clientPushHandler, prefix, minimumNotifyInSec)
    {
        this.queueExecutor = queueExecutor;
        this.requestGenerator = requestGenerator;
        this.responseReceiver = responseReceiver;
        NotfiyListeners += RequestNotify;
    }

    public delegate T RequestGenerator(ObservablePath path);

    /// <summary>Gets null when the request failed.</summary>
    public delegate void ResponseReceiver(ObservablePath path, TR? response);

    /// <summary>However much news of a path comes in a moment, one question waits for it: others' answers must not wait behind hundreds.</summary>
    public void RequestNotify(ObservablePath path)
    {
        if (!path.IsRequestSupported || requestGenerator == null)
        {
            return;
        }

        // A logout drops what waits, and no answer would ever clear the way for the next login.
        var question = $"{queueExecutor.Session} {path}";
        if (!asked.TryAdd(question, false))
        {
            asked[question] = true;
            return;
        }

        queueExecutor.QueueRequest(
            GenerateRequest(requestGenerator, path),
            (response, _) =>
            {
                asked.Remove(question, out var hasNews);
                try
                {
                    if (responseReceiver != null)
                    {
                        ReceiveResponse(responseReceiver, path, response);
                    }
                }
                finally
                {
                    if (hasNews)
                    {
                        RequestNotify(path);
                    }
                }
            },
            limitedRetries: true,
            retryLimit: 1);
    }

    protected virtual T GenerateRequest(RequestGenerator generator, ObservablePath path) => generator(path);

    protected virtual void ReceiveResponse(ResponseReceiver receiver, ObservablePath path, TR? response) => receiver(path, response);
}
