/*
 * Checks a visit's announcements and balances against the service's tables and the player's own
 * data. Each Check looks only at what is new since the one before, by the last purchase,
 * experience and styles that it keeps, so an instance must stay with one player. It needs the game
 * still open, because it reads the balances from the currency bar. Any mismatch fails through
 * Player.Expect.
 */
using Dapper;
using Global;

namespace Journeys;

/// <summary>Holds what the screen has said during a visit against the service's own store.</summary>
internal sealed class Books
{
    /// <summary>
    /// Id is the currency's number in the wallets table, Product its name in the purchases table.
    /// </summary>
    private static readonly (EventCurrencies Currency, int Id, string Product)[] Kept =
    [
        (EventCurrencies.Ticket, 1, "product_coins_1"),
        (EventCurrencies.Gem, 10, "product_gems_1"),
        (EventCurrencies.CraftingDust, 30, "product_dust_1"),
    ];

    /// <summary>
    /// The highest purchase id checked so far. It stays as it is when a visit brought no purchases.
    /// </summary>
    private long lastPurchase;
    private int experience;
    private List<string> styles = [];

    public int PrizesChecked { get; private set; }

    public void Check(Player player, List<Announcement> announced)
    {
        var (data, playerId) = (UserStateUtil.Data, player.Account.Root.QueueExecutor.UserId);
        player.Expect("nothing waits to be paid", data is { UnclaimedMatchRewards: [], WaitingPrizes: [], Owed: [] });

        using var store = ServiceLog.OpenStore(player.Table);
        // The order by id matters, since IsPaid adds up only neighbouring rows.
        var paid = store.Query<(long Id, string Product, int Count)>(
            "select id, product, count from purchases where playerId = @playerId and id > @lastPurchase order by id",
            new { playerId, lastPurchase }).ToList();
        foreach (var (currency, id, product) in Kept)
        {
            var owned = store.ExecuteScalar<long>(
                "select amount from wallets where playerId = @playerId and currency = @id", new { playerId, id });
            var shown = TopCurrencyBar.Instance!.Object.FindAll<CurrencyItem>()
                .Single(item => item.Wallet.Currency == currency).Balance.Amount;
            player.Expect($"the screen's {shown} of {currency} are the service's {owned}", shown == owned);

            // One prize may be announced twice, at the result and at home, but never twice by the same screen.
            foreach (var screen in announced.Where(prize => prize.Currency == currency).GroupBy(prize => prize.Screen))
            {
                // Made anew for each screen, because IsPaid removes what it has matched. Thus two
                // screens may point to the same payment, but one screen can't use it twice.
                var amounts = paid.Where(one => one.Product == product).Select(one => one.Count).ToList();
                foreach (var prize in screen)
                {
                    player.Expect($"{prize} is among what the service paid: {string.Join(", ", amounts)}", IsPaid(prize.Amount, amounts));
                    PrizesChecked++;
                }
            }
        }

        foreach (var screen in announced.Where(prize => prize.Currency == EventCurrencies.XP).GroupBy(prize => prize.Screen))
        {
            // Each screen is held against the whole gain. If experience rose from 100 to 120, two
            // screens may announce 20 each, but one screen may not announce 20 twice.
            player.Expect($"the experience of {screen.Key} has counted", screen.Sum(prize => prize.Amount) <= data.TotalExp - experience);
        }

        // Styles owned at the last check plus those announced since. Concat holds on to the old
        // list, so the new value given to the field in the next line doesn't change what is due.
        var due = styles.Concat(announced.Where(prize => prize.Currency == EventCurrencies.TileBack).Select(prize => prize.ItemId));
        styles = [.. data.Unlockables.Where(style => style.Value).Select(style => style.Key)];
        player.Expect($"no style is missing: {string.Join(", ", due.Except(styles))}", !due.Except(styles).Any());
        player.Expect("no experience is lost", data.TotalExp >= experience);

        (lastPurchase, experience) = (paid.Select(one => one.Id).Append(lastPurchase).Max(), data.TotalExp);
    }

    /// <summary>At once, or in a row: one prize may hold what several matches brought. What has paid it pays nothing else.</summary>
    private static bool IsPaid(int prize, List<int> amounts)
    {
        // Shorter rows are tried first, to leave more for later prizes. With 10, 20, 30 a prize of
        // 30 takes the single 30, and a second prize of 30 then takes 10 and 20 together. With no
        // amounts left the answer is no.
        for (var count = 1; count <= amounts.Count; count++)
        {
            for (var first = 0; first + count <= amounts.Count; first++)
            {
                if (amounts.Skip(first).Take(count).Sum() == prize)
                {
                    amounts.RemoveRange(first, count);
                    return true;
                }
            }
        }

        return false;
    }
}
