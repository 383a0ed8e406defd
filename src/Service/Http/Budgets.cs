using Service.Store;

namespace Service.Http;

/// <summary>
/// Lets nobody spend the service's time or disk at the cost of the others. Each client's requests take turns, and who has
/// used up the allowance waits. Nothing is refused for it, so no stored request is lost.
/// </summary>
public sealed class Budgets(Database database, bool areKept)
{
    private readonly Dictionary<string, Budget> budgets = [];

    /// <summary>False when the work wasn't begun and its client should come again later.</summary>
    public async Task<bool> InTurn(string client, Func<Bill, Task> work, CancellationToken gone)
    {
        if (!areKept)
        {
            await work(new Bill());
            return true;
        }

        if (Join(client) is not { } budget)
        {
            return false;
        }

        try
        {
            await budget.Turn.WaitAsync(gone);
            try
            {
                return await Spend(budget, work, gone);
            }
            finally
            {
                budget.Turn.Release();
            }
        }
        finally
        {
            lock (budgets)
            {
                budget.Waiting--;
            }
        }
    }

    public void TidyUp()
    {
        lock (budgets)
        {
            foreach (var (client, budget) in budgets)
            {
                if (budget is { Waiting: 0, Work.IsWhole: true, Disk.IsWhole: true })
                {
                    budgets.Remove(client);
                }
            }
        }
    }

    private Budget? Join(string client)
    {
        lock (budgets)
        {
            var budget = budgets.GetValueOrDefault(client) ?? (budgets[client] = new Budget());
            if (budget.Waiting == Limits.WaitingRequests)
            {
                return null;
            }

            budget.Waiting++;
            return budget;
        }
    }

    private async Task<bool> Spend(Budget budget, Func<Bill, Task> work, CancellationToken gone)
    {
        var wait = budget.Work.Wait > budget.Disk.Wait ? budget.Work.Wait : budget.Disk.Wait;
        if (wait > Limits.LongestWait)
        {
            return false;
        }

        await Task.Delay(wait, gone);
        budget.Work.Settle();
        budget.Disk.Settle();
        var bill = database.NewBill();
        try
        {
            await work(bill);
            return true;
        }
        finally
        {
            budget.Work.Spend(bill.Requests + ((double)bill.Rows / Limits.RowsForOne));
            budget.Disk.Spend(bill.Bytes);
        }
    }

    private sealed class Budget
    {
        public SemaphoreSlim Turn { get; } = new(1);

        public Credit Work { get; } = new(Limits.Work);

        public Credit Disk { get; } = new(Limits.Disk);

        public int Waiting { get; set; }
    }
}
