/// <summary>Looks up what can be won, and whether the player has it.</summary>
public static class RewardUtil
{
    public static RewardManager Manager => RewardManager.Instance;

    public static PvPChestController PvPChestController => Manager.PvPChestController;

    public static ProgressionRewardUnlockable? GetUnlockable(string? id) => GameData.Instance.RewardTable.GetUnlockable(id);

    public static bool IsUnlockableAcquired(string id, QvPrivateUserStateData data) => data.Unlockables.GetValueOrDefault(id);
}
