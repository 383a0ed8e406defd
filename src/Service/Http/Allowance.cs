using Base;

namespace Service.Http;

/// <summary>How much of something may be spent in a burst, and how fast it comes back.</summary>
public sealed record Allowance(double AtOnce, double PerSecond);

/// <summary>What is left of an allowance. It may run into debt: what a request costs is known only afterwards.</summary>
public sealed class Credit(Allowance allowance)
{
    private double spent;
    private double since = Clock.Current.RealTime;

    public bool IsWhole => Spent == 0;

    /// <summary>Until the debt is paid.</summary>
    public TimeSpan Wait => TimeSpan.FromSeconds(Math.Max(0, Spent - allowance.AtOnce) / allowance.PerSecond);

    private double Spent => Math.Max(0, spent - ((Clock.Current.RealTime - since) * allowance.PerSecond));

    public void Spend(double amount) => (spent, since) = (Math.Max(0, Spent + amount), Clock.Current.RealTime);

    /// <summary>The debt has been sat out, whatever the clock says.</summary>
    public void Settle() => Spend(-Math.Max(0, Spent - allowance.AtOnce));
}
