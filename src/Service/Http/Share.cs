namespace Service.Http;

/// <summary>
/// One client's part of what all behind its address may spend. Who spends no more than a game does never waits for what the
/// neighbours have spent.
/// </summary>
public sealed class Share(Allowance ofAGame, Allowance ofAClient, Credit common)
{
    private readonly Credit modest = new(ofAGame);
    private readonly Credit own = new(ofAClient);

    public bool IsWhole => modest.IsWhole && own.IsWhole;

    public double Left => Math.Min(own.Left, Math.Max(modest.Left, common.Left));

    public TimeSpan Wait => modest.Left > 0 || own.Wait > common.Wait ? own.Wait : common.Wait;

    public void Spend(double amount)
    {
        modest.Spend(amount);
        own.Spend(amount);
        common.Spend(amount);
    }

    /// <summary>Whoever waited has sat out the own debt. The common one is others' too.</summary>
    public void Settle() => own.Settle();
}
