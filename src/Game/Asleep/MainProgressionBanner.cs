/// <summary>Spells out where the player stands on the road, for those who tune it.</summary>
public sealed class MainProgressionBanner : BaseBanner
{
    public required Text Info { get; init; }

    public void BannerUpdate()
    {
        var (data, road) = (UserStateUtil.Data, GameData.Instance.ProgressionRoadTable);
        var level = data.CurrentLevel;
        var lines = new List<string>();
        if (road.GetTierForLevel(level) is { } tier && ProgressionUtils.GetProgressionFrameForLevel(level) is { } frame)
        {
            // Steps count from the tier's first level: at level 12 in a tier that starts at 10 the
            // offset is 2, so of steps 0, 1 and 4 two are reached.
            var steps = frame.IncrementAtLevels.Count(step => step <= level - tier.GetFirstLevelNum());
            lines.AddRange([$"frame: {frame.FrameNum} ({frame.ID} pt {steps})", $"tier: {tier.TierNum}"]);
        }

        lines.Add($"level: {level}");
        // Without a row for the next level the text ends with the current level.
        if (road.GetLevel(level + 1) is { } next)
        {
            // The extra line break leaves a blank line, since each entry gets one of its own at
            // the end.
            lines.Add($"total xp: {data.TotalExp}/{next.TotalExpRequired}\n");
            // The requirement is asked for by the current level, although the text names the next.
            lines.Add($"xp to level {level + 1}: {data.CurrentExp}/{GameData.Instance.GetRelativeLevelUnlockRequirement(level)}");
            lines.AddRange(next.Rewards.Select(reward => $"{reward.Currency} x{reward.Amount}"));
            lines.AddRange(next.UnlockableFeatures);
        }

        Info.Content = string.Concat(lines.Select(line => line + "\n"));
    }

    public override void OnClick() => SlidesScript.getInstance().ShowProgressionRoad();

    protected override void Wake() => ProgressionManager.Instance.ExpUpdated += WhileAlive(BannerUpdate);

    protected override void Enable() => BannerUpdate();
}
