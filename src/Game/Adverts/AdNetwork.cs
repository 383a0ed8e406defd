/// <summary>
/// Stands in for a network of adverts, which a desktop lacks: in place of an advert comes a short break. What was shown
/// is remembered.
/// </summary>
public sealed class AdNetwork
{
    public static AdNetwork Current => World.Current.Get<AdNetwork>();

    public bool HasRewardedVideo { get; set; } = true;

    /// <summary>Off by default, so that nothing comes between a player and a match.</summary>
    public bool HasInterstitial { get; set; }

    /// <summary>How long an advert takes, in seconds.</summary>
    public float Length { get; set; } = 3;

    /// <summary>What the next adverts come to.</summary>
    public AdOutcome NextOutcome { get; set; }

    /// <summary>The placement of each advert that was asked for.</summary>
    public List<string> Shown { get; } = [];

    /// <summary>Answers once the advert has closed.</summary>
    public void Show(string placement, Action<AdOutcome> closed)
    {
        Shown.Add(placement);
        var outcome = NextOutcome;
        if (outcome == AdOutcome.NotShown)
        {
            Stage.Current.Tweens.After(Stage.Current.Root, 0.1f, () => closed(outcome));
        }
        else
        {
            AdBreak.Begin(Length, () => closed(outcome));
        }
    }
}

public enum AdOutcome
{
    Watched,
    ClosedEarly,
    NotShown,
}
