using BrastelApi;
using BrastelApi.Happenings;

/// <summary>
/// For a prize that no room keeps. Two devices may both find it unclaimed, so the service decides which was first.
/// </summary>
/// <param name="Prize">Its name, the same on all of the player's devices.</param>
public sealed record PrizeClaim(string Prize, string Id, List<EventReward> Rewards) : OwedPrize(Id)
{
    internal override Promise<bool> Ask() => Brastel.Instance!.Get<HappeningsMethods>()!.ClaimPrize(Prize, Id);

    /// <summary>Of the two devices' documents only one will last, and a tile back can't be had twice: it goes into both.</summary>
    protected override List<EventReward> Book(bool isFirst) =>
        Rewards.FindAll(reward => isFirst || reward.Currency == EventCurrencies.TileBack);
}

internal static class PrizeClaims
{
    /// <inheritdoc cref="OwedPrize.Claim"/>
    public static Promise<List<EventReward>> Claim(string prize, List<EventReward> rewards) =>
        new PrizeClaim(prize, Guid.NewGuid().ToString(), rewards).Claim();

    /// <summary>
    /// For a prize on the player's way, in the write that marks it. Only money needs the service's word: all else lies in
    /// the document, of which one lasts. Without a connection it is given at once, and the service hears of it later.
    /// </summary>
    /// <param name="give">Isn't called when another device was first, or in another scene: a late prize comes at home.</param>
    public static Promise ClaimOnTheWay(string prize, EventReward reward, Action give)
    {
        var isMoney = Purse.Of(reward.Currency) != null || RewardUtil.IsRewardCurrencyChestType(reward);
        if (isMoney && ConnectionManager.HasConnection)
        {
            var scene = Stage.Current.Scenes.Active;
            return Claim(prize, [reward]).Then(won => Answered(won, scene));
        }

        give();
        if (isMoney)
        {
            Claim(prize, []);
        }

        return Promise.Resolved();

        void Answered(List<EventReward> won, string scene)
        {
            if (won.Count > 0 && scene == Stage.Current.Scenes.Active)
            {
                EventPrizes.Take(won, give);
            }
            else
            {
                EventPrizes.OfferAtHome(won);
            }
        }
    }
}
