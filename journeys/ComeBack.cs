namespace Journeys;

/// <summary>A new player gets a name and something to spend, and finds both again the next day.</summary>
public sealed class ComeBack : Journey
{
    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage();
        robin.SkipFirstMatch();
        robin.Until("the player is asked for a name", () => robin.Sees("PickName") != null);
        robin.Press(Engine.Key.Escape);

        // The name that the service makes up at first has no number yet.
        robin.Until("a name, gems and coins", () =>
            robin.Account is { PlayerName: { } own, Gems: > 0, Coins: > 0 } && !own.EndsWith("#0000", StringComparison.Ordinal));
        robin.Wait(2);
        var (name, belongings) = (robin.Account.PlayerName, Belongings(robin));
        table.Leave(robin);

        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Expect("the name is there before the service answers", robin.Account.PlayerName == name);
        robin.Expect("so are the balances", Belongings(robin) == belongings);
        robin.Until("the next login", () => robin.Account.Root.IsLoggedIn);
        robin.Wait(0.5f);
        robin.Expect("the service knows the same player", robin.Account.PlayerName == name && Belongings(robin) == belongings);
    }

    private static (long Tickets, long Gems, long Coins) Belongings(Player player) =>
        (player.Account.Tickets, player.Account.Gems, player.Account.Coins);
}
