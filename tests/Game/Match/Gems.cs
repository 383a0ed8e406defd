/*
 * Reads and changes the purse's gems for tests, a negative amount being spent.
 */
using Global;

namespace Game.Tests.Match;

internal static class Gems
{
    public static long Count => Purse.Gems.Amount;

    public static void Add(int amount) => _ = amount < 0 ? Purse.Gems.Spend(-amount, "Test") : Purse.Gems.Give(amount, "Test");
}
