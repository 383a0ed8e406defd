using Base;
using Service.Store;

namespace Service.Http;

/// <summary>
/// Lets nobody spend the service's time or disk at the cost of the others. Each client's requests take turns, and who has
/// used up the allowance waits. Nothing is refused for it, so no stored request is lost. Accounts cost nothing, so those who
/// spend more than a game does also wait for what all behind their address have spent.
/// </summary>
public sealed class Budgets(Database database, bool areKept)
{
    private readonly Dictionary<string, House> houses = [];

    /// <summary>False when the work wasn't done and its client should come again later.</summary>
    /// <param name="client">Whose turn it is: a player, or what an address asks without a login.</param>
    /// <param name="fair">The work that the client may ask for whatever the neighbours do.</param>
    public async Task<bool> InTurn(string client, string origin, Allowance fair, Func<Bill, Task> work, CancellationToken gone)
    {
        if (!areKept)
        {
            await work(new Bill());
            return true;
        }

        if (Enter(client, origin, fair) is not var (house, budget))
        {
            return false;
        }

        try
        {
            var isDone = await InTurn(house, budget, work, gone);
            if (!isDone && house.IsNews())
            {
                Log.Warning($"[Service] {origin}: somebody there asks or writes more than any game does, and has to wait.");
            }

            return isDone;
        }
        finally
        {
            lock (houses)
            {
                budget.Waiting--;
            }
        }
    }

    public void TidyUp()
    {
        lock (houses)
        {
            foreach (var (origin, house) in houses)
            {
                house.TidyUp();
                if (house.IsForgotten)
                {
                    houses.Remove(origin);
                }
            }
        }
    }

    /// <summary>Null when too many of the client's requests wait already.</summary>
    private (House House, Budget Budget)? Enter(string client, string origin, Allowance fair)
    {
        lock (houses)
        {
            var house = houses.GetValueOrDefault(origin) ?? (houses[origin] = new House());
            var budget = house.BudgetOf(client, fair);
            if (budget.Waiting == Limits.WaitingRequests)
            {
                return null;
            }

            budget.Waiting++;
            return (house, budget);
        }
    }

    private async Task<bool> InTurn(House house, Budget budget, Func<Bill, Task> work, CancellationToken gone)
    {
        await budget.Turn.WaitAsync(gone);
        try
        {
            return await Spend(house, budget, work, gone);
        }
        finally
        {
            budget.Turn.Release();
        }
    }

    private async Task<bool> Spend(House house, Budget budget, Func<Bill, Task> work, CancellationToken gone)
    {
        var wait = budget.Work.Wait;
        if (wait > Limits.LongestWait)
        {
            return false;
        }

        await Task.Delay(wait, gone);
        budget.Work.Settle();
        await house.Places.WaitAsync(gone);
        var bill = database.NewBill(room: budget.Disk.Left);
        try
        {
            await work(bill);
            return true;
        }
        catch (NoRoomException)
        {
            return false;
        }
        finally
        {
            house.Places.Release();
            budget.Work.Spend(bill.Requests + ((double)bill.Rows / Limits.RowsForOne));
            budget.Disk.Spend(bill.Bytes);
        }
    }

    private sealed class Budget(House house, Allowance fairWork)
    {
        public SemaphoreSlim Turn { get; } = new(1);

        public Share Work { get; } = new(fairWork, Limits.Work, house.Work);

        /// <summary>Only what makes the store grow costs any, and only that is held back when none is left.</summary>
        public Share Disk { get; } = new(Limits.DiskOfAGame, Limits.Disk, house.Disk);

        public int Waiting { get; set; }
    }

    /// <summary>All who share an address: a family, a class, or everybody who comes through one tunnel.</summary>
    private sealed class House
    {
        private readonly Dictionary<string, Budget> budgets = [];
        private int complaints;

        public SemaphoreSlim Places { get; } = new(Limits.AtOnceFromAnAddress);

        public Credit Work { get; } = new(Limits.WorkOfAnAddress);

        public Credit Disk { get; } = new(Limits.DiskOfAnAddress);

        public bool IsForgotten => budgets.Count == 0 && Work.IsWhole && Disk.IsWhole;

        public Budget BudgetOf(string client, Allowance fair) =>
            budgets.GetValueOrDefault(client) ?? (budgets[client] = new Budget(this, fair));

        /// <summary>True only the first time.</summary>
        public bool IsNews() => Interlocked.Increment(ref complaints) == 1;

        public void TidyUp()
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
}
