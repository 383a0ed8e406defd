using Base;

namespace Service.Http;

/// <summary>How much of something may be spent in a burst, and how fast it comes back.</summary>
public sealed record Allowance(double AtOnce, double PerSecond);

/// <summary>What is left of an allowance. It may run into debt: what a request costs is known only afterwards.</summary>
public sealed class Credit(Allowance allowance)
{
    // Where many share a credit, nobody pays longer than this for what the others did.
    private const double LongestDebt = 60;

    private readonly Lock hand = new();
    private double spent;
    private double since = Clock.Current.RealTime;

    public bool IsWhole => Spent == 0;

    /// <summary>Less than nothing is a debt.</summary>
    public double Left => allowance.AtOnce - Spent;

    /// <summary>Until the debt is paid.</summary>
    public TimeSpan Wait => TimeSpan.FromSeconds(Math.Max(0, -Left) / allowance.PerSecond);

    private double Spent
    {
        get
        {
            lock (hand)
            {
                return Math.Max(0, spent - ((Clock.Current.RealTime - since) * allowance.PerSecond));
            }
        }
    }

    public void Spend(double amount)
    {
        lock (hand)
        {
            var most = allowance.AtOnce + (LongestDebt * allowance.PerSecond);
            (spent, since) = (Math.Clamp(Spent + amount, 0, most), Clock.Current.RealTime);
        }
    }

    /// <summary>The debt has been sat out, whatever the clock says.</summary>
    public void Settle() => Spend(Math.Min(0, Left));
}
