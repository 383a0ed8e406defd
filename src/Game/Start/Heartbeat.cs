using MorlenConnector;

namespace Game.Start;

/// <summary>Asks now and then whether the service is there, so that the game knows it also while nothing else is asked.</summary>
internal sealed class Heartbeat(QueueExecutor queue)
{
    private const double Pause = 5;

    private static readonly Dictionary<string, string> NoHeaders = [];

    private HttpResponse? answer;
    private double askedAt;
    private double next;

    public void Step()
    {
        if (answer is { Done: true })
        {
            queue.Login.NoteLine(hasAnswered: !answer.Error, askedAt);
            answer.Dispose();
            answer = null;
            next = Clock.Current.RealTime + Pause;
        }
        else if (answer == null && Clock.Current.RealTime >= next)
        {
            askedAt = Clock.Current.RealTime;
            answer = queue.Executor.Get(queue.ApiUrl, NoHeaders);
        }
    }
}
