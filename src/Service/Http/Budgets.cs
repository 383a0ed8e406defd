using Service.Store;

namespace Service.Http;

/// <summary>
/// Lets nobody spend the service's time or disk at the cost of the others. Each client's requests take turns, and who has
/// used up the allowance waits. Nothing is refused for it, so no stored request is lost. Accounts cost nothing, so the
/// address behind them pays too, out of a larger purse.
/// </summary>
public sealed class Budgets(Database database, bool areKept)
{
    private readonly Dictionary<string, Budget> budgets = [];
    private readonly Dictionary<string, House> houses = [];

    /// <summary>False when the work wasn't begun and its client should come again later.</summary>
    /// <param name="client">Whose turn it is: a player, or what an address asks without a login.</param>
    public async Task<bool> InTurn(string client, string origin, Func<Bill, Task> work, CancellationToken gone)
    {
        if (!areKept)
        {
            await work(new Bill());
            return true;
        }

        if (Join(client, origin) is not var (budget, house))
        {
            return false;
        }

        try
        {
            await budget.Turn.WaitAsync(gone);
            try
            {
                return await Spend(budget.Purse, house, work, gone);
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
                if (budget is { Waiting: 0, Purse.IsWhole: true })
                {
                    budgets.Remove(client);
                }
            }

            foreach (var (origin, house) in houses)
            {
                if (house.Purse.IsWhole)
                {
                    houses.Remove(origin);
                }
            }
        }
    }

    private (Budget Budget, House House)? Join(string client, string origin)
    {
        lock (budgets)
        {
            var budget = budgets.GetValueOrDefault(client) ?? (budgets[client] = new Budget());
            if (budget.Waiting == Limits.WaitingRequests)
            {
                return null;
            }

            budget.Waiting++;
            return (budget, houses.GetValueOrDefault(origin) ?? (houses[origin] = new House()));
        }
    }

    private async Task<bool> Spend(Purse own, House house, Func<Bill, Task> work, CancellationToken gone)
    {
        var wait = own.Wait > house.Purse.Wait ? own.Wait : house.Purse.Wait;
        if (wait > Limits.LongestWait)
        {
            return false;
        }

        await Task.Delay(wait, gone);
        own.Settle();
        await house.Places.WaitAsync(gone);
        var bill = database.NewBill();
        try
        {
            await work(bill);
            return true;
        }
        finally
        {
            house.Places.Release();
            own.Pay(bill);
            house.Purse.Pay(bill);
        }
    }

    private sealed class Budget
    {
        public SemaphoreSlim Turn { get; } = new(1);

        public Purse Purse { get; } = new(Limits.Work, Limits.Disk);

        public int Waiting { get; set; }
    }

    /// <summary>All who share an address.</summary>
    private sealed class House
    {
        public SemaphoreSlim Places { get; } = new(Limits.AtOnceFromAnAddress);

        public Purse Purse { get; } = new(Limits.WorkOfAnAddress, Limits.DiskOfAnAddress);
    }
}
