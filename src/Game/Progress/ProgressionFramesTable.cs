using System.Text.Json.Serialization;

namespace Global;

/// <summary>The frames around portraits, one for each tier of the road.</summary>
public sealed class ProgressionFramesTable
{
    /// <summary>The service's table is ignored.</summary>
    [JsonIgnore]
    public bool UseLocalData { get; set; }

    public ProgressionFrame[] ProgressionFrames { get; set; } = [];

    public ProgressionFrame? GetFrameForTier(int tierNum) => ProgressionFrames.ElementAtOrDefault(tierNum - 1);

    /// <summary>Ends before the first frame that this version of the game can't draw.</summary>
    public void Import(ProgressionFramesTable received, ProgressionTierVisualsConfig visuals)
    {
        if (!UseLocalData)
        {
            TableCheck.Require(
                received.ProgressionFrames is [_, ..] && received.ProgressionFrames.All(frame => frame?.IncrementAtLevels != null),
                "A frame is incomplete.");
            ProgressionFrames =
                [.. received.ProgressionFrames.TakeWhile(frame => visuals.GetProgressionTierVisualsSettings(frame.ID) != null)];
        }
    }
}

public sealed class ProgressionFrame
{
    public int FrameNum { get; set; }

    public int ProgressionRoadTier { get; set; }

    /// <summary>Names its pictures and its tier's look.</summary>
    public string ID { get; set; } = "";

    /// <summary>So many levels into its tier it gets its first picture, its second, and so on.</summary>
    public int[] IncrementAtLevels { get; set; } = [];
}

public static class ProgressionFrameExtensions
{
    /// <summary>The levels at which the frame gets a new picture.</summary>
    public static List<int> GetAbsoluteFrameUnlockLevels(this ProgressionFrame frame, ProgressionRoadTier? tier = null) =>
        (tier ?? GameData.Instance.ProgressionRoadTable.GetTier(frame.ProgressionRoadTier))?.GetFirstLevelNum() is { } first
            ? [.. frame.IncrementAtLevels.Select(offset => first + offset)]
            : [];

    /// <summary>The name of its picture at that level; null below its first.</summary>
    public static string? GetSpriteForAbsoluteLevel(this ProgressionFrame frame, int level, ProgressionRoadTier? tier = null) =>
        frame.GetAbsoluteFrameUnlockLevels(tier).FindLastIndex(from => from <= level) is >= 0 and var step
            ? $"own/frame-{frame.ID.ToLowerInvariant()}-{step}"
            : null;
}
