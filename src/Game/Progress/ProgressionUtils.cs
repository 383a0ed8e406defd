namespace Global;

/// <summary>Which frame goes with a level.</summary>
public static class ProgressionUtils
{
    private static ProgressionRoadTable Road => GameData.Instance.ProgressionRoadTable;

    public static ProgressionFrame? GetProgressionFrameForLevel(int level) =>
        Road.GetTierForLevel(level) is { } tier ? GameData.Instance.ProgressionFramesTable.GetFrameForTier(tier.TierNum) : null;

    /// <summary>The level brings a new frame, or a new step of the old one.</summary>
    public static bool FrameUnlockedAtLevel(int level) =>
        GetProgressionFrameForLevel(level)?.GetAbsoluteFrameUnlockLevels(Road.GetTierForLevel(level)).Contains(level) == true;

    public static ProgressionTierVisualsSettings? GetVisuals(this ProgressionRoadTier tier) =>
        GameData.Instance.ProgressionFramesTable.GetFrameForTier(tier.TierNum) is { } frame
            ? GameData.Instance.ProgressionTierVisualsConfig.GetProgressionTierVisualsSettings(frame.ID)
            : null;

    public static ProgressionFrame? GetCurrentPlayerProgressionFrame() => GetProgressionFrameForLevel(UserStateUtil.Data.CurrentLevel);

    /// <summary>The name of the frame's picture.</summary>
    public static string? GetFrameSpriteForLevel(int level) => GetProgressionFrameForLevel(level)?.GetSpriteForAbsoluteLevel(level);

    public static string? GetCurrentPlayerFrameSprite() => GetFrameSpriteForLevel(UserStateUtil.Data.CurrentLevel);
}
