/// <summary>Where a currency's pieces fly, how, and with which sound.</summary>
public sealed record MiniGamesCurrencyAwardVisualSettings(EventCurrencies Currency, string TargetTransformTag, string SoundKey)
{
    public TargetParticleFlySettings ParticleSettings { get; init; } = new();
}

/// <summary>Shows what a loot box of the mini-games gives, by flying one reward after the other to its counter.</summary>
public sealed class MiniGamesCurrencyAwardOverlay : SceneComponent
{
    private const int MostPieces = 5;

    public required IReadOnlyList<MiniGamesCurrencyAwardVisualSettings> CurrencyAwardVisualSettings { get; init; }

    public MiniGamesCurrencyAwardVisualSettings? GetVisualSettingsForCurrency(EventCurrencies currency) =>
        CurrencyAwardVisualSettings.FirstOrDefault(entry => entry.Currency == currency);

    /// <summary>A reward that has no counter on the screen is left out.</summary>
    public IEnumerable<Wait?> AwardLootboxRoutine(LootBox lootbox)
    {
        yield return Wait.FrameEnd;
        var longest = 0f;
        foreach (var reward in lootbox.Rewards.Select(entry => entry.Reward))
        {
            if (GetVisualSettingsForCurrency(reward.Currency) is { } look && Find.Tag(look.TargetTransformTag) is { } target)
            {
                longest = Math.Max(longest, look.ParticleSettings.TotalPossibleTime);
                SpawnParticles(reward.Amount, [RewardPictures.NameOf(reward)], look.ParticleSettings, target, look.SoundKey);
                yield return Wait.Seconds(0.25f);
            }
        }
        yield return Wait.Seconds(longest);
    }

    public void SpawnParticles(
        int amount, IReadOnlyList<string> particleSprites, TargetParticleFlySettings particleSettings,
        SceneObject target, string soundKey) =>
        TargetParticlesManager.Instance?.CreateFlyTargetParticles(
            Math.Min(amount, MostPieces),
            particleSprites,
            Box.CanvasMiddle,
            target.Box.CanvasMiddle,
            particleSettings,
            BrastelApi.BrastelConfig.CurrencyId.Coin,
            () => AudioManager.instance?.RepeatPlayOverTime(soundKey, 0.65f, 0.08f, 0, AudioSourceChannel.Secondary, 0.3f, 1, 0));
}
