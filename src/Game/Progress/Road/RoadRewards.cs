/*
 * Decides whether a level's rewards can be taken, and gives them. Claim relies on IsClaimable,
 * sorts the rewards by the way RewardManager awards them, and records the level in CashedOutLevels
 * within the same write, so that a second claim returns false.
 */
namespace Game.Progress;

/// <summary>What the levels of the road give, each once.</summary>
public static class RoadRewards
{
    private const string Source = "Progression Road";

    /// <summary>
    /// Level 1 is never claimable. At current level 5, level 5 is claimable if it has rewards and
    /// isn't yet recorded, while level 6 is not.
    /// </summary>
    public static bool IsClaimable(ProgressionRoadLevel level, QvPrivateUserStateData data) =>
        level is { LevelNum: > 1, Rewards.Count: > 0 } && level.LevelNum <= data.CurrentLevel
        && !data.CashedOutLevels.Contains(level.LevelNum);

    /// <summary>False when the level isn't reached, or was claimed.</summary>
    public static bool Claim(ProgressionRoadTier tier, ProgressionRoadLevel level)
    {
        var (data, manager, linkID) = (UserStateUtil.Data, RewardManager.Instance, AnalyticsInterface.GetNewLinkID());
        if (!IsClaimable(level, data))
        {
            return false;
        }
        var rewards = MoneyGift.Name(level.Rewards, data.OnceInALife($"level {level.LevelNum}"));
        var counted = rewards.FindAll(reward => RewardUtil.IsRewardTopBarCurrency(reward.Currency));
        var tiles = rewards.FindAll(reward => reward.Currency == EventCurrencies.TileBack);
        UserStateUtil.InOneWrite(() =>
        {
            // Recorded before anything is awarded, so whatever asks during the awards finds the
            // level claimed. Claiming 4 after 2, 3 and 5 gives 2, 3, 4, 5.
            data.CashedOutLevels = [.. data.CashedOutLevels.Append(level.LevelNum).Distinct().Order()];
            if (counted.Count > 0)
            {
                manager.AwardCurrencyBarRewards(data, counted, Source, linkID);
            }
            tiles.ForEach(tile => manager.AwardSingleTileback(tile, Source, linkID, showPopup: true));
            manager.AwardVarious([.. rewards.Except(counted).Except(tiles)], Source, linkID, data, triggerUiUpdate: false);
            UserStateUtil.WriteDataToDiskAndServer(data);
        });
        AnalyticsInterface.Instance.OnProgressionRoadRewardsClaimed(tier, level, data);
        return true;
    }
}
