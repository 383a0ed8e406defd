using MorlenConnector;

namespace Global;

/// <summary>Where the game looks for its service, and what came of that the last time.</summary>
public sealed class Contact
{
    // Whoever presses a button wants to see that something happens.
    private const double ShortestTry = 0.8;

    private double? lookingSince;
    private double triedAt = double.NegativeInfinity;
    private bool isTrying;

    /// <summary>Somebody wants to know now, not at the next look.</summary>
    public event Action? Hurried;

    public static Contact Current => World.Current.Get<Contact>();

    /// <summary>As "10.0.0.5:7350"; null for the service that the game starts by itself.</summary>
    public string? Host { get; set; }

    /// <summary>The name of the file that lets the game in there.</summary>
    public string SecretsFile { get; set; } = LocalService.SecretsFile;

    public ServiceAnswer Answer { get; private set; }

    /// <summary>The player has read what is wrong. Once a start is enough for whoever asks for nothing.</summary>
    public bool IsExplained { get; set; }

    /// <summary>The player has asked, and sees no answer yet.</summary>
    public bool IsTrying => isTrying || Clock.Current.RealTime < triedAt + ShortestTry;

    /// <summary>For how many seconds an answer is overdue. Nobody tells that a line is cut.</summary>
    public double Silence => lookingSince is { } since ? Clock.Current.RealTime - since : 0;

    public void TryAgain()
    {
        (isTrying, triedAt) = (true, Clock.Current.RealTime);
        Hurried.Raise("[Contact] hurried");
    }

    public void Look() => lookingSince ??= Clock.Current.RealTime;

    public void Hear(ServiceAnswer answer)
    {
        if (answer != Answer && answer != ServiceAnswer.Right)
        {
            Log.Warning($"[Service] {Host ?? "This machine's own"}: {answer}");
        }

        (Answer, lookingSince, isTrying) = (answer, null, false);
    }
}
