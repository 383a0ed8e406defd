/*
 * Plays a duel to its end and kills both games around the moment when the result is booked.
 * AwaitBooking works out how much experience a player must end up with, the game is killed, and
 * ExpectPaidOnce reopens the room after the restart and compares. Robin's booking happens while
 * the service is stopped, Kim's after a first restart. Data is static state, so it is read right
 * after a step of the player it is meant for.
 */
using BrastelApi;
using Global;

namespace Journeys;

/// <summary>
/// Both games are killed as their duel ends: Robin's the moment the result is booked, with the service away, and Kim's
/// before she has seen it. Each is paid, and once, and their history holds the duel.
/// </summary>
public sealed class KilledAtTheResult : Journey
{
    /// <summary>
    /// A property rather than a stored value, because the games are killed and joined again and
    /// each read must go to the present state.
    /// </summary>
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>
    /// Experience that is booked but not yet claimed. Other currencies are left out, and with no
    /// rewards the sum is 0.
    /// </summary>
    private static int WaitingExperience =>
        Data.UnclaimedMatchRewards.Where(reward => reward.Currency == EventCurrencies.XP).Sum(reward => reward.Amount);

    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        kim.Accept();
        for (var round = 1; round <= 5; round++)
        {
            kim.PlayRound(longest: 3);
            robin.PlayRound(longest: 3);
        }

        robin.Player.Until("the room is over", () => robin.Matches.GetCurrentRoom()!.IsFinished());
        kim.Player.Until("the room is over", () => kim.Matches.GetCurrentRoom()!.IsFinished());
        // The count stands at 1 before this duel is booked; ExpectPaidOnce wants 2 afterwards.
        kim.Player.Expect("nothing is booked yet", Data.TotalGamesPlayed == 1);
        var kimsFolder = table.Kill(kim.Player);

        // The service goes before Robin's result is booked and returns after the kill, so the
        // booking has to survive in the data folder.
        table.StopService();
        var robinsDue = AwaitBooking(robin);
        var robinsFolder = table.Kill(robin.Player);
        table.StartService();
        ExpectPaidOnce(Duellist.Join(table, "Robin", dataFolder: robinsFolder), robinsDue);

        kim = Duellist.Join(table, "Kim", dataFolder: kimsFolder);
        Reopen(kim);
        var kimsDue = AwaitBooking(kim);
        // The Kill in the argument runs before Join, so Kim's game dies a second time, now with
        // the result booked.
        ExpectPaidOnce(Duellist.Join(table, "Kim", dataFolder: table.Kill(kim.Player)), kimsDue);
    }

    /// <summary>Says how much experience the player is to have in the end.</summary>
    private static int AwaitBooking(Duellist one)
    {
        one.Player.Until("the result is booked", () => WaitingExperience > 0, 60);
        // Claiming moves an amount from waiting to total and leaves the sum alone: 100 + 50
        // becomes 150 + 0. Paid twice, it would be 200.
        return Data.TotalExp + WaitingExperience;
    }

    private static void Reopen(Duellist one)
    {
        one.AwaitCard("RoomMatch", "See result", 60);
        one.Rejoin();
    }

    private static void ExpectPaidOnce(Duellist one, int due)
    {
        Reopen(one);
        one.Player.Until("the room knows that it has paid", () => one.Matches.GetCurrentRoom()!.HasClaimedRewards(), 60);
        // Who wins depends on the words played, so either score will do.
        one.Player.Until("the result is shown again, with their wins", () => one.Player.Reads("1 : 0") || one.Player.Reads("0 : 1"), 60);
        one.Player.Expect("the match counts once", Data.TotalGamesPlayed == 2);
        one.Player.Expect("its experience came once", Data.TotalExp + WaitingExperience == due);
        // While Instance is null or a duel is unbooked the pattern fails and the wait goes on. One
        // meeting gives 1 + 0 or 0 + 1 wins; booked twice, it would give 2.
        one.Player.Until(
            "the two have met once",
            () => SaveDataManager.Instance is { UnbookedDuels: [] } saved
                && saved.UserVersusInfos.Values.Sum(record => record.YourWins + record.TheirWins) == 1);

        // Stays null until the callback has run, and null is not equal to 1, so the wait below
        // covers the answer's delay.
        int? played = null;
        StatsManager.Instance.GetRegularStatsBundle(
            one.Id, StatisticAggregationPeriod.Daily, stats => played = stats.RegularStats[0].RegularMatchesPlayed.Value);
        one.Player.Until("the service has counted it once", () => played == 1);
    }
}
