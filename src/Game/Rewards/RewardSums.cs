/*
 * Adds up one currency's amounts in a list; 0 without a match.
 */
namespace Global;

internal static class RewardSums
{
    public static int AmountOf(this IEnumerable<EventReward> rewards, EventCurrencies currency) =>
        rewards.Where(reward => reward.Currency == currency).Sum(reward => reward.Amount);
}
