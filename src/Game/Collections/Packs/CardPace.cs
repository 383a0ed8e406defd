namespace Game.Collections;

/// <summary>The seconds that won cards take on their way into the row, and spare ones to the coins.</summary>
public sealed record CardPace
{
    /// <summary>Cards that come without a pack are dealt more briskly, and can only be hurried.</summary>
    public static readonly CardPace Loose = new()
    {
        AfterFadeInRelevantCardTime = 0.2f,
        TargetCardFlyTime = 0.18f,
        MaxCardFlyTime = 0.2f,
        MinCardFlyTime = 0.15f,
        WaitBetweenEachCardTime = 0.1f,
        FadeOutCardDelayTime = 0.1f,
        NoDuplicateAwardingTime = 0.5f,
        AfterShowingDustWalletTime = 0.55f,
        AfterDuplicateAwardingTime = 0.5f,
        SkippedFlyTime = 0.1f,
    };

    public float AfterFadeInRelevantCardTime { get; init; } = 0.25f;

    /// <summary>Shared by all copies of one card, within the two bounds.</summary>
    public float TargetCardFlyTime { get; init; } = 2.25f;

    public float MaxCardFlyTime { get; init; } = 0.28f;

    public float MinCardFlyTime { get; init; } = 0.28f;

    public float WaitBetweenEachCardTime { get; init; } = 0.35f;

    public float FadeOutCardDelayTime { get; init; } = 0.25f;

    public float Activate2DCardTime { get; init; } = 0.1f;

    public float DuplicateCardFlyTime { get; init; } = 0.7f;

    public float DuplicateWaitBetweenEachCardTime { get; init; } = 0.16f;

    public float NoDuplicateAwardingTime { get; init; } = 0.5f;

    public float AfterShowingDustWalletTime { get; init; } = 0.5f;

    public float AfterDuplicateAwardingTime { get; init; } = 0.7f;

    /// <summary>Of every flight after a skip; with 0 nothing flies any more.</summary>
    public float SkippedFlyTime { get; init; }

    public float FlyTime(int copies) => Math.Max(MinCardFlyTime, Math.Min(MaxCardFlyTime, TargetCardFlyTime / copies));
}
