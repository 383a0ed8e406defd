/// <summary>How pieces of a reward spring up, hang a moment and fly to their place. Times are seconds.</summary>
public sealed record TargetParticleFlySettings
{
    public float Size { get; init; } = 72;

    public float SpawnVariationX { get; init; } = 90;

    public float SpawnVariationY { get; init; } = 80;

    public float SpawnFlyTimeMin { get; init; } = 0.15f;

    public float SpawnFlyTimeMax { get; init; } = 0.35f;

    public Ease SpawnFlySpeedOverTimeCurve { get; init; } = Ease.OutQuart;

    public Ease SpawnFlyScaleOverTimeCurve { get; init; } = Ease.OutBack;

    public float DelayAfterSpawnFlyTime { get; init; } = 0.05f;

    public float FlyTimeMin { get; init; } = 0.35f;

    public float FlyTimeMax { get; init; } = 0.6f;

    public Ease FlySpeedOverTimeCurve { get; init; } = Ease.InSine;

    /// <summary>Sideways later than up or down makes an arc.</summary>
    public Ease FlySidewaysOverTimeCurve { get; init; } = Ease.InCubic;

    public Ease FlyScaleOverTimeCurve { get; init; } = Ease.Through((0, 1), (1, 0.6f));

    public float TotalPossibleTime => SpawnFlyTimeMax + DelayAfterSpawnFlyTime + FlyTimeMax;

    public static float GetRandTimeWithinRange(Random rand, float min, float max) => min + (max - min) * rand.NextSingle();
}
