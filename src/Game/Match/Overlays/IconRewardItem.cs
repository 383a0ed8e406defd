/*
 * Keeps the reward that one icon stands for: Initialize stores it, and GetReward returns it, or
 * null as long as Initialize has not run.
 */
using Engine;
using Global;

/// <summary>One reward as an icon with its amount.</summary>
public class IconRewardItem : SceneComponent
{
    public enum BonusType
    {
        Win = 0,
        DoubleXP = 1,
    }

    private EventReward? reward;

    public virtual EventReward? GetReward() => reward;

    public void Initialize(EventReward newReward) => reward = newReward;

    public void SetAmount(float amount)
    {
    }

    public void SetBonus(BonusType bonusType, float amount)
    {
    }

    public void PlayAnim()
    {
    }

    public void PlayAnim(Clip clip)
    {
    }
}
