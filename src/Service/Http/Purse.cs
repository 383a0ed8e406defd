using Service.Store;

namespace Service.Http;

/// <summary>What a client, or all behind one address, may still spend of the service's work and disk.</summary>
public sealed class Purse(Allowance work, Allowance disk)
{
    private readonly Credit work = new(work);
    private readonly Credit disk = new(disk);
    private readonly Lock hand = new();

    public bool IsWhole
    {
        get
        {
            lock (hand)
            {
                return work.IsWhole && disk.IsWhole;
            }
        }
    }

    /// <summary>Until both debts are paid.</summary>
    public TimeSpan Wait
    {
        get
        {
            lock (hand)
            {
                return work.Wait > disk.Wait ? work.Wait : disk.Wait;
            }
        }
    }

    /// <summary>Whoever waited alone has sat out the debts, whatever the clock says.</summary>
    public void Settle()
    {
        lock (hand)
        {
            work.Settle();
            disk.Settle();
        }
    }

    public void Pay(Bill bill)
    {
        lock (hand)
        {
            work.Spend(bill.Requests + ((double)bill.Rows / Limits.RowsForOne));
            disk.Spend(bill.Bytes);
        }
    }
}
