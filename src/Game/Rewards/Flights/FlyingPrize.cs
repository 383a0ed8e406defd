namespace Game.Rewards;

/// <summary>A prize without a popup: it flies to its balance and is paid when the first piece lands.</summary>
internal static class FlyingPrize
{
    private const int MostPieces = 25;

    /// <returns>The flight; null where there is nothing to fly to, and the prize is paid at once.</returns>
    public static SceneObject? Send(WaitingPrize prize)
    {
        if (prize.Rewards is not [var reward, ..] || TopCurrencyBar.GetTaggedTransformForCurrency(reward.Currency) is not { } target)
        {
            prize.Pay();
            return null;
        }
        return TargetParticlesManager.Instance?.CreateFlyTargetParticles(
            Math.Clamp(reward.Amount, 1, MostPieces),
            [RewardPictures.NameOf(reward)],
            prize.Source,
            CurrencyBurstAnimator.LandingPlace(target),
            firstImpactCallback: () =>
            {
                CurrencyItem.ParticlesAllowed = false;
                prize.Pay();
                CurrencyItem.ParticlesAllowed = true;
            });
    }
}
