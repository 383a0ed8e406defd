namespace Global;

public sealed partial class PopupManager
{
    public void ShowLevelUpPopup(int level, List<EventReward>? rewards = null) =>
        Show<Default.Popups.LevelUpPopup>(PopupTypes.LevelUp, popup => popup.Initialize(level, rewards), Priority.LEVEL_80);

    /// <summary>Makes room for a page or match that is coming. What the player has won stays, and is shown over it.</summary>
    public void DropAllButRewards()
    {
        foreach (var waiting in queue.Values.Where(entry => !IsReward(entry!.Type)).ToList())
        {
            Dismiss(waiting!.Popup);
        }

        if (HasPopup && !IsReward(CurrentPopupType))
        {
            DismissPopup();
        }

        static bool IsReward(PopupTypes type) => type is PopupTypes.CurrencyChestPopup or PopupTypes.UnlockableChest
            or PopupTypes.CardPackPopup or PopupTypes.AwardShardPopup or PopupTypes.AwardShardRefundPopup or PopupTypes.TileUnlockedPopup
            or PopupTypes.UnclaimedRewardPopup or PopupTypes.CollectionRewardPopup
            or PopupTypes.DailyRewardPopup or PopupTypes.SeasonalRewards;
    }
}
