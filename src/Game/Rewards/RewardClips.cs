namespace Game.Rewards;

internal static class RewardClips
{
    /// <summary>The icon springs up and its amount follows.</summary>
    public static readonly Clip Arrive = new("RewardArrive", 0.5f)
    {
        ClipTrack.Scale("Icon", (0, 0), (0.35f, 1, Ease.OutBack)),
        ClipTrack.Scale("Amount", (0.1f, 0), (0.4f, 1, Ease.OutBack)),
        { 0.05f, nameof(IconRewardItem.Land) },
    };
}
