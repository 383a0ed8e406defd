namespace KOV.Quintle.Popups;

/// <summary>Shows one of the cards that a tile back is collected by, with a number of copies.</summary>
public abstract class TileCardController : SceneComponent
{
    public ProgressionRewardConsumable CardData { get; private set; } = null!;

    public int CurrentAmount { get; private set; }

    protected ProgressionRewardUnlockableContainer UnlockableData { get; private set; } = null!;

    protected RarityUiData RarityUiData => RewardUtil.GetRarityUiData(CardData.Rarity);

    /// <summary>The copies that the player has, and those that complete the card.</summary>
    protected (int Count, int Threshold) Collected => (
        RewardUtil.GetShardAmountReal(CardData.ConsumableID, UserStateUtil.Data),
        RewardUtil.GetShardThreshold(CardData.ConsumableID, UserStateUtil.Data));

    public void Initialize(ProgressionRewardUnlockableContainer unlockable, ProgressionRewardConsumable card)
    {
        (UnlockableData, CardData) = (unlockable, card);
        InitCard();
    }

    public virtual void SetCurrentAmount(int amount) => CurrentAmount = amount;

    public void ModifyCurrentAmount(int delta) => SetCurrentAmount(CurrentAmount + delta);

    protected abstract void InitCard();
}
