using MorlenConnector;

namespace Game.Start;

/// <summary>Looks now and then whether the service is there, so that the game knows it also while nothing else is asked.</summary>
internal sealed class Heartbeat(QueueExecutor queue, WireSecrets secrets)
{
    private const double Pause = 5;

    private readonly ServiceCheck check = new(secrets);
    private readonly Contact contact = Contact.Current;
    private Task<ServiceAnswer>? answer;
    private double askedAt;
    private double next;

    public bool IsWaiting => answer is { IsCompleted: false };

    public void Step()
    {
        if (answer is { IsCompleted: true })
        {
            contact.Hear(answer.Result);
            queue.Login.NoteLine(hasAnswered: answer.Result == ServiceAnswer.Right, askedAt);
            answer = null;
            next = Clock.Current.RealTime + Pause;
        }
        else if (answer == null && Clock.Current.RealTime >= next)
        {
            askedAt = Clock.Current.RealTime;
            answer = Task.Run(() => check.Look(queue.ApiUrl));
            contact.Look();
        }
    }

    public void Hurry() => next = 0;
}
