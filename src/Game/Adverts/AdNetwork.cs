using Base;
using Engine;
using Kov.Core.Utils;

/// <summary>
/// Stands in for a network of adverts, which a desktop lacks: a video takes a moment and is then over. What was shown
/// is remembered.
/// </summary>
public sealed class AdNetwork
{
    private const float Seconds = 1;

    public static AdNetwork Current => World.Current.Get<AdNetwork>();

    public bool HasRewardedVideo { get; set; } = true;

    /// <summary>Off by default, so that nothing comes between a player and a match.</summary>
    public bool HasInterstitial { get; set; }

    /// <summary>What the next adverts come to: watched to the end, closed too early, or never shown.</summary>
    public AdOutcome NextOutcome { get; set; }

    /// <summary>The placement of each advert that was asked for.</summary>
    public List<string> Shown { get; } = [];

    /// <summary>Answers once the advert has closed.</summary>
    public void Show(string placement, Action<AdOutcome> closed)
    {
        Shown.Add(placement);
        CoroutineRunner.Run(Play(NextOutcome, closed));
    }

    private static IEnumerable<Wait?> Play(AdOutcome outcome, Action<AdOutcome> closed)
    {
        yield return Wait.Seconds(Seconds);
        closed(outcome);
    }
}

public enum AdOutcome
{
    Watched,
    ClosedEarly,
    NotShown,
}
