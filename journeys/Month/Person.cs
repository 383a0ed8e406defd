namespace Journeys;

/// <summary>One of the month's players, from visit to visit.</summary>
/// <param name="wit">The longest word that they ever find; often it is a letter or two less.</param>
internal sealed class Person(Table table, string name, int wit, TextWriter pages)
{
    private readonly Books books = new();
    private Sitting? asleep;

    public string Name => name;

    public int Wit { get; set; } = wit;

    /// <summary>Somebody who has played before; without it they begin with an empty folder.</summary>
    public Prepared? Past { get; init; }

    public Random Dice { get; } = new(table.Fate.Next());

    public Diary Diary { get; } = new(name, pages);

    /// <summary>Never ends the game, and only closes the lid.</summary>
    public bool LeavesItOpen { get; init; }

    /// <summary>That of the machine at which they sit next; none before its first start.</summary>
    public string? Folder { get; set; }

    /// <summary>With its number, as others look for it.</summary>
    public string FullName { get; private set; } = "";

    public int PrizesChecked => books.PrizesChecked;

    /// <summary>Opens the game, and answers all that greets them.</summary>
    public Sitting Arrive()
    {
        var sitting = asleep ?? new Sitting(this, Folder == null && Past == null ? table.JoinAsNewcomer(name) : table.Join(name, Past, Folder));
        if (asleep != null)
        {
            table.Wake(asleep.Player);
        }
        else
        {
            Diary.Listen();
        }

        if (Folder == null && Past == null)
        {
            sitting.SolveFirstPuzzles();
        }

        (asleep, Folder) = (null, sitting.Player.DataFolder);
        sitting.GoHome();
        return sitting;
    }

    public void Leave(Sitting sitting)
    {
        var (player, witness) = (sitting.Player, sitting.Witness);
        sitting.GoHome();
        player.Wait(1.5f);
        FullName = player.Account.PlayerName!;
        Diary.Write();
        books.Check(player, witness.Announced);
        witness.Announced.Clear();
        if (LeavesItOpen)
        {
            table.PutToSleep(player);
            asleep = sitting;
        }
        else
        {
            table.Leave(player);
        }
    }

    public void Visit(params Action<Sitting>[] pastimes)
    {
        var sitting = Arrive();
        sitting.Do(pastimes);
        Leave(sitting);
    }
}
